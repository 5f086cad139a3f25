/** @jest-environment node */
import {
  interruptRemoteControlTurn,
  sendRemoteControlNewThread,
  sendRemoteControlThreadText,
  sendRemoteControlTurn,
  wakeRemoteControlInstance,
} from '@/agent/desk/remoteControl';
import { freezeClock, startAgentWorld, until, type AgentWorld } from './agentWorld.ts';

let world: AgentWorld;
let access: { origin: string; token: string; fetch: AgentWorld['fetch'] };
// The clock is frozen before the world starts, so delays end only when a test advances the time.
beforeEach(async () => {
  freezeClock();
  world = await startAgentWorld();
  const { token } = await world.signInPlayer();
  access = { origin: `${world.origin}/`, token, fetch: world.fetch };
});
afterEach(async () => {
  // Real timers come back first, so closing the world cannot hang on a clock that stands still.
  jest.useRealTimers();
  await world.close();
});

const deskId = 'desk-1';
const CONTROL = `/rt/desks/${deskId}/control`;

/**
 * Takes the desk's control requests from the gateway's log, which also holds those whose answer
 * was lost or replaced. A test can thus count what the app really sent.
 */
const controlBodies = async () => {
  const { requests } = (await world.control('GET', 'log')).body as {
    requests: { path: string; body: Record<string, unknown> }[];
  };
  return requests.filter(({ path }) => path === CONTROL).map(({ body }) => body);
};

test('a desk takes texts, and a steer that comes too late starts a turn', async () => {
  expect(await wakeRemoteControlInstance({ ...access, deskId })).toBe('ready');
  // The text `wait` leaves the turn running, which the first steer needs.
  const { threadId, turnId = '' } = await sendRemoteControlNewThread({
    ...access,
    deskId,
    text: 'wait',
  });
  const target = { deskId, threadId };
  const steer = () => sendRemoteControlThreadText({ ...access, target, text: 'on', running: true });
  expect(await steer()).toEqual({ intent: 'steer', deduped: false, queued: false });
  await interruptRemoteControlTurn({ ...access, deskId, threadId, turnId });
  // The call still claims `running: true`, but the interrupt has ended the turn. The desk refuses
  // the steer, and the app starts a turn with the same text instead.
  expect(await steer()).toMatchObject({ intent: 'start' });
  // `turnId` still names the first turn, which is over, so there is nothing left to interrupt
  // under that id.
  await expect(interruptRemoteControlTurn({ ...access, deskId, threadId, turnId })).rejects.toThrow(
    'remote-control interrupt 409',
  );
  await expect(
    sendRemoteControlTurn({ ...access, target: { ...target, deskId: 'other' }, text: 'on' }),
  ).rejects.toMatchObject({ reason: 'no_control_candidate', phase: 'candidate-selection' });
});

test('a send whose answer was held back is not made twice', async () => {
  const { threadId } = await sendRemoteControlNewThread({ ...access, deskId, text: 'hello' });
  // The fixed `clientMsgId` ties both attempts together. Under it the desk has recorded the first
  // one, although its answer never arrived.
  const send = { ...access, target: { deskId, threadId }, text: 'again', clientMsgId: 'm1' };
  await world.control('POST', 'faults', { path: CONTROL, lose: true });
  await expect(sendRemoteControlTurn(send)).rejects.toThrow();

  // The desk still seems to wake up, while the ledger knows better.
  const waking = { status: 202, body: { status: 'instance-waking', retry_after_ms: 500 } };
  await world.control('POST', 'faults', { path: CONTROL, ...waking });
  const onWaking = jest.fn();
  const sending = sendRemoteControlTurn({ ...send, onWaking });
  // The clock may move only once the waking answer is in. Advanced earlier, the 500 ms would pass
  // before the app began to wait, and the send would never finish.
  await until(() => onWaking.mock.calls.length > 0);
  jest.advanceTimersByTime(500);
  expect(await sending).toEqual({ intent: 'start', deduped: true, queued: false });
  expect(onWaking).toHaveBeenCalledWith({ retryAfterMs: 500 });
  // The three are the new thread, the send whose answer was lost and the one answered with
  // `instance-waking`. A fourth would mean that the app sent the text again after waiting.
  expect(await controlBodies()).toHaveLength(3);
});
