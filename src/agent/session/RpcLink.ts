/*
 * Keeps one JSON-RPC socket usable and matches answers to requests by their id. `connect` opens
 * the socket and says hello, after which a keepalive watches for silence. A loss goes through
 * `onSocketDown`, which fails the open requests and starts timed tries; a try that succeeds runs
 * `restore` before the owner hears of the connection. Callbacks compare their socket with `ws`,
 * and code that has awaited compares `life`, so that what was overtaken changes nothing. `connect`
 * may be called again only after `close` or a failure.
 */
import { Alarm } from '@/agent/socket/Alarm';
import {
  clientTimers,
  tellOwner,
  type ClientTimers,
  type Timer,
} from '@/agent/socket/clientOptions';
import {
  openSocket,
  TransportError,
  type SocketOpening,
  type SocketOptions,
} from '@/agent/socket/openSocket';
import { RetryPace } from '@/agent/socket/RetryPace';
import { closeSocket, WS_OPEN, type GatewaySocket } from '@/agent/socket/socketBasics';
import { clock } from '@/data/clock';
import { fieldsOf, filledText, isRecord, parseJson } from '@/data/http/jsonFields';

import { askText } from './askText';
import type { ConnEvent, WireEvent } from './linkEvents';

/**
 * One JSON-RPC conversation over a socket that is kept alive, is given up when it falls silent, and comes
 * back by itself. What is said on it is the concern of `RtWsClient`.
 */

export const KEEPALIVE_MS = 3000;
/**
 * Looked at on each keepalive tick and must be exceeded: with ticks every 3 s, a silence of
 * exactly 15 s passes and the tick at 18 s ends the socket.
 */
export const STALE_MS = 15_000;
/** How long a user's write waits for a usable socket. */
export const ENSURE_WRITE_BOUND_MS = 15_000;
export const REQUEST_TIMEOUT_MS = 12_000;

export type Frame = Record<string, unknown>;

export type RpcLinkOptions = SocketOptions & {
  clientName?: string;
  onConnEvent?: (event: ConnEvent) => void;
  /** Hears of user writes only. */
  onWireEvent?: (event: WireEvent) => void;
  timers?: ClientTimers;
  rand?: () => number;
};

type RpcLinkHandlers = {
  /** Runs before anything arrives on a new socket. */
  onSocket: () => void;
  /** Every frame but the answers to requests. */
  onFrame: (frame: Frame) => void;
  /** Runs on a new socket, before it is announced. Never rejects. */
  restore: () => Promise<void>;
};

/**
 * A request that was registered and not yet settled. `wire` is filled for a user's write that was
 * sent, and its presence makes `onMessage` report the result.
 */
type PendingRequest = {
  method: string;
  resolve: (result: Frame) => void;
  reject: (error: unknown) => void;
  timeout: Timer;
  wire?: { clientMsgId: string | null; connId: number; sentAt: number };
};

function errorReply(method: string, error: unknown): Error {
  const { code, message } = fieldsOf(error);
  return new Error(`${method} failed: ${askText(code)} ${filledText(message) ?? ''}`);
}

export class RpcLink {
  private ws: GatewaySocket | null = null;
  /**
   * Kept so that `close` can abort an attempt that is still opening.
   */
  private opening: SocketOpening | null = null;
  /** Counts closes, so that a try that is under way can tell that it was overtaken. */
  private life = 0;
  /**
   * `connecting` covers the first attempt, `everConnected` holds from its success until `close`,
   * and `reconnecting` lasts from a loss until the next hello is answered.
   */
  private connecting = false;
  private everConnected = false;
  private reconnecting = false;
  private lastServerFrameAt = 0;
  /**
   * Counts the sockets that were started, failed ones included, and tells them apart in the wire
   * events.
   */
  private connSeq = 0;
  /**
   * Is not reset by a reconnect or by `close`, so a late answer cannot match a newer request.
   */
  private rpcId = 0;
  private readonly pending = new Map<number, PendingRequest>();
  /**
   * Released by a connection, by `close` or by their own time limit. Being released therefore does
   * not mean being connected, and `request` looks again.
   */
  private readonly connectedWaiters = new Set<() => void>();
  private readonly timers: ClientTimers;
  private readonly pace: RetryPace;
  private readonly reconnectAlarm: Alarm;
  private readonly keepaliveAlarm: Alarm;

