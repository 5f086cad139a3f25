/*
 * Draws the bar that lies over the feed and the hot grid, with a way back on the left, tabs or a
 * title in the middle, and a switch to the other view on the right. It keeps no state: the view
 * prop decides ink, ground, middle part and icon, and each press goes out through a callback. The
 * layer that renders it decides what those callbacks do and whether there is a way back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { at } from '@/data/locale/arcadeCatalog';
import { Text } from '@/ui/controls/Text';
import { ArcadeIcon, type ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { arcadeLayer } from '@/ui/theme/arcadeConstants';
import { useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

type RootBarProps = {
  view: 'feed' | 'hot';
  /** None where no way leads back. */
  onBack: (() => void) | null;
  onToggle: () => void;
  /**
   * Called when the Following tab is pressed; the tab stays unselected here, as the bar has no
   * view for it.
   */
  onFollowing: () => void;
};

/** The bar over the feed and the hot grid, which leads from each to the other. */
export function RootBar({ view, onBack, onToggle, onFollowing }: RootBarProps) {
  const theme = useArcadeTheme();
  const { c, m } = theme;
  const { top } = useSafeAreaInsets();
  const isFeed = view === 'feed';
  // One colour for icons, title and selected tab, chosen to suit the ground: media under the feed,
  // the page's own surface under the grid.
  const ink = isFeed ? c.textOnMedia : c.text;
  // The height includes the top inset and the padding takes it off again, so the row is centred
  // below the status bar. With top 47 and navbarH 52 the bar is 99 high and 52 is left for the
  // row. Without a way back an empty box of a button's size stands in its place, since
  // space-between would otherwise push the middle part to the left edge. The Following tab is
  // marked aria-disabled for assistive technology but not disabled, so its press still reaches
  // onFollowing.
  return (
    <View
      testID="arcade-root-bar"
      style={[
        styles.bar,
        {
          height: top + m.navbarH,
          paddingTop: top,
          paddingHorizontal: m.space3,
          // The grid's own ground shows through.
          backgroundColor: isFeed ? c.immersiveBg : 'transparent',
        },
      ]}
    >
      {onBack ? (
        <BarButton
          theme={theme}
          icon="chevronLeft"
          label={at('arcade.nav.back')}
          color={ink}
          onPress={onBack}
        />
      ) : (
        <View style={{ width: m.controlMd, height: m.controlMd }} />
      )}
      {isFeed ? (
        <View accessibilityRole="tablist" style={[styles.tabs, { gap: m.space5 }]}>
          <Pressable
            testID="arcade-tab-following"
            accessibilityRole="tab"
            aria-disabled
            aria-selected={false}
            hitSlop={12}
            onPress={onFollowing}
          >
            <Text numberOfLines={1} tight type="bodyStrong" tone="onMediaSoft">
              {at('arcade.feed.tabFollowing')}
            </Text>
          </Pressable>
          <View accessible accessibilityRole="tab" aria-selected>
            <Text numberOfLines={1} tight type="bodyStrong" style={{ color: ink }}>
              {at('arcade.feed.tabForYou')}
            </Text>
            <View style={[styles.mark, { backgroundColor: c.accent }]} />
          </View>
        </View>
      ) : (
        <Text heading numberOfLines={1} tight type="titleSm" style={{ color: ink }}>
          {at('arcade.hot.title')}
        </Text>
      )}
      <BarButton
        theme={theme}
        icon={isFeed ? 'grid' : 'reel'}
        label={at(isFeed ? 'arcade.nav.switchToGrid' : 'arcade.nav.switchToFeed')}
        color={ink}
        onPress={onToggle}
      />
    </View>
  );
}

type BarButtonProps = {
  theme: ArcadeTheme;
  icon: ArcadeIconName;
  label: string;
  color: string;
  onPress: () => void;
};

/**
 * Takes the theme as a prop, so the bar reads it once for both buttons. The touch area reaches 6
 * beyond the box on each side.
 */
const BarButton = ({ theme: { m }, icon, label, color, onPress }: BarButtonProps) => (
  <SpringPressable
    accessibilityLabel={label}
    hitSlop={6}
    pressedScale={0.88}
    pressedOpacity={0.7}
    onPress={onPress}
    style={[styles.button, { width: m.controlMd, height: m.controlMd }]}
  >
    <ArcadeIcon name={icon} size={m.iconLg} color={color} />
  </SpringPressable>
);

/**
 * The bar is positioned absolutely and takes no room in the layout, so the content beneath has to
 * leave space for it. The mark is absolute as well: it hangs 5 below its tab without making that
 * tab taller than its neighbour.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: arcadeLayer.chrome,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  tabs: { flexDirection: 'row', alignItems: 'center' },
  mark: {
    position: 'absolute',
    bottom: -5,
    alignSelf: 'center',
    width: 18,
    height: 3,
    borderRadius: 2,
  },
  button: { alignItems: 'center', justifyContent: 'center' },
});
