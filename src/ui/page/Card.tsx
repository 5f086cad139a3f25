import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Text } from '@/ui/controls/Text';
import { useArcadeStyles } from '@/ui/theme/arcadeTheme';

import { NightWash } from './NightWash';
import { makeArcadeShellStyles } from './shellStyles';

type CardProps = { title?: string; children?: ReactNode; testID?: string };

/**
 * What belongs together on a page: texts, rows and a button.
 *
 *     <Card title={at('arcade.me.aboutTitle')} testID="arcade-me-about">
 *       <CardRow label={at('arcade.me.versionLabel')} value={version} />
 *     </Card>
 */
export function Card({ title, children, testID }: CardProps) {
  const styles = useArcadeStyles(makeArcadeShellStyles);
  return (
    <View testID={testID} style={styles.card}>
      <NightWash />
      {title !== undefined && (
        <Text type="bodyStrong" heading>
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}
