/*
 * Checks how declarations turn into policies, which complaints they raise and how payment lowers
 * the caps. The real declarations are resolved by template key, while made-up ones go straight to
 * the parser. Caps are compared as short digit strings, so that a whole policy fits in one line.
 */
import { RV_HOOK_DECLS } from './rvHookDecls';
import {
  effectiveCaps,
  parseRvHookDecls,
  resolveRvHooks,
  RV_HOOK_KINDS,
  rvHookPolicyFor,
  type RvHookPolicy,
} from './rvHookPolicy';

const enabledIn = (policy: RvHookPolicy) => RV_HOOK_KINDS.filter((kind) => policy[kind].enabled);
/**
 * Writes the caps per run, per day and per content as three digits: "130" is one a run, three a
 * day and no count by content. This needs the fields to keep that order and to stay below 10.
 */
const capsOf = (policy: RvHookPolicy) =>
  RV_HOOK_KINDS.map((kind) => Object.values(policy[kind].caps).join(''));

/**
 * The platform's caps in the order of RV_HOOK_KINDS, from revive to rematch_buff.
 */
const FLOOR = ['130', '130', '031', '010', '130'];

test('a game that declares nothing offers double rewards only', () => {
  for (const policy of [rvHookPolicyFor('unheard-of'), parseRvHookDecls(null).policy]) {
    expect(enabledIn(policy)).toEqual(['double_reward']);
    expect(capsOf(policy)).toEqual(FLOOR);
  }
});

// Each key of the table becomes a test of its own, so a new game is covered as soon as it is
// added.
test.each([...RV_HOOK_DECLS.keys()])('%s declares its hooks rightly', (templateKey) => {
  const { policy, rejects } = resolveRvHooks(templateKey);
  expect(rejects).toEqual([]);
  expect(enabledIn(policy)).toEqual(expect.arrayContaining(['revive', 'double_reward']));
});

// Numbers are rounded down before they are judged: 2.9 passes as 2, while 0.5 becomes 0 and is
// invalid. A 0 is turned down because the gate would read it as no limit.
test.each([
  [{}, '130', []],
  [{ per_day: 2.9 }, '120', []],
  [{ per_day: 5 }, '130', ['per_day: declared 5 exceeds platform floor 3, clamped to 3']],
  [{ per_day: 0 }, '130', ['per_day: invalid number, using platform floor 3']],
  [{ per_run: 0.5 }, '130', ['per_run: invalid number, using platform floor 1']],
  [{ per_day: -1 }, '130', ['per_day: invalid number, using platform floor 3']],
  [{ per_day: '2' }, '130', ['per_day: invalid number, using platform floor 3']],
  [{ per_content: 1 }, '130', ['per_content: dimension not applicable to this hook, ignored']],
  [{ enabled: 'yes' }, '130', ['enabled: not a boolean, treated as true']],
  [
    { coins: 100, amount: 5 },
    '130',
    ['amount', 'coins'].map(
      (key) =>
        `${key}: reward amounts come from platform config, templates must not declare them, ignored`,
    ),
  ],
])('revive declared as %j', (revive, caps, rejects) => {
  const parsed = parseRvHookDecls({ revive });
  expect(enabledIn(parsed.policy)).toEqual(['revive', 'double_reward']);
  expect(capsOf(parsed.policy)).toEqual([caps, ...FLOOR.slice(1)]);
  // The order counts as well: reward keys are reported in the parser's own order, so amount comes
  // before coins although it is declared after it.
  expect(parsed.rejects).toEqual(rejects.map((reject) => `rv_hooks.revive.${reject}`));
});

// "constructor" stands for names that plain objects inherit: hook names are compared with a list,
// so it is unknown like any other.
test.each([
  [
    [{ revive: {} }],
    'rv_hooks: not an object, whole section ignored (fallback to default hook double_reward)',
  ],
  [{ Revive: {} }, 'rv_hooks.Revive: unknown hook, ignored'],
  [{ constructor: {} }, 'rv_hooks.constructor: unknown hook, ignored'],
  [{ unlock: true }, 'rv_hooks.unlock: declaration is not an object, ignored'],
])('%j changes nothing', (section, reject) => {
  const { policy, rejects } = parseRvHookDecls(section);
  expect([enabledIn(policy), rejects]).toEqual([['double_reward'], [reject]]);
});

test('a game can turn its double rewards off, and who has paid is asked less', () => {
  const { policy } = parseRvHookDecls({ double_reward: { enabled: false } });
  expect(enabledIn(policy)).toEqual([]);
  // The caps are worked out even though revive is off here; whether a hook is enabled is a
  // separate question. Three a day becomes 1.5 and then 1, and the cap per run stays.
  expect(effectiveCaps(policy, 'revive', true)).toEqual({ perRun: 1, perDay: 1, perContent: 0 });
  // Half of 1 would round down to 0, which means no limit, so the result is held at 1.
  expect(effectiveCaps(policy, 'daily_gift', true).perDay).toBe(1);
});
