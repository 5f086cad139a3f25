import { createHash } from 'node:crypto';
import { createServer } from 'node:http';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { isControlPath, mayControl } from './control.ts';
import { corsHeaders } from './cors.ts';
import { replyOfFault, takeFault } from './faults.ts';
import { answerPageHost } from './gamePage.ts';
import { hostsOn, isWelcome, siteOf } from './hosts.ts';
import { html, json, parseJson, readBody } from './http.ts';
import type { GatewayRequest, Reply } from './http.ts';
import { answerLiveApp, forwardLiveSocket } from './liveApp.ts';
import { framePolicy, withPageScript } from './pageScript.ts';
import { keepRequest } from './requestLog.ts';
import { answerByRoute } from './router.ts';
import { gatewayRoutes } from './routes.ts';
import { createState, foldersOf } from './state.ts';
import type { World } from './state.ts';
import type { TestLogin } from './sms.ts';
import { breakSockets, openGatewaySocket } from './sockets.ts';
import { answerApp } from './staticApp.ts';

type WorldOptions = {
  /** 0 takes any free port. */
  port: number;
  /** The folder of the exported browser build. */
  appDir?: string;
  /** Where the bundler listens; the app then comes from there, with live reload. */
  appPort?: number;
  /** For test logins of the agent client. */
  testLogin?: TestLogin;
  /** How many games are listed at least. */
  listedGames?: number;
  log?: (line: string) => void;
  /** Where dev/games and dev/art lie. npm and jest both run in the project's folder. */
  projectDir?: string;
};

export type RunningWorld = { port: number; close: () => Promise<void> };

/** The app writes into it what it doesn't load from an address. */
const EMPTY_PAGE = '/empty';

async function answerSite(world: World, request: GatewayRequest): Promise<Reply> {
  const { site } = request;
  if (request.path === EMPTY_PAGE) return html(200, '<!doctype html>');
  // The gateway's own pages bear the app's icon.
  if (site.kind === 'app' || (site.kind === 'gateway' && request.path === '/favicon.ico')) {
    return world.appPort === undefined
      ? answerApp(world, request)
      : answerLiveApp(world.appPort, request);
  }
  if (site.kind === 'page') return answerPageHost(world, site.slug, request);
  return answerByRoute(gatewayRoutes, world, request);
}

/** Game pages and artifacts, their error pages included: what the app shows in a frame. */
function isFramed({ site, path }: GatewayRequest): boolean {
  const isShown = path === EMPTY_PAGE || path.startsWith('/artifacts/');
  return site.kind === 'page' || (site.kind === 'gateway' && isShown);
}

function dressReply(world: World, request: GatewayRequest, reply: Reply): Reply {
  const cors = corsHeaders(world.hosts, request);
  if (!isFramed(request) || !reply.headers?.['content-type']?.startsWith('text/html')) {
    return { ...reply, headers: { 'cache-control': 'no-store', ...cors, ...reply.headers } };
  }
  const body = withPageScript(world.hosts, reply.status, String(reply.body ?? ''));
  // A page that was loaded ahead, or played before, is only asked whether it is still the same.
  const etag = `"${createHash('sha1').update(body).digest('hex')}"`;
  const headers = {
    'cache-control': 'no-cache',
    etag,
    ...cors,
    ...reply.headers,
    ...framePolicy(world.hosts),
  };
  return reply.status === 200 && request.headers['if-none-match'] === etag
    ? { status: 304, headers }
    : { status: reply.status, headers, body };
}

/** Undefined for an address that is not a path or does not decode. */
function parseAddress(address: string): { path: string; query: URLSearchParams } | undefined {
  const [rawPath = '', ...rest] = address.split('?');
  if (!rawPath.startsWith('/')) return undefined;
  try {
    return { path: decodeURIComponent(rawPath), query: new URLSearchParams(rest.join('?')) };
  } catch {
    return undefined;
  }
}

