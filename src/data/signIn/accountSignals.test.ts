import { fakeAccountLaunch } from './fakeAccountLaunch';

afterEach(() => jest.restoreAllMocks());

function launch(identity: string) {
  fakeAccountLaunch({ identity, token: 't' });
  const signal = jest.requireActual<typeof import('./loginSignal')>('./loginSignal');
  const heard = jest.fn();
  signal.subscribeLoginRequiredSignal(heard);
  return { ...signal, heard };
}

const refusal = { signal: { login_required: true } };

test.each<[string, unknown, number]>([
  ['guest:1', refusal, 1],
  ['guest:1', { signal: { loginRequired: true } }, 1],
  ['guest:1', { signal: { type: 'login_required' } }, 1],
  ['guest:1', { signal: { kind: 'login_required' } }, 1],
  ['guest:1', { login_required: true }, 0],
  ['guest:1', { signal: 'login_required' }, 0],
  ['guest:1', [refusal], 0],
  ['guest:1', null, 0],
  ['pgs:1', refusal, 0],
  ['', refusal, 0],
])('"%s" refused with %j', (identity, body, broadcasts) => {
  const { noteLoginRequiredCandidate, noteHostLoginRequested, heard } = launch(identity);
  noteLoginRequiredCandidate(body);
  expect(heard).toHaveBeenCalledTimes(broadcasts);
  expect(noteHostLoginRequested()).toBe(identity === 'guest:1');
});

test('a failed tool tells of it in its texts or its data', () => {
  const { detectLoginRequiredInToolFailure, noteLoginRequiredToolFailureFrames, heard } =
    launch('guest:1');
  const circular: Record<string, unknown> = {};
  circular.self = circular;
  const marked = { status: 'failed', result: circular, error: { at: { kind: 'login_required' } } };
  const items: [unknown, boolean][] = [
    [marked, true],
    [{ ...marked, status: 'completed' }, false],
    [{ ...marked, status: 'completed', errorMessage: '' }, true],
    [{ status: 'failed', errorCode: 'guest_assetgen_login_required' }, true],
    [{ status: 'failed', errorMessage: '{"login_required" : true}' }, true],
    [{ status: 'failed', errorMessage: 'login_required' }, false],
    [[marked], false],
  ];
  for (const [item, found] of items) {
    expect(detectLoginRequiredInToolFailure({ item })).toBe(found);
  }
  const frame = { params: { item: marked } };
  noteLoginRequiredToolFailureFrames([{}, frame, frame]);
  expect(heard).toHaveBeenCalledTimes(1);
});

test('a session counts as rejected from its first 401 until a read succeeds', () => {
  jest.resetModules();
  const session = jest.requireActual<typeof import('@/data/session/sessionRejected')>(
    '@/data/session/sessionRejected',
  );
  const now = jest.spyOn(Date, 'now').mockReturnValue(100);
  const heard: number[] = [];
  session.subscribeSessionRejected(() => heard.push(session.sessionRejectedAtMs()));
  session.noteDataPlaneStatus(200);
  session.noteDataPlaneFailure({ status: '401' });
  session.noteDataPlaneFailure(Object.assign(new Error('no'), { status: 401 }));
  now.mockReturnValue(200);
  session.noteDataPlaneStatus(401);
  session.noteDataPlaneStatus(500);
  expect(session.isSessionRejected()).toBe(true);
  session.noteDataPlaneStatus(204);
  session.resetSessionRejected();
  expect(heard).toEqual([100, 0]);
});
