/** Which rewarded hooks each game offers, by template key. A game without an entry has the default ones. */

const REVIVE_AND_DOUBLE = {
  revive: { enabled: true },
  double_reward: { enabled: true },
};

/**
 * The 2 lowers the platform's 3 revives a day. Hooks left out here, such as daily_gift, stay off;
 * double_reward would be on even without its entry.
 */
const REVIVE_DOUBLE_AND_UNLOCK = {
  revive: { enabled: true, per_day: 2 },
  double_reward: { enabled: true },
  unlock: { enabled: true },
};

const REVIVE_DOUBLE_AND_REMATCH = {
  revive: { enabled: true, per_day: 2 },
  double_reward: { enabled: true },
  rematch_buff: { enabled: true },
};

/**
 * No caps are declared, so each hook takes the platform's own.
 */
const EVERY_HOOK = {
  revive: { enabled: true },
  double_reward: { enabled: true },
  unlock: { enabled: true },
  daily_gift: { enabled: true },
  rematch_buff: { enabled: true },
};

/**
 * The values are typed unknown because parseRvHookDecls checks each one when a policy is resolved.
 * A key that is missing here yields undefined, which gives the default policy.
 */
export const RV_HOOK_DECLS: ReadonlyMap<string, unknown> = new Map([
  ['kings-escape', REVIVE_AND_DOUBLE],
  ['neon-serpent', REVIVE_AND_DOUBLE],
  ['sky-stack', REVIVE_AND_DOUBLE],
  ['paddle-duel', REVIVE_DOUBLE_AND_REMATCH],
  ['royal-vault', REVIVE_DOUBLE_AND_UNLOCK],
  ['comet-stack', REVIVE_AND_DOUBLE],
  ['bridge-lab', EVERY_HOOK],
  ['crown-run', REVIVE_DOUBLE_AND_UNLOCK],
  ['serpent-maze', REVIVE_AND_DOUBLE],
  ['moon-hop', REVIVE_AND_DOUBLE],
]);
