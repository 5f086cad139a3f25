/*
 * Works out which over-the-air update state the app shows, and how big the update's bundle is. The
 * updates service's flags are reduced to one state, which a first launch after a fresh install
 * hides and which a forced state, from the caller or the build's environment, replaces altogether.
 * The resulting signal carries the bundle address and the simulated flag, the two values the size
 * probe needs to ask for the bundle's length or to use a made-up one. The probe keeps its answer
 * together with the source it was measured for, so a change of bundle makes the old size unknown
 * at once. Simulated and real values are kept apart throughout: a forced state never leads to a
 * network request here.
 */
import { useEffect, useMemo, useState } from 'react';

import { UpdatesMod } from '@/data/build/buildIdentity';
import { clock } from '@/data/clock';
import { fetchWithoutCookies } from '@/data/http/fetchWithoutCookies';
import { kvBootKeyCount } from '@/data/storage/kv';
import { type UpdateDescription, type UpdatesState, useUpdatesState } from '@/platform/updates';

import {
  displayHotState,
  type HotState,
  isFreshInstallFirstLaunch,
  launchAssetUrlOf,
} from './updateRules';

export { UpdatesMod };

/** What the app shows about over-the-air updates of its own code, and what the user may do then. */
export type HotUpdateSignal = {
  /**
   * The state to display: the forced one if there is one, else the real one, which becomes 'none'
   * on a fresh install's first launch.
   */
  state: HotState;
  /**
   * What the service itself reports, kept even while a forced state or the first launch hides it
   * from display.
   */
  real: HotState;
  /**
   * True while a forced state is in effect. Actions on the update need this flag, so that they
   * don't touch the real service.
   */
  simulated: boolean;
  /**
   * A fraction from 0 to 1, or null when the service reports no number.
   */
  progress: number | null;
  /**
   * The downloaded update if there is one, else the available one. In a simulation it has only a
   * made-up id and a creation time.
   */
  updateInfo: UpdateDescription | null;
  /**
   * Null in a simulation, and also when neither manifest names a bundle address.
   */
  launchAssetUrl: string | null;
};

const SIZE_PROBE_TIMEOUT_MS = 5000;
/**
 * Serves twice: as the id of the made-up update and as the source under which its size is stored
 * in the probe.
 */
const SIMULATED_UPDATE_ID = 'simulated-update-0000';
const SIMULATED_SIZE_BYTES = 3_600_000;
const SIMULATED_STEP_MS = 350;
/**
 * With steps of 0.045 the first run climbs from 0.05 to 0.995 in 21 ticks, then falls back to 0.12
 * and climbs again to 0.975, so the bar never passes 1.
 */
const SIMULATED_START = 0.05;
const KB = 1024;
const MB = KB * KB;

/**
 * Narrows a loose value to a state that can be forced. 'none' is deliberately not among them: it
 * gives null, just like an unset variable or a misspelt word, and so means that nothing is
 * simulated.
 */
export const asHotState = (value: unknown): HotState | null =>
  value === 'downloading' || value === 'ready' || value === 'failed' ? value : null;

/** Lets a build show the update row without an update. */
export const ENV_FORCED_STATE = asHotState(process.env.EXPO_PUBLIC_OTA_FORCED_STATE);

/**
 * Fixed when the module loads. Keys stored later in the same run don't change it, so the update
 * row stays hidden until the app's code is loaded again.
 */
export const FRESH_INSTALL_FIRST_LAUNCH = isFreshInstallFirstLaunch(kvBootKeyCount());

/**
 * The order of the checks decides. A pending update wins over a download in progress, and a
 * running download wins over the error of an earlier one, so a retry shows 'downloading' again. An
 * update that is available but neither downloading nor failed also counts as 'downloading'. A
 * download error without an available update gives 'none'.
 */
function realHotState(service: UpdatesState): HotState {
  if (service.isUpdatePending) return 'ready';
  if (service.isDownloading) return 'downloading';
  if (!service.isUpdateAvailable) return 'none';
  return service.downloadError ? 'failed' : 'downloading';
}

/**
 * Produces a progress value that moves by itself while running is true and rests at the start
 * value otherwise.
 */
function useSimulatedProgress(running: boolean): number {
  const [progress, setProgress] = useState(SIMULATED_START);
  useEffect(() => {
    if (!running) return;
    // The updater form of setProgress reads the latest value. Using progress directly would freeze
    // it at the value it had when the effect ran.
    const timer = setInterval(
      () => setProgress((value) => (value >= 0.96 ? 0.12 : value + 0.045)),
      SIMULATED_STEP_MS,
    );
    // Runs when the simulation stops or the component unmounts. The reset makes the next run begin
    // at 0.05 again instead of where this one stopped.
    return () => {
      clearInterval(timer);
      setProgress(SIMULATED_START);
    };
  }, [running]);
  return progress;
}

/**
 * Joins the service state, the simulation and the first-launch rule into one signal. The argument
 * takes precedence over the environment, and since ?? passes over null only, an argument of 'none'
 * also sets the environment's state aside: asHotState then turns it into null and the real state
 * is shown.
 */
