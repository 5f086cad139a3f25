// Nothing calls this yet: a brand that updates itself without asking will.
import { UpdatesMod } from '@/data/build/buildIdentity';
import { clock } from '@/data/clock';
import { track } from '@/data/telemetry/telemetry';
import { subscribeAppState } from '@/platform/appState';

import { onceOtaIdle, otaBusyCount } from './busyGate';
import { decideForegroundCheck, isCriticalManifest, shouldAutoApply } from './updateRules';

/** Updates that need no answer from the user. The arcade installs neither path. */

/** Reloads into a critical update as soon as nobody holds the gate. */
export function tryAutoApplyCritical(pending: boolean, manifest: unknown): void {
  const service = UpdatesMod;
  if (!service?.isEnabled) return;
  const critical = isCriticalManifest(manifest);
  if (shouldAutoApply({ pending, critical, busyCount: otaBusyCount() })) {
    // One turn later, so that a screen that takes the gate in this turn still prevents the reload.
    setTimeout(() => {
      if (otaBusyCount() > 0) return;
      track('ota_applied', { trigger: 'critical_auto' });
      console.log('[ota] critical update pending & idle, reloading');
      service.reloadAsync().catch(() => {});
    }, 0);
  } else if (pending && critical) {
    onceOtaIdle(() => tryAutoApplyCritical(pending, manifest));
  }
}

/** Looks for an update when the app comes to the front, at most every 15 minutes. */
export function installOtaForegroundCheck(now: () => number = clock.now): () => void {
  const service = UpdatesMod?.isEnabled ? UpdatesMod : null;
  let lastCheckAt = now();
  let running = false;

  async function check(trigger: string): Promise<void> {
    const decision = decideForegroundCheck(now(), lastCheckAt, service !== null);
    if (!decision.check) {
      console.log(`[ota] foreground check skip reason=${decision.skip} trigger=${trigger}`);
      return;
    }
    if (running || !service) return;
    running = true;
    lastCheckAt = now();
    console.log(`[ota] foreground check start trigger=${trigger}`);
    try {
      const { isAvailable } = await service.checkForUpdateAsync();
      console.log(`[ota] foreground check done available=${isAvailable}`);
      if (isAvailable) await service.fetchUpdateAsync();
    } catch {
      // the next return to the front tries again
    } finally {
      running = false;
    }
  }

  return subscribeAppState((state) => {
    if (state === 'active') void check('foreground');
  });
}
