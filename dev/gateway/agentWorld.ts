import { WebSocket } from 'ws';
import type { HttpTransport, WebSocketFactory } from '@/agent/socket/socketBasics';
import { startTestWorld } from './testWorld.ts';

/** For tests: a world that the agent client reaches over the loopback, whatever its clock says. */

/** Moves only what the client waits by; sockets and servers stay real. */
export function freezeClock(): void {
  jest.useFakeTimers({
    doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask', 'performance'],
  });
}

const PATIENCE_MS = 4000;

/** Lets the sockets work until something holds. */
export async function until(holds: () => unknown): Promise<void> {
  const startedAt = performance.now();
  while (!holds()) {
    if (performance.now() - startedAt > PATIENCE_MS) throw new Error(`never: ${String(holds)}`);
    await new Promise((resolve) => setImmediate(resolve));
  }
}

export async function startAgentWorld(...options: Parameters<typeof startTestWorld>) {
  const world = await startTestWorld(...options);
  const origin = `http://vzk.localhost:${world.port}`;

  // Only browsers know that names below "localhost" are this machine. A phone names the socket's own origin.
  const webSocket: WebSocketFactory = (url, protocols) =>
    new WebSocket(url, protocols, {
      origin,
      lookup: (_name, { all }, found) =>
        all ? found(null, [{ address: '127.0.0.1', family: 4 }]) : found(null, '127.0.0.1', 4),
    }) as unknown as ReturnType<WebSocketFactory>;

  const fetch: HttpTransport = async (url, { body, ...request }) => {
    const answer = await world.call(url.replace(origin, ''), {
      ...request,
      body: body === undefined ? undefined : JSON.parse(body),
    });
    const ok = answer.status >= 200 && answer.status <= 299;
    return { status: answer.status, ok, json: async () => JSON.parse(answer.text) as unknown };
  };

  const messages = async () =>
    ((await world.control('GET', 'log')).body.messages as { path: string; message: Message }[]).map(
      ({ message }) => message,
    );

  return {
    ...world,
    origin,
    webSocket,
    fetch,
    /** What the client has sent, over all its sockets. */
    messages,
    breakSockets: () => world.control('DELETE', 'sockets'),
    setFaults: (faults: { silent?: true; halfOpen?: true; refuseHello?: true }) =>
      world.control('PUT', 'sockets', faults),
  };
}

type Message = { id?: number; method?: string; params?: Record<string, unknown>; result?: unknown };

export type AgentWorld = Awaited<ReturnType<typeof startAgentWorld>>;
