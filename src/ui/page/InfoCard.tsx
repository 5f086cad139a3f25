import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Text } from '@/ui/controls/Text';
import type { ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import { HaloIcon } from '@/ui/icons/HaloIcon';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { Card } from './Card';

/** In a window lower than this, a body and its buttons need the room of the picture. */
const LOW = 480;

type InfoCardProps = {
  title: string;
  body?: string;
  /** For a page that has nothing else to show: the notice stands in its middle, beneath a picture. */
  icon?: ArcadeIconName;
  /** The buttons that lead on from such a page. */
  children?: ReactNode;
  testID?: string;
};

/** A notice: signed out, nothing here, something failed. */
export function InfoCard({ title, body, icon, children, testID }: InfoCardProps) {
  const styles = useArcadeStyles(makeStyles);
  const { height } = useWindowDimensions();
  if (!icon) {
    return (
      <Card testID={testID} title={title}>
        {body !== undefined && <Text tone="secondary">{body}</Text>}
      </Card>
    );
  }
  return (
    <View style={styles.page}>
      <View testID={testID} style={styles.notice}>
        {(height >= LOW || body === undefined) && <HaloIcon name={icon} />}
        <Text type="titleMd" heading style={styles.text}>
          {title}
        </Text>
        {body !== undefined && (
          <Text tone="secondary" style={styles.text}>
            {body}
          </Text>
        )}
      </View>
      {children}
    </View>
  );
}

const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    page: { flexGrow: 1, justifyContent: 'center', gap: m.space4 },
    notice: { alignItems: 'center', gap: m.space3, padding: m.space5 },
    text: { textAlign: 'center' },
  });
