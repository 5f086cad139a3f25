import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { useOpenRoute } from '@/screens/routes';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { InfoCard } from '@/ui/page/InfoCard';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

/** In place of what a session can read, as long as it is on its way or there is no session. */
export function SessionNotice({
  kind,
  testIDPrefix,
}: {
  kind: 'loading' | 'no-session';
  testIDPrefix: string;
}) {
  return kind === 'loading' ? (
    <Loading testID={`${testIDPrefix}-loading`} />
  ) : (
    <SignInFirst testID={`${testIDPrefix}-signin`} />
  );
}

function Loading({ testID }: { testID: string }) {
  const { c } = useArcadeTheme();
  const styles = useArcadeStyles(makeStyles);
  return (
    <View testID={testID} style={styles.loading}>
      <ActivityIndicator color={c.text} />
      <Text tone="secondary">{at('arcade.tasks.loading')}</Text>
    </View>
  );
}

function SignInFirst({ testID }: { testID: string }) {
  const openRoute = useOpenRoute();
  return (
    <>
      <InfoCard
        icon="comment"
        title={at('arcade.tasks.needSignInTitle')}
        body={at('arcade.tasks.needSignInBody')}
      />
      <Button
        testID={testID}
        label={at('arcade.me.signIn')}
        onPress={() => openRoute('ArcadeSignIn')}
      />
    </>
  );
}

const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    loading: { alignItems: 'center', gap: m.space3, paddingVertical: m.space8 },
  });
