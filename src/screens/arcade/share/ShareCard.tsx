/*
 * Draws the picture shown in the share sheet, on a ticket plate of fixed size. The score decides
 * its form: without one the middle holds an invitation and the game's blurb, with one it holds the
 * score and perhaps a combo, and the invitation moves down to the foot. The grade badge depends on
 * the figures being given at all, not on a score. The card holds no state; the caller passes the
 * link's text ready for display, so the card and the sheet's copy bar show the same words.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View, type TextProps } from 'react-native';

import { PRODUCT_NAME } from '@/data/build/brand.gen';
import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { formatScore } from '@/data/rewards/rvFormat';
import { at } from '@/data/locale/arcadeCatalog';
import { FitText } from '@/platform/fitText';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';

import { CARD_FOOT_H, CARD_H, CARD_W, CardPlate } from './art/CardPlate';
import { GRADE_FACE, nightColors as colors } from '@/ui/theme/nightColors';

/** How a round went. A score of 0 is a score. */
export type ShareChallengeStats = {
  /**
   * Left out, it turns the card into an invitation, even when the other figures are present.
   */
  score?: number;
  /**
   * Only undefined counts as no grade, so a grade of 0 is printed like any other.
   */
  grade?: string | number;
  roundNo?: number;
  /** One colour for each square of the combo. */
  comboColors?: readonly string[];
  /**
   * Without it the number of squares is printed: five colours and no count give 5, while five
   * colours and a count of 12 give 12. A count without colours shows nothing, since the combo is
   * drawn only for a list that has squares.
   */
  comboCount?: number;
};

type ShareCardProps = { game: ArcadeGame; stats?: ShareChallengeStats; linkText: string };

/** The challenge as a card: to beat a score, or just to come and play. */
export function ShareCard({ game, stats, linkText }: ShareCardProps) {
  // This must be compared with undefined, not tested for truth, or a round that ended on 0 would
  // be shown as an invitation.
  const score = stats?.score;
  const open = `${linkText} · ${at('arcade.share.open')}`;
  // The tag carries its own separator, so a title without a round has no dangling dot. With round
  // 3 a game called Sky Stack is headed "Sky Stack · Round 3".
  const round =
    stats?.roundNo === undefined ? '' : ` · ${at('arcade.share.roundTag', { n: stats.roundNo })}`;
  return (
    <View style={styles.card}>
      <CardPlate />
      <View style={styles.head}>
        <ArcadeCover
          uri={arcadeCoverOf(game)}
          resizeMode="cover"
          style={[styles.cover, { backgroundColor: game.coverA }]}
        />
        <View style={styles.names}>
          <CardText numberOfLines={1} style={styles.title}>
            {game.title + round}
          </CardText>
          <CardText numberOfLines={1} style={styles.tag}>
            {`${PRODUCT_NAME} · ${at('arcade.share.cardTag')}`}
          </CardText>
        </View>
        {stats && <GradeBadge grade={stats.grade} />}
      </View>
      <View style={styles.middle}>
        {score === undefined ? (
          <>
            <FitText allowFontScaling={false} style={styles.invite}>
              {at('arcade.share.invite')}
            </FitText>
            <CardText numberOfLines={2} style={styles.blurb}>
              {game.blurb}
            </CardText>
          </>
        ) : (
          <>
            <FitText allowFontScaling={false} style={styles.score}>
              {at('arcade.share.scoreFmt', { score: formatScore(score) })}
            </FitText>
            {stats?.comboColors && stats.comboColors.length > 0 && (
              <Combo colors={stats.comboColors} count={stats.comboCount} />
            )}
          </>
        )}
      </View>
      <View style={styles.foot}>
        {score !== undefined && (
          <CardText numberOfLines={1} style={styles.footTitle}>
            {at('arcade.share.invite')}
          </CardText>
        )}
        <CardText numberOfLines={1} style={styles.open}>
          {open}
        </CardText>
      </View>
    </View>
  );
}

/** The card is a picture of one size, and so are its letters. */
const CardText = (text: TextProps) => <Text allowFontScaling={false} {...text} />;

/**
 * A card with figures but no grade still gets a badge, with the text for a missing grade. Its
 * width is capped at 34%, so that a long grade is cut to one line and leaves room for the title.
 */
const GradeBadge = ({ grade }: { grade: ShareChallengeStats['grade'] }) => (
  <LinearGradient colors={GRADE_FACE} style={styles.badge}>
    <CardText numberOfLines={1} style={styles.badgeText}>
      {grade === undefined
        ? at('arcade.share.gradeNone')
        : at('arcade.share.gradeFmt', { g: grade })}
    </CardText>
  </LinearGradient>
);

/**
 * Colours may repeat within a combo, so the index serves as key. When the row is too narrow the
 * squares shrink and are clipped, while the text keeps its width and the count stays readable.
 */
const Combo = ({ colors: squares, count }: { colors: readonly string[]; count?: number }) => (
  <View style={styles.combo}>
    <View style={styles.squares}>
      {squares.map((backgroundColor, index) => (
        <View key={index} style={[styles.square, { backgroundColor }]} />
      ))}
    </View>
    <CardText numberOfLines={1} style={styles.comboText}>
      {at('arcade.share.comboFmt', { n: count ?? squares.length })}
    </CardText>
  </View>
);

/**
 * The heights must add up to the plate's. The head takes 18 of padding and 44 of cover, which is
 * 62, and the foot takes CARD_FOOT_H, also 62, so 114 of the 238 remain for the middle. An
 * invitation with two lines of blurb needs 34 + 6 + 38 = 78 there. Larger type has to fit these
 * sums, because the card does not grow, and the foot must keep the plate's height for its text to
 * stay below the dotted line.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'center', width: CARD_W, height: CARD_H },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 18,
    paddingHorizontal: 20,
  },
  cover: { width: 44, height: 44, borderRadius: 12 },
  names: { flex: 1, gap: 1 },
  title: { color: colors.ink, fontSize: 17, lineHeight: 22, fontWeight: '800' },
  tag: { color: colors.inkSoft, fontSize: 12, lineHeight: 16 },
  badge: {
    maxWidth: '34%',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 9,
    transform: [{ rotate: '6deg' }],
  },
  badgeText: { color: colors.inkOnGold, fontSize: 13, lineHeight: 17, fontWeight: '900' },
  middle: { flex: 1, justifyContent: 'center', gap: 6, paddingHorizontal: 20 },
  invite: {
    color: colors.gold,
    fontSize: 28,
    lineHeight: 34,
    fontWeight: '900',
    letterSpacing: -0.6,
  },
  blurb: { color: colors.inkSoft, fontSize: 13.5, lineHeight: 19 },
  score: {
    color: colors.gold,
    fontSize: 38,
    lineHeight: 46,
    fontWeight: '900',
    letterSpacing: -1,
  },
  combo: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  squares: { flexDirection: 'row', flexShrink: 1, gap: 2, overflow: 'hidden' },
  square: { width: 15, height: 15, borderRadius: 3 },
  comboText: { flexShrink: 0, color: colors.inkSoft, fontSize: 12.5, lineHeight: 17 },
  foot: { justifyContent: 'center', height: CARD_FOOT_H, paddingHorizontal: 20 },
  footTitle: { color: colors.ink, fontSize: 15, lineHeight: 20, fontWeight: '800' },
  open: { color: colors.inkSoft, fontSize: 13, lineHeight: 18, fontWeight: '600' },
});
