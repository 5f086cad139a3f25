/*
 * Carries out what the user decides about an update: fetching it again, or restarting into it
 * after a confirmation. Both actions first ask for a usable updates service and leave the real one
 * alone when the update shown is simulated. Errors from the service are swallowed here, so callers
 * get neither a promise nor an exception from a failed fetch or reload.
 */
import { UpdatesMod } from '@/data/build/buildIdentity';
import { updateText } from '@/data/locale/updateText';
import { track } from '@/data/telemetry/telemetry';
import { askQuestion } from '@/platform/dialogs';

/**
 * Gives null for a simulated update, for a build without the updates module and for one where
 * updates are switched off. Callers need to handle just that one case.
 */
const usableService = (simulated: boolean) =>
  !simulated && UpdatesMod?.isEnabled ? UpdatesMod : null;

/**
 * Starts the fetch and returns at once. Without a usable service the optional chain skips the
 * whole expression, the catch included, and nothing happens.
 */
export function manualRetryHotUpdate(simulated: boolean): void {
  // A failure shows up in the service's state.
  usableService(simulated)
    ?.fetchUpdateAsync()
    .catch(() => {});
}

/** Asks before the app restarts into the new version. */
export function confirmHotUpdateReload(simulated: boolean, onNoReload?: () => void): void {
  const question = {
    title: updateText('list.update.reloadTitle'),
    message: updateText('list.update.reloadMsg'),
    no: updateText('list.update.reloadNo'),
    yes: updateText('list.update.reloadYes'),
  };
  // Looks up the service when the user agrees, not when the question appears. If there is none to
  // reload with, the caller's onNoReload runs, the same callback that is handed to askQuestion.
  const reload = () => {
    const service = usableService(simulated);
    if (!service) {
      onNoReload?.();
      return;
    }
    // Must come before the reload, because a successful reload ends the running JavaScript and
    // nothing after it could be relied on to run.
    track('ota_applied', { trigger: 'user_confirm' });
    service.reloadAsync().catch(() => {});
  };
  askQuestion(question, reload, onNoReload);
}
