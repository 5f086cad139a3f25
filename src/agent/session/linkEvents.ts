import type { Retry } from '@/agent/socket/reconnectDelays';

/** What an owner hears of its link. */

export type ConnEvent =
  | { type: 'connected'; recovered: boolean }
  | { type: 'down'; reason: 'close' | 'stale' }
  | ({ type: 'retry' } & Retry);

type WireFacts = {
  method: string;
  /** As the WebSocket standard counts; null without a socket. */
  readyState: number | null;
  /** Which socket of this client's life it was. */
  connId: number;
  clientMsgId: string | null;
};

export type WireEvent = WireFacts &
  (
    | { kind: 'sent'; rpcId: number; payloadChars: number }
    | { kind: 'result'; rpcId: number; rttMs: number; isError: boolean }
    | { kind: 'error'; rpcId?: number; error: string }
  );
