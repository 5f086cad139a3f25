/*
 * Walks the user through deleting the account as a small state machine on one screen. It starts
 * with the consequences, turns busy on confirmation and then takes on whatever outcome
 * deleteAccount returns. A failure leads back to the same form with an error, ready for another
 * try; the other two outcomes replace the form with a closing card. The kind of account, fixed
 * when the screen opens, chooses the wording before and after.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useState } from 'react';

import { deleteAccount, GRACE_DAYS } from '@/data/account/deletion';
import { at } from '@/data/locale/arcadeCatalog';
import { readPlatformIdentity } from '@/data/session/sessionKind';
import type { RootRoutes } from '@/screens/openRoute';
import { doubtText, graceLine, graceText } from '@/screens/signIn/wayBackText';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { Card } from '@/ui/page/Card';
import { InfoCard } from '@/ui/page/InfoCard';
import { useStepBack } from '@/ui/page/stepBack';

/**
 * The result of deleteAccount is stored as a phase without translation, so each outcome it can
 * return has to be a member here.
 */
type Phase = 'consequences' | 'busy' | 'failed' | 'accepted' | 'noted';

/**
 * An accepted request has one text for everybody. A noted one depends on the account: with
 * isPlayer it is the grace text, otherwise the doubt text if there is one, else the pending text.
 */
function doneText(phase: 'accepted' | 'noted', isPlayer: boolean): string {
  if (phase === 'accepted') return at('arcade.delete.doneBody', { days: GRACE_DAYS });
  if (isPlayer) return graceText(isPlayer, GRACE_DAYS);
  return doubtText() ?? at('arcade.delete.donePendingBody', { days: GRACE_DAYS });
}

/** Tells what deleting the account means, and does it. */
export function ArcadeDeleteAccountScreen() {
  const navigation = useNavigation<NativeStackNavigationProp<RootRoutes>>();
  const stepBack = useStepBack();
  const [phase, setPhase] = useState<Phase>('consequences');
  // The initializer runs on the first render only. Reading it again later could give another
  // answer once the deletion has touched the session, and the closing text would then contradict
  // the consequences shown before.
  const [isPlayer] = useState(() => readPlatformIdentity() !== undefined);

  async function confirm(): Promise<void> {
    // Leaving 'failed' for 'busy' also removes the old error before the new attempt is decided.
    setPhase('busy');
    setPhase(await deleteAccount());
  }

  // From here the form is out of reach, so a request can't be sent twice from this screen. The
  // button uses popTo, which skips the screens in between and lands on the arcade, where a single
  // step back would not.
  if (phase === 'accepted' || phase === 'noted') {
    return (
      <ArcadeShellPage title={at('arcade.delete.title')}>
        <InfoCard
          icon="clock"
          title={at('arcade.delete.doneTitle')}
          body={doneText(phase, isPlayer)}
        >
          <Button
            testID="arcade-delete-done-back"
            label={at('arcade.shell.backToGames')}
            onPress={() => navigation.popTo('Arcade')}
          />
        </InfoCard>
      </ArcadeShellPage>
    );
  }

  const busy = phase === 'busy';
  return (
    <ArcadeShellPage title={at('arcade.delete.title')}>
      <InfoCard title={at('arcade.delete.leadTitle')} body={at('arcade.delete.leadBody')} />
      <Card testID="arcade-delete-consequences" title={at('arcade.delete.whatGoesTitle')}>
        <Text tone="secondary">{at('arcade.delete.whatGoesTasks')}</Text>
        <Text tone="secondary">{at('arcade.delete.whatGoesLocal')}</Text>
        <Text tone="secondary">{graceLine(isPlayer, GRACE_DAYS)}</Text>
      </Card>
      {phase === 'failed' && (
        <Text testID="arcade-delete-error" tone="negative" accessibilityRole="alert">
          {at('arcade.iap.serviceError')}
        </Text>
      )}
      <Button
        testID="arcade-delete-confirm"
        kind="danger"
        label={at(busy ? 'arcade.delete.confirmBusy' : 'arcade.delete.confirm')}
        busy={busy}
        onPress={confirm}
      />
      <Button
        testID="arcade-delete-cancel"
        kind="quiet"
        label={at('arcade.delete.cancel')}
        // It would promise what nobody can keep once the request is out.
        disabled={busy}
        onPress={stepBack}
      />
    </ArcadeShellPage>
  );
}