  constructor(
    private readonly options: RpcLinkOptions,
    private readonly handlers: RpcLinkHandlers,
  ) {
    this.timers = clientTimers(options.timers);
    this.pace = new RetryPace(this.timers, options.rand);
    this.reconnectAlarm = new Alarm(this.timers);
    this.keepaliveAlarm = new Alarm(this.timers);
  }

  // --- connecting

  async connect(): Promise<void> {
    if (this.connecting || this.everConnected) throw new Error('connect() already called');
    this.connecting = true;
    const { life } = this;
    try {
      await this.openInitialized();
    } catch (error) {
      // If `close` came first, a newer `connect` may already be running, and closing here would
      // end that one.
      if (life === this.life) this.close();
      throw error;
    }
    if (life !== this.life) throw new TransportError('client closed');
    this.connecting = false;
    // Set before the owner is told, because the owner may send from its callback and `isReady`
    // asks for it.
    this.everConnected = true;
    this.onLinkUp();
    this.emit({ type: 'connected', recovered: false });
    this.notifyConnectedWaiters();
  }

  /** Final for everything in flight; the owner hears nothing afterwards. */
  close(): void {
    // Whatever is waiting at an `await` finds another number when it goes on, and stops.
    this.life += 1;
    this.connecting = false;
    this.reconnecting = false;
    this.everConnected = false;
    this.keepaliveAlarm.clear();
    this.reconnectAlarm.clear();
    this.pace.restart();
    this.opening?.abort('client closed');
    this.dropSocket('client close');
    this.failAllPending('client closed');
    // Lets waiting writes go at once; they see that `life` has changed and fail with 'client
    // closed'.
    this.notifyConnectedWaiters();
  }

  private async openInitialized(): Promise<GatewaySocket> {
    const socket = await this.openSocket();
    await this.request(
      'initialize',
      {
        clientInfo: {
          name: this.options.clientName ?? 'rn-dovex-net',
          title: 'rn-dovex-net',
          version: '0.1.0',
        },
      },
      REQUEST_TIMEOUT_MS,
    );
    // The socket may have gone between the arrival of the answer and this line, and a hello on a
    // lost socket counts for nothing.
    if (this.ws !== socket) throw new TransportError('websocket closed');
    return socket;
  }

  private openSocket(): Promise<GatewaySocket> {
    this.connSeq += 1;
    this.opening = openSocket(this.options, (socket) => {
      this.ws = socket;
      this.handlers.onSocket();
      socket.onmessage = ({ data }) => {
        if (this.ws === socket) this.onMessage(String(data));
      };
      socket.onclose = () => {
        // A socket that was dropped or replaced is no longer `ws`, so its late close is not taken
        // for a loss.
        if (this.ws !== socket) return;
        this.ws = null;
        this.onSocketDown('close');
      };
    });
    return this.opening.opened;
  }

  /** A socket that has not said hello yet would have everything else refused. */
  private get isReady(): boolean {
    // Covers both hellos: during the first `everConnected` is still false, during a later one
    // `reconnecting` is true.
    return this.everConnected && !this.reconnecting && this.ws?.readyState === WS_OPEN;
  }

  private dropSocket(reason?: string): void {
    const socket = this.ws;
    // Forgotten before it is closed, so that its own close event is ignored.
    this.ws = null;
    if (socket) closeSocket(socket, reason);
  }

  // --- staying connected

  private onLinkUp(): void {
    this.pace.linkIsUp();
    this.lastServerFrameAt = this.timers.now();
    const tick = () => {
      if (this.ws?.readyState === WS_OPEN) {
        const now = this.timers.now();
        // A clock that was set back tells nothing about the silence, which counts anew.
        this.lastServerFrameAt = Math.min(this.lastServerFrameAt, now);
        if (now - this.lastServerFrameAt > STALE_MS) {
          // Leaves without setting the alarm again; the next `onLinkUp` starts the ticks anew.
          return this.onSocketDown('stale');
        }
        // Sent to make the server say something, since any frame counts as a sign of life. Its
        // failure is swallowed because silence is judged above.
        this.request('thread/loaded/list', {}, REQUEST_TIMEOUT_MS).catch(() => {});
      }
      this.keepaliveAlarm.set(tick, KEEPALIVE_MS);
    };
    this.keepaliveAlarm.set(tick, KEEPALIVE_MS);
  }

