import { fetchWithoutCookies } from '@/data/http/fetchWithoutCookies';
import { utf8Bytes } from '@/data/utf8Bytes';

/** What every client of the gateway's sockets and remote control shares. The arcade opens none of them. */

/** The ready state of an open socket. */
export const WS_OPEN = 1;

type HttpResponse = { status: number; ok: boolean; json: () => Promise<unknown> };

export type HttpTransport = (
  url: string,
  request: { method: string; headers: Record<string, string>; body?: string },
) => Promise<HttpResponse>;

export type GatewaySocket = Pick<
  WebSocket,
  'readyState' | 'send' | 'close' | 'onopen' | 'onmessage' | 'onerror' | 'onclose'
>;

export type WebSocketFactory = (url: string, protocols: string[]) => GatewaySocket;

/** Without padding. */
export function base64UrlEncode(text: string): string {
  const bytes = utf8Bytes(text).map((byte) => String.fromCharCode(byte));
  return btoa(bytes.join('')).replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');
}

/** How the session token travels: browsers let a socket send no header of its own. */
export const bearerSubprotocol = (token: string): string => `bearer.${base64UrlEncode(token)}`;

export function defaultFetch(): HttpTransport {
  if (typeof globalThis.fetch !== 'function') {
    throw new Error(
      'no global fetch: pass DovexClientOptions.fetch (the platform has one, normally)',
    );
  }
  return fetchWithoutCookies;
}

export function defaultWebSocket(): WebSocketFactory {
  if (typeof globalThis.WebSocket !== 'function') {
    throw new Error(
      'no global WebSocket: pass DovexClientOptions.webSocket (the platform has one, normally)',
    );
  }
  return (url, protocols) => new globalThis.WebSocket(url, protocols);
}

const MAX_CLOSE_REASON_BYTES = 123;

/** Never throws, and leaves no socket open because its reason was too long. */
export function closeSocket(socket: GatewaySocket, reason?: string): void {
  let text = reason?.slice(0, MAX_CLOSE_REASON_BYTES);
  while (text && utf8Bytes(text).length > MAX_CLOSE_REASON_BYTES) text = text.slice(0, -1);
  try {
    if (text === undefined) socket.close();
    else socket.close(1000, text);
  } catch {
    // It is gone already.
  }
}
