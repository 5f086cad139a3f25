/*
 * Shows a card that can take back a deleted account, for as long as days remain and nobody is
 * signed in. The days come from the session through `daysToKeep`, so a sign-in from elsewhere
 * hides the card too. Pressing the button runs `keep`, which moves the local state from idle to
 * busy and then back to idle or on to failed.
 */
import { useState } from 'react';

import { daysToReturn, keepAccount } from '@/data/account/deletion';
import { at } from '@/data/locale/arcadeCatalog';
import { isSignedIn } from '@/data/session/sessionStore';
import { useSession } from '@/data/session/useSession';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { Card } from '@/ui/page/Card';

import { graceText } from './wayBackText';

/** For whoever has deleted an account that no sign-in leads to: the way back. */
export function KeepAccountCard({ onSignedIn }: { onSignedIn?: () => void }) {
  const [state, setState] = useState<'idle' | 'busy' | 'failed'>('idle');
  const days = useSession(daysToKeep);
  // This return has to stay below both hooks, since React needs them called in the same order on
  // every render.
  if (days === 0) return null;

  async function keep(): Promise<void> {
    setState('busy');
    const isKept = await keepAccount();
    setState(isKept ? 'idle' : 'failed');
    // The session itself is asked, not `isKept`, so the callback runs only if somebody is really
    // signed in by now.
    if (isSignedIn()) onSignedIn?.();
  }

  return (
    <Card testID="arcade-keep-account" title={at('arcade.delete.doneTitle')}>
      <Text tone="secondary">{graceText(true, days)}</Text>
      {state === 'failed' && (
        <Text testID="arcade-keep-account-error" tone="negative" accessibilityRole="alert">
          {at('arcade.iap.serviceError')}
        </Text>
      )}
      <Button
        testID="arcade-keep-account-confirm"
        kind="secondary"
        label={at('arcade.delete.cancel')}
        busy={state === 'busy'}
        onPress={keep}
      />
    </Card>
  );
}

const daysToKeep = (): number => (isSignedIn() ? 0 : daysToReturn(true));
