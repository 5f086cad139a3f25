/*
 * Reduces the stream of app states to pairs of leaving and returning, and tells listeners and an
 * optional connection about them. `installAppLifecycle` feeds each state through `hiddenSignalOf`
 * into `createLifecycleEdges`, which remembers when the app was hidden and drops repeats. Leaving
 * closes the connection; returning opens it again with the token that holds then. The two signals
 * belong to the module, so listeners may subscribe before or after the installation.
 */
import { clock } from '@/data/clock';
import { subscribeAppState } from '@/platform/appState';

import { foregroundClockMs, noteForegroundReturn } from './backgroundEpoch';
import { createSignal } from './signal';
import { setWakeForegroundClock } from './wakeClock';

/** Turns the system's app states into two clean edges: into the background, and back. */
export const SHORT_RETURN_MAX_MS = 30_000;

export type ForegroundReturnInfo = { hiddenMs: number; kind: 'short' | 'long' };

type EdgeHandlers = {
  onBackground: () => void;
  onForeground: (info: ForegroundReturnInfo) => void;
};

type LifecycleEdges = {
  signalHidden: (timeMs: number) => void;
  signalVisible: (timeMs: number) => void;
  uninstall: () => void;
};

type AgentConnection = {
  close: () => void;
  connectWithToken: (token: string) => unknown;
  /** Whose connection it shall be; empty for nobody's. */
  readToken: () => string;
};

const foregroundReturn = createSignal<[ForegroundReturnInfo]>();
const backgroundEnter = createSignal();

export const onForegroundReturn = foregroundReturn.subscribe;
export const onBackgroundEnter = backgroundEnter.subscribe;

/**
 * `inactive` is no edge in either direction: going from active to inactive and back tells nobody
 * anything.
 */
export function hiddenSignalOf(appState: string): 'hidden' | 'visible' | 'ignore' {
  if (appState === 'background') return 'hidden';
  return appState === 'active' ? 'visible' : 'ignore';
}

export function createLifecycleEdges(
  { onBackground, onForeground }: EdgeHandlers,
  { shortReturnMaxMs = SHORT_RETURN_MAX_MS } = {},
): LifecycleEdges {
  // Null means visible. It starts that way, so a first `active` is not taken for a return.
  let hiddenAtMs: number | null = null;
  let installed = true;
  return {
    signalHidden(timeMs) {
      // A repeated `background` keeps the first time, so the whole absence is measured.
      if (!installed || hiddenAtMs !== null) return;
      hiddenAtMs = timeMs;
      onBackground();
    },
    signalVisible(timeMs) {
      if (!installed || hiddenAtMs === null) return;
      // Should the clock have been set back meanwhile, the absence counts as 0 rather than
      // negative.
      const hiddenMs = Math.max(0, timeMs - hiddenAtMs);
      // Cleared before the handler runs, so that a handler that throws can't leave the app marked
      // as hidden.
      hiddenAtMs = null;
      onForeground({ hiddenMs, kind: hiddenMs < shortReturnMaxMs ? 'short' : 'long' });
    },
    uninstall() {
      installed = false;
    },
  };
}

/**
 * The sequence number is stored before the connection goes. Undefined, NaN and infinite values are
 * skipped, but the disconnect follows all the same.
 */
export function makeBackgroundHandler(steps: {
  getLastSeq: () => number | undefined;
  persistLastSeq: (seq: number) => void;
  disconnect: () => void;
}): () => void {
  return () => {
    const seq = steps.getLastSeq();
    if (seq !== undefined && Number.isFinite(seq)) steps.persistLastSeq(seq);
    steps.disconnect();
  };
}

async function reconnect(connection: AgentConnection): Promise<void> {
  // Read on each return, not at installation, because someone else may have signed in or out
  // since.
  const token = connection.readToken();
  if (!token) return;
  try {
    await connection.connectWithToken(token);
  } catch {
    // The connection's owner tries again by itself.
  }
}

export function installAppLifecycle(connection?: AgentConnection): () => void {
  const leaveForBackground = makeBackgroundHandler({
    getLastSeq: () => undefined,
    persistLastSeq: () => {},
    disconnect: () => connection?.close(),
  });
  const edges = createLifecycleEdges({
    onBackground() {
      // Listeners hear of it while the connection has not yet been told to close.
      backgroundEnter.emit();
      leaveForBackground();
    },
    onForeground(info) {
      // Comes before the listeners, so that they already find the app noted as back.
      noteForegroundReturn();
      // Not awaited: a slow connection must not hold up the listeners.
      if (connection) void reconnect(connection);
      foregroundReturn.emit(info);
    },
  });
  setWakeForegroundClock(() => foregroundClockMs());
  const unsubscribe = subscribeAppState((state) => {
    const signal = hiddenSignalOf(state);
    if (signal === 'hidden') edges.signalHidden(clock.now());
    if (signal === 'visible') edges.signalVisible(clock.now());
  });
  return () => {
    unsubscribe();
    // Also closes the edges themselves, so that a signal arriving late has no effect.
    edges.uninstall();
  };
}
