/*
 * Draws a game as a poster with its title and one more row, and tells the grid how tall that will
 * be. The height is computed from the theme and the width, without measuring, so a change to the
 * card's layout must be made in the calculation as well. Pressing goes through useGameCard, which
 * gets the caller's handler and hands back the refs and the function to call. With a face the last
 * row shows likes, comments and a play label; without one it shows the category.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { Text } from '@/ui/controls/Text';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { bundledLaunchArt } from '@/ui/covers/launchArt';
import type { OpenGame } from '@/ui/covers/coverPlace';
import { HeatLabel } from '@/ui/controls/HeatLabel';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { ARCADE_POSTER_RATIO } from '@/ui/theme/arcadeConstants';
import { useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import type { CardHeight } from '../CardGrid';
import type { ListPlace } from '../listPlace';
import { useGameCard } from '../useGameCard';

/** An extra row with how the game is doing. */
export type GameCardFace = {
  /**
   * Only undefined leaves the badge out; a heat of 0 is still shown.
   */
  heat?: string | number;
  social?: { likes: string | number; comments: string | number };
  playLabel: string;
};

/**
 * Used for the drawn poster and for the height given to the grid, so both round the same way.
 */
const posterHeight = (width: number): number => Math.round(width / ARCADE_POSTER_RATIO);

/**
 * Keeps the two text lines apart from the part that isn't text, which is the poster and the space
 * between it and the title.
 */
export const gameCardHeight = ({ m, type }: ArcadeTheme, width: number): CardHeight => ({
  text: type.labelStrong.lineHeight + type.caption.lineHeight,
  rest: posterHeight(width) + m.space2,
});

type GameCardProps = {
  game: ArcadeGame;
  width: number;
  /**
   * The same place that the grid gets, so that card and grid refer to one list.
   */
  place: ListPlace<string | null>;
  onPress: OpenGame;
  face?: GameCardFace | null;
};

/** The poster of a game with its name, as the grid shows it. */
export const GameCard = memo(function GameCard({
  game,
  width,
  place,
  onPress,
  face = null,
}: GameCardProps) {
  const theme = useArcadeTheme();
  const { m } = theme;
  // The poster takes its corner radius from here too, so what useGameCard is told matches what is
  // drawn.
  const cut = { radius: m.radiusMd, cutAbove: 0.5 };
  // The refs belong to two different views: card to the whole pressable, cover to the poster
  // alone. The press must call open, not onPress, or the hook would be bypassed.
  const { card, cover, open } = useGameCard({ game, place, cut, onOpen: onPress });
  return (
    <SpringPressable
      ref={card}
      testID={`arcade-card-${game.key}`}
      accessibilityLabel={game.title}
      pressedOpacity={0.86}
      onPress={open}
      style={{ width }}
    >
      <View
        ref={cover}
        style={[
          styles.poster,
          {
            width,
            height: posterHeight(width),
            borderRadius: cut.radius,
            backgroundColor: game.coverA,
          },
        ]}
      >
        <ArcadeCover
          uri={arcadeCoverOf(game)}
          art={bundledLaunchArt(game, null)}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
        {face?.heat !== undefined && <HeatBadge theme={theme} heat={face.heat} />}
      </View>
      <Text numberOfLines={1} type="labelStrong" style={{ marginTop: m.space2 }}>
        {game.title}
      </Text>
      {face ? (
        <FaceRow theme={theme} face={face} />
      ) : (
        <Text numberOfLines={1} type="caption" tone="secondary" style={styles.category}>
          {game.category}
        </Text>
      )}
    </SpringPressable>
  );
});

/**
 * Positioned absolutely and rendered after the cover, so it lies on top of the poster and adds
 * nothing to the card's height.
 */
const HeatBadge = ({ theme, heat }: { theme: ArcadeTheme; heat: string | number }) => {
  const { c, m } = theme;
  return (
    <View
      style={[
        styles.heat,
        {
          top: m.space2,
          left: m.space2,
          paddingHorizontal: m.space2,
          borderRadius: m.radiusXs,
          backgroundColor: c.scrim,
        },
      ]}
    >
      <HeatLabel heat={heat} type="captionStrong" />
    </View>
  );
};

function FaceRow({ theme, face }: { theme: ArcadeTheme; face: GameCardFace }) {
  const { c, m } = theme;
  const { social, playLabel } = face;
  // A fragment, not a view: icon and number become direct children of the row and get its gap
  // between them.
  const count = (icon: 'heart' | 'comment', value: string | number) => (
    <>
      <ArcadeIcon name={icon} size={m.iconSm} color={c.textSecondary} />
      <Text type="caption" tone="secondary">
        {value}
      </Text>
    </>
  );
  // The play label takes the width that the counts leave and is cut to one line. Without social
  // counts it has the whole row, still aligned to the right.
  return (
    <View style={[styles.row, { marginTop: m.space1, gap: m.space1 }]}>
      {social && (
        <>
          {count('heart', social.likes)}
          {count('comment', social.comments)}
        </>
      )}
      <Text numberOfLines={1} type="captionStrong" tone="positive" style={styles.playLabel}>
        {playLabel}
      </Text>
    </View>
  );
}

/**
 * Without the hidden overflow, the cover, which fills the poster, would stick out at the rounded
 * corners.
 */
const styles = StyleSheet.create({
  poster: { overflow: 'hidden' },
  heat: { position: 'absolute' },
  row: { flexDirection: 'row', alignItems: 'center' },
  playLabel: { flex: 1, textAlign: 'right' },
  category: { textTransform: 'capitalize' },
});
