/*
 * Runs the sign-in page in two steps, first the phone number and then the code, with other
 * providers offered beside the first. phone.sentTo decides the step, and the fields, buttons and
 * hints follow from it. The phone and provider hooks report through the same two events: an error
 * goes to one shared message, a success sets isSignedIn. That flag first lifts the hold on the way
 * back and then lets the screen leave.
 */
import { useIsFocused, useNavigation, type ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { t } from '@/data/locale/coreText';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { TextField } from '@/ui/controls/TextField';
import { useNewView } from '@/ui/motion/secondTap';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { Card } from '@/ui/page/Card';
import { useStepBack } from '@/ui/page/stepBack';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import { KeepAccountCard } from './KeepAccountCard';
import { LegalLine } from './LegalLine';
import { PhoneFields } from './PhoneFields';
import { ProviderSection } from './ProviderSection';
import { SignInReward } from './SignInReward';
import { usePhoneSignIn } from './usePhoneSignIn';
import { useProviders } from './useProviders';
import { wayBackText } from './wayBackText';

/** Turns a guest into a user with an account, and leads back to where they came from. */
export function ArcadeSignInScreen() {
  const [error, setError] = useState<string | null>(null);
  const { m } = useArcadeTheme();
  // A flag and not a direct step back, because the success may come while another screen lies on
  // top.
  const [isSignedIn, setSignedIn] = useState(false);
  useLeaveWhen(isSignedIn);
  const events = { onError: setError, onSignedIn: () => setSignedIn(true) };
  const phone = usePhoneSignIn(events);
  // The provider hook is told when the phone sign-in is busy, and submitIfIdle below looks at
  // isGoogleBusy in turn, so the two can hold each other back.
  const providers = useProviders(events, phone.busy);
  // Undefined until a code has been sent; changing the number leads back to that step.
  const asksForCode = phone.sentTo !== undefined;
  useNewView(asksForCode);
  // busy covers both sending and verifying. While a code is sent again, isSending is true as well,
  // so the verify button is disabled but doesn't claim to be verifying.
  const isVerifying = phone.busy && !phone.isSending;
  // The way back is held only at the code step with nothing running. isSignedIn must be part of
  // this: otherwise the step back after a success could be caught as well and lead to the number.
  // The hold is a layout effect, so its cleanup runs before the ordinary effect that leaves,
  // though useLeaveWhen is called earlier.
  const returns = useReturnInstead(asksForCode && !phone.busy && !isSignedIn, phone.changeNumber);
  const submit = asksForCode ? phone.verify : phone.send;
  // Undefined while a request runs, so neither the keyboard's submit key nor the main button can
  // start a second one.
  const submitIfIdle = phone.busy || providers.isGoogleBusy ? undefined : submit;

  // The phone and provider hooks live above the keyed page, so their state survives when a new key
  // replaces it.
  return (
    // A swipe has taken the page away, so the number comes on a new one.
    <ArcadeShellPage key={returns} title={at('arcade.signin.title')}>
      {!asksForCode && <KeepAccountCard onSignedIn={events.onSignedIn} />}
      <Card testID="arcade-signin-form">
        <View style={{ gap: m.space3 }}>
          <SignInReward />
          <View>
            <Text type="titleSm" heading>
              {at('arcade.signin.leadTitle')}
            </Text>
            <Text tone="secondary">
              {asksForCode
                ? at('arcade.signin.codeSentHint', { phone: phone.sentTo })
                : (wayBackText() ?? at('arcade.signin.leadBody'))}
            </Text>
          </View>
          {asksForCode ? (
            <TextField
              testID="arcade-signin-code"
              label={at('arcade.signin.codeLabel')}
              placeholder={at('arcade.signin.codePlaceholder')}
              value={phone.code}
              onChangeText={phone.setCode}
              onSubmitEditing={submitIfIdle}
              autoFocus
              keyboardType="number-pad"
              autoComplete="one-time-code"
              textContentType="oneTimeCode"
            />
          ) : (
            <PhoneFields signIn={phone} onSubmit={submitIfIdle} />
          )}
          {error !== null && (
            <Text
              testID="arcade-signin-error"
              tone="negative"
              accessibilityRole="alert"
              accessibilityLiveRegion="polite"
            >
              {error}
            </Text>
          )}
          {asksForCode ? (
            <>
              <Button
                testID="arcade-signin-verify"
                label={at(isVerifying ? 'arcade.signin.verifying' : 'arcade.signin.verify')}
                busy={isVerifying}
                disabled={phone.isSending}
                onPress={submitIfIdle}
              />
              <Button
                testID="arcade-signin-resend"
                kind="quiet"
                label={
                  phone.isSending
                    ? at('arcade.signin.sending')
                    : `${t('login.resendPre')}${at('arcade.signin.sendCode')}`
                }
                disabled={phone.busy}
                onPress={phone.send}
              />
              <Button
                testID="arcade-signin-change-phone"
                kind="quiet"
                label={at('arcade.signin.changePhone')}
                disabled={phone.busy}
                onPress={phone.changeNumber}
              />
            </>
          ) : (
            <Button
              testID="arcade-signin-send"
              label={at(phone.busy ? 'arcade.signin.sending' : 'arcade.signin.sendCode')}
              busy={phone.busy}
              onPress={submitIfIdle}
            />
          )}
        </View>
      </Card>
      {!asksForCode && <ProviderSection {...providers} />}
      <LegalLine />
    </ArcadeShellPage>
  );
}

/** However the way back is taken, it leads to the step before as long as there is one. Counts these times. */
function useReturnInstead(hasStepBefore: boolean, onReturn: () => void): number {
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const [returns, setReturns] = useState(0);
  // An effect event sees the latest onReturn and returns without being a dependency, so the
  // listener below isn't removed and added again on every render.
  const returnHere = useEffectEvent(() => {
    onReturn();
    setReturns(returns + 1);
    // A swipe has turned it off.
    navigation.setOptions({ animation: 'default' });
  });
  // Once the page can be seen, a way back taken at once must find this.
  useLayoutEffect(() => {
    if (!hasStepBefore) return undefined;
    // addListener returns its own unsubscribe function, which thus becomes the effect's cleanup.
    return navigation.addListener('beforeRemove', (event) => {
      // Whatever else takes the screen away leads somewhere.
      if (event.data.action.type !== 'GO_BACK') return;
      // Must be called while the event is being handled; it keeps the screen in the stack, and
      // only then is the step changed.
      event.preventDefault();
      returnHere();
    });
  }, [hasStepBefore, navigation]);
  // Grows by one with each return, 0 to 1 to 2, and serves the caller as a key.
  return returns;
}

/** Goes back one step, but only from here: what lies above is left to the user. */
function useLeaveWhen(isSignedIn: boolean): void {
  const stepBack = useStepBack();
  const isOnTop = useIsFocused();
  // If the sign-in succeeds while the screen is covered, nothing happens yet. isOnTop is a
  // dependency, so the effect runs again once the screen has the focus and steps back then.
  useEffect(() => {
    if (isSignedIn && isOnTop) stepBack();
  }, [isSignedIn, isOnTop, stepBack]);
  // Only a cleanup with no dependencies: the keyboard is put away when the screen unmounts,
  // however it was left.
  useEffect(() => () => Keyboard.dismiss(), []);
}
