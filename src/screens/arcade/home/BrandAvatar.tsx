import { StyleSheet, View } from 'react-native';

import { Picture } from '@/platform/picture';
import { brandAvatar } from '@/ui/covers/brandAvatar';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { nightColors } from '@/ui/theme/nightColors';

type BrandAvatarProps = {
  size: number;
  /** A rounded square, as on the phone's home screen, or a round picture of the publisher. */
  shape?: 'mark' | 'pill';
};

/** The app's icon as a picture on its screens. */
export function BrandAvatar({ size, shape = 'pill' }: BrandAvatarProps) {
  const { c } = useArcadeTheme();
  const isMark = shape === 'mark';
  const borderRadius = isMark ? Math.round(size * 0.28) : size / 2;
  return (
    <View
      style={[
        { width: size, height: size, borderRadius, backgroundColor: c.immersiveBg },
        isMark ? styles.glow : { borderWidth: 1, borderColor: c.textOnMedia },
      ]}
    >
      <Picture source={brandAvatar} style={[styles.picture, { borderRadius }]} />
    </View>
  );
}

export const BrandMark = () => <BrandAvatar size={32} shape="mark" />;

const styles = StyleSheet.create({
  glow: { boxShadow: `0 0 14px ${nightColors.brandGlow}` },
  picture: { width: '100%', height: '100%' },
});
