import { brandFeatures } from '@/data/build/brands';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeOpenUrl } from '@/data/games/reachableGames';
import { withParameters } from '@/data/games/withParameters';
import { peekLandingCoverHint } from '@/data/landing/landingCoverHint';
import { peekLandingOpen, withAdSource } from '@/data/landing/landingOpen';
import { activeLandingFor, withLandingParams } from '@/data/landing/landingSession';
import { currentLocale } from '@/data/locale/locale';

export const withUiLang = (address: string, locale: string = currentLocale()): string =>
  address && withParameters(address, `lang=${encodeURIComponent(locale)}`);

/**
 * Where the game's page is opened, and how it is told that the app hosts it; null for a game without
 * a page. Whoever opens the page takes the game's landing mark, so that only the first page hears of it.
 */
export function gameHostUrl(game: ArcadeGame): string | null {
  const surface = arcadeOpenUrl(game);
  if (surface === null) return null;
  let address = withUiLang(surface);
  // The app's own cover gives way to the game's start screen.
  if (brandFeatures.arcadeThemeRanking) address = withParameters(address, 'autostart=0');
  if (peekLandingOpen(game.key)) address = withAdSource(address, peekLandingCoverHint(game.key));
  const landing = activeLandingFor(game.key);
  return landing ? withLandingParams(address, landing) : address;
}
