import {
  bearerSubprotocol,
  closeSocket,
  defaultWebSocket,
  type GatewaySocket,
  type WebSocketFactory,
} from './socketBasics';

const CONNECT_TIMEOUT_MS = 15_000;

/** The link failed, not the request: the server may or may not have seen it. */
export class TransportError extends Error {
  override readonly name = 'TransportError';
  readonly failKind = 'transport';
}

export type SocketOptions = {
  url: string;
  /** The session token. */
  token: string;
  webSocket?: WebSocketFactory;
  connectTimeoutMs?: number;
};

export type SocketOpening = {
  opened: Promise<GatewaySocket>;
  /** Ends the try, if it still runs. */
  abort: (message: string) => void;
};

/**
 * One try to open a socket: what comes first settles it, and only an open socket is left behind.
 * `onOpen` runs before anything can arrive.
 */
export function openSocket(
  { url, token, webSocket = defaultWebSocket(), connectTimeoutMs }: SocketOptions,
  onOpen: (socket: GatewaySocket) => void,
): SocketOpening {
  const socket = webSocket(url, [bearerSubprotocol(token)]);
  let abort = (_message: string) => {};
  const opened = new Promise<GatewaySocket>((resolve, reject) => {
    let isSettled = false;
    abort = (message) => {
      if (isSettled) return;
      isSettled = true;
      clearTimeout(timeout);
      closeSocket(socket);
      reject(new TransportError(message));
    };
    const timeout = setTimeout(
      () => abort('websocket connect timed out'),
      connectTimeoutMs ?? CONNECT_TIMEOUT_MS,
    );
    socket.onerror = () => abort('websocket connect failed');
    socket.onclose = () => abort('websocket closed during connect');
    socket.onopen = () => {
      // Too late: nobody would ever close this socket.
      if (isSettled) return closeSocket(socket);
      isSettled = true;
      clearTimeout(timeout);
      onOpen(socket);
      resolve(socket);
    };
  });
  return { opened, abort };
}
