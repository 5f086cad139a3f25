import { useState } from 'react';

import { GRACE_DAYS, isAccountLeaving } from '@/data/account/deletion';
import { identityLineText, type IdentityLine } from '@/data/account/identityLine';
import { arcadeSignOut } from '@/data/account/signOut';
import { at } from '@/data/locale/arcadeCatalog';
import { readPlatformIdentity } from '@/data/session/sessionKind';
import { readLoginProvider, type LoginProvider } from '@/data/session/sessionStore';
import { useOpenRoute } from '@/screens/openRoute';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { Card } from '@/ui/page/Card';
import { CardRow } from '@/ui/page/CardRow';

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
  const openRoute = useOpenRoute();
  const [isLeaving, setLeaving] = useState(false);
  const name = (line && identityLineText(line)) ?? readPlatformIdentity();
  const provider = readLoginProvider();

  async function signOut(): Promise<void> {
    setLeaving(true);
    await arcadeSignOut();
    setLeaving(false);
  }

  return (
    <>
      <CardRow
        label={at('arcade.me.accountSignedInLabel')}
        value={name ?? at('arcade.me.accountSignedInUnknown')}
        valueTestID="arcade-me-identity"
      />
      {provider && (
        <CardRow
          testID="arcade-me-login-method"
          label={at('arcade.me.loginMethodLabel')}
          value={at(METHOD_KEYS[provider])}
        />
      )}
      <Button
        testID="arcade-me-signout"
        kind="secondary"
        label={at(isLeaving ? 'arcade.me.signOutBusy' : 'arcade.me.signOut')}
        busy={isLeaving}
        onPress={signOut}
      />
      <CardRow
        testID="arcade-me-delete-account"
        label={at('arcade.me.deleteAccount')}
        onPress={() => {
          // Whoever is just being signed out could not have the account deleted any more.
          if (!isLeaving) openRoute('ArcadeDeleteAccount');
        }}
      />
    </>
  );
}

function SignedOut({ hasEnded }: Pick<AccountCardProps, 'hasEnded'>) {
  const openRoute = useOpenRoute();
  return (
    <>
      <Text tone="secondary">
        {isAccountLeaving()
          ? at('arcade.delete.doneBody', { days: GRACE_DAYS })
          : at(hasEnded ? 'arcade.iap.needSignIn' : 'arcade.me.accountGuestBody')}
      </Text>
      <Button
        testID="arcade-me-signin"
        label={at('arcade.me.signIn')}
        onPress={() => openRoute('ArcadeSignIn')}
      />
    </>
  );
}
