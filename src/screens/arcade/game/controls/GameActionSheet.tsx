import { useEffect, useMemo, useState } from 'react';
import {
  Modal,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { useLocale } from '@/data/locale/locale';
import { at, type ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { ArcadeIcon, type ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import { SELF_DRIVEN_OVERLAY_ANIMATION } from '@/ui/motion/motion';
import { arcadeDuration, arcadeEase } from '@/ui/theme/arcadeConstants';
import { useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

export type GameAction = {
  key: string;
  icon: ArcadeIconName;
  label: string;
  onPress: () => void;
};

export type GameActionCallbacks = {
  onFavorite?: (game: ArcadeGame) => void;
  onReportBug?: (game: ArcadeGame) => void;
  onShare?: (game: ArcadeGame) => void;
};

/** The standard actions: those that somebody handles. */
export function buildGameActions(
  game: ArcadeGame,
  { onFavorite, onReportBug, onShare }: GameActionCallbacks,
): GameAction[] {
  const actions: GameAction[] = [];
  const add = (
    key: string,
    icon: ArcadeIconName,
    label: ArcadeTextKey,
    act?: (game: ArcadeGame) => void,
  ) => {
    if (act) actions.push({ key, icon, label: at(label), onPress: () => act(game) });
  };
  add('favorite', 'star', 'arcade.game.favorite', onFavorite);
  add('report', 'warning', 'arcade.game.reportBug', onReportBug);
  add('share', 'share', 'arcade.game.share', onShare);
  return actions;
}

type GameActionSheetProps = {
  visible: boolean;
  reduceMotion: boolean;
  game: ArcadeGame;
  actions: readonly GameAction[];
  onClose: () => void;
  testIDPrefix: string;
};

/** What can be done with a game while it runs. */
export function GameActionSheet(props: GameActionSheetProps) {
  const { visible, reduceMotion, game, actions, onClose, testIDPrefix } = props;
  useLocale();
  const theme = useArcadeTheme();
  const styles = useMemo(() => makeStyles(theme), [theme]);
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [panelH, setPanelH] = useState(0);
  const { mounted, progress } = useSheetMotion(visible, reduceMotion);
  const travel = panelH || window.height;
  const scrimStyle = useAnimatedStyle(() => ({ opacity: progress.value }));
  const panelStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.value) * travel }],
  }));

  if (!mounted) return null;

  const cancel = at('arcade.game.cancel');
  const { c, m } = theme;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={SELF_DRIVEN_OVERLAY_ANIMATION}
      onRequestClose={onClose}
    >
      {/* A sheet on its way out takes no second tap. */}
      <View
        testID={`${testIDPrefix}-sheet`}
        style={styles.root}
        pointerEvents={visible ? 'auto' : 'none'}
      >
        <Animated.View style={[styles.scrim, scrimStyle]}>
          <Pressable
            testID={`${testIDPrefix}-sheet-scrim`}
            accessibilityRole="button"
            accessibilityLabel={cancel}
            onPress={onClose}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
        <Animated.View
          testID={`${testIDPrefix}-sheet-panel`}
          onLayout={({ nativeEvent }) => {
            const height = Math.round(nativeEvent.layout.height);
            if (height > 0) setPanelH(height);
          }}
          style={[
            styles.panel,
            {
              maxHeight: window.height * 0.8,
              paddingBottom: m.space4 + insets.bottom,
              opacity: panelH > 0 ? 1 : 0,
            },
            panelStyle,
          ]}
        >
          <View style={styles.header}>
            <View style={[styles.poster, { backgroundColor: game.coverA }]}>
              <ArcadeCover uri={arcadeCoverOf(game)} style={StyleSheet.absoluteFill} />
            </View>
            <View style={styles.names}>
              <Text numberOfLines={1} style={styles.title}>
                {game.title}
              </Text>
              <Text numberOfLines={1} style={styles.category}>
                {game.category}
              </Text>
            </View>
          </View>
          <View style={styles.band} />
          <ScrollView bounces={false} overScrollMode="never" style={styles.list}>
            {actions.map(({ key, icon, label, onPress }) => (
              <Pressable
                key={key}
                testID={`${testIDPrefix}-sheet-${key}`}
                accessibilityRole="button"
                accessibilityLabel={label}
                onPress={() => {
                  onClose();
                  onPress();
                }}
                style={({ pressed }) => [styles.row, pressed && styles.rowPressed]}
              >
                <ArcadeIcon name={icon} size={m.iconMd} color={c.textSecondary} />
                <Text style={styles.rowLabel}>{label}</Text>
              </Pressable>
            ))}
          </ScrollView>
          <Pressable
            testID={`${testIDPrefix}-sheet-cancel`}
            accessibilityRole="button"
            onPress={onClose}
            style={({ pressed }) => [styles.cancel, pressed && styles.cancelPressed]}
          >
            <Text style={styles.cancelText}>{cancel}</Text>
          </Pressable>
        </Animated.View>
      </View>
    </Modal>
  );
}

/** The way in and out, from 0 (hidden) to 1. The sheet stays mounted until it is out of sight. */
function useSheetMotion(visible: boolean, reduceMotion: boolean) {
  const progress = useSharedValue(0);
  const [present, setPresent] = useState(visible);
  if (visible && !present) setPresent(true);

  useEffect(() => {
    const leg = visible ? COMING : GOING;
    progress.set(withTiming(visible ? 1 : 0, reduceMotion ? { duration: 0 } : leg));
    if (visible) return;
    const timer = setTimeout(() => setPresent(false), leg.duration);
    return () => clearTimeout(timer);
  }, [visible, reduceMotion, progress]);

  return { mounted: visible || (present && !reduceMotion), progress };
}

const COMING = {
  duration: arcadeDuration.base,
  easing: Easing.bezier(...arcadeEase.decelerate),
};
const GOING = {
  duration: arcadeDuration.baseOut,
  easing: Easing.bezier(...arcadeEase.accelerate),
};

const makeStyles = ({ c, m, type }: ArcadeTheme) =>
  StyleSheet.create({
    root: { flex: 1, justifyContent: 'flex-end' },
    scrim: { ...StyleSheet.absoluteFill, backgroundColor: c.scrim },
    panel: {
      paddingTop: m.space5,
      backgroundColor: c.surfaceSheet,
      borderTopLeftRadius: m.radiusXl,
      borderTopRightRadius: m.radiusXl,
    },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: m.space3,
      paddingHorizontal: m.gutter,
      paddingBottom: m.space4,
    },
    poster: {
      width: m.posterSmW,
      height: m.posterSmH,
      borderRadius: m.radiusSm,
      overflow: 'hidden',
    },
    names: { flex: 1, gap: m.space1 },
    title: { ...type.titleSm, color: c.text },
    category: { ...type.label, color: c.textSecondary, textTransform: 'capitalize' },
    band: { height: 8, backgroundColor: c.sheetBand },
    list: { flexGrow: 0, flexShrink: 1 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: m.space3,
      height: m.controlXl,
      paddingHorizontal: m.gutter,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: c.border,
    },
    rowPressed: { backgroundColor: c.surfaceSubtle },
    rowLabel: { ...type.body, flexShrink: 1, color: c.text },
    cancel: {
      alignItems: 'center',
      justifyContent: 'center',
      height: m.controlXl,
      marginTop: m.space4,
      marginHorizontal: m.gutter,
      borderRadius: m.radiusSm,
      backgroundColor: c.surfaceHover,
    },
    cancelPressed: { backgroundColor: c.surfacePress },
    cancelText: { ...type.bodyStrong, color: c.text },
  });
