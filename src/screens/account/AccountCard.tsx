/*
 * Draws the account card of the account page, choosing between two bodies by the isSignedIn flag
 * its parent passes in. The signed-in body takes the identity line from the parent but reads the
 * gems and the login provider from the session itself. Its sign-out button only starts the work in
 * the data layer; the body is swapped when the parent passes a changed flag. The signed-out body
 * leads to the sign-in route and picks its text by what is known of the earlier session.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { identityLineText, type IdentityLine } from '@/data/account/identityLine';
import { arcadeSignOut } from '@/data/account/signOut';
import { readGems } from '@/data/gems/wallet';
import { at } from '@/data/locale/arcadeCatalog';
import { readLoginProvider, type LoginProvider } from '@/data/session/sessionStore';
import { useSession } from '@/data/session/useSession';
import { GemsCapsule } from '@/screens/gems/store/GemsCapsule';
import { SignInReward } from '@/screens/signIn/SignInReward';
import { wayBackText } from '@/screens/signIn/wayBackText';
import { useOpenRoute } from '@/screens/openRoute';
import { Avatar } from '@/ui/controls/Avatar';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { Card } from '@/ui/page/Card';
import { CardRow } from '@/ui/page/CardRow';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

/**
 * The satisfies check makes a new LoginProvider without a key here a type error, while as const
 * keeps the exact strings. So 'wechat' gives 'arcade.me.loginMethodWechat', which at() then turns
 * into the row's value.
 */
const METHOD_KEYS = {
  apple: 'arcade.me.loginMethodApple',
  google: 'arcade.me.loginMethodGoogle',
  wechat: 'arcade.me.loginMethodWechat',
} as const satisfies Record<LoginProvider, string>;

type AccountCardProps = {
  isSignedIn: boolean;
  /** Somebody was signed in until the gateway ended the session. */
  hasEnded: boolean;
  /** Null until it is known. */
  line: IdentityLine | null;
};

/** Who is signed in, with the ways out; for everybody else, the way in. */
export function AccountCard({ isSignedIn, hasEnded, line }: AccountCardProps) {
  return (
    <Card testID="arcade-me-account" title={at('arcade.me.accountTitle')}>
      {isSignedIn ? <SignedIn line={line} /> : <SignedOut hasEnded={hasEnded} />}
    </Card>
  );
}

function SignedIn({ line }: Pick<AccountCardProps, 'line'>) {
  const styles = useArcadeStyles(makeStyles);
  const openRoute = useOpenRoute();
  // Shared by both buttons: it turns sign-out busy and keeps the delete button from opening its
  // route in the meantime.
  const [isLeaving, setLeaving] = useState(false);
  // Stays null until the line is known; the text below then falls back to the unknown label, while
  // the avatar gets the null itself.
  const name = line && identityLineText(line);
  const gems = useSession(readGems);
  const { fontScale } = useWindowDimensions();
  const provider = readLoginProvider();

  async function signOut(): Promise<void> {
    // Set before the wait, so the label and the guard on deletion change while the request is
    // still running.
    setLeaving(true);
    await arcadeSignOut();
    setLeaving(false);
  }

  return (
    <>
      <View style={styles.person}>
        <Avatar name={name} />
        <View style={[styles.names, { flexBasis: 120 * fontScale }]}>
          <Text type="label" tone="secondary">
            {at('arcade.me.accountSignedInLabel')}
          </Text>
          <Text testID="arcade-me-identity" type="titleSm">
            {name ?? at('arcade.me.accountSignedInUnknown')}
          </Text>
        </View>
        <GemsCapsule gems={gems} />
      </View>
      {provider && (
        <CardRow
          testID="arcade-me-login-method"
          label={at('arcade.me.loginMethodLabel')}
          value={at(METHOD_KEYS[provider])}
        />
      )}
      <View style={styles.ways}>
        <Button
          testID="arcade-me-signout"
          kind="secondary"
          label={at(isLeaving ? 'arcade.me.signOutBusy' : 'arcade.me.signOut')}
          busy={isLeaving}
          onPress={signOut}
          style={styles.way}
        />
        <Button
          testID="arcade-me-delete-account"
          kind="quiet"
          label={at('arcade.me.deleteAccount')}
          onPress={() => {
            // Whoever is just being signed out could not have the account deleted any more.
            if (!isLeaving) openRoute('ArcadeDeleteAccount');
          }}
          style={styles.way}
        />
      </View>
    </>
  );
}

/**
 * The way-back text wins over both others, even when hasEnded is true. Only when it is null or
 * undefined does hasEnded decide between the request to sign in again and the plain guest text.
 */
function SignedOut({ hasEnded }: Pick<AccountCardProps, 'hasEnded'>) {
  const openRoute = useOpenRoute();
  return (
    <>
      <SignInReward />
      <Text tone="secondary">
        {wayBackText() ?? at(hasEnded ? 'arcade.iap.needSignIn' : 'arcade.me.accountGuestBody')}
      </Text>
      <Button
        testID="arcade-me-signin"
        label={at('arcade.me.signIn')}
        onPress={() => openRoute('ArcadeSignIn')}
      />
    </>
  );
}

/**
 * The names start from a basis of 120 times the font scale, set inline above: 120 at scale 1, 180
 * at 1.5. Larger text therefore sends the gems capsule to the next line sooner, instead of
 * squeezing the name.
 */
const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    // The balance goes beneath where the name needs the line.
    person: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: m.space3,
      paddingVertical: m.space2,
    },
    ways: { flexDirection: 'row', flexWrap: 'wrap', gap: m.space2 },
    way: { flexGrow: 1, flexShrink: 1 },
    names: { flexGrow: 1, flexShrink: 1 },
  });
