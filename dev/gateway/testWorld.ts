/*
 * Gives tests two ways to reach a gateway world. The quiet one has no server: `askQuietly` turns a
 * fetch-like call into a gateway request and hands it straight to `answerRequest`, so the headers
 * that the server adds afterwards are absent. The other starts a real server, and its helpers all
 * end in `call`, which sends one HTTP request and collects the answer. Whoever starts such a world
 * has to close it.
 */
import { request as openRequest } from 'node:http';
import type { IncomingHttpHeaders } from 'node:http';
import { fieldsOf, parseJson } from './http.ts';
import type { TestLogin } from './sms.ts';
import { hostsOn } from './hosts.ts';
import { createState, foldersOf } from './state.ts';
import type { World } from './state.ts';
import { answerRequest, startWorld } from './world.ts';

/**
 * `bytes`, `text` and `body` are the same payload in three forms; compressed answers are only of
 * use as `bytes`.
 */
export type Answer = {
  status: number;
  headers: IncomingHttpHeaders;
  bytes: Buffer;
  text: string;
  body: Record<string, unknown>;
};

type CallOptions = {
  method?: string;
  /** "app", "gateway", a game's slug, or a whole Host header. */
  host?: string;
  token?: string;
  headers?: Record<string, string>;
  body?: unknown;
};

export type TestWorld = Awaited<ReturnType<typeof startTestWorld>>;

/** What a world knows, for tests that hand it their requests without a network. */
export const makeQuietState = () =>
  createState({
    hosts: hostsOn(8080),
    folders: foldersOf('no-build', '.'),
    appPort: undefined,
    testLogin: undefined,
    print: () => {},
  });

/** Carries a request of the app to such a world. */
export async function askQuietly(
  world: World,
  address: string,
  init: RequestInit = {},
): Promise<Response> {
  const { pathname: path, searchParams: query, host } = new URL(address);
  const reply = await answerRequest(world, {
    site: { kind: 'gateway' },
    method: init.method ?? 'GET',
    host,
    path,
    query,
    headers: Object.fromEntries(new Headers(init.headers).entries()),
    body: typeof init.body === 'string' ? JSON.parse(init.body) : undefined,
  });
  // A lost answer becomes a TypeError, which is also how `fetch` rejects when the network fails.
  if (reply === 'lost') throw new TypeError('Network request failed');
  return new Response(String(reply.body), { status: reply.status, headers: reply.headers });
}

/** A world of its own on a free port, and the requests that tests send it. */
export async function startTestWorld(appDir = 'no-build', testLogin?: TestLogin) {
  const lines: string[] = [];
  // Port 0 lets the system choose, so worlds can run side by side. The host names need the real
  // port and are therefore built after the start.
  const world = await startWorld({ port: 0, appDir, testLogin, log: (line) => lines.push(line) });
  const gateway = `vzk.localhost:${world.port}`;

  function hostOf(name: string): string {
    // With port 5000, "sky-stack" becomes "play-sky-stack.vzk.localhost:5000", while a name with a
    // colon goes out untouched, so that tests can send hosts that the world refuses.
    if (name.includes(':')) return name;
    if (name === 'gateway') return gateway;
    return name === 'app' ? `localhost:${world.port}` : `play-${name}.${gateway}`;
  }

  /** Rejects when the connection breaks before the answer. */
  function call(path: string, options: CallOptions = {}): Promise<Answer> {
    const { method = 'GET', host = 'gateway', token, headers, body } = options;
    // Only undefined means no body; null is sent as the text "null".
    const sent = body === undefined ? '' : JSON.stringify(body);
    return new Promise((resolve, reject) => {
      // The connection goes to the loopback address whatever the host, so no name has to be
      // resolved and the Host header alone picks the site. The path is sent as written, dots
      // included. Without an agent no connection is reused, and the caller's headers come last, so
      // they win over those set here.
      const outgoing = openRequest(
        {
          port: world.port,
          host: '127.0.0.1',
          method,
          path,
          agent: false,
          headers: {
            host: hostOf(host),
            // Without it a DELETE has no body.
            'content-length': Buffer.byteLength(sent),
            ...(token ? { authorization: `Bearer ${token}` } : null),
            ...headers,
          },
        },
        (incoming) => {
          const chunks: Buffer[] = [];
          incoming.on('data', (chunk: Buffer) => chunks.push(chunk));
          incoming.on('error', reject);
          incoming.on('end', () => {
            // Joined before decoding, since a character of several bytes may be split between two
            // chunks.
            const bytes = Buffer.concat(chunks);
            const text = bytes.toString('utf8');
            const { statusCode: status = 0, headers: answered } = incoming;
            resolve({ status, headers: answered, bytes, text, body: fieldsOf(parseJson(text)) });
          });
        },
      );
      outgoing.on('error', reject);
      outgoing.end(sent);
    });
  }

  const post = (path: string, body: unknown, token?: string) =>
    call(path, { method: 'POST', body, token });

  const control = (method: string, path: string, body?: unknown) =>
    call(`/__dev/${path}`, { method, body, headers: { 'x-dev-gateway': '1' } });

  async function signIn(path: string, body: unknown) {
    const { token, identity } = (await post(path, body)).body;
    return { token: String(token), id: String(identity) };
  }

  return {
    ...world,
    lines,
    call,
    post,
    control,
    signInGuest: (deviceId = 'device-1') => signIn('/dovex/auth/guest', { deviceId }),
    signInPlayer: (serverAuthCode = 'code-1', more: object = {}) =>
      signIn('/dovex/auth/platform', { platform: 'pgs', payload: { serverAuthCode }, ...more }),
  };
}
