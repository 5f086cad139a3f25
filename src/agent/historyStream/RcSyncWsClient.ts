// Nothing calls this yet: the agent screens will.
import { Alarm } from '@/agent/socket/Alarm';
import { clientTimers, tellOwner, type ClientTimers } from '@/agent/socket/clientOptions';
import type { Retry } from '@/agent/socket/reconnectDelays';
import { RetryPace } from '@/agent/socket/RetryPace';
import {
  bearerSubprotocol,
  closeSocket,
  defaultWebSocket,
  WS_OPEN,
  type GatewaySocket,
  type WebSocketFactory,
} from '@/agent/socket/socketBasics';

import { createBatchLog } from './batchLog';
import {
  checkRcSyncHelloAckAgainstHello,
  decodeRcSyncNotificationText,
  encodeRcSyncNotification,
  RC_SYNC_CONSUMER_CAPABILITIES,
  RC_SYNC_PROTOCOL_VERSION,
  rcSyncAllowsKind,
  type RcSyncBody,
  type RcSyncCapability,
  type RcSyncFrame,
  type RcSyncRole,
} from './rcSyncCodec';
import { StreamLiveness } from './StreamLiveness';
import { SyncedHistory, type RcSyncEvent } from './SyncedHistory';

/**
 * The device's end of the history stream: the server pushes what happens in the user's threads, and the
 * device tells what it has seen.
 */

export const RC_SYNC_NEGOTIATE_TIMEOUT_MS = 15_000;

type DownReason = 'close' | 'error' | 'negotiate-timeout' | 'liveness-timeout';

/**
 * `recovered` is false for the first connection and true for later ones. A `retry` follows a
 * `down` only if the client was connected before, and nothing is tried again after
 * `negotiation-failed`.
 */
export type RcSyncConnEvent =
  | { type: 'connected'; recovered: boolean; capabilities: string[] }
  | { type: 'negotiation-failed'; reason: string }
  | { type: 'down'; reason: DownReason }
  | ({ type: 'retry' } & Retry)
  | { type: 'liveness'; stale: boolean; idleMs: number };

type LogLevel = 'warn' | 'info';

export type RcSyncWsClientOptions = {
  url: string;
  /** The session token. */
  token: string;
  /** One id for each install. */
  peerId: string;
  role?: RcSyncRole;
  capabilities?: readonly RcSyncCapability[];
  /**
   * Used in the hello until a frame has brought a newer cursor.
   */
  resumeCursor?: string;
  negotiateTimeoutMs?: number;
  /**
   * Limits that are absent or 0 are derived from the heartbeat that the server announces.
   */
  livenessStaleMs?: number;
  livenessDeadMs?: number;
  /** 0 logs every batch. */
  batchLogIntervalMs?: number;
  webSocket?: WebSocketFactory;
  timers?: ClientTimers;
  rand?: () => number;
  onConnEvent?: (event: RcSyncConnEvent) => void;
  onSyncEvent?: (event: RcSyncEvent) => void;
  log?: (level: LogLevel, line: string) => void;
};

const logToConsole = (level: LogLevel, line: string) =>
  level === 'warn' ? console.warn(line) : console.log(line);

type ConnectWaiter = { resolve: () => void; reject: (error: Error) => void };

/**
 * The phase runs from idle through negotiating to ready, and falls back to idle when a link is
 * lost; stopped is final. `socket` names the one socket whose callbacks count, and `negotiated`
 * holds the agreed capabilities while that link is ready. The history outlives the sockets, so a
 * reconnect resumes from the last cursor.
 */
