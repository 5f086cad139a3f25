import { requestGateway, type GatewayRequest } from '@/data/http/gatewayRequest';
import { clock } from '@/data/clock';
import { noteDataPlaneStatus } from '@/data/session/sessionRejected';
import { currentSession, noteToldOfSession, readSessionToken } from '@/data/session/sessionStore';
import { entitlementsIn, isAmount, type Wallet } from '@/data/session/walletRecord';
import { noteLoginRequiredCandidate } from '@/data/signIn/loginSignal';

import { noteGemsAccepted, refuseGems } from './gemsAccess';

/** Brings the gems of whoever plays up to date. The wallet itself is a part of the session. */
const GEMS_TIMEOUT_MS = 10_000;

export type WalletRefreshResult =
  | { kind: 'ok'; wallet: Wallet; welcomeGranted?: number }
  | {
      kind: 'failed';
      reason: 'signed_out' | 'timeout' | 'network' | 'http' | 'invalid_response';
      status?: number;
      wallet: Wallet;
    };

export type GemsCallOptions = Pick<GatewayRequest, 'timeoutMs' | 'origin'>;

// --- the wallet

export const walletSnapshot = (): Wallet => currentSession().wallet;

/** Null until the gateway has told. */
export function readGems(): number | null {
  const { synced, gems } = walletSnapshot();
  return synced ? gems : null;
}

export const ownedCount = (wallet: Wallet, sku: string): number =>
  Object.hasOwn(wallet.inv, sku) ? (wallet.inv[sku] ?? 0) : 0;

const wholeGems = (balance: number): number => Math.max(0, Math.round(balance));

function writeWallet(changed: Omit<Wallet, 'v' | 'synced' | 'syncedAt'>): Wallet {
  const wallet: Wallet = { ...changed, v: 2, synced: true, syncedAt: clock.now() };
  noteToldOfSession({ wallet });
  return wallet;
}

/** Takes over what the answer tells. The rest stays, the items only as long as the lane does. */
export function commitServerWallet(
  lane: string,
  answer: { balance?: unknown; entitlements?: unknown },
): Wallet {
  const held = walletSnapshot();
  const kept = held.lane === lane ? held.entitlements : [];
  const entitlements =
    answer.entitlements === undefined ? kept : entitlementsIn(answer.entitlements);
  const counts = new Map<string, number>();
  for (const { virtual_sku: sku } of entitlements) counts.set(sku, (counts.get(sku) ?? 0) + 1);
  return writeWallet({
    gems: isAmount(answer.balance) ? wholeGems(answer.balance) : held.gems,
    inv: Object.fromEntries(counts),
    entitlements,
    lane,
  });
}

let balanceChanges = 0;

/** Gems were spent or bought: a refresh that is still under way may have been answered before, and asks again. */
export const noteBalanceChange = (): void => void (balanceChanges += 1);

// --- the gateway

const sessionInForce = () => readSessionToken().trim();

type GemsAnswer =
  | {
      kind: 'ok' | 'http';
      status: number;
      body: Record<string, unknown>;
      /** False when the session has changed since: then the answer tells of someone else's wallet. */
      ofThisSession: boolean;
    }
  | { kind: 'signed_out' | 'timeout' | 'network' };

export async function callGateway(
  path: string,
  body?: Record<string, string>,
  options: GemsCallOptions = {},
): Promise<GemsAnswer> {
  const bearer = sessionInForce();
  if (!bearer) return { kind: 'signed_out' };
  const answer = await requestGateway(path, {
    body,
    bearer,
    timeoutMs: GEMS_TIMEOUT_MS,
    ...options,
  });
  if (answer.kind !== 'answer') return { kind: answer.kind };
  noteDataPlaneStatus(answer.status, bearer);
  if (!answer.ok) noteLoginRequiredCandidate(answer.body);
  return {
    kind: answer.ok ? 'ok' : 'http',
    status: answer.status,
    body: answer.body,
    ofThisSession: bearer === sessionInForce(),
  };
}

const running = new Map<string, Promise<WalletRefreshResult>>();

/** Whoever asks while the same question is under way shares its answer. */
function refresh(...question: Parameters<typeof ask>): Promise<WalletRefreshResult> {
  const [path] = question;
  const answer = running.get(path) ?? ask(...question).finally(() => running.delete(path));
  running.set(path, answer);
  return answer;
}

async function ask(
  path: string,
  commit: (balance: number, body: Record<string, unknown>) => Wallet,
  options?: GemsCallOptions,
): Promise<WalletRefreshResult> {
  const changesBefore = balanceChanges;
  const session = sessionInForce();
  const answer = await callGateway(path, undefined, options);
  if (!('status' in answer)) {
    return { kind: 'failed', reason: answer.kind, wallet: walletSnapshot() };
  }
  const { kind, status, body, ofThisSession } = answer;
  // Out of date on arrival: it may lack an item bought meanwhile, or belong to another user.
  if (!ofThisSession || balanceChanges !== changesBefore) return ask(path, commit, options);
  if (kind === 'http') {
    if (status === 401 || status === 403) {
      await refuseGems('wallet', session);
      if (session !== sessionInForce()) return ask(path, commit, options);
    }
    return { kind: 'failed', reason: 'http', status, wallet: walletSnapshot() };
  }
  if (!isAmount(body.balance)) {
    return { kind: 'failed', reason: 'invalid_response', status, wallet: walletSnapshot() };
  }
  noteGemsAccepted('wallet', session);
  const wallet = commit(body.balance, body);
  const gift = body.welcome_granted;
  return typeof gift === 'number'
    ? { kind: 'ok', wallet, welcomeGranted: gift }
    : { kind: 'ok', wallet };
}

/** Reads the balance and the items owned in the lane. */
export const refreshWallet = (
  lane: string,
  options?: GemsCallOptions,
): Promise<WalletRefreshResult> =>
  refresh(
    `/dovex/gems/wallet?lane=${encodeURIComponent(lane)}`,
    (_balance, body) => commitServerWallet(lane, body),
    options,
  );

/** Reads the balance only; the lane and its items stay. */
export const refreshWalletBalance = (options?: GemsCallOptions): Promise<WalletRefreshResult> =>
  refresh(
    '/dovex/gems/wallet',
    (balance) => writeWallet({ ...walletSnapshot(), gems: wholeGems(balance) }),
    options,
  );
