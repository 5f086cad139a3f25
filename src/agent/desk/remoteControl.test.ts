import { clock } from '@/data/clock';
import { setWakeForegroundClock } from '@/data/signals/wakeClock';

import {
  interruptRemoteControlTurn,
  sendRemoteControlNewThread,
  sendRemoteControlThreadText,
  sendRemoteControlTurn,
  wakeRemoteControlInstance,
} from './remoteControl';
import { wakePollDelayMs, wakePollExhausted } from './wakePoll';
import { resetWakeClock, wakeClockStats } from './wakeStopwatch';

type Answer = [status: number, body?: object];

beforeEach(() => {
  jest.useFakeTimers({ now: 1_000_000 });
  jest.spyOn(clock, 'random').mockReturnValue(0);
});
afterEach(() => {
  resetWakeClock();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** Answers in turn, the last one for ever. Ledger requests have answers of their own. */
function desk(answers: Answer[], outcomes: Answer[] = [[200, { found: false }]]) {
  const asked: string[] = [];
  const bodies: unknown[] = [];
  const next = (list: Answer[]) => (list.length > 1 ? list.shift() : list[0]) ?? [500];
  const fetch = async (url: string, request: { method: string; body?: string }) => {
    const isLedger = url.includes('send-outcome');
    asked.push(isLedger ? 'ledger' : 'send');
    if (request.body) bodies.push(JSON.parse(request.body));
    const [status, body] = next(isLedger ? outcomes : answers);
    return {
      status,
      ok: status < 300,
      json: async () => {
        if (!body) throw new SyntaxError('no JSON');
        return body as unknown;
      },
    };
  };
  return { asked, bodies, access: { origin: 'https://g//', token: 'tok', fetch } };
}

const target = { deskId: 'desk/1', threadId: 't' };
const waking: Answer = [202, { status: 'instance-waking' }];
const done: Answer = [200, {}];

/** Lets everything run to its end, and gives the outcome or the error. */
async function finish<T>(running: Promise<T>): Promise<unknown> {
  const settled = running.catch((error: unknown) => error);
  await jest.runAllTimersAsync();
  return settled;
}

test.each([
  [0, 1000, 1000, 1000],
  [1, 1000, 1000, 2000],
  [2, undefined, 1000, 4000],
  [5, -1, 1000, 30_000],
  [0, 50, 200, 200],
  [3, 45_000, 45_000, 45_000],
])('wait %i with the hint %p lies between %i and %i ms', (attempt, hint, least, most) => {
  expect(wakePollDelayMs(attempt, hint, () => 0)).toBe(least);
  expect(wakePollDelayMs(attempt, hint, () => 1)).toBe(most);
});

test('the budget ends by waits or by time', () => {
  expect(wakePollExhausted(449, 80_000, 10_000)).toBe(false);
  expect(wakePollExhausted(449, 80_000, 10_001)).toBe(true);
  expect(wakePollExhausted(450, 0)).toBe(true);
});

test('a desk that never wakes is given up; hidden time does not count', async () => {
  const patient = desk([waking]);
  const onWaking = jest.fn();
  const error = await finish(
    sendRemoteControlTurn({ ...patient.access, target, text: '', onWaking }),
  );
  expect(error).toMatchObject({
    name: 'RemoteControlWakingTimeoutError',
    last: { status: 'instance-waking' },
    budget: { exhausted: true, attempts: 90, clock: 'monotonic' },
  });
  expect(onWaking).toHaveBeenCalledTimes(91);
  expect(patient.bodies[0]).toEqual({ thread_id: 't', text: '' });

  setWakeForegroundClock(() => 0);
  const hidden = desk([waking]);
  expect(await finish(sendRemoteControlTurn({ ...hidden.access, target, text: '' }))).toMatchObject(
    {
      budget: { attempts: 450, elapsedMs: 0, wallElapsedMs: 450_000, clock: 'foreground' },
    },
  );
  expect(hidden.asked).toHaveLength(451);
  expect(wakeClockStats()).toEqual({ foreground: 2, monotonic: 2, wall: 0 });
});

test('an unresponsive desk fails at once', async () => {
  const { access, asked } = desk([[202, { status: 'accepted', unresponsive: true }]]);
  const onAccepted = jest.fn();
  const error = await finish(sendRemoteControlTurn({ ...access, target, text: 'x', onAccepted }));
  expect(error).toMatchObject({ last: { status: 'accepted', unresponsive: true } });
  expect([asked.length, onAccepted.mock.calls.length]).toEqual([1, 0]);
});

test('an earlier send in flight has a budget beside that of the waking desk', async () => {
  const inFlight: Answer = [409, { reason: 'send_in_flight', retry_after_ms: 40_000 }];
  // Each poll takes 40 s of its own, which end with it.
  const slow: Answer = [202, { status: 'accepted', retry_after_ms: 40_000 }];
  const { access, asked } = desk([slow, inFlight, slow, inFlight, slow, done]);
  const onAccepted = jest.fn();
  const error = await finish(sendRemoteControlTurn({ ...access, target, text: 'x', onAccepted }));
  expect(error).toMatchObject({ last: { status: 'in_flight', phase: 'candidate-selection' } });
  expect([asked.length, onAccepted.mock.calls.length]).toEqual([4, 2]);
});

const send = 'send';
const ledger = 'ledger';
test.each<[string, Answer, string[], unknown]>([
  ['nothing known', [404], [send, ledger, send], { deduped: false }],
  ['still open', [200, { found: true, status: 200, phase: 'pending' }], [send, ledger, send], {}],
  [
    'went through',
    [200, { found: true, status: 200, phase: 'x' }],
    [send, ledger],
    { deduped: true },
  ],
  ['an older failure', [200, { found: true, status: 500, ts: 999_999 }], [send, ledger, send], {}],
  ['an undated failure', [200, { found: true, status: 500, at: 'soon' }], [send, ledger, send], {}],
  [
    'failed now',
    [200, { found: true, status: 504, phase: 'turn/start', atMs: 1_000_000 }],
    [send, ledger],
    { reason: 'control_turn_timeout', status: 504 },
  ],
])('the ledger is asked before a repeat: %s', async (_name, outcome, order, result) => {
  const { access, asked } = desk([waking, done], [outcome]);
  const sending = sendRemoteControlTurn({ ...access, target, text: 'x', clientMsgId: 'm' });
  expect(await finish(sending)).toMatchObject(result as object);
  expect(asked).toEqual(order);
});

test.each<[Answer, object]>([
  [[409], { reason: 'no_control_candidate', phase: 'candidate-selection' }],
  [[500, { phase: 'unknown' }], { reason: 'history_persist_failed' }],
  [[504, { phase: 'instance-waking' }], { reason: 'control_unavailable' }],
  [[502, { reason: 'desk_draining', higher_build_online: true }], { higherBuildOnline: true }],
  [[504, { reason: 'Desk_draining' }], { message: 'remote-control send 504' }],
])('the refusal %j is told as %j', async (answer, told) => {
  const { access } = desk([answer]);
  expect(await finish(sendRemoteControlTurn({ ...access, target, text: 'x' }))).toMatchObject(told);
});

test('a steer whose turn is over goes again as a start, any other refusal does not', async () => {
  const stale = desk([
    [409, { phase: 'turn/steer' }],
    [200, { queued: true, send_id: 's' }],
  ]);
  const text = { target, text: 'x', running: true, clientMsgId: 'm', earlyAck: true };
  expect(await finish(sendRemoteControlThreadText({ ...stale.access, ...text }))).toEqual({
    intent: 'start',
    deduped: false,
    queued: true,
    sendId: 's',
  });
  const body = { thread_id: 't', text: 'x', client_msg_id: 'm', ack_mode: 'early' };
  expect(stale.bodies).toEqual([{ ...body, intent: 'steer' }, body]);
  const other = desk([[409, { reason: 'no_control_candidate' }]]);
  await finish(sendRemoteControlThreadText({ ...other.access, ...text }));
  expect(other.asked).toHaveLength(1);
});

test('a new thread, an interrupt and a wake count only as the desk means them', async () => {
  const start = (...answers: Answer[]) =>
    finish(sendRemoteControlNewThread({ ...desk(answers).access, deskId: 'd', text: 'x' }));
  expect(await start(waking, [200, { thread_id: 't', turn_id: '', cwd: '/' }])).toEqual({
    threadId: 't',
    cwd: '/',
    cwdFallback: false,
  });
  expect(await start([202, { status: 'done' }])).toMatchObject({
    message: 'remote-control new-thread missing thread_id',
  });
  expect(await start([404])).toMatchObject({ message: 'remote-control new-thread 404' });

  const turn = { deskId: 'd', threadId: 't', turnId: 'u' };
  const promised = interruptRemoteControlTurn({ ...desk([[202]]).access, ...turn });
  await expect(promised).rejects.toThrow('remote-control interrupt 202');
  for (const [status, state] of [
    [200, 'ready'],
    [202, 'waking'],
    [503, 'unavailable'],
  ] as const) {
    const { access } = desk([[status]]);
    expect(await wakeRemoteControlInstance({ ...access, deskId: 'd' })).toBe(state);
  }
});

test('nothing is sent without a session or a real target', async () => {
  const { access, asked } = desk([done]);
  const text = 'x';
  const refusals: [Promise<unknown>, string][] = [
    [sendRemoteControlTurn({ ...access, token: '', target, text }), 'no-session'],
    ...['', '.', '..'].flatMap((id): [Promise<unknown>, string][] => [
      [
        sendRemoteControlTurn({ ...access, target: { ...target, threadId: id }, text }),
        'missing-control-target',
      ],
      [sendRemoteControlNewThread({ ...access, deskId: id, text }), 'missing-control-target'],
      [wakeRemoteControlInstance({ ...access, deskId: id }), 'missing-control-target'],
      [
        interruptRemoteControlTurn({ ...access, deskId: 'd', threadId: id, turnId: 'u' }),
        'missing-interrupt-target',
      ],
    ]),
  ];
  for (const [call, message] of refusals) await expect(call).rejects.toThrow(message);
  expect(asked).toEqual([]);
});