export class RcSyncWsClient {
  private phase: 'idle' | 'negotiating' | 'ready' | 'stopped' = 'idle';
  private socket: GatewaySocket | null = null;
  private negotiated: ReadonlySet<string> | null = null;
  /**
   * Kept so that the acknowledgement can be checked against what was offered.
   */
  private lastHello: RcSyncBody<'hello'> | null = null;
  /**
   * Once true it stays true. It decides whether a lost link is tried again or ends the client.
   */
  private everConnected = false;
  private connectWaiter: ConnectWaiter | null = null;
  private readonly history = new SyncedHistory();
  private readonly timers: ClientTimers;
  private readonly pace: RetryPace;
  private readonly reconnectAlarm: Alarm;
  private readonly negotiateAlarm: Alarm;
  private readonly liveness: StreamLiveness;
  private readonly logBatch: ReturnType<typeof createBatchLog>;
  private readonly counters = {
    rejectedTexts: 0,
    capabilityRejectedFrames: 0,
    negotiationFailures: 0,
    livenessStales: 0,
    livenessKills: 0,
  };

  constructor(private readonly options: RcSyncWsClientOptions) {
    this.timers = clientTimers(options.timers);
    this.pace = new RetryPace(this.timers, options.rand);
    this.reconnectAlarm = new Alarm(this.timers);
    this.negotiateAlarm = new Alarm(this.timers);
    this.logBatch = createBatchLog(
      (line) => this.emitLog('info', line),
      this.timers.now,
      options.batchLogIntervalMs,
    );
    this.liveness = new StreamLiveness(options, this.timers, {
      onStale: (idleMs, staleMs) => {
        this.counters.livenessStales += 1;
        this.emitLog('warn', `rc-sync ws: liveness stale idle_ms=${idleMs} stale_ms=${staleMs}`);
        this.emitConn({ type: 'liveness', stale: true, idleMs });
      },
      onAlive: () => this.emitConn({ type: 'liveness', stale: false, idleMs: 0 }),
      onDead: (idleMs, deadMs) => {
        this.counters.livenessKills += 1;
        this.emitLog(
          'warn',
          `rc-sync ws: liveness watchdog kill idle_ms=${idleMs} dead_ms=${deadMs}`,
        );
        // A silent link is treated like a lost one: the socket is closed and the usual retry
        // follows.
        this.onSocketDown('liveness-timeout', 'liveness timeout');
      },
    });
  }

  // --- for the owner

  /** Resolves once client and server agree. A first connection that fails is not tried again. */
  connect(): Promise<void> {
    // A throw in here becomes a rejection, also when the socket can't be created. The phase is
    // then still idle, so `connect` may be called again.
    return new Promise((resolve, reject) => {
      if (this.phase === 'stopped') {
        throw new Error('client closed: create a new RcSyncWsClient');
      }
      // The phase is also idle during the wait before a reconnect, so it can't tell alone whether
      // `connect` was used.
      if (this.phase !== 'idle' || this.everConnected) throw new Error('connect() already called');
      this.openSocket();
      this.connectWaiter = { resolve, reject };
    });
  }

  close(): void {
    this.stop('client closed');
  }

  isReady = (): boolean => this.phase === 'ready';
  negotiatedCapabilities = (): ReadonlySet<string> | null => this.negotiated;
  lastCursor = (): string | undefined => this.history.cursor;
  threadHeads = (): ReadonlyMap<string, number> => this.history.threadHeads;
  mobileSeenHeads = (): ReadonlyMap<string, number> => this.history.mobileSeenHeads;

  stats = () => ({
    ...this.counters,
    lastArrival: this.liveness.lastArrival,
    livenessStaleMs: this.liveness.bounds.staleMs,
  });

  /** Notes what this device has seen of a thread, to be told by `sendMobileSeen`. */
  noteMobileSeen(threadId: string, head: number): boolean {
    return this.history.noteMobileSeen(threadId, head);
  }

  sendMobileSeen(threadIds?: Iterable<string>, seenTrigger?: string): boolean {
    const body = this.history.mobileSeenBody(this.timers.now(), threadIds, seenTrigger);
    // False if there is nothing to tell, the server did not agree to this kind, or the socket is
    // not open.
    return this.send('mobile_seen', body);
  }

  sendSyncResume(entries: readonly { threadId: string; durableServerHead: number }[]): boolean {
    return this.send('sync_resume', this.history.syncResumeBody(entries));
  }

  /** Tries at once instead of at the end of the wait. */
  nudge(): void {
    // Does nothing unless a retry is waiting, so a nudge can't open a second socket beside a live
    // one.
    if (!this.reconnectAlarm.isSet) return;
    this.reconnectAlarm.clear();
    this.reopenSocket();
  }

