import { StyleSheet, View } from 'react-native';

import { Text } from '@/ui/controls/Text';
import { ArcadeIcon, type ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { nightColors } from '@/ui/theme/nightColors';

import { Card } from './Card';

type InfoCardProps = {
  title: string;
  body?: string;
  /** For a page that has nothing else to show: the notice grows, with a picture above it. */
  icon?: ArcadeIconName;
  testID?: string;
};

/** A notice: signed out, nothing here, something failed. */
export function InfoCard({ title, body, icon, testID }: InfoCardProps) {
  const styles = useArcadeStyles(makeStyles);
  if (!icon) {
    return (
      <Card testID={testID} title={title}>
        {body !== undefined && <Text tone="secondary">{body}</Text>}
      </Card>
    );
  }
  return (
    <Card testID={testID}>
      <View style={styles.large}>
        <View style={styles.disc}>
          <ArcadeIcon name={icon} size={40} color={nightColors.magenta} />
        </View>
        <Text type="titleMd" heading style={styles.text}>
          {title}
        </Text>
        {body !== undefined && (
          <Text tone="secondary" style={styles.text}>
            {body}
          </Text>
        )}
      </View>
    </Card>
  );
}

const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    large: { alignItems: 'center', gap: m.space3, paddingVertical: m.space8 },
    disc: { padding: m.space5, borderRadius: 999, backgroundColor: nightColors.magentaWash },
    text: { textAlign: 'center' },
  });
