import { resolveGatewayOrigin, resolveRegion } from '@/data/build/env';
import { clock } from '@/data/clock';
import { filledText, isRecord } from '@/data/http/jsonFields';
import { enterSession, readSessionToken } from '@/data/session/sessionStore';
import { loadPlayGames } from '@/platform/playGames';

import { answerWithin } from '@/data/answerWithin';
import { guestMergeDeviceId, guestMergeProofToken } from './guestSignIn';
import { clearPlatformAuthDowngrade, notePlatformAuthDowngrade } from './platformDowngrade';
import {
  exchangePlatformCredential,
  type ExchangeFailure,
  type PlatformCredential,
} from './platformExchange';

/** Wins a session from the player's sign-in to Play Games Services. */
export const PLATFORM_AUTH_FLAGS = { gc: true, pgs: true };
/** The gateway's own client id, under which it can redeem the player's code. */
export const PGS_SERVER_CLIENT_ID = process.env.EXPO_PUBLIC_PGS_SERVER_CLIENT_ID ?? '';
export const PGS_INTERACTIVE_SIGNIN_TIMEOUT_MS = 120_000;

// --- the native module

export type ServerAuthCode =
  | { kind: 'code'; code: string }
  | {
      kind: 'miss';
      reason: 'no-module' | 'no-method' | 'native-error' | 'not-authenticated';
      message?: string;
    };

function describeNativeError(error: unknown): string | undefined {
  if (!isRecord(error)) return undefined;
  return (filledText(error.code) ?? filledText(error.message))?.slice(0, 120);
}

export async function requestPgsServerAuthCodeDetailed(
  clientId: string,
  forceRefreshToken: boolean,
): Promise<ServerAuthCode> {
  const playGames = loadPlayGames();
  if (!playGames) return { kind: 'miss', reason: 'no-module' };
  if (!playGames.requestServerAuthCode) return { kind: 'miss', reason: 'no-method' };
  try {
    const code = filledText(await playGames.requestServerAuthCode(clientId, forceRefreshToken));
    return code ? { kind: 'code', code } : { kind: 'miss', reason: 'not-authenticated' };
  } catch (error) {
    const message = describeNativeError(error);
    return { kind: 'miss', reason: 'native-error', ...(message ? { message } : null) };
  }
}

export async function requestPgsServerAuthCode(
  clientId: string,
  forceRefreshToken: boolean,
): Promise<string | undefined> {
  const result = await requestPgsServerAuthCodeDetailed(clientId, forceRefreshToken);
  return result.kind === 'code' ? result.code : undefined;
}

export async function requestPgsPlayerDisplayName(): Promise<string | undefined> {
  try {
    const name = await loadPlayGames()?.getPlayerDisplayName?.();
    return typeof name === 'string' ? filledText(name.trim()) : undefined;
  } catch {
    return undefined;
  }
}

export type InteractiveSignIn =
  { kind: 'attempted'; authenticated: boolean } | { kind: 'unavailable' };

export async function requestPgsInteractiveSignIn(): Promise<InteractiveSignIn> {
  const playGames = loadPlayGames();
  if (!playGames?.signIn) return { kind: 'unavailable' };
  try {
    const answer = await answerWithin(PGS_INTERACTIVE_SIGNIN_TIMEOUT_MS, false, playGames.signIn());
    return { kind: 'attempted', authenticated: answer === true };
  } catch {
    return { kind: 'attempted', authenticated: false };
  }
}

const isPlayGamesOff = () => !PLATFORM_AUTH_FLAGS.pgs || resolveRegion() === 'cn';

/** Nobody is signed in to Play Games, or it is not there at all. A mere failure is neither. */
export async function hasNoPlayer(): Promise<boolean> {
  if (isPlayGamesOff()) return true;
  const answer = await requestPgsServerAuthCodeDetailed(PGS_SERVER_CLIENT_ID, false);
  return answer.kind === 'miss' && answer.reason !== 'native-error';
}

// --- results

