/*
 * Sends archive, rename and delete requests to a fake gateway, installed anew before each test,
 * and checks both what was sent and how the promise settles. Tests first set the answer for a
 * path, then call the change, then read the recorded requests. A change counts as done only with a
 * receipt for the same thread, so failures are checked by the stage they reached: precondition,
 * patch or confirm. The last test takes the other route, to the machine of a thread, and feeds its
 * rejection to the helper that sorts rename failures.
 */
import { installFakeGateway } from '@/data/http/fakeGateway';

import { threadPath } from './historyRequest';
import {
  archiveHistThread,
  deleteHistThread,
  renameConfirmed,
  renameFailureKindOf,
  renameHistThread,
  renameThreadOnSourceMachine,
} from './threadChanges';

let gateway: ReturnType<typeof installFakeGateway>;
beforeEach(() => (gateway = installFakeGateway()));
afterEach(() => jest.restoreAllMocks());

/**
 * The slash and the space must be encoded, or the id would split into two path segments.
 */
const ID = 'a/b c';
const PATH = threadPath(ID);
const patched = { patched: true, thread_id: ID };

test('a change is sent to its thread, and done when the answer says so', async () => {
  // One answer carries both flags, so it serves as the receipt of the two patches and of the
  // delete.
  gateway.answer(PATH, { body: { ...patched, deleted: true } });
  await archiveHistThread('tok', ID, true);
  await renameHistThread('tok', ID, ' New name ');
  await deleteHistThread('tok', ID);
  expect(gateway.requestsTo(PATH).map(({ method, body }) => [method, body])).toEqual([
    ['PATCH', { archived: true }],
    ['PATCH', { name: 'New name' }],
    ['DELETE', undefined],
  ]);
  expect(PATH).toContain('/a%2Fb%20c');
});

// The stage tells how far the archive got: patch when no good status came back, confirm when the
// status was good but the receipt was not.
test.each([
  ['no network', { stage: 'patch', reason: 'transport' }],
  [{ status: 404 }, { stage: 'patch', status: 404, message: 'rc-history archive 404' }],
  [{ body: 'patched' }, { stage: 'confirm', message: expect.stringContaining('unreadable') }],
  [{ body: { thread_id: ID } }, { stage: 'confirm', message: 'rc-history archive not-patched' }],
  [
    { body: { ...patched, thread_id: 'other' } },
    {
      stage: 'confirm',
      status: 200,
      message: 'rc-history archive receipt-thread-mismatch',
    },
  ],
] as const)('an archive answered by %j has failed', async (answer, failure) => {
  gateway.answer(PATH, answer);
  await expect(archiveHistThread('tok', ID, true)).rejects.toMatchObject(failure);
});

test('nothing is sent without a session, or to what is no thread', async () => {
  // An empty segment or a dot segment would make the path point to something other than a thread.
  for (const id of ['', '.', '..']) {
    const failure = { stage: 'precondition', message: 'no-thread' };
    await expect(archiveHistThread('tok', id, true)).rejects.toMatchObject(failure);
    await expect(renameHistThread('tok', id, 'x')).rejects.toThrow('no-thread');
    await expect(deleteHistThread('tok', id)).rejects.toThrow('no-thread');
    await expect(renameThreadOnSourceMachine('tok', id, ID, 'x')).rejects.toThrow('no-desk');
  }
  await expect(deleteHistThread('', ID)).rejects.toThrow('no-session');
  await expect(renameThreadOnSourceMachine('tok', 'desk', ID, '  ')).rejects.toThrow('empty name');
  expect(gateway.requestsTo('/')).toEqual([]);
});

test('a rename is passed on to the machine of the thread, which may be offline', async () => {
  const path = '/rt/desks/desk-1/control/thread/name';
  gateway.answer(path, { status: 409 });
  // The catch turns the rejection into a value, which is then sorted by its kind below.
  const failure: unknown = await renameThreadOnSourceMachine('tok', 'desk-1', ID, ' x ').catch(
    (error: unknown) => error,
  );
  expect(gateway.requestsTo(path)[0]).toMatchObject({
    method: 'POST',
    body: { thread_id: ID, name: 'x' },
  });
  expect(renameFailureKindOf(failure)).toBe('offline');
  // A plain error is sorted by the status in its message, here 500.
  expect(renameFailureKindOf(new Error('thread rename 500'))).toBe('failed');

  const rows = [{ thread_id: ID, name: 'x' }];
  // Without a name it is enough that the thread is listed; with one, the name must match too.
  expect([undefined, 'x', 'y'].map((name) => renameConfirmed(rows, ID, name))).toEqual([
    true,
    true,
    false,
  ]);
});
