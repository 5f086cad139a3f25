/*
 * Draws one tappable game card, with the poster over its whole box and the title on a shaded foot.
 * Width and height are final sizes, while s scales just the corners, paddings and text, so a
 * caller can give a large card larger type without changing its box.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { nightColors, shadeAt } from '@/ui/theme/nightColors';

import { PosterCrop } from '../home/PosterCrop';

type RecoCardProps = {
  game: ArcadeGame;
  width: number;
  height: number;
  /** The scale of its text and its corners. */
  s: number;
  onPress: (game: ArcadeGame) => void;
};

export const RecoCard = ({ game, width, height, s, onPress }: RecoCardProps) => (
  <SpringPressable
    testID={`vzk-reco-card-${game.key}`}
    accessibilityLabel={game.title}
    pressedOpacity={0.85}
    onPress={() => onPress(game)}
    style={[styles.card, { width, height, borderRadius: 12 * s }]}
  >
    <PosterCrop
      game={game}
      width={width}
      height={height}
      cut={{ radius: 12 * s, cutAbove: 0.14 }}
    />
    <LinearGradient
      colors={FOOT}
      style={[styles.foot, { paddingTop: 22 * s, paddingBottom: 8 * s, paddingHorizontal: 8 * s }]}
    >
      <Text numberOfLines={2} style={[styles.title, { fontSize: 10.5 * s, lineHeight: 13 * s }]}>
        {game.title}
      </Text>
    </LinearGradient>
  </SpringPressable>
);

/**
 * Starts without shade, so the foot has no hard upper edge on the poster. The component reads it
 * only when rendered, after the module has set it.
 */
const FOOT = [shadeAt(0), shadeAt(0.85)] as const;

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  title: { color: nightColors.ink, fontWeight: '700' },
});
