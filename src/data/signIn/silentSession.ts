import { clock } from '@/data/clock';
import {
  isBootstrappingSession,
  persistSessionToken,
  readSessionToken,
} from '@/data/session/sessionStore';
import { track } from '@/data/telemetry/telemetry';

import { gcInteractivePromptAvailable } from './gameCenter';
import {
  clearGuestSessionFlag,
  hasPreAccountIdentity,
  isL0GuestIdentity,
  markGuestIdentity,
  mintGuestSession,
} from './guestIdentity';
import { introspectSession, type TokenIntrospection } from './introspection';
import type { PlatformCredential } from './platformExchange';
import { installPlatformAuthTrigger, type PlatformAuthTrigger } from './platformSignInTrigger';
import { attemptPlatformAuth, type PlatformAuthOptions } from './playGames';

/** Sees to it that every install has a session: the player's of Play Games, else a guest's. */

type SessionAccess = {
  readSessionToken(): string;
  persistSessionToken(token: string): Promise<void>;
  /** Runs after a won token is stored, and tells whether the app may go on with it. */
  enter(token: string): Promise<boolean>;
};

type SessionSources = {
  attemptPlatformAuth(options: PlatformAuthOptions): Promise<PlatformCredential | undefined>;
  mintGuestSession(): Promise<PlatformCredential | undefined>;
};

/**
 * Stores a won token in place of the one that was in force when it was asked for. Undefined when someone
 * has changed the session since: that one wins, and the credential is dropped.
 */
async function replaceToken(
  access: SessionAccess,
  tokenBefore: string,
  { token }: PlatformCredential,
): Promise<boolean | undefined> {
  if (access.readSessionToken() !== tokenBefore) return undefined;
  await access.persistSessionToken(token);
  return access.enter(token);
}

// --- a session where there is none

type MintOutcome = 'platform' | 'guest' | 'fail';

type MinterDependencies = SessionAccess &
  SessionSources & { reportMint?(outcome: MintOutcome, durationMs: number): void };

/** The result gives true when there is a session afterwards. */
export function createSilentSessionMinter(deps: MinterDependencies): () => Promise<boolean> {
  let pending: Promise<boolean> | null = null;

  async function mint(): Promise<boolean> {
    if (deps.readSessionToken()) return true;
    const startedMs = clock.monotonic();
    const player = await deps.attemptPlatformAuth({ trigger: 'mint' });
    const credential = player ?? (await deps.mintGuestSession());
    const outcome = player ? 'platform' : credential ? 'guest' : 'fail';
    deps.reportMint?.(outcome, Math.round(clock.monotonic() - startedMs));
    if (!credential) return false;
    return (await replaceToken(deps, '', credential)) ?? true;
  }

  return () => (pending ??= mint().finally(() => (pending = null)));
}

// --- one admitted attempt

type ExecutorDependencies = SessionAccess &
  SessionSources & {
    mintSilentSession(): Promise<boolean>;
    isL0GuestIdentity(): boolean;
    hasPreAccountIdentity(): boolean;
    clearGuestSessionFlag(): void;
    markGuestIdentity(identity: string): void;
    introspectSession(token: string): Promise<TokenIntrospection>;
    reportBackfill?(verdict: TokenIntrospection['kind']): void;
    /** Lets the platform show its own sign-in at the start of the app. */
    interactiveOnBoot: boolean;
  };

export function createPlatformAuthExecutor(
  deps: ExecutorDependencies,
): (trigger: PlatformAuthTrigger) => Promise<void> {
  // Set once the gateway has said whose token it is; asked again at every attempt until then.
  let isIdentityKnown = false;

  function backfillIdentity(userId: string): void {
    if (/^(guest|gc|pgs):/.test(userId)) deps.markGuestIdentity(userId);
    else if (deps.hasPreAccountIdentity()) deps.clearGuestSessionFlag();
  }

  return async function execute(trigger) {
    const isInteractiveBoot = deps.interactiveOnBoot && trigger === 'boot';
    const attemptPlatform = () =>
      deps.attemptPlatformAuth({
        trigger,
        interactiveAllowed: isInteractiveBoot || trigger === 'game-entry',
        ...(isInteractiveBoot ? { pgsInteractiveSignIn: true } : null),
      });

    const token = deps.readSessionToken();
    if (!token) {
      const player = isInteractiveBoot ? await attemptPlatform() : undefined;
      const entered = player && (await replaceToken(deps, token, player));
      if (entered === undefined) await deps.mintSilentSession();
      return;
    }

    if (!isIdentityKnown) {
      const result = await deps.introspectSession(token);
      deps.reportBackfill?.(result.kind);
      isIdentityKnown = result.kind !== 'unreachable';
      if (deps.readSessionToken() !== token) return;
      if (result.kind === 'identity') backfillIdentity(result.userId);
      if (result.kind === 'invalid' && deps.hasPreAccountIdentity()) {
        // Such a session was never signed in to, so nobody but the app can renew it.
        const credential = (await attemptPlatform()) ?? (await deps.mintGuestSession());
        if (credential) await replaceToken(deps, token, credential);
        else isIdentityKnown = false;
        return;
      }
    }

    if (!deps.isL0GuestIdentity()) return;
    const player = await attemptPlatform();
    if (player) await replaceToken(deps, token, player);
  };
}

// --- wiring

const arcadeWiring = {
  readSessionToken,
  persistSessionToken,
  attemptPlatformAuth,
  mintGuestSession,
  isL0GuestIdentity,
  hasPreAccountIdentity,
  clearGuestSessionFlag,
  markGuestIdentity,
  introspectSession,
  interactivePromptAvailable: gcInteractivePromptAvailable,
  report: track,
};

/** Lets the app's requests for a silent sign-in take effect. */
export function installArcadePlatformAuth(
  replacements: Partial<typeof arcadeWiring> = {},
): () => void {
  const { report, interactivePromptAvailable, ...wiring } = { ...arcadeWiring, ...replacements };
  const deps = { ...wiring, enter: async () => true };
  const execute = createPlatformAuthExecutor({
    ...deps,
    mintSilentSession: createSilentSessionMinter({
      ...deps,
      reportMint: (outcome, duration_ms) => report('silent_session_mint', { outcome, duration_ms }),
    }),
    reportBackfill: (verdict) => report('identity_backfill', { verdict }),
    interactiveOnBoot: true,
  });
  return installPlatformAuthTrigger(
    async (trigger) => {
      // A stored session that is still being read must not be taken for none. "boot" follows the reading.
      if (!isBootstrappingSession()) await execute(trigger);
    },
    { interactivePromptAvailable },
  );
}
