/*
 * Stacks the publisher's avatar and a share button beside a page's texts. Both hand the game back
 * to callbacks from the parent, and a callback that is left out changes what is shown or can be
 * pressed.
 */
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';

import { arcadePublisher, type ArcadeGame } from '@/data/games/arcadeGame';
import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { ArcadeIcon, type ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { arcadeRail } from '@/ui/theme/arcadeConstants';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { shadeAt } from '@/ui/theme/nightColors';

import { BrandAvatar } from '../home/BrandAvatar';

type FeedRailProps = {
  game: ArcadeGame;
  /**
   * Without it there is no share button.
   */
  onShare?: (game: ArcadeGame) => void;
  /**
   * Without it the avatar stays, but as a disabled image and not as a button.
   */
  onPublisher?: (game: ArcadeGame) => void;
};

/** What can be done with a game besides playing it. */
export function FeedRail({ game, onShare, onPublisher }: FeedRailProps) {
  useLocale();
  const { c, m, type } = useArcadeTheme();
  // One text serves as the visible label and as the one read aloud.
  const share = at('arcade.game.share');
  // The avatar's `hitSlop` lets it take touches 4 points beyond its edges without changing the
  // layout.
  return (
    <View style={[styles.rail, { marginBottom: m.space9 }]}>
      <SpringPressable
        testID={`arcade-feed-publisher-${game.key}`}
        accessibilityRole={onPublisher ? 'button' : 'image'}
        accessibilityLabel={at('arcade.a11y.publisher', { name: arcadePublisher(game).name })}
        disabled={!onPublisher}
        pressedScale={0.9}
        hitSlop={4}
        onPress={() => onPublisher?.(game)}
        style={{ marginBottom: m.space1 }}
      >
        <BrandAvatar size={arcadeRail.avatar} />
      </SpringPressable>
      {onShare && (
        <RailAction
          icon="share"
          label={share}
          color={c.textOnMedia}
          iconSize={arcadeRail.icon}
          gap={m.space1}
          labelStyle={[type.captionStrong, { fontSize: arcadeRail.labelSize }]}
          accessibilityLabel={share}
          onPress={() => onShare(game)}
        />
      )}
    </View>
  );
}

type RailActionProps = {
  icon: ArcadeIconName;
  /**
   * Left out, the icon stands alone; `accessibilityLabel` is required, so the button still has a
   * name.
   */
  label?: string;
  color: string;
  iconSize: number;
  gap: number;
  labelStyle?: StyleProp<TextStyle>;
  accessibilityLabel: string;
  onPress: () => void;
};

function RailAction(props: RailActionProps) {
  const { icon, label, color, iconSize, gap, labelStyle, accessibilityLabel, onPress } = props;
  // The fixed label style and the colour come after `labelStyle`, so they win over whatever the
  // caller sets for the same properties.
  return (
    <SpringPressable
      accessibilityLabel={accessibilityLabel}
      pressedScale={0.9}
      onPress={onPress}
      style={[styles.action, { gap }]}
    >
      <ArcadeIcon name={icon} size={iconSize} color={color} />
      {label !== undefined && (
        <Text numberOfLines={1} style={[labelStyle, styles.label, { color }]}>
          {label}
        </Text>
      )}
    </SpringPressable>
  );
}

/**
 * Touches between the buttons pass through the rail. An action is at least `arcadeRail.tap` wide
 * and high, so a small icon doesn't make a small target.
 */
const styles = StyleSheet.create({
  rail: {
    alignItems: 'center',
    gap: arcadeRail.gap,
    pointerEvents: 'box-none',
  },
  action: {
    minWidth: arcadeRail.tap,
    minHeight: arcadeRail.tap,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { textShadowColor: shadeAt(0.6), textShadowRadius: 4 },
});
