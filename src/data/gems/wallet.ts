import { noteLoginRequiredCandidate } from '@/data/signIn/loginSignal';
import { clock } from '@/data/clock';
import { requestGateway, type GatewayRequest } from '@/data/http/gatewayRequest';
import { isRecord } from '@/data/http/jsonFields';
import { countSessionChanges, readSessionToken } from '@/data/session/sessionStore';
import { createSignal } from '@/data/signals/signal';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

/**
 * The user's gems as last told by the gateway: one balance for all games, and the items of one game (the
 * "lane"). The stored wallet outlives a sign-out, so whoever shows it decides whether it may be seen.
 */
const GEMS_TIMEOUT_MS = 10_000;

/** One owned item, with whatever else the gateway tells about it. */
export type Entitlement = Readonly<Record<string, unknown> & { virtual_sku: string }>;

export type Wallet = {
  v: 2;
  gems: number;
  /** How many of each item are owned in the lane. */
  inv: Readonly<Record<string, number>>;
  entitlements: readonly Entitlement[];
  lane: string | null;
  /** False until the gateway has told a balance. */
  synced: boolean;
  syncedAt: number;
};

export type WalletRefreshResult =
  | { kind: 'ok'; wallet: Wallet; welcomeGranted?: number }
  | {
      kind: 'failed';
      reason: 'signed_out' | 'timeout' | 'network' | 'http' | 'invalid_response';
      status?: number;
      wallet: Wallet;
    };

export type GemsCallOptions = Pick<GatewayRequest, 'timeoutMs' | 'origin'>;

// --- the stored wallet

const isAmount = (value: unknown): value is number => Number.isFinite(value);
const wholeGems = (balance: number): number => Math.max(0, Math.round(balance));

export const isEntitlement = (value: unknown): value is Entitlement =>
  isRecord(value) && typeof value.virtual_sku === 'string';

const entitlementsIn = (value: unknown): Entitlement[] =>
  Array.isArray(value) ? value.filter(isEntitlement) : [];

export const emptyWallet = (lane: string | null = null): Wallet => ({
  v: 2,
  gems: 0,
  inv: {},
  entitlements: [],
  lane,
  synced: false,
  syncedAt: 0,
});

export function walletSnapshot(): Wallet {
  const stored = kvGetJson(KV_KEYS.gemsWallet);
  if (!isRecord(stored) || stored.v !== 2 || !isRecord(stored.inv)) return emptyWallet();
  if (!isAmount(stored.gems) || stored.gems < 0) return emptyWallet();
  const counts = Object.entries(stored.inv).filter((entry): entry is [string, number] =>
    isAmount(entry[1]),
  );
  return {
    v: 2,
    gems: Math.round(stored.gems),
    inv: Object.fromEntries(counts),
    entitlements: entitlementsIn(stored.entitlements),
    lane: typeof stored.lane === 'string' ? stored.lane : null,
    synced: stored.synced === true,
    syncedAt: isAmount(stored.syncedAt) ? stored.syncedAt : 0,
  };
}

export const ownedCount = (wallet: Wallet, sku: string): number =>
  Object.hasOwn(wallet.inv, sku) ? (wallet.inv[sku] ?? 0) : 0;

let changesWhenTold = 0;

/** False from a sign-in until its wallet has come: the one that is held may be somebody else's. */
export const isWalletOfSession = (): boolean => changesWhenTold === countSessionChanges();

const walletChange = createSignal<[Wallet]>();
export const subscribeWallet = walletChange.subscribe;

function writeWallet(changed: Omit<Wallet, 'v' | 'synced' | 'syncedAt'>): Wallet {
  const wallet: Wallet = { ...changed, v: 2, synced: true, syncedAt: clock.now() };
  kvSetJson(KV_KEYS.gemsWallet, wallet);
  changesWhenTold = countSessionChanges();
  walletChange.emit(wallet);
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
  const answer = await callGateway(path, undefined, options);
  if (!('status' in answer)) {
    return { kind: 'failed', reason: answer.kind, wallet: walletSnapshot() };
  }
  const { kind, status, body, ofThisSession } = answer;
  // Out of date on arrival: it may lack an item bought meanwhile, or belong to another user.
  if (!ofThisSession || balanceChanges !== changesBefore) return ask(path, commit, options);
  if (kind === 'http') {
    return { kind: 'failed', reason: 'http', status, wallet: walletSnapshot() };
  }
  if (!isAmount(body.balance)) {
    return { kind: 'failed', reason: 'invalid_response', status, wallet: walletSnapshot() };
  }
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
