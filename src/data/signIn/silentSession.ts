import { clock } from '@/data/clock';
import { introspectSession, type TokenIntrospection } from '@/data/session/introspection';
import {
  hasPreAccountIdentity,
  isGuestSession,
  readPlatformIdentity,
} from '@/data/session/sessionKind';
import {
  correctIdentity,
  dropSpareSession,
  enterSession,
  hasSession,
  isBootstrappingSession,
  readSessionToken,
  readSpareSession,
} from '@/data/session/sessionStore';
import { track } from '@/data/telemetry/telemetry';

import { gcInteractivePromptAvailable } from './gameCenter';
import { mintGuestSession } from './guestSignIn';
import type { PlatformCredential } from './platformExchange';
import { installPlatformAuthTrigger, type PlatformAuthTrigger } from './platformSignInTrigger';
import { attemptPlatformAuth, hasNoPlayer, type PlatformAuthOptions } from './playGames';

/** Sees to it that every install has a live session: the player's of Play Games, else a guest's. */

/** Both put the session that they win in force, unless someone has changed it meanwhile. */
type SessionSources = {
  attemptPlatformAuth(options: PlatformAuthOptions): Promise<PlatformCredential | undefined>;
  mintGuestSession(): Promise<PlatformCredential | undefined>;
};

// --- a session where there is none

type MintOutcome = 'platform' | 'guest' | 'fail';

type MinterDependencies = SessionSources & {
  reportMint?(outcome: MintOutcome, durationMs: number): void;
};

/** The result gives true when there is a session afterwards. */
export function createSilentSessionMinter(deps: MinterDependencies): () => Promise<boolean> {
  let pending: Promise<boolean> | null = null;

  async function mint(): Promise<boolean> {
    if (hasSession()) return true;
    const startedMs = clock.monotonic();
    // A guest who lost the session comes back first: without one, what is theirs would stay behind.
    const player = isGuestSession()
      ? undefined
      : await deps.attemptPlatformAuth({ trigger: 'mint' });
    // Somebody has signed in meanwhile.
    if (!player && hasSession()) return true;
    const guest = player ? undefined : await deps.mintGuestSession();
    const outcome = player ? 'platform' : guest ? 'guest' : 'fail';
    deps.reportMint?.(outcome, Math.round(clock.monotonic() - startedMs));
    return hasSession();
  }

  return () => (pending ??= mint().finally(() => (pending = null)));
}

// --- one admitted attempt

type ExecutorDependencies = SessionSources & {
  mintSilentSession(): Promise<boolean>;
  introspectSession(token: string): Promise<TokenIntrospection>;
  reportBackfill?(verdict: TokenIntrospection['kind']): void;
  /** Lets the platform show its own sign-in at the start of the app. */
  interactiveOnBoot: boolean;
};

function backfillIdentity(userId: string): void {
  if (/^(guest|gc|pgs):/.test(userId)) correctIdentity(userId);
  else if (hasPreAccountIdentity()) correctIdentity();
}

export function createPlatformAuthExecutor(
  deps: ExecutorDependencies,
): (trigger: PlatformAuthTrigger) => Promise<void> {
  let isAccountKnown = false;

  return async function execute(trigger) {
    const isInteractiveBoot = deps.interactiveOnBoot && trigger === 'boot';
    const attemptPlatform = () =>
      deps.attemptPlatformAuth({
        trigger,
        interactiveAllowed: isInteractiveBoot || trigger === 'game-entry',
        ...(isInteractiveBoot ? { pgsInteractiveSignIn: true } : null),
      });

    if (!hasSession()) {
      const asksPlayer = isInteractiveBoot && !isGuestSession();
      if (!asksPlayer || !(await attemptPlatform())) await deps.mintSilentSession();
      return;
    }

    if (trigger === 'refusal') {
      if (readPlatformIdentity()) await attemptPlatform();
      return;
    }

    // Nobody but the app can renew a session that was never signed in to: it is asked about every time.
    if (isAccountKnown && !hasPreAccountIdentity()) return;
    const token = readSessionToken();
    const result = await deps.introspectSession(token);
    deps.reportBackfill?.(result.kind);
    if (result.kind === 'unreachable' || readSessionToken() !== token) return;

    if (result.kind === 'identity') {
      dropSpareSession();
      backfillIdentity(result.userId);
    } else {
      const spare = readSpareSession();
      if (spare) {
        await enterSession(spare);
        return execute(trigger);
      }
      if (readPlatformIdentity()) {
        // One failing exchange must not make an empty guest of a player.
        const isGone = !(await attemptPlatform()) && (await hasNoPlayer());
        if (isGone && readSessionToken() === token) await deps.mintGuestSession();
        return;
      }
      // The ended session proves nothing: only a renewed guest can take along what is theirs.
      if (isGuestSession() && !(await deps.mintGuestSession())) return;
    }
    isAccountKnown = !hasPreAccountIdentity();
    if (isGuestSession()) await attemptPlatform();
  };
}

// --- wiring

const arcadeWiring = {
  attemptPlatformAuth,
  mintGuestSession,
  introspectSession,
  interactivePromptAvailable: gcInteractivePromptAvailable,
  report: track,
};

/** Lets the app's requests for a silent sign-in take effect. */
export function installArcadePlatformAuth(
  replacements: Partial<typeof arcadeWiring> = {},
): () => void {
  const { report, interactivePromptAvailable, ...sources } = { ...arcadeWiring, ...replacements };
  const execute = createPlatformAuthExecutor({
    ...sources,
    mintSilentSession: createSilentSessionMinter({
      ...sources,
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
