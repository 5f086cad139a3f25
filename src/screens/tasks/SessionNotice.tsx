import { at } from '@/data/locale/arcadeCatalog';
import { useOpenRoute } from '@/screens/openRoute';
import { Button } from '@/ui/controls/Button';
import { InfoCard } from '@/ui/page/InfoCard';
import { LoadingNote } from '@/ui/page/LoadingNote';

/** In place of what a session can read, as long as it is on its way or there is no session. */
export function SessionNotice({
  kind,
  testIDPrefix,
}: {
  kind: 'loading' | 'no-session';
  testIDPrefix: string;
}) {
  return kind === 'loading' ? (
    <LoadingNote testID={`${testIDPrefix}-loading`} text={at('arcade.tasks.loading')} />
  ) : (
    <SignInFirst testID={`${testIDPrefix}-signin`} />
  );
}

function SignInFirst({ testID }: { testID: string }) {
  const openRoute = useOpenRoute();
  return (
    <InfoCard
      icon="comment"
      title={at('arcade.tasks.needSignInTitle')}
      body={at('arcade.tasks.needSignInBody')}
    >
      <Button
        testID={testID}
        label={at('arcade.me.signIn')}
        onPress={() => openRoute('ArcadeSignIn')}
      />
    </InfoCard>
  );
}
