/*
 * Feeds hand-made frames through rcHistoryMessages and compares the messages that come out. Small
 * builders make the frames: one for any method, and others on top of it for finished items, agent
 * texts and user messages. The expected values pin the order of the messages as well as their
 * keys, because the frames are read in one pass that merges, moves or drops them. The frame
 * counter is shared by the builders, so the order in which a test calls them decides the sequence
 * numbers.
 */
import type { HistoryFrame } from './conversation';
import { rcHistoryMessages } from './historyMessages';
import { IMAGE_TOO_LARGE_TO_INLINE_PLACEHOLDER as TOO_LARGE } from './userText';

/**
 * Starts again before each test, so that a key made from the sequence number can be foretold: the
 * sixth frame built in the test of user messages ends up with the key "m6".
 */
let seq = 0;
beforeEach(() => (seq = 0));

/** A frame some seconds after ten o'clock. */
const frame = (method: string, params: object = {}, seconds = 0): HistoryFrame => ({
  seq: (seq += 1),
  method,
  params: { ...params },
  at: new Date(Date.UTC(2026, 0, 1, 10, 0, seconds)).toISOString(),
});
const item = (id: string, type: string, fields: object = {}) =>
  frame('item/completed', { item: { id, type, ...fields } });
const says = (id: string, text: string, phase = 'final_answer') =>
  item(id, 'agentMessage', { text, phase });
const asks = (text: string, more: object = {}) =>
  frame('turn/userMessage', { text, turnId: 'turn', ...more });

const read = (frames: HistoryFrame[]) => rcHistoryMessages(frames, 'en');

// Only a non-zero exit code makes the step, and with it the whole stretch, count as failed.
test.each([
  [0, 'done'],
  [2, 'failed'],
])('a stretch of work is one message; exit code %d: %s', (exitCode, status) => {
  const messages = read([
    frame('turn/started'),
    says('a', 'A', 'commentary'),
    item('run', 'commandExecution', { command: 'ls', exitCode }),
    says('b', 'B'),
    frame('turn/completed', { turn: { id: 'turn', status: 'completed' } }, 75),
  ]);
  // The final answer B gives the text, the key and the time, while the commentary A becomes the
  // reasoning. The time ends in ":00" because B was said at second 0, whereas the elapsed label
  // runs from the start of the turn to its end at second 75, hence 1m15s.
  expect(messages).toEqual([
    {
      from: 'agent',
      text: 'B',
      reasoning: 'A',
      dot: true,
      at: expect.stringMatching(/^\d\d:00$/),
      atMs: Date.UTC(2026, 0, 1, 10),
      mkey: 'rc:item:b',
      machine: {
        status,
        counts: { run: 1 },
        elapsedLabel: 'Worked 1m15s',
        items: [{ kind: 'exec', label: 'ls', meta: '', ok: exitCode === 0 }],
      },
    },
  ]);
});

// Without an answer the steps get a message of their own, keyed by the first and last step. No
// turn was started here, so there is no elapsed label. The user's message closes the first
// stretch, and the commentary after it forms a second one that is all reasoning.
test('steps and commentary without an answer stand by themselves', () => {
  expect(
    read([
      item('e', 'FileChange', { status: 'declined' }),
      item('m', 'mcpToolCall', { server: 'files', tool: 'read' }),
      asks('go on'),
      says('c', 'one', 'commentary'),
      says('d', 'two', 'commentary'),
    ]),
  ).toMatchObject([
    {
      kind: 'machine',
      mkey: 'rc:machine:rc:item:e:rc:item:m',
      machine: { status: 'failed', counts: { edited: 1, subagents: 1 }, elapsedLabel: '' },
    },
    { from: 'user', text: 'go on' },
    { text: '', reasoning: 'one\ntwo', mkey: 'rc:agent:rc:item:c:rc:item:d' },
  ]);
});

const usage = {
  message: 'limit',
  codexErrorInfo: { usageLimitExceededDetailed: { resetsAt: 99 } },
};
const failedTurn = () =>
  frame('turn/completed', { turn: { id: 'turn', status: 'failed', error: { message: 'oops' } } });

