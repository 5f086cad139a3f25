/*
 * Feeds the store of open asks with requests as the server would send them, then checks its
 * replies and the order of the events it tells. The tests of the store build on setUp, whose link
 * can be shut to make sending fail. An answer must carry the very object that was heard, since
 * asks are matched by identity. The other tests give the decoders incomplete or odd input
 * directly.
 */
import { decodeApprovalRequest, encodeApprovalReply } from './approvals';
import { answerApprovalViaReplay, answerAskViaReplay } from './askReplay';
import {
  createOpenAsks,
  type ApprovalAsk,
  type AskEvent,
  type AskId,
  type UserInputAsk,
} from './openAsks';
import { decodeUserInputQuestions, USER_INPUT_METHOD } from './userInputs';

const APPROVE = 'item/commandExecution/requestApproval';

type Ask = ApprovalAsk | UserInputAsk;

function setUp() {
  const replies: [AskId, unknown][] = [];
  const heard: AskEvent[] = [];
  const link = { isOpen: true };
  const asks = createOpenAsks((id, result) => {
    if (link.isOpen) replies.push([id, result]);
    return link.isOpen;
  });
  asks.onAskEvent((event) => heard.push(event));
  // Without an item id, equal questions under different ids stay separate asks, because repeats
  // are joined by item only.
  const ask = (id: AskId, question = 'Why?', itemId = '') =>
    asks.onServerRequest(id, USER_INPUT_METHOD, { itemId, questions: [{ question }] });
  /** The newest ask of this kind, as a screen holds it. */
  const seen = <Type extends Ask['type']>(type: Type) =>
    heard.findLast((event): event is Extract<Ask, { type: Type }> => event.type === type)!;
  return { asks, ask, link, replies, seen, types: () => heard.map(({ type, id }) => [type, id]) };
}

test('a question is kept until it is answered, and its answer given again', () => {
  const { asks, ask, replies, seen, types } = setUp();
  ask(5);
  const first = seen('user-input');
  // The text id opens a second ask. The number that follows is known, unchanged and unanswered, so
  // it tells nothing new.
  ask('5');
  ask(5);
  expect(types()).toEqual([
    ['user-input', 5],
    ['user-input', '5'],
  ]);
  const sent = { answers: { q1: { answers: 'because' } } };
  expect(asks.answerUserInput(first, { q1: 'because' })).toBe(true);
  expect(asks.answerUserInput(first, { q1: 'again' })).toBe(false);
  ask(5);
  expect(replies).toEqual([
    [5, sent],
    [5, sent],
  ]);
  // With no questions there is nothing to show: an empty reply goes out at once, and the entry
  // under 5 stays.
  asks.onServerRequest(5, USER_INPUT_METHOD, { questions: [] });
  expect(replies.at(-1)).toEqual([5, { answers: {} }]);

  // The first call removes the entry and tells so, the second finds none and is silent. That
  // leaves '5' for clear to resolve.
  asks.onResolved(5);
  asks.onResolved(5);
  asks.clear();
  ask(5);
  expect(types().slice(2)).toEqual([
    ['user-input-answered', 5],
    ['user-input-resolved', 5],
    ['user-input-resolved', '5'],
    ['user-input', 5],
  ]);
});

test('an answer holds for what was asked, not for whatever comes under its id', () => {
  const { asks, replies, seen, types } = setUp();
  const approve = (command: string) => asks.onServerRequest(1, APPROVE, { command });
  // They read the same, since a person sees the beginning only.
  const long = 'x'.repeat(160);
  approve(long);
  const first = seen('approval');
  // Both commands are cut to the same 160 characters for reading, but the whole request is
  // compared, so this one replaces the first.
  approve(`${long} && rm -r .`);
  expect(asks.answerApproval(first, 'accept')).toBe(false);
  // The text is the first one again, but the ask is a new object, so the old one stays void.
  approve(long);
  expect(asks.answerApproval(first, 'accept')).toBe(false);
  expect(asks.answerApproval(seen('approval'), 'accept')).toBe(true);
  // The stored acceptance belongs to the shorter command and is not sent for this one.
  approve(`${long} && rm -r .`);
  expect(replies).toHaveLength(1);
  const replaced = [
    ['approval-resolved', 1],
    ['approval', 1],
  ];
  expect(types()).toEqual([
    ['approval', 1],
    ...replaced,
    ...replaced,
    ['approval-answered', 1],
    ...replaced,
  ]);
});

test('a question that comes again under another id is one question', () => {
  const { asks, ask, replies, seen, types } = setUp();
  ask(1, 'Why?', 'item');
  ask(2, 'Why?', 'item');
  asks.answerUserInput(seen('user-input'), {});
  expect(replies).toEqual([[2, { answers: {} }]]);
  expect(types().slice(1, 3)).toEqual([
    ['user-input-resolved', 1],
    ['user-input', 2],
  ]);
});