  // --- the socket

  private openSocket(): void {
    const { url, token, webSocket = defaultWebSocket(), negotiateTimeoutMs } = this.options;
    const socket = webSocket(url, [bearerSubprotocol(token)]);
    this.socket = socket;
    this.phase = 'negotiating';
    // What an abandoned socket still tells changes nothing.
    const whileCurrent = (run: () => void) => () => {
      if (this.socket === socket) run();
    };
    // One limit covers the whole way from opening the socket to the acknowledgement. A hello that
    // could not be sent ends here as well.
    this.negotiateAlarm.set(
      whileCurrent(() => this.onSocketDown('negotiate-timeout', 'negotiate timeout')),
      negotiateTimeoutMs ?? RC_SYNC_NEGOTIATE_TIMEOUT_MS,
    );
    socket.onopen = whileCurrent(() => this.sendHello());
    socket.onclose = whileCurrent(() => this.onSocketDown('close'));
    socket.onerror = whileCurrent(() => this.onSocketDown('error'));
    socket.onmessage = ({ data }) => {
      if (this.socket !== socket) return;
      // Binary data is only counted: it is not decoded and is no sign of life for the liveness
      // watch.
      if (typeof data === 'string') this.handleText(data);
      else this.counters.rejectedTexts += 1;
    };
  }

  private dropSocket(reason?: string): void {
    const { socket } = this;
    // Forgotten before it is closed, so the close event that follows no longer matches the current
    // socket and can't count as another loss.
    this.socket = null;
    this.negotiated = null;
    this.negotiateAlarm.clear();
    this.liveness.stop();
    if (socket) closeSocket(socket, reason);
  }

  private stop(reason: string): void {
    // Set first, so that whatever happens during the teardown finds the client stopped and
    // schedules nothing. A `connect` that is still pending is rejected with the given reason.
    this.phase = 'stopped';
    this.reconnectAlarm.clear();
    this.pace.restart();
    this.dropSocket(reason);
    this.failConnect(reason);
  }

  private onSocketDown(reason: DownReason, closeReason?: string): void {
    if (this.phase === 'stopped') return;
    // Idle before the owner hears of the loss, because `scheduleReconnect` goes on only from idle.
    // An owner that closes the client in that event leaves it stopped, and no retry is set.
    this.phase = 'idle';
    this.dropSocket(closeReason);
    this.emitConn({ type: 'down', reason });
    if (this.everConnected) return this.scheduleReconnect();
    // No link ever stood, so the client ends here instead of retrying, and the caller of `connect`
    // gets the reason.
    this.phase = 'stopped';
    this.failConnect(`rc_sync first connect failed: ${reason}`);
  }

  private scheduleReconnect(): void {
    // The owner may have closed the client when it heard of the loss.
    if (this.phase !== 'idle') return;
    const retry = this.pace.next();
    // Set before the owner is told, so that a `close` or `nudge` from within the event finds the
    // alarm and can clear it.
    this.reconnectAlarm.set(() => this.reopenSocket(), retry.delayMs);
    this.emitConn({ type: 'retry', ...retry });
  }

  private reopenSocket(): void {
    try {
      this.openSocket();
    } catch {
      // A socket that can't be created counts as a lost link, so the next try is scheduled by the
      // alarm and does not recurse.
      this.onSocketDown('error');
    }
  }

  private failConnect(message: string): void {
    // The waiter is used once and then forgotten, so later calls do nothing.
    this.connectWaiter?.reject(new Error(message));
    this.connectWaiter = null;
  }

  // --- agreeing with the server

