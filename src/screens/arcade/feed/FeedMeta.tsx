/*
 * Shows the texts at a page's foot: an optional heat mark, a name and a short description after
 * the hashtags. A separate height function lets FeedItem reserve room for the name and description
 * before they are drawn, so both must follow the same rows and line heights.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { arcadeHashtags, arcadePublisher, type ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { HeatLabel } from '@/ui/controls/HeatLabel';
import { Text } from '@/ui/controls/Text';
import { CONTENT_MAX_WIDTH, TIGHT_TEXT_SCALE } from '@/ui/theme/arcadeConstants';
import { useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { MEDIA_TAG_COLOR } from '@/ui/theme/nightColors';

import { layerOpacity, layerShift } from './feedMotion';

/** A line that people said about a game. */
export type FeedSocial = { who: string; text: string };

type FeedMetaProps = {
  game: ArcadeGame;
  social?: FeedSocial;
  /**
   * Only undefined hides the mark; a heat of 0 still shows it.
   */
  heat?: number | string;
  /** The most that the description takes. */
  textLines: number;
  position: SharedValue<number>;
  pageH: number;
};

/**
 * Counts the name's line, the description's lines and the gap between them. Font scaling is capped
 * and doesn't touch the gap: with lines of 20 and 16, three text lines, a gap of 4 and a scale
 * capped at 1.2, it is 4 + 68 × 1.2 = 85.6.
 */
export function feedMetaHeight({ m, type }: ArcadeTheme, textLines: number, fontScale: number) {
  const texts = type.bodyStrong.lineHeight + textLines * type.label.lineHeight;
  return m.space1 + texts * Math.min(fontScale, TIGHT_TEXT_SCALE);
}

/** Who the game is from, and what it is about. */
export function FeedMeta({ game, social, heat, textLines, position, pageH }: FeedMetaProps) {
  useLocale();
  const { c, m } = useArcadeTheme();
  const publisher = arcadePublisher(game);
  // Uses the title's depth, so these texts travel as far as the title on the cover.
  const motion = useAnimatedStyle(() => ({
    opacity: layerOpacity(position.value),
    transform: [{ translateY: layerShift('title', position.value, pageH) }],
  }));
  const pill = { paddingHorizontal: m.space2, paddingVertical: m.space1 / 2 };
  // A social line replaces the name and the blurb and drops the official mark, while the hashtags
  // stay. They are keyed by place, so a repeated tag causes no clash.
  return (
    <Animated.View pointerEvents="none" style={[styles.block, { gap: m.space1 }, motion]}>
      {heat !== undefined && (
        <View
          style={[
            styles.heat,
            pill,
            { backgroundColor: c.accentWash, borderColor: c.accentLine, borderRadius: m.radiusSm },
          ]}
        >
          <HeatLabel heat={heat} type="overline" />
        </View>
      )}
      <View style={[styles.who, { gap: m.space2 }]}>
        <Text fit tight type="bodyStrong" tone="onMedia" style={styles.name}>
          {social?.who ?? publisher.name}
        </Text>
        {!social && publisher.official && (
          <View style={[pill, { backgroundColor: MEDIA_TAG_COLOR, borderRadius: m.radius2xs }]}>
            <Text tight type="overline" tone="onMedia" style={styles.official}>
              {at('arcade.feed.official')}
            </Text>
          </View>
        )}
      </View>
      <Text numberOfLines={textLines} tight type="label" tone="onMediaSoft">
        {arcadeHashtags(game).map((tag, place) => (
          <Text key={place} type="label" tone="onMediaSoft" style={styles.tag}>{`${tag} `}</Text>
        ))}
        {social?.text ?? game.blurb}
      </Text>
    </Animated.View>
  );
}

/**
 * The block takes the width that the rail leaves, up to its maximum. A long name shrinks before it
 * pushes the official mark out.
 */
const styles = StyleSheet.create({
  block: { flex: 1, maxWidth: CONTENT_MAX_WIDTH },
  heat: { alignSelf: 'flex-start', borderWidth: 1 },
  who: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  official: { letterSpacing: 0 },
  tag: { fontWeight: '600' },
});
