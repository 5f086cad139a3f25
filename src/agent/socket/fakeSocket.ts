import { parseJson } from '@/data/http/jsonFields';

import type { GatewaySocket } from './socketBasics';

/** For tests: a socket whose other end is the test. */
export class FakeSocket implements GatewaySocket {
  readyState: GatewaySocket['readyState'] = 0;
  onopen: GatewaySocket['onopen'] = null;
  onmessage: GatewaySocket['onmessage'] = null;
  onerror: GatewaySocket['onerror'] = null;
  onclose: GatewaySocket['onclose'] = null;
  readonly sent: Record<string, unknown>[] = [];
  closedWith: unknown[] | undefined;

  constructor(
    readonly url = '',
    readonly protocols: string[] = [],
  ) {}

  send(text: string): void {
    this.sent.push(parseJson(text) as Record<string, unknown>);
  }

  /** As in a browser, the close event comes later, if at all. */
  close(...reason: unknown[]): void {
    this.closedWith ??= reason;
    if (this.readyState < 2) this.readyState = 2;
  }

  // --- the other end

  open(): void {
    this.readyState = 1;
    this.onopen?.call(asSocket(this), new Event('open'));
  }

  say(message: unknown): void {
    const data = typeof message === 'string' ? message : JSON.stringify(message);
    this.onmessage?.call(asSocket(this), { data } as MessageEvent);
  }

  drop(): void {
    this.readyState = 3;
    this.onclose?.call(asSocket(this), {} as CloseEvent);
  }
}

const asSocket = (socket: FakeSocket) => socket as unknown as WebSocket;

/** Gives every socket that a client opens. */
export function fakeWebSockets() {
  const sockets: FakeSocket[] = [];
  return {
    sockets,
    webSocket(url: string, protocols: string[]): GatewaySocket {
      sockets.push(new FakeSocket(url, protocols));
      return sockets[sockets.length - 1]!;
    },
  };
}
