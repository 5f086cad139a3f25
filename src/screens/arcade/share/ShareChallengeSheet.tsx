/*
 * Shows the challenge card in a sheet and offers ways to pass on the game's link. The link is
 * built once per render from the game and the score, and a second text is made from it for
 * display. The card and the copy bar show that text, while copying and system sharing use the link
 * itself. The parent owns whether the sheet is open: closing only calls back, and the parent must
 * then set the game to null.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { useLocale } from '@/data/locale/locale';
import { at, type ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import { FitText } from '@/platform/fitText';
import { TIGHT_TEXT_SCALE } from '@/ui/theme/arcadeConstants';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { Sheet } from '@/ui/sheet/Sheet';
import { useCopy } from '@/ui/useCopy';

import { useLayer } from '../front';
import { CARD_H, CARD_W } from './art/CardPlate';
import { ChannelPlate, type ShareChannel } from './art/ChannelPlate';
import { ShareCard, type ShareChallengeStats } from './ShareCard';
import { nightColors as colors } from '@/ui/theme/nightColors';
import { shareLink, shareLinkText } from './shareLink';

/**
 * How long, in milliseconds, the copy bar says "Copied" after the last copy that worked.
 */
const SHARE_COPIED_MS = 1600;

/**
 * The tiles appear in this order. Keys are kept here instead of texts, so that each label is
 * looked up during rendering and not fixed when the module loads.
 */
const CHANNELS: readonly { channel: ShareChannel; labelKey: ArcadeTextKey }[] = [
  { channel: 'wechat', labelKey: 'arcade.share.chanWechat' },
  { channel: 'moments', labelKey: 'arcade.share.chanMoments' },
  { channel: 'copy', labelKey: 'arcade.share.chanCopy' },
  { channel: 'save', labelKey: 'arcade.share.chanSave' },
];

type ShareChallengeSheetProps = {
  /** What to share; null closes the sheet. */
  game: ArcadeGame | null;
  /**
   * Even an empty object counts as figures: it brings the badge and the challenge hint, though
   * without a score the card still invites.
   */
  stats?: ShareChallengeStats;
  onClose: () => void;
  /**
   * Receives the full link, never the display text, and is not told which tile was pressed.
   */
  onSystemShare: (text: string) => void;
  testIDPrefix?: string;
};

/** Sends a friend the game's link, over whatever is shown, a running game included. */
export function ShareChallengeSheet({
  game,
  stats,
  onClose,
  onSystemShare,
  testIDPrefix = 'arcade-share',
}: ShareChallengeSheetProps) {
  useLocale();
  // The sheet's visibility follows the layer's answer, not the game directly, so the two calls
  // below must cope with a game that is null.
  const isShown = useLayer('share', game !== null);
  // A score of 12345.9 adds c=12345 to the address; without a score the address stays as it is.
  const link = game ? shareLink(game, stats?.score) : '';
  // For the eye only. Where the brand hides its domain this is the product's name, which would be
  // useless to a friend if it were sent.
  const linkText = shareLinkText(link);
  return (
    <Sheet
      testID={`${testIDPrefix}-sheet`}
      scrimTestID={`${testIDPrefix}-dim`}
      visible={isShown}
      onClose={onClose}
      closeLabel={at('arcade.game.close')}
      scrimColor={colors.scrim}
      panelStyle={styles.panel}
      name={at('arcade.share.sheetTitle')}
      title={
        <FitText accessibilityRole="header" style={styles.title}>
          {at('arcade.share.sheetTitle')}
        </FitText>
      }
      picture={
        game
          ? {
              width: CARD_W,
              height: CARD_H,
              drawing: <ShareCard game={game} stats={stats} linkText={linkText} />,
            }
          : undefined
      }
    >
      <Ways
        link={link}
        linkText={linkText}
        isChallenge={stats !== undefined}
        onSystemShare={onSystemShare}
        testIDPrefix={testIDPrefix}
      />
    </Sheet>
  );
}

type WaysProps = {
  link: string;
  linkText: string;
  /**
   * True when there are figures, with or without a score; it only chooses the first hint.
   */
  isChallenge: boolean;
  onSystemShare: (text: string) => void;
  testIDPrefix: string;
};

/** The ways to send the card, as wide as the card. */
function Ways({ link, linkText, isChallenge, onSystemShare, testIDPrefix }: WaysProps) {
  // The copy tile and the copy bar share this one state, so pressing either changes the word in
  // the bar, and a second press on the other starts the time afresh.
  const [copied, copy] = useCopy(link, SHARE_COPIED_MS);
  // Only the copy tile acts here; the others hand the same link to onSystemShare. Whether a label
  // may shrink is decided from its text in the current language: one with a space can wrap onto
  // its two lines, while a single word keeps its width.
  return (
    <View style={styles.ways}>
      <View style={styles.channels}>
        {CHANNELS.map(({ channel, labelKey }) => (
          <SpringPressable
            key={channel}
            testID={`${testIDPrefix}-chan-${channel}`}
            accessibilityLabel={at(labelKey)}
            pressedScale={0.9}
            onPress={channel === 'copy' ? copy : () => onSystemShare(link)}
            style={[styles.channel, at(labelKey).includes(' ') && styles.words]}
          >
            <ChannelPlate channel={channel} />
            <Text
              numberOfLines={2}
              maxFontSizeMultiplier={TIGHT_TEXT_SCALE}
              style={styles.channelText}
            >
              {at(labelKey)}
            </Text>
          </SpringPressable>
        ))}
      </View>
      <SpringPressable
        testID={`${testIDPrefix}-copybar`}
        pressedScale={0.98}
        onPress={copy}
        style={styles.copyBar}
      >
        <Text numberOfLines={1} maxFontSizeMultiplier={TIGHT_TEXT_SCALE} style={styles.link}>
          {linkText}
        </Text>
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={TIGHT_TEXT_SCALE}
          accessibilityLiveRegion="polite"
          style={styles.copy}
        >
          {at(copied ? 'arcade.share.copied' : 'arcade.share.copy')}
        </Text>
      </SpringPressable>
      <View>
        <Text style={styles.hint}>
          {at(isChallenge ? 'arcade.share.hintChallenge' : 'arcade.share.hint')}
        </Text>
        <Text style={styles.hint}>{at('arcade.share.hint2')}</Text>
      </View>
    </View>
  );
}

/**
 * The ways fill a narrow panel but stop at the card's width, so their edges line up with it on a
 * wide one. In the copy bar the link takes the free room and is cut when too long, which leaves
 * the word beside it whole.
 */
const styles = StyleSheet.create({
  panel: { paddingHorizontal: 12, backgroundColor: colors.panel },
  title: {
    color: colors.ink,
    fontSize: 19,
    lineHeight: 25,
    fontWeight: '800',
    textAlign: 'center',
  },
  ways: { alignSelf: 'center', width: '100%', maxWidth: CARD_W, gap: 16 },
  channels: { flexDirection: 'row', gap: 4 },
  channel: { flexGrow: 1, alignItems: 'center', gap: 6 },
  /** Two words stand below each other before a single one breaks. */
  words: { flexShrink: 1 },
  channelText: {
    color: colors.inkSoft,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '500',
    textAlign: 'center',
  },
  copyBar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 46,
    paddingHorizontal: 16,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.chip,
  },
  link: { flex: 1, color: colors.ink, fontSize: 14, lineHeight: 19 },
  copy: { color: colors.gold, fontSize: 14, lineHeight: 19, fontWeight: '800' },
  hint: { color: colors.inkFaint, fontSize: 12, lineHeight: 17, textAlign: 'center' },
});
