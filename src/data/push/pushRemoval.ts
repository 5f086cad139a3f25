import { isRefusal } from '@/data/http/gatewayRequest';
import { readSessionToken, subscribeSessionToken } from '@/data/session/sessionStore';
import { keepTrying, type Endeavour } from '@/data/signals/keepTrying';
import { KV_KEYS, kvDelete, kvGet, kvSet } from '@/data/storage/kv';

import { requestPushRemoval } from './pushRegistration';

/** Notifications were switched off: takes this device off the gateway's list, however often that has to be tried. */
let removing: Endeavour | undefined;

const isDue = (): boolean => kvGet(KV_KEYS.pushRemovalDue) !== undefined;

async function remove(): Promise<boolean> {
  const token = readSessionToken();
  // The end of a session has taken the device off its list. The next one may have put it there again.
  if (!isDue() || !token) return true;
  const answer = await requestPushRemoval(token);
  const isHeard = (answer.kind === 'answer' && answer.ok) || isRefusal(answer);
  if (isHeard) kvDelete(KV_KEYS.pushRemovalDue);
  return isHeard;
}

export function removePushDevice(): void {
  kvSet(KV_KEYS.pushRemovalDue, '1');
  removing ??= keepTrying(remove);
  removing.start();
}

/** Before the device is put on the list again. Tells whether it was still to be taken off. */
export function callOffPushRemoval(): boolean {
  const wasDue = isDue();
  kvDelete(KV_KEYS.pushRemovalDue);
  return wasDue;
}

/** Goes on with what an earlier run could not finish. */
export function installPushRemoval(): () => void {
  const goOn = () => {
    if (isDue()) removePushDevice();
  };
  goOn();
  const unsubscribe = subscribeSessionToken(goOn);
  return () => {
    unsubscribe();
    removing?.stop();
    removing = undefined;
  };
}
