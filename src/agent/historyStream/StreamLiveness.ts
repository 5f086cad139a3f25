/*
 * Keeps one alarm that measures the silence since the last arrival. Each arrival starts the count
 * anew; when the alarm rings, the silence is compared with two limits, and the handlers hear of
 * the change. The limits come from the options, the announced heartbeat or fixed values, in that
 * order. Watching begins with `start` and ends with `stop` or with the report that the link is
 * dead.
 */
import { Alarm } from '@/agent/socket/Alarm';
import type { ClientTimers } from '@/agent/socket/clientOptions';

/** Watches a link that should be heard of regularly: first it counts as stale, then as dead. */

const HEARTBEAT_STALE_FACTOR = 1.5;
const HEARTBEAT_DEAD_FACTOR = 2.5;
const STALE_FALLBACK_MS = 15_000;
const DEAD_FALLBACK_MS = 25_000;

type LivenessOptions = { livenessStaleMs?: number; livenessDeadMs?: number };

type LivenessHandlers = {
  onStale: (idleMs: number, staleMs: number) => void;
  onAlive: () => void;
  onDead: (idleMs: number, deadMs: number) => void;
};

export function livenessBounds(
  { livenessStaleMs = 0, livenessDeadMs = 0 }: LivenessOptions,
  heartbeatMs = 0,
): { staleMs: number; deadMs: number } {
  const derive = (given: number, factor: number, fallback: number) =>
    given > 0 ? given : heartbeatMs > 0 ? Math.ceil(heartbeatMs * factor) : fallback;
  const staleMs = derive(livenessStaleMs, HEARTBEAT_STALE_FACTOR, STALE_FALLBACK_MS);
  const deadMs = derive(livenessDeadMs, HEARTBEAT_DEAD_FACTOR, DEAD_FALLBACK_MS);
  // Dead must come after stale: a stale limit of 30 000 with a dead limit of 25 000 gives 30 001.
  return { staleMs, deadMs: Math.max(deadMs, staleMs + 1) };
}

export class StreamLiveness {
  private readonly alarm: Alarm;
  private heartbeatMs: number | undefined;
  private lastArrivalAt: number | null = null;
  private isStale = false;

  constructor(
    private readonly options: LivenessOptions,
    private readonly timers: ClientTimers,
    private readonly handlers: LivenessHandlers,
  ) {
    this.alarm = new Alarm(timers);
  }

  /** Null while nothing is watched. */
  get lastArrival(): number | null {
    return this.lastArrivalAt;
  }

  get bounds() {
    return livenessBounds(this.options, this.heartbeatMs);
  }

  start(heartbeatMs: number | undefined): void {
    // Clears a stale mark left by the last link, which `noteArrival` would otherwise report as a
    // recovery.
    this.stop();
    this.heartbeatMs = heartbeatMs;
    this.noteArrival();
  }

  stop(): void {
    this.alarm.clear();
    this.lastArrivalAt = null;
    this.isStale = false;
  }

  noteArrival(): void {
    const wasStale = this.isStale;
    this.isStale = false;
    this.lastArrivalAt = this.timers.now();
    this.watch(this.lastArrivalAt, 0);
    if (wasStale) this.handlers.onAlive();
  }

  private watch(arrivalAt: number, idleMs: number): void {
    const { staleMs, deadMs } = this.bounds;
    const dueMs = this.isStale ? deadMs : staleMs;
    // Both limits count from the arrival, so only the rest is waited: once stale at 15 000 with a
    // dead limit of 25 000, another 10 000.
    this.alarm.set(() => this.check(arrivalAt, dueMs), dueMs - idleMs);
  }

  /** The clock may have been set back, but the time that was waited has passed. */
  private check(arrivalAt: number, waitedMs: number): void {
    const idleMs = Math.max(waitedMs, this.timers.now() - arrivalAt);
    const { staleMs, deadMs } = this.bounds;
    // No alarm is set again, so death is told once. A check that comes late, at 30 000, goes
    // straight here without a stale report.
    if (idleMs >= deadMs) return this.handlers.onDead(idleMs, deadMs);
    const turnsStale = idleMs >= staleMs && !this.isStale;
    this.isStale ||= turnsStale;
    this.watch(arrivalAt, idleMs);
    // Told after the next alarm is set, so a handler that stops the watch also clears that alarm.
    if (turnsStale) this.handlers.onStale(idleMs, staleMs);
  }
}
