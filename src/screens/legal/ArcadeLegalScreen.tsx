/*
 * Shows one legal document, chosen by the route's doc parameter, in its current text or an earlier
 * version. The chosen versionId is the only state: resolveArcadeLegalBody turns it, with region
 * and locale, into title, dates, text and the flags that decide which links appear. Picking a
 * version sets the id, and going back clears it before the screen itself is left. The text is
 * drawn a moment after the rest, because it is long.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDeferredValue, useState } from 'react';
import { View } from 'react-native';

import { PRODUCT_NAME } from '@/data/build/brand.gen';
import { brandOverrides } from '@/data/build/brands';
import { resolveGatewayOrigin } from '@/data/build/env';
import {
  DEFAULT_LEGAL_BRAND,
  LEGAL_HISTORY_LINK_KEY,
  LEGAL_TITLE_KEY,
  resolveArcadeLegalBody,
} from '@/data/legal/arcadeLegalBody';
import { LEGAL_HISTORY_VERSIONS } from '@/data/legal/documents/legalVersions';
import { arcadeLegalRegionOf, arcadeLegalWebUrl } from '@/data/legal/legalAddresses';
import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { openInSystemBrowser } from '@/platform/links';
import { Markdown } from '@/platform/markdown';
import type { RootRoutes } from '@/screens/openRoute';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { TextLink } from '@/ui/controls/TextLink';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { Card } from '@/ui/page/Card';
import { useStepBack } from '@/ui/page/stepBack';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { makeMarkdownStyles } from '@/ui/theme/markdownStyles';

/**
 * Settled once when the module loads, and used for the page title, the version links and the body
 * alike, so that they name the same brand.
 */
const brand = brandOverrides.legal ? PRODUCT_NAME : DEFAULT_LEGAL_BRAND;

/** The terms or the privacy policy inside the app, with their earlier versions. */
export function ArcadeLegalScreen() {
  const { doc } = useRoute<RouteProp<RootRoutes, 'ArcadeLegal'>>().params;
  const locale = useLocale();
  const stepBack = useStepBack();
  // Undefined stands for the current text.
  const [versionId, setVersionId] = useState<string>();

  const gateway = resolveGatewayOrigin();
  // May be null, and then no web link is drawn. An earlier version doesn't get the link either.
  const webUrl = arcadeLegalWebUrl(doc, gateway, brandOverrides.legal);
  const region = arcadeLegalRegionOf(gateway);
  const body = resolveArcadeLegalBody({ doc, region, versionId, locale, lookUp: at, brand });

  const showCurrent = () => setVersionId(undefined);
  // From an earlier version the first step back leads to the current text, and only the next one
  // leaves the screen. The page's own back control and the button at the bottom share this.
  const goBack = body.isHistory ? showCurrent : stepBack;

  // A new key makes React mount the page afresh. The chosen version outlives that because it is
  // held up here, outside the keyed page.
  return (
    // Each version is read from its beginning.
    <ArcadeShellPage key={versionId} title={at(LEGAL_TITLE_KEY[doc], { brand })} onBack={goBack}>
      <Card testID="arcade-legal-card">
        <Text type="titleMd" heading>
          {body.title}
        </Text>
        <View testID="arcade-legal-dates">
          {body.dates.map((date) => (
            <Text key={date} tone="secondary">
              {date}
            </Text>
          ))}
        </View>
        {!body.isHistory && webUrl !== null && (
          <TextLink
            testID="arcade-legal-web"
            label={at('arcade.legal.openWeb', { url: webUrl })}
            onPress={() => void openInSystemBrowser(webUrl).catch(() => {})}
          />
        )}
        {body.isHistory && (
          <Button
            testID="arcade-legal-current"
            kind="secondary"
            label={at('arcade.legal.historyBack')}
            onPress={showCurrent}
          />
        )}
        {body.hasHistory && (
          <View testID="arcade-legal-history">
            <Text tone="secondary">{at('arcade.legal.historyIntro')}</Text>
            {LEGAL_HISTORY_VERSIONS.map(({ id }) => (
              <TextLink
                key={id}
                testID={`arcade-legal-version-${id}`}
                label={at(LEGAL_HISTORY_LINK_KEY[doc], { version: id, brand })}
                onPress={() => setVersionId(id)}
              />
            ))}
          </View>
        )}
        <DocumentText markdown={body.markdown} />
      </Card>
      <Button
        testID="arcade-legal-back"
        label={at(body.isHistory ? 'arcade.legal.historyBack' : 'arcade.shell.back')}
        onPress={goBack}
      />
    </ArcadeShellPage>
  );
}

/** It is long: what stands above it shows first. */
function DocumentText({ markdown }: { markdown: string }) {
  const { m, scheme } = useArcadeTheme();
  // The first render gets the empty string, and the real text follows in a deferred render that
  // doesn't hold up the title and dates. Since the page is mounted anew for each version, this
  // happens again whenever another one is picked.
  const text = useDeferredValue(markdown, '');
  const styles = useArcadeStyles(makeDocumentStyles);
  return <Markdown text={text} styles={styles} gap={m.space3} colorScheme={scheme} />;
}

/** With so many sections, a heading needs the more room above it, the higher it stands. */
const makeDocumentStyles = (theme: ArcadeTheme) => {
  // Each heading is spread before its marginTop, so the rest of its look stays as
  // makeMarkdownStyles has it. An h2 gets space5, an h3 space3 and an h4 space1.
  const styles = makeMarkdownStyles(theme);
  const { space1, space3, space5 } = theme.m;
  return {
    ...styles,
    h2: { ...styles.h2, marginTop: space5 },
    h3: { ...styles.h3, marginTop: space3 },
    h4: { ...styles.h4, marginTop: space1 },
  };
};