test('a failed turn gives one notice, which learns of the usage limit in place', () => {
  // Built once and used again below, so that the readings compared with each other share the same
  // sequence number and time.
  const failed = failedTurn();
  expect(read([failed])).toMatchObject([
    {
      kind: 'notice',
      text: "The AI service couldn't finish this reply",
      mkey: 'rc:notice:turn',
      notice: { reason: 'error', message: 'oops' },
    },
  ]);
  // An error that will be retried is not final and leaves no trace, even though it tells of the
  // usage limit.
  const retried = frame('error', { turnId: 'turn', willRetry: true, error: usage });
  const vague = frame('error', { turnId: 'turn', error: { message: 'again' } });
  const detailed = frame('error', { turnId: 'turn', error: usage });
  expect(read([vague])).toEqual([]);
  expect(read([failed, retried, vague])).toEqual(read([failed]));
  // The details arrive after the user's "hm", yet the notice keeps its place before it and only
  // its content changes. Hearing the details twice adds nothing.
  const [notice, ...more] = read([failed, vague, asks('hm'), detailed, detailed]);
  expect(more).toMatchObject([{ text: 'hm' }]);
  expect(notice).toMatchObject({
    text: "You've run out of quota",
    notice: { reason: 'usage_limit_reached', resetsAt: 99 },
  });
});

// An interruption raises no notice, yet it marks the machine summary as failed although the step
// itself went well. Another reason, such as "crashed", does raise one.
test('an interrupted turn is no failure, but its steps did not come to an end', () => {
  const steps = item('e', 'fileChange');
  const aborted = frame('turn/aborted', { turnId: 'turn', reason: 'interrupted' });
  expect(read([steps, aborted])).toMatchObject([
    { kind: 'machine', machine: { status: 'failed' } },
  ]);
  expect(read([frame('turn/aborted', { turnId: 'turn', reason: 'crashed' })])).toMatchObject([
    { kind: 'notice' },
  ]);
});

test('a turn ends with its last plan', () => {
  const plan = (...steps: string[]) =>
    frame('turn/plan/updated', { turnId: 'turn', plan: steps, explanation: 'why' });
  const end = frame('turn/completed', { turnId: 'turn' });
  // The later plan replaces the earlier one, and it is placed at the end of the turn, after the
  // user's message that came later than both.
  expect(read([plan('a'), plan('a', 'b'), asks('x'), end])).toMatchObject([
    { from: 'user' },
    { kind: 'plan', mkey: 'rc:plan:turn', plan: { steps: ['a', 'b'], explanation: 'why' } },
  ]);
  // An empty plan withdraws the one before it, so nothing is left to show.
  expect(read([plan('a'), plan(), end])).toEqual([]);
});

test("the user's messages are what the user wrote", () => {
  const context = '<environment_context>x</environment_context>';
  const image = 'data:image/png;base64,AA';
  const messages = read([
    asks(context),
    asks(context, { images: [image, 'https://example.com/a.png', 1] }),
    asks(`look ${TOO_LARGE}`, { client_msg_id: 'c-1' }),
    asks('hi', { client_msg_id: 'share-Ab1-22' }),
    asks('hi', { author: { kind: 'Guest', name: ' Ann ', userId: ' ' } }),
    { ...frame('thread/userMessage', { message: 'late' }), at: 'soon' },
    { ...asks('hidden'), kind: 'goal' },
  ]);
  // Seven frames give five messages: the bare context and the goal frame are dropped. Context that
  // comes with an image stays, but only the data URL is kept out of the three entries given. A
  // time that cannot be read becomes an empty string.
  expect(messages).toMatchObject([
    { images: [image] },
    {
      text: 'look [Image too large to preview — the original was sent and the assistant can read it]',
      cid: 'c-1',
    },
    { author: { kind: 'guest', name: '' } },
    { author: { kind: 'guest', name: 'Ann' } },
    { text: 'late', at: '', mkey: 'm6' },
  ]);
  // Both messages say "hi" in the same turn and share a key although they are separate frames, so
  // this key does not depend on the sequence number.
  expect(messages[2]?.mkey).toBe(messages[3]?.mkey);
  expect(messages[2]?.mkey).toMatch(/^rc:user:turn:[\da-f]+$/);
});
