/*
 * Runs history reads against a fake gateway, then the helpers that count, trim and catch up on
 * frames. The first two tests go through the real request code and look at the paths and headers
 * that reached the gateway, or at what became of its answers. The others pass frames and pages in
 * directly, so no request takes part in them. The gateway is installed anew before each test and
 * answers the thread's path with an empty object until a test says otherwise.
 */
import { installFakeGateway } from '@/data/http/fakeGateway';

import { countBodyFrames, drainDurableBacklog, trimFramesKeepBody } from './backlog';
import {
  fetchHistoryConversation,
  fetchOlderConversation,
  type ConversationPage,
  type HistoryFrame,
} from './conversation';
import { threadPath } from './historyRequest';

const PATH = threadPath('t');

let gateway: ReturnType<typeof installFakeGateway>;
beforeEach(() => {
  gateway = installFakeGateway();
  gateway.answer(PATH, { body: {} });
});
afterEach(() => jest.restoreAllMocks());

test('asks for the newest page, the next or an older one', async () => {
  // Zero is a real position, so it is sent, while -1 and 2.5 fall back to the newest page. With
  // `after=5` the minimum of 12 is dropped.
  for (const [after, bodyMin] of [[undefined, 12], [5, 12], [0], [-1, 0], [2.5]]) {
    await fetchHistoryConversation('tok', 't', undefined, after, bodyMin);
  }
  // Nothing is older than 0, so null comes back before the empty token could throw, and seven
  // calls leave six paths.
  expect(await fetchOlderConversation('', 't', 0)).toBeNull();
  expect(await fetchOlderConversation('tok', 't', 9, 240, 12)).toBeNull();
  expect(gateway.requestsTo(PATH).map(({ path }) => path.replace(PATH, ''))).toEqual([
    '?limit=240&body_min=12',
    '?limit=240&after=5',
    '?limit=240&after=0',
    '?limit=240',
    '?limit=240',
    '?limit=240&before=9&body_min=12',
  ]);
  expect(gateway.requestsTo(PATH)[0]?.headers).toEqual({ authorization: 'Bearer tok' });
});

test('an answer counts field by field', async () => {
  const frame = { seq: 3, method: 'turn/started', params: {}, at: '2026-01-01T00:00:00Z' };
  // Entries that are no records are dropped, the missing total becomes 0, and fields of no use end
  // up undefined, which `toEqual` ignores.
  gateway.answer(PATH, {
    body: { frames: [frame, null, 'x'], base_seq: 3, desk_id: 'unknown', online: 'yes' },
  });
  expect(await fetchHistoryConversation('tok', 't')).toEqual({
    frames: [frame],
    total: 0,
    base_seq: 3,
  });
  expect(await fetchOlderConversation('tok', 't', 3)).toMatchObject({ frames: [frame] });

  // Cut short on its way: no empty conversation.
  gateway.answer(PATH, { body: '{"frames":[' });
  await expect(fetchHistoryConversation('tok', 't')).rejects.toThrow(SyntaxError);
  gateway.answer(PATH, { status: 404 });
  await expect(fetchHistoryConversation('tok', 't')).rejects.toMatchObject({ status: 404 });
  // The id is refused before a request is made, or the 404 still set above would show here.
  await expect(fetchHistoryConversation('tok', '..')).rejects.toThrow('no-thread');
});

const said = (text: string) => ({
  method: 'item/completed',
  params: { item: { type: 'agentMessage', content: [{ text }, 1, {}] } },
});
const asked = { method: 'turn/userMessage', params: {} };
const tool = { method: 'item/completed', params: { item: { type: 'commandExecution' } } };

test('messages are counted, and one is kept in what is left of a list', () => {
  // "a" and "a " are one text after trimming, the blank one is discarded and the tool is no
  // message: one text and one question make 2.
  expect(countBodyFrames([said('a'), said('a '), said(' '), asked, tool])).toBe(2);
  const frames: HistoryFrame[] = Array.from({ length: 10 }, (_, index) => ({
    ...tool,
    seq: index,
  }));
  // Without any message the plain tail stays, frames 7 to 9. A message at 3 then moves the start
  // back to 3, which keeps seven frames instead of three.
  expect(trimFramesKeepBody(frames, 3)).toEqual(frames.slice(7));
  frames[3] = asked;
  expect(trimFramesKeepBody(frames, 3)).toEqual(frames.slice(3));
});

const page = (seqs: number[], more: Partial<ConversationPage> = {}): ConversationPage => ({
  frames: seqs.map((seq) => ({ seq, params: {} })),
  total: 100,
  base_seq: seqs[0] ?? 0,
  ...more,
});

// Pages hold two frames, so the single frame 13 ends the reading. A gap at 15 keeps what was
// appended up to 12.
test.each([
  ['goes on to a short page', [page([11, 12]), page([13])], [11, 12, 13], 13, false],
  ['ends with an empty one', [page([11, 12]), page([])], [11, 12], 12, false],
  ['notices a thread that has shrunk', [page([], { total: 8 })], [], 10, true],
  ['notices frames that it has', [page([10, 11])], [], 10, true],
  ['notices a gap', [page([11, 12]), page([15], { base_seq: 15 })], [11, 12], 12, true],
  ['does not ask for ever', [page([11, 10]), page([11, 10])], [], 10, true],
])('catching up from 10 %s', async (_, pages, seqs, hiSeq, invalidated) => {
  const left = [...pages];
  // A read beyond the listed pages rejects, so a loop that doesn't stop in time fails the test.
  const read = async () => left.shift() ?? Promise.reject(new Error('asked once too often'));
  const result = await drainDurableBacklog(read, 10, 2);
  expect(result.appended.map(({ seq }) => seq)).toEqual(seqs);
  expect(result).toMatchObject({ hiSeq, invalidated });
});