  private onSocketDown(reason: 'close' | 'stale'): void {
    // The first connection is not retried: its owner waits for `connect`.
    if (!this.everConnected) return;
    this.keepaliveAlarm.clear();
    this.dropSocket();
    // Also runs while reconnecting: the hello of a try has to fail when its socket closes, or that
    // try would wait for its timeout.
    this.failAllPending(reason === 'close' ? 'websocket closed' : 'websocket stale (keepalive)');
    // The loss has been told already, and the failed try schedules its own successor.
    if (this.reconnecting) return;
    this.reconnecting = true;
    this.emit({ type: 'down', reason });
    this.scheduleReconnect();
  }

  private scheduleReconnect(): void {
    // The owner may have called `close` on hearing 'down', and then no try may follow.
    if (!this.reconnecting) return;
    const retry = this.pace.next();
    // Set before the owner hears of it, so that a `close` from the callback finds the alarm and
    // clears it.
    this.reconnectAlarm.set(() => void this.tryReconnectOnce(), retry.delayMs);
    this.emit({ type: 'retry', ...retry });
  }

  private async tryReconnectOnce(): Promise<void> {
    const { life } = this;
    let socket: GatewaySocket;
    try {
      socket = await this.openInitialized();
    } catch {
      if (life !== this.life) return;
      // A hello that timed out leaves its socket open, and this one must go before the next is
      // opened.
      this.dropSocket();
      return this.scheduleReconnect();
    }
    if (life !== this.life) return;
    // Must come before `restore`, whose requests would be refused as long as `isReady` is false.
    this.reconnecting = false;
    this.onLinkUp();
    await this.handlers.restore();
    // The socket may have been lost during `restore`. That loss has begun a round of its own,
    // which announces its own success.
    if (this.ws !== socket) return;
    this.emit({ type: 'connected', recovered: true });
    this.notifyConnectedWaiters();
  }

  /** Lets a user's write wait for the socket, and hurries its return. */
  private ensureSocketReady(): Promise<void> | undefined {
    // Before the first connection there is nothing to wait for, so the write goes on and fails
    // with 'websocket not open'.
    if (!this.everConnected || this.isReady) return undefined;
    // The socket is not open although no loss was noticed, so the loss is declared here and the
    // tries begin.
    if (!this.reconnecting) {
      this.pace.restart();
      this.onSocketDown('stale');
    } else if (this.reconnectAlarm.isSet) {
      // Reached between two tries: the remaining delay is given up for a fresh one. A try that is
      // under way is left alone.
      this.pace.restart();
      this.scheduleReconnect();
    }
    return new Promise((resolve) => {
      const release = () => {
        this.timers.clearTimeout(bound);
        this.connectedWaiters.delete(release);
        resolve();
      };
      const bound = this.timers.setTimeout(release, ENSURE_WRITE_BOUND_MS);
      this.connectedWaiters.add(release);
    });
  }

  private notifyConnectedWaiters(): void {
    for (const release of [...this.connectedWaiters]) release();
  }

  // --- talking

