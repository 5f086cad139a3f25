import { isRecord } from '@/data/http/jsonFields';

import { RV_HOOK_DECLS } from './rvHookDecls';

/**
 * Rewarded hooks: moments of play at which a game may offer a reward for a look at another game.
 * Games declare which they offer; how often is limited here, and a game can only ask for less.
 */

export const RV_HOOK_KINDS = [
  'revive',
  'double_reward',
  'unlock',
  'daily_gift',
  'rematch_buff',
] as const;

export type RvHookKind = (typeof RV_HOOK_KINDS)[number];
export type PerHook<T> = Readonly<Record<RvHookKind, T>>;

export const isRvHookKind = (value: unknown): value is RvHookKind =>
  RV_HOOK_KINDS.some((kind) => kind === value);

export const perHook = <T>(valueOf: (kind: RvHookKind) => T): PerHook<T> => ({
  revive: valueOf('revive'),
  double_reward: valueOf('double_reward'),
  unlock: valueOf('unlock'),
  daily_gift: valueOf('daily_gift'),
  rematch_buff: valueOf('rematch_buff'),
});

/** How many offers of one kind. 0 means that the hook isn't counted in this way. */
export type RvHookCaps = Readonly<{ perRun: number; perDay: number; perContent: number }>;
export type RvHookDecl = Readonly<{ kind: RvHookKind; enabled: boolean; caps: RvHookCaps }>;
export type RvHookPolicy = PerHook<RvHookDecl>;

/** The most that a game may allow. */
export const RV_HOOK_FLOOR: PerHook<RvHookCaps> = {
  revive: { perRun: 1, perDay: 3, perContent: 0 },
  double_reward: { perRun: 1, perDay: 3, perContent: 0 },
  unlock: { perRun: 0, perDay: 3, perContent: 1 },
  daily_gift: { perRun: 0, perDay: 1, perContent: 0 },
  rematch_buff: { perRun: 1, perDay: 3, perContent: 0 },
};

export const RV_DAILY_TOTAL_CAP = 3;
export const RV_COOLDOWN_MS = 90_000;
/** After so many declines in a day a hook is not offered again on that day. */
export const RV_DECLINE_SILENCE = 2;
/** Who has paid is asked less often. */
export const RV_PAYER_DAILY_SCALE = 0.5;

// --- declarations

const DIMENSIONS = [
  ['per_run', 'perRun'],
  ['per_day', 'perDay'],
  ['per_content', 'perContent'],
] as const;
const REWARD_KEYS = ['amount', 'coins', 'reward', 'reward_amount'];

type ParsedHooks = { policy: RvHookPolicy; rejects: readonly string[] };
type Reject = (key: string, why: string) => void;

function capOf(declared: unknown, floor: number, key: string, reject: Reject): number {
  if (declared === undefined) return floor;
  const cap = typeof declared === 'number' ? Math.floor(declared) : NaN;
  // A cap of 0 would read as no limit at all.
  const isValid = Number.isFinite(cap) && cap >= (floor === 0 ? 0 : 1);
  if (!isValid) reject(key, `invalid number, using platform floor ${floor}`);
  else if (floor === 0) reject(key, 'dimension not applicable to this hook, ignored');
  else if (cap <= floor) return cap;
  else reject(key, `declared ${cap} exceeds platform floor ${floor}, clamped to ${floor}`);
  return floor;
}

function parseDecl(kind: RvHookKind, section: Record<string, unknown>, reject: Reject): RvHookDecl {
  const { enabled = true } = section;
  if (typeof enabled !== 'boolean') reject('enabled', 'not a boolean, treated as true');
  const caps = { ...RV_HOOK_FLOOR[kind] };
  for (const [key, dimension] of DIMENSIONS) {
    caps[dimension] = capOf(section[key], caps[dimension], key, reject);
  }
  for (const key of REWARD_KEYS) {
    if (section[key] === undefined) continue;
    reject(
      key,
      'reward amounts come from platform config, templates must not declare them, ignored',
    );
  }
  return { kind, enabled: enabled !== false, caps };
}

/** Never fails: what a game declares wrongly is told in `rejects`, and the platform's rule holds. */
export function parseRvHookDecls(section: unknown): ParsedHooks {
  const policy = { ...perHook(defaultDecl) };
  if (section === undefined || section === null) return { policy, rejects: [] };
  if (!isRecord(section)) {
    const why = 'not an object, whole section ignored (fallback to default hook double_reward)';
    return { policy, rejects: [`rv_hooks: ${why}`] };
  }
  const rejects: string[] = [];
  for (const [name, declared] of Object.entries(section)) {
    const path = `rv_hooks.${name}`;
    if (!isRvHookKind(name)) rejects.push(`${path}: unknown hook, ignored`);
    else if (!isRecord(declared)) rejects.push(`${path}: declaration is not an object, ignored`);
    else {
      const reject: Reject = (key, why) => rejects.push(`${path}.${key}: ${why}`);
      policy[name] = parseDecl(name, declared, reject);
    }
  }
  return { policy, rejects };
}

const defaultDecl = (kind: RvHookKind): RvHookDecl => ({
  kind,
  enabled: kind === 'double_reward',
  caps: RV_HOOK_FLOOR[kind],
});

const parsed = new Map<string, ParsedHooks>();

export function resolveRvHooks(templateKey: string): ParsedHooks {
  const known = parsed.get(templateKey);
  if (known) return known;
  const hooks = parseRvHookDecls(RV_HOOK_DECLS.get(templateKey));
  parsed.set(templateKey, hooks);
  return hooks;
}

export const rvHookPolicyFor = (templateKey: string): RvHookPolicy =>
  resolveRvHooks(templateKey).policy;

// --- limits

const dailyCapFor = (cap: number, payer: boolean): number =>
  payer && cap > 0 ? Math.max(1, Math.floor(cap * RV_PAYER_DAILY_SCALE)) : cap;

export function effectiveCaps(policy: RvHookPolicy, kind: RvHookKind, payer: boolean): RvHookCaps {
  const { caps } = policy[kind];
  return { ...caps, perDay: dailyCapFor(caps.perDay, payer) };
}

export const effectiveDailyTotalCap = (payer: boolean): number =>
  dailyCapFor(RV_DAILY_TOTAL_CAP, payer);

export const countsTowardDailyTotal = (kind: RvHookKind): boolean => kind !== 'daily_gift';

/** The moment of play, as telemetry names it. */
export type RvTouchpoint = 'settle' | 'revive';

export function rvTouchpointFor(kind: RvHookKind): RvTouchpoint | null {
  if (kind === 'revive') return 'revive';
  return kind === 'double_reward' ? 'settle' : null;
}
