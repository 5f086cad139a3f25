import { clock } from '@/data/clock';
import { isRecord } from '@/data/http/jsonFields';

/** The gateway can't check a session for the moment: it answers 503 and may say how long to wait. */

export const AUTH_DEPENDENCY_UNAVAILABLE_CODE = 'auth_dependency_unavailable';
export const AUTH_RETRY_AFTER_CAP_S = 30;
const RETRY_AFTER_CAP_MS = AUTH_RETRY_AFTER_CAP_S * 1000;

export const isAuthDependency503 = (status: number, body: unknown): boolean =>
  status === 503 &&
  isRecord(body) &&
  (body.retryable === true || body.code === AUTH_DEPENDENCY_UNAVAILABLE_CODE);

/** The header holds seconds or a date. */
export function parseRetryAfterMs(
  header: string | null | undefined,
  nowMs = clock.now(),
): number | undefined {
  const text = header?.trim() ?? '';
  if (/^\d+$/.test(text)) return Math.min(RETRY_AFTER_CAP_MS, Number(text) * 1000);
  // Dates without a letter are none, whatever the platform makes of "1.5".
  const waitMs = /[a-z]/i.test(text) ? Date.parse(text) - nowMs : NaN;
  return Number.isNaN(waitMs) ? undefined : Math.min(RETRY_AFTER_CAP_MS, Math.max(0, waitMs));
}

// Nothing calls what follows yet: screens that try again by themselves will.

export const AUTH_DEPENDENCY_RETRY_BUDGET_MS = 45_000;
export const AUTH_DEPENDENCY_LOCAL_BACKOFF_MS = [1000, 2000, 4000, 8000, 16_000, 30_000] as const;
const JITTER_CAP_MS = 1000;
const JITTER_RATIO = 0.1;

export function dependencyRetryDelayMs(
  attempt: number,
  hintMs = 0,
  random: () => number = clock.random,
): number {
  const steps = AUTH_DEPENDENCY_LOCAL_BACKOFF_MS;
  const step = steps[Math.min(Math.max(attempt, 0), steps.length - 1)] ?? 0;
  const baseMs = Math.max(step, hintMs);
  return baseMs + Math.floor(random() * Math.min(JITTER_CAP_MS, baseMs * JITTER_RATIO));
}

/** Undefined when it is time to give up. */
export function nextDependencyWaitMs(
  attempt: number,
  hintMs: number | undefined,
  spentMs: number,
  budgetMs = AUTH_DEPENDENCY_RETRY_BUDGET_MS,
  random?: () => number,
): number | undefined {
  if (spentMs >= budgetMs) return undefined;
  return Math.min(budgetMs - spentMs, dependencyRetryDelayMs(attempt, hintMs, random));
}

/** False when it was cancelled. */
export function abortableSleep(durationMs: number, signal?: AbortSignal): Promise<boolean> {
  if (signal?.aborted) return Promise.resolve(false);
  return new Promise((resolve) => {
    const end = (isOver: boolean) => {
      clearTimeout(timer);
      signal?.removeEventListener('abort', cancel);
      resolve(isOver);
    };
    const cancel = () => end(false);
    const timer = setTimeout(() => end(true), durationMs);
    signal?.addEventListener('abort', cancel);
  });
}
