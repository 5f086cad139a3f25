/*
 * Fills the shared Sheet with the notice about the terms: body and links as its content, the two
 * buttons as its footer. The parent holds visible, and closing in whatever way ends in the same
 * onClose, with no answer passed along. Showing the sheet is itself what gets recorded.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { brandOverrides } from '@/data/build/brands';
import { arcadeLegalDirectUrl, type LegalDocKind } from '@/data/legal/legalAddresses';
import { markVzkTermsShown } from '@/data/legal/termsOnce';
import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { openInSystemBrowser } from '@/platform/links';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { TextLink } from '@/ui/controls/TextLink';
import { Sheet } from '@/ui/sheet/Sheet';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

type VzkTermsSheetProps = { visible: boolean; onClose: () => void };

/** Tells once that playing on means agreeing to the terms. Every way out counts the same. */
export function VzkTermsSheet({ visible, onClose }: VzkTermsSheetProps) {
  // Called for the tie to the locale alone: at() reads the texts during render and is given no
  // locale.
  useLocale();
  const styles = useArcadeStyles(makeStyles);
  // Depends on visible, so a sheet that is mounted but hidden records nothing.
  useEffect(() => {
    if (visible) markVzkTermsShown();
  }, [visible]);

  // The Sheet is rendered even while hidden and is told so through visible, which leaves the
  // showing and hiding to it.
  return (
    <Sheet
      testID="vzk-terms-sheet"
      scrimTestID="vzk-terms-scrim"
      visible={visible}
      onClose={onClose}
      closeLabel={at('arcade.terms.close')}
      title={at('arcade.terms.title')}
      footer={
        <View style={styles.buttons}>
          <Button testID="vzk-terms-agree" label={at('arcade.terms.agree')} onPress={onClose} />
          <Button
            testID="vzk-terms-close"
            kind="quiet"
            label={at('arcade.terms.close')}
            onPress={onClose}
          />
        </View>
      }
    >
      <Text tone="secondary">{at('arcade.terms.body')}</Text>
      <View style={styles.links}>
        <DocLink doc="terms" label={at('arcade.terms.linkTerms')} />
        <DocLink doc="privacy" label={at('arcade.terms.linkPrivacy')} />
      </View>
    </Sheet>
  );
}

function DocLink({ doc, label }: { doc: LegalDocKind; label: string }) {
  return (
    <TextLink
      testID={`vzk-terms-${doc}`}
      label={label}
      onPress={() => {
        // The brand's override takes part in choosing the address. If there is none, nothing
        // opens; if the browser refuses, the error is swallowed and the sheet stays as it was.
        const address = arcadeLegalDirectUrl(doc, brandOverrides.legal);
        if (address) openInSystemBrowser(address).catch(() => {});
      }}
    />
  );
}

/**
 * The links wrap onto a second line where long translations don't fit side by side.
 */
const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: m.space5 },
    buttons: { gap: m.space1 },
  });
