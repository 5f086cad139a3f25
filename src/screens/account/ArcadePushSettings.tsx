/*
 * Shows a switch for notifications and carries out what a press on it means. Whether it is on
 * comes from the shared push state, not from this component, which keeps only the passing states:
 * busy, failed and the sheet about a refusal. A press either disables push or goes through
 * switchOn, whose outcome sets those states.
 */
import { useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { disablePush, enablePush } from '@/data/push/enablePush';
import { checkPushPermission, currentPushChannel } from '@/data/push/pushCapability';
import { readPushLocalState, subscribePushState } from '@/data/push/pushState';
import { Text } from '@/ui/controls/Text';
import { ToggleRow } from '@/ui/controls/ToggleRow';
import { Card } from '@/ui/page/Card';

import { ArcadePushDeniedSheet } from './ArcadePushDeniedSheet';

type ArcadePushSettingsProps = {
  /** What the identifiers of its parts begin with. */
  idPrefix?: string;
};

/** Switches notifications on or off for this device. Absent where it can't be notified. */
export function ArcadePushSettings({ idPrefix = 'arcade-account-push' }: ArcadePushSettingsProps) {
  useLocale();
  // React compares snapshots by identity, so readPushLocalState has to return the same object
  // until something changes; a fresh one each time would render without end.
  const { enabled, deniedAt } = useSyncExternalStore(subscribePushState, readPushLocalState);
  const [isBusy, setBusy] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [isDeniedShown, setDeniedShown] = useState(false);

  async function onTogglePush(): Promise<void> {
    setFailed(false);
    // Switching off skips the busy state and the outcome handling below.
    if (enabled) return disablePush();
    setBusy(true);
    // Of the outcomes, 'denied' opens the sheet and 'error' shows the text. With any other, both
    // stay off and the switch simply follows the push state.
    const outcome = await switchOn(deniedAt !== null);
    setBusy(false);
    setDeniedShown(outcome === 'denied');
    setFailed(outcome === 'error');
  }

  return (
    <>
      {currentPushChannel() && (
        <Card testID={`${idPrefix}-card`}>
          <View testID={`${idPrefix}-row`}>
            <ToggleRow
              testID={`${idPrefix}-toggle`}
              label={at('arcade.push.title')}
              hint={at('arcade.push.body')}
              isOn={enabled}
              busy={isBusy}
              onPress={() => void onTogglePush()}
            />
          </View>
          {hasFailed && (
            <Text testID={`${idPrefix}-error`} tone="negative" accessibilityLiveRegion="polite">
              {at('arcade.push.errorBody')}
            </Text>
          )}
        </Card>
      )}
      <ArcadePushDeniedSheet visible={isDeniedShown} onClose={() => setDeniedShown(false)} />
    </>
  );
}

/** Who refused once is not asked again, but may have allowed it in the system's settings since. */
async function switchOn(wasDenied: boolean) {
  // Without an earlier refusal the check is skipped and enablePush runs directly. After one, only
  // 'granted' leads there; a check that throws becomes null and counts as still denied.
  const isStillDenied = wasDenied && (await checkPushPermission().catch(() => null)) !== 'granted';
  return isStillDenied ? 'denied' : enablePush();
}
