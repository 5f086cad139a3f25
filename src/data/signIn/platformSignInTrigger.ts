import { ageMs, clock } from '@/data/clock';
import { lacksSession } from '@/data/session/sessionKind';

/**
 * The one door through which the app asks for a silent sign-in. One attempt runs at a time, attempts are
 * spaced while there is a session, and a sign-in that must not be disturbed can hold them off.
 */
export type PlatformAuthTrigger =
  | 'boot'
  | 'foreground'
  | 'surface'
  | 'game-entry'
  /** The gateway lets the session do less than it should. */
  | 'refusal';

export const PLATFORM_AUTH_RETRY_DEBOUNCE_MS = 300_000;

type Installation = {
  execute(trigger: PlatformAuthTrigger): Promise<unknown>;
  interactivePromptAvailable?(): boolean;
};

let installed: Installation | null = null;
let holds = 0;
let inFlight: Promise<void> | null = null;
let lastStartMs: number | null = null;
let queued: PlatformAuthTrigger | null = null;

export function installPlatformAuthTrigger(
  execute: Installation['execute'],
  options: Pick<Installation, 'interactivePromptAvailable'> = {},
): () => void {
  const installation = { ...options, execute };
  installed = installation;
  return () => {
    if (installed === installation) installed = null;
  };
}

const isInteractive = (trigger: PlatformAuthTrigger): boolean =>
  trigger === 'game-entry' && installed?.interactivePromptAvailable?.() === true;

const isDue = (trigger: PlatformAuthTrigger, now: number): boolean =>
  trigger === 'boot' ||
  trigger === 'refusal' ||
  isInteractive(trigger) ||
  lacksSession() ||
  lastStartMs === null ||
  ageMs(lastStartMs, now) >= PLATFORM_AUTH_RETRY_DEBOUNCE_MS;

/** True when the attempt has started or waits its turn. */
export function requestPlatformAuthAttempt(
  trigger: PlatformAuthTrigger,
  now = clock.now(),
): boolean {
  if (!installed || holds > 0) return false;
  if (inFlight) {
    if (queued || !isInteractive(trigger)) return false;
    queued = trigger;
    return true;
  }
  if (!isDue(trigger, now)) return false;
  start(installed, trigger, now);
  return true;
}

function start(installation: Installation, trigger: PlatformAuthTrigger, now: number): void {
  lastStartMs = now;
  const attempt = async () => installation.execute(trigger);
  inFlight = attempt().then(settle, settle);
}

function settle(): void {
  const next = queued;
  inFlight = null;
  queued = null;
  if (!next || !installed || holds > 0) return;
  const now = clock.now();
  if (isDue(next, now)) start(installed, next, now);
}

/** Refuses new attempts until the returned function is called. A running one goes on. */
export function holdPlatformAuthAttempts(): () => void {
  let held = true;
  holds += 1;
  return () => {
    if (held) holds -= 1;
    held = false;
  };
}

export const platformAuthAttemptInFlight = (): Promise<void> | null => inFlight;

/** Ends with an attempt of its own, or with none when they are held off. */
export async function makePlatformAuthAttempt(trigger: PlatformAuthTrigger): Promise<void> {
  await inFlight;
  requestPlatformAuthAttempt(trigger);
  await inFlight;
}

export function clearPlatformAuthDebounce(): void {
  lastStartMs = null;
}
