/*
 * Puts together the account page from cards, most of which fetch their own data. The screen itself
 * reads only what several parts depend on: whether somebody is signed in, the account token and
 * the identity line that follows from it. Those go down to the account card as props, while the
 * small cards below it read the locale, the version or the route opener for themselves. Sessions,
 * brand features and a build constant decide which cards are present.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useIdentityLine } from '@/data/account/identityLine';
import { brandFeatures } from '@/data/build/brands';
import { installedVersionLine } from '@/data/build/buildIdentity';
import { displayProductName } from '@/data/build/productName';
import { at } from '@/data/locale/arcadeCatalog';
import { deviceLocaleTag, endonymOf, hasManualLocalePick, useLocale } from '@/data/locale/locale';
import { isSignedIn } from '@/data/session/sessionStore';
import { readAccountToken, useSession } from '@/data/session/useSession';
import { MAKE_ENTRIES_HIDDEN } from '@/screens/arcade/creationEntries';
import { openArcadeLegal } from '@/screens/legal/openArcadeLegal';
import { useOpenRoute } from '@/screens/openRoute';
import { KeepAccountCard } from '@/screens/signIn/KeepAccountCard';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { Card } from '@/ui/page/Card';
import { CardRow } from '@/ui/page/CardRow';
import { InfoCard } from '@/ui/page/InfoCard';
import { useStepBack } from '@/ui/page/stepBack';

import { AccountCard } from './AccountCard';
import { ArcadeLanguageSheet } from './ArcadeLanguageSheet';
import { ArcadePushSettings } from './ArcadePushSettings';
import { GemsCard } from './GemsCard';

/** Account and settings. A guest sees the same as somebody without any session. */
export function ArcadeAccountScreen() {
  // The result is unused on purpose: the hook renders the screen again after a change of language,
  // and at() is a plain function that would otherwise leave the old texts standing.
  useLocale();
  const stepBack = useStepBack();
  const signedIn = useSession(isSignedIn);
  const token = useSession(readAccountToken);
  // The focus goes in along with the token, so the hook learns when the user comes back to this
  // screen from one above it.
  const line = useIdentityLine(token, useIsFocused());
  // A token that is still there while isSignedIn says no means a session that ended, so hasEnded
  // is true just for that pair. With a valid session, or without a token, it is false.
  return (
    <ArcadeShellPage title={at('arcade.account.title')}>
      <KeepAccountCard />
      <AccountCard isSignedIn={signedIn} hasEnded={token !== '' && !signedIn} line={line} />
      {signedIn && brandFeatures.arcadePushSettings && <ArcadePushSettings />}
      <GemsCard />
      {!MAKE_ENTRIES_HIDDEN && <TasksCard />}
      <InfoCard title={at('arcade.me.localTitle')} body={at('arcade.me.localBody')} />
      <LegalCard />
      <LanguageCard />
      <AboutCard />
      <Button
        testID="arcade-me-back-to-games"
        kind="secondary"
        label={at('arcade.shell.backToGames')}
        onPress={stepBack}
      />
    </ArcadeShellPage>
  );
}

function TasksCard() {
  const openRoute = useOpenRoute();
  return (
    <Card testID="arcade-me-tasks" title={at('arcade.me.tasksTitle')}>
      <Text tone="secondary">{at('arcade.me.tasksBody')}</Text>
      <Button
        testID="arcade-me-tasks-cta"
        kind="secondary"
        label={at('arcade.me.tasksCta')}
        onPress={() => openRoute('ArcadeTasks')}
      />
    </Card>
  );
}

/**
 * openArcadeLegal runs in a press handler, where hooks can't be called, so the route opener is
 * fetched here during render and handed over. Its promise is dropped with void, as nothing here
 * waits for it.
 */
function LegalCard() {
  const openRoute = useOpenRoute();
  return (
    <Card testID="arcade-me-legal" title={at('arcade.me.legalTitle')}>
      <CardRow
        testID="arcade-me-legal-terms"
        label={at('arcade.me.legalTerms')}
        onPress={() => void openArcadeLegal(openRoute, 'terms')}
      />
      <CardRow
        testID="arcade-me-legal-privacy"
        label={at('arcade.me.legalPrivacy')}
        onPress={() => void openArcadeLegal(openRoute, 'privacy')}
      />
    </Card>
  );
}

function LanguageCard() {
  const locale = useLocale();
  const [isChoosing, setChoosing] = useState(false);
  // Read anew on each render rather than subscribed to. Closing the sheet sets state in this card,
  // so the row follows a pick even when the locale stays the same, as when German is picked on a
  // German phone.
  const isPicked = hasManualLocalePick();
  // With a pick, the row shows that language's own name and exposes its tag. Without one, it names
  // the device's language inside the automatic hint and exposes 'auto', so the two cases differ
  // even for the same language.
  return (
    <Card testID="arcade-me-language" title={at('arcade.me.languageTitle')}>
      <CardRow
        testID="arcade-me-language-open"
        valueTestID="arcade-me-language-value"
        label={at('arcade.me.languageCurrent')}
        value={
          isPicked
            ? endonymOf(locale)
            : at('arcade.me.languageAutoHint', { lang: endonymOf(deviceLocaleTag()) })
        }
        accessibilityValue={isPicked ? locale : 'auto'}
        onPress={() => setChoosing(true)}
      />
      <ArcadeLanguageSheet visible={isChoosing} onClose={() => setChoosing(false)} />
    </Card>
  );
}

/**
 * Hooks must run in the same order on every render, so useLocale stays in the row that is always
 * drawn, not in the version row, which is left out when there is no version line.
 */
function AboutCard() {
  const version = installedVersionLine();
  return (
    <Card testID="arcade-me-about" title={at('arcade.me.aboutTitle')}>
      <CardRow label={at('arcade.me.appLabel')} value={displayProductName(useLocale())} />
      {version && (
        <CardRow testID="arcade-me-version" label={at('arcade.me.versionLabel')} value={version} />
      )}
    </Card>
  );
}