/** What the gateway makes of a request, its planned faults included. */
export async function answerRequest(
  world: World,
  request: GatewayRequest,
): Promise<Reply | 'lost'> {
  if (request.method === 'OPTIONS') return { status: 204 };
  const isReading = request.method === 'GET' || request.method === 'HEAD';
  if (!isReading && !isWelcome(world.hosts, request.headers.origin)) {
    return json(403, { error: 'foreign_origin' });
  }
  if (request.site.kind === 'gateway' && isControlPath(request.path)) {
    return mayControl(request)
      ? answerByRoute(gatewayRoutes, world, request)
      : json(403, { error: 'forbidden' });
  }

  const entry = keepRequest(world.log, request);
  const fault = takeFault(world.faults, request);
  const reply = fault?.reply
    ? replyOfFault(fault.reply, isFramed(request))
    : await answerSite(world, request);
  if (fault && fault.delayMs > 0) await wait(fault.delayMs, undefined, { ref: false });
  if (fault?.lose) return 'lost';
  entry.status = reply.status;
  if (reply.status >= 400) {
    world.print(`${reply.status} ${entry.method} ${entry.host}${entry.path}`);
  }
  return reply;
}

function send(outgoing: ServerResponse, { status, headers, body = '' }: Reply): void {
  outgoing.writeHead(status, { 'content-length': Buffer.byteLength(body), ...headers });
  outgoing.end(body);
}

async function serve(world: World, incoming: IncomingMessage, outgoing: ServerResponse) {
  const site = siteOf(world.hosts, incoming.headers.host);
  if (!site) return send(outgoing, json(421, { error: 'misdirected_request' }));
  const address = parseAddress(incoming.url ?? '');
  if (!address) return send(outgoing, json(400, { error: 'invalid_address' }));
  const text = await readBody(incoming);
  const request: GatewayRequest = {
    ...address,
    method: incoming.method ?? 'GET',
    site,
    host: (incoming.headers.host ?? '').toLowerCase(),
    headers: incoming.headers,
    body: parseJson(text),
  };
  const reply =
    text === 'too-large'
      ? json(413, { error: 'body_too_large' })
      : await answerRequest(world, request).catch((error: unknown) => {
          world.print(`Failed: ${error instanceof Error ? error.stack : String(error)}`);
          return json(500, { error: 'internal' });
        });
  // Browsers silently repeat a request whose reused connection closes without a word, so one is said.
  if (reply === 'lost') incoming.socket.end('lost');
  else send(outgoing, dressReply(world, request, reply));
}

function describeListenError(error: NodeJS.ErrnoException, port: number): Error {
  return error.code === 'EADDRINUSE'
    ? Object.assign(
        new Error(`Port ${port} is taken. Choose another: npm start -- --port ${port + 10}`),
        {
          code: error.code,
        },
      )
    : error;
}

/** Serves the app, the gateway and the game pages on one port of the loopback address. */
export async function startWorld(options: WorldOptions): Promise<RunningWorld> {
  const server = createServer();
  await new Promise<void>((resolve, reject) => {
    server.once('error', (error) => reject(describeListenError(error, options.port)));
    server.listen(options.port, '127.0.0.1', resolve);
  });
  const address = server.address();
  const port = typeof address === 'object' && address ? address.port : options.port;
  const {
    appDir = 'dist-web',
    appPort,
    testLogin,
    listedGames,
    projectDir = process.cwd(),
  } = options;
  const world = createState({
    hosts: hostsOn(port),
    folders: foldersOf(appDir, projectDir),
    appPort,
    testLogin,
    listedGames,
    print: options.log ?? console.log,
  });
  server.on('request', (incoming, outgoing) => {
    // Only a client that went away in mid-request ends up here.
    serve(world, incoming, outgoing).catch(() => outgoing.destroy());
  });
  server.on('upgrade', (incoming, socket, head) => {
    const site = siteOf(world.hosts, incoming.headers.host);
    if (site?.kind === 'gateway') openGatewaySocket(world, incoming, socket, head);
    else if (appPort !== undefined) forwardLiveSocket(world, appPort, incoming, socket, head);
    else socket.destroy();
  });

  return {
    port,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
        breakSockets(world.sockets);
      }),
  };
}
