/*
 * Passes requests and live reload sockets on to the bundler's port on this machine. Pages come
 * back inside the phone frame, other content byte for byte.
 */
import type { IncomingMessage } from 'node:http';
import { connect } from 'node:net';
import type { Duplex } from 'node:stream';
import { originOf, siteOf } from './hosts.ts';
import type { GatewayRequest, Reply } from './http.ts';
import { withPhoneFrame } from './phoneFrame.ts';
import type { World } from './state.ts';

/** The app straight from the bundler, for development with live reload. */
export async function answerLiveApp(appPort: number, request: GatewayRequest): Promise<Reply> {
  const { method, path, query, body } = request;
  // The path arrives decoded, so each segment is encoded again while the slashes stay: '/a b/c'
  // becomes '/a%20b/c'.
  const address = new URL(
    path.split('/').map(encodeURIComponent).join('/'),
    `http://localhost:${appPort}`,
  );
  address.search = query.toString();
  const answer = await fetch(address, {
    method,
    headers: { accept: '*/*', 'content-type': 'application/json' },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const type = answer.headers.get('content-type') ?? 'application/octet-stream';
  const content = Buffer.from(await answer.arrayBuffer());
  // Only the type is copied from the headers: `fetch` has already unpacked the content, so the
  // original encoding and length might no longer fit.
  return {
    status: answer.status,
    headers: { 'content-type': type },
    body: type.startsWith('text/html') ? withPhoneFrame(content.toString('utf8')) : content,
  };
}

/** Live reload talks over a socket of the app's own host, which is passed on as it is. */
export function forwardLiveSocket(
  world: World,
  appPort: number,
  incoming: IncomingMessage,
  socket: Duplex,
  head: Buffer,
): void {
  const isApp = siteOf(world.hosts, incoming.headers.host)?.kind === 'app';
  // A missing origin is refused here as well, unlike in `isWelcome`.
  if (!isApp || incoming.headers.origin !== originOf(world.hosts.app)) {
    socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
    return;
  }
  const bundler = connect(appPort, 'localhost', () => {
    const host = `localhost:${appPort}`;
    // Host and origin are rewritten so that the bundler sees a request to its own address.
    const headers = { ...incoming.headers, host, origin: originOf(host) };
    const lines = Object.entries(headers).map(([name, value]) => `${name}: ${String(value)}\r\n`);
    bundler.write(`GET ${incoming.url} HTTP/1.1\r\n${lines.join('')}\r\n`);
    // `head` holds bytes that came in behind the request's headers; they must go out before the
    // piped rest.
    bundler.write(head);
    bundler.pipe(socket).pipe(bundler);
  });
  bundler.on('error', () => socket.destroy());
  socket.on('error', () => bundler.destroy());
}
