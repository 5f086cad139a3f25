/*
 * Renders one centred sentence whose two links open the terms and the privacy policy. The sentence
 * is put together from five catalogue texts in a fixed order, so blanks and punctuation around the
 * links have to come from those texts.
 */
import { StyleSheet } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import type { LegalDocKind } from '@/data/legal/legalAddresses';
import { openArcadeLegal } from '@/screens/legal/openArcadeLegal';
import { useOpenRoute } from '@/screens/openRoute';
import { Text } from '@/ui/controls/Text';

/** What a sign-in agrees to. */
export function LegalLine() {
  const openRoute = useOpenRoute();
  // The link is a `Text` nested in a `Text`, so it flows and wraps with the sentence, which a
  // `View` around it would prevent. `doc` decides both the test ID and the document that opens.
  const link = (doc: LegalDocKind, label: string) => (
    <Text
      testID={`arcade-signin-legal-${doc}`}
      type="captionStrong"
      accessibilityRole="link"
      onPress={() => void openArcadeLegal(openRoute, doc)}
      style={styles.link}
    >
      {label}
    </Text>
  );
  return (
    <Text testID="arcade-signin-legal" type="caption" tone="secondary" style={styles.line}>
      {at('arcade.signin.legalPre')}
      {link('terms', at('arcade.signin.legalTerms'))}
      {at('arcade.signin.legalAnd')}
      {link('privacy', at('arcade.signin.legalPrivacy'))}
      {at('arcade.signin.legalPost')}
    </Text>
  );
}

const styles = StyleSheet.create({
  // Room for a finger between the links of two lines.
  line: { lineHeight: 24, textAlign: 'center' },
  link: { lineHeight: 24, textDecorationLine: 'underline' },
});
