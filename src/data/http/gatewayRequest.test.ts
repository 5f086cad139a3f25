import { installFakeGateway } from './fakeGateway';
import { requestGateway } from './gatewayRequest';

let gateway: ReturnType<typeof installFakeGateway>;
beforeEach(() => {
  jest.useFakeTimers();
  gateway = installFakeGateway();
});
afterEach(() => {
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('sends what it is given, and nothing that has no value', async () => {
  await requestGateway('/a?lane=x', { bearer: 'tok', timeoutMs: 1000 });
  await requestGateway('/a', { body: { name: 'n', token: undefined }, headers: { 'x-own': '1' } });
  await requestGateway('/a', { method: 'DELETE', bearer: '' });
  expect(gateway.requestsTo('/a')).toEqual([
    expect.objectContaining({
      method: 'GET',
      path: '/a?lane=x',
      headers: { authorization: 'Bearer tok' },
    }),
    expect.objectContaining({
      method: 'POST',
      headers: { 'content-type': 'application/json', 'x-own': '1' },
      body: { name: 'n' },
    }),
    expect.objectContaining({ method: 'DELETE', headers: {}, body: undefined }),
  ]);
});

test('carries no cookies, which game pages could fill', async () => {
  await requestGateway('/a');
  expect(fetch).toHaveBeenCalledWith(
    expect.any(String),
    expect.objectContaining({ credentials: 'omit' }),
  );
});

test('gives every answer, and reads one that is no JSON object as empty', async () => {
  gateway.answer('/a', { status: 409, headers: { 'X-Reason': 'r' }, body: { balance: 5 } });
  const answer = await requestGateway('/a');
  expect(answer).toMatchObject({ kind: 'answer', ok: false, status: 409, body: { balance: 5 } });
  expect(answer.kind === 'answer' && answer.header('x-reason')).toBe('r');
  for (const body of ['<html>', '[1]', 'null', '']) {
    gateway.answer('/a', { body });
    expect(await requestGateway('/a')).toMatchObject({ ok: true, body: {} });
  }
});

test('a time-out cancels the request, also while the answer is still coming in', async () => {
  gateway.answer('/a', 'no answer');
  const waiting = requestGateway('/a', { timeoutMs: 8000 });
  await jest.advanceTimersByTimeAsync(7999);
  expect(gateway.requestsTo('/a')[0]?.signal?.aborted).toBe(false);
  await jest.advanceTimersByTimeAsync(1);
  expect(gateway.requestsTo('/a')[0]?.signal?.aborted).toBe(true);
  await expect(waiting).resolves.toEqual({ kind: 'timeout' });

  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, init) => {
    const response = new Response();
    response.text = () =>
      new Promise((_resolve, reject) => init?.signal?.addEventListener('abort', reject));
    return response;
  });
  const reading = requestGateway('/a', { timeoutMs: 8000 });
  await jest.advanceTimersByTimeAsync(8000);
  await expect(reading).resolves.toEqual({ kind: 'timeout' });
});

test('a long answer that has begun in time may take longer', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, init) => {
    const response = new Response();
    response.text = () =>
      new Promise((resolve, reject) => {
        setTimeout(resolve, 60_000, '{"total":1}');
        init?.signal?.addEventListener('abort', reject);
      });
    return response;
  });
  const reading = requestGateway('/a', { timeoutMs: 8000, isLongAnswer: true });
  await jest.advanceTimersByTimeAsync(60_000);
  await expect(reading).resolves.toMatchObject({ kind: 'answer', body: { total: 1 } });
});

test('no network and no gateway are answers too', async () => {
  gateway.answer('/a', 'no network');
  const failed = { kind: 'network', message: 'Network request failed' };
  await expect(requestGateway('/a', { timeoutMs: 1000 })).resolves.toEqual(failed);
  const { GENERATED_ENV } = jest.requireActual<typeof import('@/data/build/buildRecord')>(
    '@/data/build/buildRecord',
  );
  Object.assign(GENERATED_ENV, { gatewayOrigin: '' });
  await expect(requestGateway('/a')).resolves.toMatchObject({ kind: 'network' });
});