export function useHotUpdateSignal(forcedState: HotState | null = null): HotUpdateSignal {
  const service = useUpdatesState();
  const forced = asHotState(forcedState ?? ENV_FORCED_STATE);
  const simulated = forced !== null;
  // Called on each render, since hooks may not be conditional. The flag alone decides whether the
  // timer runs.
  const simulatedProgress = useSimulatedProgress(forced === 'downloading');
  // The memo keeps the same object and creation time across renders. Without it each progress tick
  // would produce a new date.
  const simulatedUpdate = useMemo(
    () => (simulated ? { updateId: SIMULATED_UPDATE_ID, createdAt: new Date(clock.now()) } : null),
    [simulated],
  );

  const real = realHotState(service);
  // From here on nothing the service reports reaches the signal except through the real field.
  if (forced) {
    return {
      state: forced,
      real,
      simulated,
      progress: simulatedProgress,
      updateInfo: simulatedUpdate,
      launchAssetUrl: null,
    };
  }
  // The downloaded update comes before the available one. Progress is clamped, so 1.2 becomes 1
  // and -0.1 becomes 0, while a missing value stays null rather than looking like 0 percent.
  const { downloadProgress, downloadedUpdate, availableUpdate } = service;
  return {
    state: displayHotState(real, FRESH_INSTALL_FIRST_LAUNCH),
    real,
    simulated,
    progress:
      typeof downloadProgress === 'number' ? Math.min(1, Math.max(0, downloadProgress)) : null,
    updateInfo: downloadedUpdate ?? availableUpdate ?? null,
    launchAssetUrl:
      launchAssetUrlOf(downloadedUpdate?.manifest) ?? launchAssetUrlOf(availableUpdate?.manifest),
  };
}

/**
 * Resolves to the bundle's size in bytes, or to null when the server answers without a usable
 * length. Rejects on a status of 400 or more, on a network failure and on an abort.
 */
async function measure(url: string, signal: AbortSignal): Promise<number | null> {
  // HEAD asks for the headers alone, so learning the size doesn't download the bundle.
  const response = await fetchWithoutCookies(url, { method: 'HEAD', signal });
  // The length of an error page is not the size of the update.
  if (response.status >= 400) throw new Error(`status ${response.status}`);
  // A missing header reads as null, which Number turns into 0. The test for more than 0 therefore
  // catches it, and a length that isn't a number fails isFinite.
  const bytes = Number(response.headers.get('content-length'));
  return Number.isFinite(bytes) && bytes > 0 ? bytes : null;
}

/** The size of the bundle at that address, asked for once the update sheet is open. */
export function useHotUpdateSizeProbe(
  open: boolean,
  simulated: boolean,
  url: string | null,
): number | null {
  // A null in bytes means that the server was asked and gave no size. That still counts as known,
  // so the same address isn't asked again, whereas a failed request stores nothing.
  const [measured, setMeasured] = useState<{ source: string; bytes: number | null } | null>(null);
  const source = simulated ? SIMULATED_UPDATE_ID : url;
  // A size is shown for the bundle it belongs to and no other.
  const known = measured !== null && measured.source === source;
  // Setting state during render makes React render again straight away, before children show an
  // outdated value. The check on known ends this after one round, because the stored source then
  // matches.
  if (open && simulated && !known) {
    setMeasured({ source: SIMULATED_UPDATE_ID, bytes: SIMULATED_SIZE_BYTES });
  }

  // Asks the server for the size of a real bundle. It does so only while the sheet is open and no
  // answer for this address is stored.
  useEffect(() => {
    if (!open || simulated || !url || known) return;
    // One controller serves both the timeout and the cleanup, so either of them cancels the
    // request.
    const request = new AbortController();
    const timer = setTimeout(() => request.abort(), SIZE_PROBE_TIMEOUT_MS);
    measure(url, request.signal)
      .then((bytes) => {
        // An answer that arrives after the timeout, after closing or after a change of address is
        // dropped, and no state is set for a request that was given up.
        if (!request.signal.aborted) setMeasured({ source: url, bytes });
      })
      .catch(() => {}) // asked again when the sheet opens the next time
      .finally(() => clearTimeout(timer));
    // Runs when the sheet closes, the address changes, the size becomes known or the component
    // unmounts. In the last but one case the request is already over and the abort has nothing
    // left to stop.
    return () => {
      clearTimeout(timer);
      request.abort();
    };
  }, [open, simulated, url, known]);

  // Null stands both for a size not yet known and for a server that gave none. Callers can't tell
  // the two apart.
  return known ? measured.bytes : null;
}

/**
 * Uses steps of 1024: 3,600,000 bytes divided by 1,048,576 gives "3.4 MB", 1536 gives "2 KB" and
 * 512 gives "512 B". Only megabytes get a decimal place, and a negative count is shown as "0 B".
 */
export function fmtBytes(bytes: number): string {
  if (bytes >= MB) return `${(bytes / MB).toFixed(1)} MB`;
  if (bytes >= KB) return `${Math.round(bytes / KB)} KB`;
  return `${Math.max(0, Math.round(bytes))} B`;
}