  /** Gives the fields of the result. A user's write waits for the socket, and ends one that leaves it unanswered. */
  async request(
    method: string,
    params: Frame,
    timeoutMs: number,
    isUserWrite = false,
  ): Promise<Frame> {
    const { life } = this;
    if (isUserWrite) await this.ensureSocketReady();
    if (life !== this.life) throw new TransportError('client closed');
    // Read after the waiting, as the socket may have been replaced meanwhile.
    const socket = this.ws;
    const clientMsgId = filledText(params.clientUserMessageId) ?? null;
    // A function, so that each event gets the state of the socket at its own moment.
    const facts = () => ({
      method,
      clientMsgId,
      readyState: this.readyState(),
      connId: this.connSeq,
    });
    const emitWire = (event: WireEvent) => isUserWrite && this.emitWireEvent(event);

    // The hello is what makes a link ready, so it alone may go out on an open socket that is not.
    const isHello = method === 'initialize' && socket?.readyState === WS_OPEN;
    if (!socket || !(isHello || this.isReady)) {
      emitWire({ kind: 'error', ...facts(), error: 'not_open' });
      throw new TransportError('websocket not open');
    }
    this.rpcId += 1;
    const id = this.rpcId;
    const text = JSON.stringify({ jsonrpc: '2.0', id, method, params });
    return new Promise((resolve, reject) => {
      const timeout = this.timers.setTimeout(() => {
        this.pending.delete(id);
        reject(new TransportError(`${method} timed out after ${timeoutMs}ms`));
        // An unanswered write is taken as proof of a dead socket; for other requests the keepalive
        // decides. The entry is gone by now, so it is not rejected twice.
        if (isUserWrite && this.ws === socket) this.onSocketDown('stale');
      }, timeoutMs);
      const entry: PendingRequest = { method, resolve, reject, timeout };
      this.pending.set(id, entry);
      try {
        socket.send(text);
      } catch (error) {
        // Also stops the timeout, which would otherwise end the socket later for a write that was
        // never sent.
        this.takePending(id);
        const reason = error instanceof Error ? error.message : String(error);
        emitWire({ kind: 'error', rpcId: id, ...facts(), error: `send_throw: ${reason}` });
        return reject(error);
      }
      if (!isUserWrite) return;
      entry.wire = { clientMsgId, connId: this.connSeq, sentAt: clock.monotonic() };
      emitWire({ kind: 'sent', rpcId: id, ...facts(), payloadChars: text.length });
    });
  }

  /** Answers a request of the server. False when the answer could not be sent. */
  reply(id: number | string, result: Frame): boolean {
    if (!this.isReady) return false;
    try {
      this.ws?.send(JSON.stringify({ jsonrpc: '2.0', id, result }));
      return true;
    } catch {
      return false;
    }
  }

  private onMessage(text: string): void {
    // Comes before parsing, so that even a frame that cannot be read counts as a sign of life.
    this.lastServerFrameAt = this.timers.now();
    const frame = parseJson(text);
    if (!isRecord(frame)) return;
    // Requests of the server carry an id as well, so an answer must have a result or an error and
    // no `method`.
    const isAnswer = typeof frame.id === 'number' && ('result' in frame || 'error' in frame);
    if (!isAnswer || 'method' in frame) return this.handlers.onFrame(frame);

    const id = Number(frame.id);
    const entry = this.takePending(id);
    // The request has timed out or was failed before, and its late answer is dropped.
    if (!entry) return;
    // `error: null` beside a result counts as success.
    const isError = 'error' in frame && frame.error !== null;
    if (entry.wire) {
      // `facts` holds the connection number from the time of sending.
      const { sentAt, ...facts } = entry.wire;
      const rttMs = Math.max(0, clock.monotonic() - sentAt);
      this.emitWireEvent({
        kind: 'result',
        method: entry.method,
        rpcId: id,
        readyState: this.readyState(),
        ...facts,
        rttMs,
        isError,
      });
    }
    if (isError) entry.reject(errorReply(entry.method, frame.error));
    else entry.resolve(fieldsOf(frame.result));
  }

  /**
   * Whoever takes an entry settles it: it leaves the map and its timeout is stopped, so a second
   * taker gets undefined.
   */
  private takePending(id: number): PendingRequest | undefined {
    const entry = this.pending.get(id);
    if (entry) this.timers.clearTimeout(entry.timeout);
    this.pending.delete(id);
    return entry;
  }

  private failAllPending(message: string): void {
    const error = new TransportError(message);
    for (const id of [...this.pending.keys()]) this.takePending(id)?.reject(error);
  }

  private readyState = (): number | null => this.ws?.readyState ?? null;
  private emit = (event: ConnEvent) => tellOwner(this.options.onConnEvent, event);
  private emitWireEvent = (event: WireEvent) => tellOwner(this.options.onWireEvent, event);
}
