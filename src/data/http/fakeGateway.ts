/** For tests: answers the app's requests in place of the gateway, and keeps them to be looked at. */
const FAKE_ORIGIN = 'https://gateway.test';

export type FakeAnswer =
  | { status?: number; headers?: Record<string, string>; body?: unknown }
  | 'no network'
  /** Keeps the app waiting until it cancels the request. */
  | 'no answer';

type FakeRequest = {
  method: string;
  /** With its query. */
  path: string;
  headers: Record<string, string>;
  body: unknown;
  signal?: AbortSignal | null;
};

type Answerer = (request: FakeRequest) => FakeAnswer | Promise<FakeAnswer>;

function waitForCancel(signal?: AbortSignal | null): Promise<never> {
  return new Promise((_resolve, reject) => {
    signal?.addEventListener('abort', () => reject(new Error('cancelled')));
  });
}

/** Install it after `jest.resetModules()`, so that the app's modules of this start find it. */
export function installFakeGateway() {
  const { GENERATED_ENV } = jest.requireActual<typeof import('@/data/build/buildRecord')>(
    '@/data/build/buildRecord',
  );
  Object.assign(GENERATED_ENV, { gatewayOrigin: FAKE_ORIGIN });
  const requests: FakeRequest[] = [];
  const answerers = new Map<string, Answerer>();

  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init = {}) => {
    const path = String(input).replace(FAKE_ORIGIN, '');
    const request: FakeRequest = {
      method: init.method ?? 'GET',
      path,
      headers: Object.fromEntries(new Headers(init.headers).entries()),
      body: typeof init.body === 'string' ? JSON.parse(init.body) : undefined,
      signal: init.signal,
    };
    requests.push(request);
    if (init.signal?.aborted) throw new Error('cancelled');
    const answer = await (answerers.get(path.replace(/\?.*/, ''))?.(request) ?? { status: 404 });
    if (answer === 'no network') throw new TypeError('Network request failed');
    if (answer === 'no answer') return waitForCancel(init.signal);
    const { status = 200, headers, body } = answer;
    const text = typeof body === 'string' ? body : JSON.stringify(body ?? {});
    return new Response(text, { status, headers });
  });

  return {
    /** Every later request to the path gets this answer. A text body is sent as it is, any other as JSON. */
    answer(path: string, answer: FakeAnswer | Answerer): void {
      answerers.set(path, typeof answer === 'function' ? answer : () => answer);
    },
    requestsTo: (path: string) => requests.filter((request) => request.path.startsWith(path)),
  };
}