export type PlatformAuthResult = {
  kind: 'pgs';
  trigger: string;
  outcome: 'success' | 'fail';
  stage?: 'credential' | 'exchange' | 'superseded';
  detail?: string;
  interactive: false;
  duration_ms: number;
};

type Reporter = (result: PlatformAuthResult) => void;

let reporter: Reporter | undefined;

export function setPlatformAuthResultReporter(next: Reporter | undefined): void {
  reporter = next;
}

const log = (line: string) => console.info(`[pgsAuth] ${line}`);

const joinDetail = (reason: string, message?: string) =>
  message ? `${reason}:${message}` : reason;

const exchangeDetail = (failure: ExchangeFailure | undefined) =>
  failure ? `${joinDetail(failure.reason, failure.message)}@${failure.elapsedMs}ms` : 'unknown';

// --- the attempt

export type PlatformAuthOptions = {
  trigger?: string;
  /** Lets the platform show its own sign-in, if it has not done so in this run of the app. */
  pgsInteractiveSignIn?: boolean;
  /** For Game Center alone. */
  interactiveAllowed?: boolean;
};

let interactiveSignInTried = false;

async function winServerAuthCode(trigger: string, mayShowSignIn: boolean): Promise<ServerAuthCode> {
  const silent = await requestPgsServerAuthCodeDetailed(PGS_SERVER_CLIENT_ID, false);
  const isSignedOut = silent.kind === 'miss' && silent.reason === 'not-authenticated';
  if (!isSignedOut || !mayShowSignIn || interactiveSignInTried) return silent;

  const signIn = await requestPgsInteractiveSignIn();
  const authenticated = signIn.kind === 'attempted' && signIn.authenticated;
  log(`interactive sign-in ${authenticated ? 'ok' : signIn.kind} (${trigger})`);
  if (signIn.kind === 'attempted') interactiveSignInTried = true;
  return authenticated ? requestPgsServerAuthCodeDetailed(PGS_SERVER_CLIENT_ID, false) : silent;
}

/** Puts the player's session in force, unless another way in was quicker. */
export async function attemptPlatformAuth(
  options: PlatformAuthOptions = {},
): Promise<PlatformCredential | undefined> {
  if (isPlayGamesOff()) return undefined;
  const { trigger = 'unknown' } = options;
  const startedMs = clock.monotonic();
  const tokenBefore = readSessionToken();

  const report = (result: Pick<PlatformAuthResult, 'outcome' | 'stage' | 'detail'>) =>
    reporter?.({
      kind: 'pgs',
      trigger,
      ...result,
      interactive: false,
      duration_ms: Math.round(clock.monotonic() - startedMs),
    });
  const fail = (stage: 'credential' | 'exchange', detail: string) => {
    log(`fail at ${stage} (${trigger}): ${detail}`);
    report({ outcome: 'fail', stage, detail });
  };

  const authCode = await winServerAuthCode(trigger, options.pgsInteractiveSignIn === true);
  if (authCode.kind === 'miss') {
    fail('credential', joinDetail(authCode.reason, authCode.message));
    return undefined;
  }

  const displayName = await requestPgsPlayerDisplayName();
  let failure: ExchangeFailure | undefined;
  const credential = await exchangePlatformCredential({
    origin: resolveGatewayOrigin(),
    platform: 'pgs',
    payload: { serverAuthCode: authCode.code },
    displayName,
    deviceId: guestMergeDeviceId(),
    guestToken: guestMergeProofToken(),
    onFail: (reason) => (failure = reason),
  });
  if (!credential) {
    fail('exchange', exchangeDetail(failure));
    notePlatformAuthDowngrade('pgs');
    return undefined;
  }
  if (readSessionToken() !== tokenBefore) {
    report({ outcome: 'fail', stage: 'superseded' });
    return undefined;
  }
  const { token, identity } = credential;
  await enterSession({ token, identity });
  log(`success (${trigger})`);
  report({ outcome: 'success' });
  clearPlatformAuthDowngrade();
  return credential;
}
