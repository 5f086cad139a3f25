/*
 * Turns HTTP upgrade requests into WebSocket conversations, and lets a developer break them on
 * purpose. An upgrade passes the checks of origin, path and session token before the handshake;
 * then the path picks the conversation, which gets the parsed messages and a function to send. The
 * fault switches live in the shared sockets state and are read at each use, so a change reaches
 * open sockets too. Bare connections are tracked from the start, so that even unanswered ones can
 * be cut.
 */
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import type { WebSocket } from 'ws';
import { findSession } from './accounts.ts';
import type { AccountWorld, User } from './accounts.ts';
import { talkAsAgent } from './agentSocket.ts';
import type { Converse } from './conversation.ts';
import { talkHistory } from './historySocket.ts';
import { isWelcome } from './hosts.ts';
import type { Hosts } from './hosts.ts';
import { fieldsOf, invalidRequest, json, parseJson } from './http.ts';
import { keepMessage } from './requestLog.ts';
import type { RequestLog } from './requestLog.ts';
import type { Route } from './router.ts';
import type { ThreadWorld } from './threads.ts';

/**
 * The paths here are also the only ones an upgrade may ask for; others get a 404.
 */
const CONVERSATIONS = new Map<string, Converse>([
  ['/rt', talkAsAgent],
  ['/rt/sync', talkHistory],
]);

/** How the sockets misbehave. */
const HEALTHY = {
  /** Holds back everything that would be sent, until it is switched off again. */
  silent: false,
  /** Reads nothing and leaves new sockets without an answer, as if the other end had vanished. */
  halfOpen: false,
  refuseHello: false,
};

/**
 * With noServer the WebSocket server listens on no port of its own and only sees the upgrades that
 * openGatewaySocket hands to it.
 */
export function createSockets() {
  return {
    server: new WebSocketServer({ noServer: true }),
    faults: { ...HEALTHY },
    /** The bare connections, also of sockets that were never answered. */
    connections: new Set<Duplex>(),
    /** What waits for the end of the silence. */
    held: [] as (() => void)[],
  };
}

type Sockets = ReturnType<typeof createSockets>;
type SocketWorld = AccountWorld & ThreadWorld & { hosts: Hosts; log: RequestLog; sockets: Sockets };

/**
 * The set needs no clearing here, as each connection takes itself out when it closes.
 */
export function breakSockets({ connections }: Sockets): void {
  for (const connection of connections) connection.destroy();
}

function refuse(socket: Duplex, status: string): void {
  // Before the handshake there is no WebSocket yet, so the refusal is written by hand as a plain
  // HTTP response, and end() closes after sending it.
  socket.end(`HTTP/1.1 ${status}\r\nConnection: close\r\nContent-Length: 0\r\n\r\n`);
}

/** The session token travels as the one subprotocol that is offered. */
function userOfSocket(world: SocketWorld, { headers }: IncomingMessage): User | undefined {
  // The pattern covers the whole header, so a second subprotocol beside this one makes it fail.
  // The token is base64url because a subprotocol name allows few characters: bearer.dG9rZW4
  // carries "token".
  const encoded = /^bearer\.([\w-]+)$/.exec(headers['sec-websocket-protocol'] ?? '')?.[1] ?? '';
  return findSession(world.accounts, Buffer.from(encoded, 'base64url').toString())?.user;
}

function serveSocket(world: SocketWorld, socket: WebSocket, path: string, user: User): void {
  const { sockets } = world;
  const send = (message: unknown) => {
    // The message becomes text only on delivery, so one held back during a silence shows its
    // object as it is when the silence ends.
    const deliver = () => socket.send(JSON.stringify(message), () => {});
    if (sockets.faults.silent) sockets.held.push(deliver);
    else deliver();
  };
  // A function and not a value, because the control route replaces the faults object while
  // conversations run.
  const isUnwelcome = () => sockets.faults.refuseHello;
  const conversation = CONVERSATIONS.get(path)?.(world, { user, send, isUnwelcome });
  socket.on('message', (data) => {
    const message = parseJson(String(data));
    // Logged before the conversation sees it, so the log has the message whatever comes of it.
    keepMessage(world.log, path, message);
    conversation?.onMessage(message);
  });
  socket.on('close', () => conversation?.onClose());
  // A broken socket closes as well.
  socket.on('error', () => {});
}

export function openGatewaySocket(
  world: SocketWorld,
  incoming: IncomingMessage,
  socket: Duplex,
  head: Buffer,
): void {
  const { connections } = world.sockets;
  // Added before any check, and so also for connections that are refused or left hanging.
  connections.add(socket);
  socket.on('close', () => connections.delete(socket));
  socket.on('error', () => socket.destroy());
  // The query is cut off, so /rt?x=1 is served as /rt.
  const path = incoming.url?.split('?')[0] ?? '';
  const user = userOfSocket(world, incoming);
  if (!isWelcome(world.hosts, incoming.headers.origin)) {
    refuse(socket, '403 Forbidden');
  } else if (!CONVERSATIONS.has(path)) {
    refuse(socket, '404 Not Found');
  } else if (!user) {
    refuse(socket, '401 Unauthorized');
  } else if (!world.sockets.faults.halfOpen) {
    // While halfOpen is on, nothing is written and the connection just stays open. Turning the
    // fault off later does not answer it.
    world.sockets.server.handleUpgrade(incoming, socket, head, (opened) =>
      serveSocket(world, opened, path, user),
    );
  }
}

export const socketRoutes: Route<SocketWorld>[] = [
  {
    method: 'PUT',
    path: '/__dev/sockets',
    answer: (world, request) => {
      const { sockets } = world;
      // Starts from the healthy state and not from the present one, so a fault left out is
      // switched off: sending only silent after halfOpen ends halfOpen. An unknown name or a value
      // that is not a boolean refuses the request before anything changes.
      const faults = { ...HEALTHY, ...fieldsOf(request.body) };
      const names = Object.keys(HEALTHY);
      const isKnown = Object.entries(faults).every(
        ([name, value]) => names.includes(name) && typeof value === 'boolean',
      );
      if (!isKnown) return invalidRequest();
      sockets.faults = faults;
      // Only sockets with a finished handshake are listed here; pausing stops reading from them
      // without closing them.
      for (const socket of sockets.server.clients) {
        if (faults.halfOpen) socket.pause();
        else socket.resume();
      }
      // The new faults are already in place, so messages sent from now on go straight out. splice
      // empties the list and keeps the order in which they were held.
      if (!faults.silent) for (const deliver of sockets.held.splice(0)) deliver();
      return json(200, faults);
    },
  },
  {
    // Breaks every connection, without a word.
    method: 'DELETE',
    path: '/__dev/sockets',
    answer: (world) => {
      breakSockets(world.sockets);
      return json(200, { ok: true });
    },
  },
];