  private sendHello(): void {
    const { peerId, role, capabilities, resumeCursor } = this.options;
    // The cursor of the last frame taken in goes before the one from the options, so a reconnect
    // does not go back to where the app started.
    this.lastHello = {
      peer_id: peerId,
      role: role ?? 'mobile_consumer',
      supported_versions: [RC_SYNC_PROTOCOL_VERSION],
      capabilities: [...(capabilities ?? RC_SYNC_CONSUMER_CAPABILITIES)],
      resume_cursor: this.history.cursor ?? resumeCursor,
    };
    const text = encodeRcSyncNotification('hello', this.lastHello);
    // The client reads its own hello as a receiver would. One that is malformed, for example with
    // an empty `peerId`, fails here before anything is sent.
    const checked = decodeRcSyncNotificationText(text);
    if (!checked.ok) return this.failNegotiation(`本端 hello 非 canonical：${checked.error}`);
    this.sendText(text);
  }

  private finishNegotiation(ack: RcSyncBody<'hello_ack'>): void {
    if (!this.lastHello) return;
    const refusal = checkRcSyncHelloAckAgainstHello(this.lastHello, ack);
    if (refusal) return this.failNegotiation(refusal);
    this.negotiateAlarm.clear();
    // Capabilities and phase are set before the owner is told, so it can already send from within
    // the `connected` event.
    this.negotiated = new Set(ack.capabilities);
    this.phase = 'ready';
    this.pace.linkIsUp();
    this.liveness.start(ack.heartbeat_interval_ms);
    // Read before the flag is set, or the first connection would be reported as recovered.
    const recovered = this.everConnected;
    this.everConnected = true;
    this.emitConn({ type: 'connected', recovered, capabilities: [...ack.capabilities] });
    // If the owner closed the client during the event, the waiter was already rejected and
    // cleared, and this does nothing.
    this.connectWaiter?.resolve();
    this.connectWaiter = null;
  }

  /** Final, also after a reconnect: the next try would be refused as well. */
  private failNegotiation(reason: string): void {
    this.counters.negotiationFailures += 1;
    this.emitConn({ type: 'negotiation-failed', reason });
    // Comes before `stop`, which would otherwise reject the waiter with its own wording.
    this.failConnect(`rc_sync negotiation failed: ${reason}`);
    this.stop(`negotiation failed: ${reason}`);
  }

  // --- frames

  private handleText(text: string): void {
    const decoded = decodeRcSyncNotificationText(text);
    if (!decoded.ok) {
      this.counters.rejectedTexts += 1;
      return;
    }
    const { frame } = decoded;
    // Any text that decodes shows that the server is alive, even if its kind was not agreed on and
    // the frame is then refused below.
    if (this.phase === 'ready') this.liveness.noteArrival();
    if (this.phase === 'negotiating' && frame.kind === 'hello_ack') {
      this.finishNegotiation(frame.body);
    } else if (this.negotiated && rcSyncAllowsKind(this.negotiated, frame.kind)) {
      this.demux(frame);
    } else {
      this.counters.capabilityRejectedFrames += 1;
    }
  }

  private demux(frame: RcSyncFrame): void {
    // The history is read lazily, one event at a time. Leaving the loop ends the generator, so
    // with two batches and a close after the first, the second neither raises a head nor is
    // logged.
    for (const event of this.history.read(frame)) {
      if (event.type === 'thread-advance') this.logBatch(event);
      tellOwner(this.options.onSyncEvent, event);
      // The owner may have closed the client when it heard that.
      if (this.phase === 'stopped') return;
    }
  }

  private send<Kind extends 'mobile_seen' | 'sync_resume'>(
    kind: Kind,
    body: RcSyncBody<Kind> | null,
  ): boolean {
    if (!body || !this.negotiated?.has(kind)) return false;
    const text = encodeRcSyncNotification(kind, body);
    // The message is decoded again before it goes out, so a body that the codec would refuse gives
    // false instead of reaching the server.
    return decodeRcSyncNotificationText(text).ok && this.sendText(text);
  }

  private sendText(text: string): boolean {
    // True means only that the socket took the text, not that the server received it.
    if (this.socket?.readyState !== WS_OPEN) return false;
    try {
      this.socket.send(text);
      return true;
    } catch {
      return false;
    }
  }

  private emitConn = (event: RcSyncConnEvent) => tellOwner(this.options.onConnEvent, event);
  private emitLog = (level: LogLevel, line: string) =>
    tellOwner(this.options.log ?? logToConsole, level, line);
}
