import { PRODUCT_NAME } from '@/data/build/brand.gen';
import { isPageAddress, pageScheme, resolveGatewayOrigin, resolvePlayHost } from '@/data/build/env';

import { withParameters } from './withParameters';

/** One game of the catalog, how it is found again by its key, and every address derived from it. */
export type ArcadeGame = Readonly<{
  /** The game's identity throughout the app: "live-" and the slug for games of the catalog. */
  key: string;
  /** The slug of the catalog's row. Themes, rewards and favourites go by it. */
  templateKey: string;
  title: string;
  /** May hold segments separated by "·", the main one first. */
  category: string;
  blurb: string;
  /** Backdrop colours behind the cover. */
  coverA: string;
  coverB: string;
  /** Empty for games without an artifact page. */
  artifactId: string;
  /** The game's label on the play host. */
  playSlug: string;
  playUrl?: string;
  stage?: GameStage;
  coverUrl?: string;
  listedAtMs?: number;
  /** Aliases by which landing links find the game. */
  landingKeys: readonly string[];
  live?: true;
  gamehub?: true;
  theme?: string;
}>;

export type GameStage = 'internal' | 'beta' | 'store';

export const isGameStage = (value: unknown): value is GameStage =>
  value === 'internal' || value === 'beta' || value === 'store';

// --- games compiled into the app

/** None: every game of this build comes from the catalog. */
export const ARCADE_GAMES: readonly ArcadeGame[] = [];

export const hasArcadeStaticAsset = (key: string): boolean =>
  ARCADE_GAMES.some((game) => game.key === key);

export const isArcadeGamePlayable = (game: ArcadeGame): boolean => game.artifactId !== '';
/** @uncalled */
export const playableArcadeGames = (): ArcadeGame[] => ARCADE_GAMES.filter(isArcadeGamePlayable);

// --- shell-chrome declaration

export const SHELL_CHROME_PARAM = 'chrome';
export const SHELL_CHROME_VALUE = 'shell';

const DECLARATION = `${SHELL_CHROME_PARAM}=${SHELL_CHROME_VALUE}`;
const declared = new RegExp(`[?&]${DECLARATION}(&|$)`);

export const hasShellChromeDeclaration = (address: string): boolean => declared.test(address);

/** Tells the page that it is shown inside the app's own frame. */
export const withShellChromeDeclaration = (address: string): string =>
  withParameters(address, DECLARATION, hasShellChromeDeclaration);

/** The address as it is known of the game: what follows the declaration was added for one visit. */
export function withoutVisit(address: string): string {
  const declaration = declared.exec(address);
  return declaration
    ? address.slice(0, declaration.index + declaration[0].length).replace(/[&#]$/, '')
    : address;
}

// --- page addresses

/** The domain that holds one host per game, with its port when it has one. */
export function playDomain(): string | null {
  const host = resolvePlayHost();
  return host?.startsWith('play.') ? host.slice('play.'.length) : null;
}

export function playHostAddress(playSlug: string): string | null {
  const domain = playDomain();
  return playSlug && domain ? `${pageScheme()}play-${playSlug}.${domain}/` : null;
}

const artifactAddress = (id: string): string => `${resolveGatewayOrigin()}/artifacts/${id}`;
const staticPageAddress = (key: string): string => arcadeAsset(`games/game-${key}.html`);

/** Where the game's page may be opened, best first. */
export function arcadeSurfaceCandidates(game: ArcadeGame): string[] {
  const { key, artifactId, playSlug } = game;
  // A build without a gateway fails here for every game, not only for some.
  resolveGatewayOrigin();
  const addresses = [
    playHostAddress(playSlug),
    artifactId ? artifactAddress(artifactId) : null,
    gamehubInternalSurface(game),
    hasArcadeStaticAsset(key) ? staticPageAddress(key) : null,
  ];
  return addresses.filter((address) => address !== null).map(withShellChromeDeclaration);
}

/** @uncalled */
export const arcadePlayUrl = (game: ArcadeGame): string | undefined =>
  arcadeSurfaceCandidates(game)[0];

export const gamehubInternalSurface = ({ playUrl }: ArcadeGame): string | null =>
  isPageAddress(playUrl) ? playUrl : null;

/** @uncalled */
export const isArcadeStaticFallback = ({ playSlug, artifactId }: ArcadeGame): boolean =>
  !artifactId && playHostAddress(playSlug) === null;

/** The address that goes into share texts, without anything meant for the app. */
export function arcadeShareUrl({ key, artifactId, playSlug }: ArcadeGame): string {
  const onPlayHost = playHostAddress(playSlug);
  if (onPlayHost) return onPlayHost;
  return artifactId ? artifactAddress(artifactId) : staticPageAddress(key);
}

// --- images

const arcadeAsset = (path: string): string => `${resolveGatewayOrigin()}/arcade/${path}`;

export const arcadePosterUrl = (key: string): string => arcadeAsset(`game-posters/${key}.webp`);
export const arcadeStillUrl = (key: string): string => arcadeAsset(`game-shots/${key}.webp`);

export const arcadeCoverOf = ({ key, coverUrl }: ArcadeGame): string =>
  isPageAddress(coverUrl) ? coverUrl : arcadePosterUrl(key);

/** The picture that the feed blurs behind a game. */
export const arcadeStillOf = ({ key, coverUrl }: ArcadeGame): string =>
  isPageAddress(coverUrl) ? coverUrl : arcadeStillUrl(key);

// --- texts of a feed item

const hashtag = (text: string): string => `#${text.replace(/\s+/g, '')}`;

export const arcadeHashtags = ({ title, category }: ArcadeGame): [string, string] => [
  hashtag(title),
  hashtag(category.split('·')[0] ?? ''),
];

export const arcadePublisher = (_game: ArcadeGame): { name: string; official: boolean } => ({
  name: PRODUCT_NAME,
  official: true,
});
