import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  FadeOut,
  SlideOutDown,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { useLocale } from '@/data/locale/locale';
import { at, type ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import { useFrontBackButton } from '@/platform/backButton';
import { copyText } from '@/platform/clipboard';
import { FitText } from '@/platform/fitText';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { arcadeDuration, arcadeEase, arcadeLayer } from '@/ui/theme/arcadeConstants';

import { ChannelPlate, type ShareChannel } from './ChannelPlate';
import { ShareCard, type ShareChallengeStats } from './ShareCard';
import { shareColors as colors } from './shareColors';
import { shareLink, shareLinkText } from './shareLink';

export const SHARE_COPIED_MS = 1600;

const CHANNELS: readonly { channel: ShareChannel; labelKey: ArcadeTextKey }[] = [
  { channel: 'wechat', labelKey: 'arcade.share.chanWechat' },
  { channel: 'moments', labelKey: 'arcade.share.chanMoments' },
  { channel: 'copy', labelKey: 'arcade.share.chanCopy' },
  { channel: 'save', labelKey: 'arcade.share.chanSave' },
];

type ShareChallengeSheetProps = {
  game: ArcadeGame;
  stats?: ShareChallengeStats;
  onClose: () => void;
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
  const { bottom } = useSafeAreaInsets();
  const link = shareLink(game, stats?.score);
  const linkText = shareLinkText(link);
  const [copied, copy] = useCopy(link);
  const arrival = useArrival();
  // A game beneath may begin to listen anew while the sheet is open.
  useFrontBackButton(() => {
    onClose();
    return true;
  });

  return (
    <>
      <Animated.View exiting={BRIGHTENING} style={styles.layer}>
        <Animated.View style={[StyleSheet.absoluteFill, arrival.dim]}>
          <Pressable
            testID={`${testIDPrefix}-dim`}
            accessibilityRole="button"
            accessibilityLabel={at('arcade.game.close')}
            onPress={onClose}
            style={[StyleSheet.absoluteFill, styles.dim]}
          />
        </Animated.View>
      </Animated.View>
      <Animated.View
        testID={`${testIDPrefix}-sheet`}
        exiting={SINKING}
        pointerEvents="box-none"
        style={styles.layer}
      >
        <Animated.View style={[styles.panel, { paddingBottom: 18 + bottom }, arrival.panel]}>
          <View style={styles.grab} />
          <FitText style={styles.title}>{at('arcade.share.sheetTitle')}</FitText>
          <ShareCard game={game} stats={stats} linkText={linkText} />
          <View style={styles.channels}>
            {CHANNELS.map(({ channel, labelKey }) => (
              <SpringPressable
                key={channel}
                testID={`${testIDPrefix}-chan-${channel}`}
                accessibilityLabel={at(labelKey)}
                pressedScale={0.9}
                onPress={channel === 'copy' ? copy : () => onSystemShare(link)}
                style={styles.channel}
              >
                <ChannelPlate channel={channel} />
                <Text numberOfLines={2} style={styles.channelText}>
                  {at(labelKey)}
                </Text>
              </SpringPressable>
            ))}
          </View>
          <SpringPressable
            testID={`${testIDPrefix}-copybar`}
            accessibilityLabel={at('arcade.share.copy')}
            pressedScale={0.98}
            onPress={copy}
            style={styles.copyBar}
          >
            <Text numberOfLines={1} style={styles.link}>
              {linkText}
            </Text>
            <Text numberOfLines={1} accessibilityLiveRegion="polite" style={styles.copy}>
              {at(copied ? 'arcade.share.copied' : 'arcade.share.copy')}
            </Text>
          </SpringPressable>
          <View style={styles.hints}>
            <Text style={styles.hint}>
              {at(stats ? 'arcade.share.hintChallenge' : 'arcade.share.hint')}
            </Text>
            <Text style={styles.hint}>{at('arcade.share.hint2')}</Text>
          </View>
        </Animated.View>
      </Animated.View>
    </>
  );
}

/** Lets the sheet come up from below while the screen behind it darkens. */
function useArrival() {
  const { height } = useWindowDimensions();
  const progress = useSharedValue(0);
  useEffect(() => progress.set(withTiming(1, ARRIVING)), [progress]);
  const dim = useAnimatedStyle(() => ({ opacity: progress.value }));
  const panel = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.value) * height }],
  }));
  return { dim, panel };
}

const ARRIVING = {
  duration: arcadeDuration.base,
  easing: Easing.bezier(...arcadeEase.decelerate),
};
// The layers leave side by side: what lies in a leaving view can't move by itself.
const BRIGHTENING = FadeOut.duration(arcadeDuration.baseOut);
const SINKING = SlideOutDown.duration(arcadeDuration.baseOut).easing(
  Easing.bezier(...arcadeEase.accelerate),
);

/** Whether the text was copied a moment ago, and the function that copies it. */
function useCopy(text: string): [boolean, () => void] {
  // Counts the copies since the label last changed back; 0 is none.
  const [copies, setCopies] = useState(0);
  useEffect(() => {
    if (copies === 0) return;
    const timer = setTimeout(() => setCopies(0), SHARE_COPIED_MS);
    return () => clearTimeout(timer);
  }, [copies]);
  const copy = () => {
    void copyText(text).then((done) => setCopies((count) => (done ? count + 1 : 0)));
  };
  return [copies > 0, copy];
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    zIndex: arcadeLayer.sheet,
    // Above a running game and its controls.
    elevation: 30,
  },
  dim: { backgroundColor: colors.dim },
  panel: {
    gap: 16,
    paddingTop: 10,
    backgroundColor: colors.panel,
    borderTopLeftRadius: 26,
    borderTopRightRadius: 26,
  },
  grab: {
    alignSelf: 'center',
    width: 38,
    height: 4,
    borderRadius: 2,
    backgroundColor: 'rgba(255,255,255,0.28)',
  },
  title: {
    paddingHorizontal: 20,
    color: colors.ink,
    fontSize: 19,
    lineHeight: 25,
    fontWeight: '800',
    textAlign: 'center',
  },
  channels: { flexDirection: 'row', paddingHorizontal: 8 },
  channel: { flex: 1, alignItems: 'center', gap: 6, paddingHorizontal: 3 },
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
    height: 46,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.field,
  },
  link: { flex: 1, color: colors.ink, fontSize: 14, lineHeight: 19 },
  copy: { color: colors.gold, fontSize: 14, lineHeight: 19, fontWeight: '800' },
  hints: { gap: 3, paddingHorizontal: 16 },
  hint: { color: colors.inkFaint, fontSize: 12, lineHeight: 17, textAlign: 'center' },
});