test('an answer that can’t be sent leaves the question open', async () => {
  const { asks, ask, link, replies, seen, types } = setUp();
  ask(1, 'Why?', 'item');
  asks.onServerRequest(2, APPROVE, { itemId: 'item' });
  link.isOpen = false;
  const question = { itemId: 'item', questions: [{ id: 'a', question: 'Why?' }] };
  expect(asks.answerApproval(seen('approval'), 'accept')).toBe(false);
  // The ask is found by its item but sending fails, so this settles at once instead of waiting for
  // the timeout.
  expect(await answerAskViaReplay(asks, question, { a: 1 })).toEqual({ ok: false });
  expect(await answerApprovalViaReplay(asks, question, 'accept')).toEqual({ ok: false });
  expect(types().some(([type]) => String(type).endsWith('answered'))).toBe(false);
  link.isOpen = true;
  expect(asks.answerApproval(seen('approval'), 'accept')).toBe(true);
  expect(replies).toEqual([[2, { decision: 'accept' }]]);
});

test('what was asked again is found by its item, else by its questions', async () => {
  jest.useFakeTimers();
  const { asks, ask, replies } = setUp();
  ask(1, 'Why?', 'other');
  ask(2, 'Why?', 'item');
  ask(3, 'How?');
  const questions = [{ id: 'mine', question: 'Why?' }];
  // The replay passes over ask 1, takes ask 2 and ignores ask 3. The answer moves from 'mine' to
  // 'q1' because both stand at index 0.
  const byItem = answerAskViaReplay(asks, { itemId: 'item', questions }, { mine: 'a' });
  expect(await byItem).toEqual({ ok: true });
  // An id that is also an inherited property name must not count as answered. With nothing to
  // send, the outcome is false.
  const how = { itemId: '', questions: [{ id: 'constructor', question: 'How?' }] };
  expect(await answerAskViaReplay(asks, how, {})).toEqual({ ok: false });
  expect(replies).toEqual([[2, { answers: { q1: { answers: 'a' } } }]]);

  // Nothing fits yet, so it waits for what still comes.
  const later = answerAskViaReplay(asks, { itemId: 'late', questions }, { mine: 'b' });
  ask(4, 'Why?', 'late');
  expect(await later).toEqual({ ok: true });
  const never = answerApprovalViaReplay(asks, { itemId: 'never' }, 'accept');
  jest.advanceTimersByTime(8000);
  expect(await never).toEqual({ ok: false });
  expect(await answerApprovalViaReplay(asks, { itemId: '' }, 'accept')).toEqual({ ok: false });
  // Each settled wait has to clear its timer, or one would remain here.
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

test('questions are read with what they lack', () => {
  // A missing id is filled by position, giving 'q2'. An empty preview is dropped, while an empty
  // options list stays.
  const options = [{ label: 'Yes', preview: '' }, null, { preview: 'p' }];
  const questions = [{ id: 7, options }, null, { id: 'x', header: 'H', options: [] }];
  expect(decodeUserInputQuestions({ questions })).toEqual([
    {
      id: '7',
      header: '',
      question: '',
      options: [
        { label: 'Yes', description: '' },
        { label: '', description: '' },
        { label: '', description: '', preview: 'p' },
      ],
    },
    { id: 'q2', header: '', question: '' },
    { id: 'x', header: 'H', question: '', options: [] },
  ]);
  expect(decodeUserInputQuestions({ questions: [] })).toBeNull();
});

/**
 * Inner quotes stay unescaped: the greedy pattern runs to the last quote, so each pass takes off
 * the outermost shell.
 */
const wrapped = (times: number, command: string): string =>
  times === 0 ? command : `/bin/bash -lc "${wrapped(times - 1, command)}"`;

// At most three shells come off, so four leave one, and the cut to 160 follows the unwrapping. The
// last object would throw if turned into text, so it reads as empty.
test.each([
  [' ls ', 'ls'],
  ["zsh  -c 'ls\n-l' ", 'ls\n-l'],
  [wrapped(2, 'ls'), 'ls'],
  [wrapped(4, 'ls'), wrapped(1, 'ls')],
  [wrapped(2, 'x'.repeat(200)), 'x'.repeat(160)],
  ['bash script.sh', 'bash script.sh'],
  [['git', 'log', 5], 'git,log,5'],
  [{ toString: 1 }, ''],
])('the command %j reads %j', (command, readable) => {
  expect(decodeApprovalRequest(APPROVE, { command }).command).toBe(readable);
  expect(decodeApprovalRequest(APPROVE, { call: { command } }).command).toBe(readable);
});

// The first method matches both patterns: file changes are tested before mcp, which also decides
// the shape of the reply.
test.each([
  ['mcp/fileChange/requestApproval', 'fileChange', { decision: 'accept' }],
  ['applyPatch/requestApproval', 'fileChange', { decision: 'accept' }],
  ['elicitation/requestApproval', 'mcp', { action: 'accept', content: null }],
  [APPROVE, 'command', { decision: 'accept' }],
])('%s asks for a %s', (method, kind, reply) => {
  const approval = decodeApprovalRequest(method, { paths: ['a', 1], cwd: 2 });
  expect(approval).toMatchObject({ kind, paths: ['a'], cwd: '' });
  expect(encodeApprovalReply(approval.kind, 'accept')).toEqual(reply);
});
