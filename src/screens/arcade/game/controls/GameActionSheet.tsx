/*
 * Turns optional callbacks into a list of actions and shows that list as rows in a sheet, under
 * the game's cover, title and category. buildGameActions binds each given callback to one game;
 * GameControls appends an action of its own and passes the result to GameActionSheet. The sheet
 * keeps no state: its parent decides whether it is visible and has to react to onClose.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { useLocale } from '@/data/locale/locale';
import { at, type ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { ArcadeIcon, type ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import { Sheet } from '@/ui/sheet/Sheet';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

export type GameAction = {
  /**
   * Serves as React key and as the end of the row's testID, so it must be unique within one sheet.
   */
  key: string;
  icon: ArcadeIconName;
  label: string;
  onPress: () => void;
};

/**
 * A callback left out removes its row; no disabled row is shown for it.
 */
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
  // Pushes nothing without act: given only onShare, the list has the single entry 'share'. The
  // label becomes plain text here, so a list kept through a change of language would keep its old
  // words.
  const add = (
    key: string,
    icon: ArcadeIconName,
    label: ArcadeTextKey,
    act?: (game: ArcadeGame) => void,
  ) => {
    if (act) actions.push({ key, icon, label: at(label), onPress: () => act(game) });
  };
  // The order of these calls is the order of the rows.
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
  const styles = useArcadeStyles(makeStyles);
  const { c, m } = useArcadeTheme();
  const cancel = at('arcade.game.cancel');
  return (
    <Sheet
      testID={`${testIDPrefix}-sheet`}
      visible={visible}
      still={reduceMotion}
      onClose={onClose}
      closeLabel={cancel}
      panelStyle={styles.panel}
      name={game.title}
      title={
        <View style={styles.header}>
          <View style={[styles.poster, { backgroundColor: game.coverA }]}>
            <ArcadeCover uri={arcadeCoverOf(game)} style={StyleSheet.absoluteFill} />
          </View>
          <View style={styles.names}>
            <Text type="titleSm" numberOfLines={1}>
              {game.title}
            </Text>
            <Text type="label" tone="secondary" numberOfLines={1} style={styles.category}>
              {game.category}
            </Text>
          </View>
        </View>
      }
      footer={
        <Button
          testID={`${testIDPrefix}-sheet-cancel`}
          kind="secondary"
          label={cancel}
          onPress={onClose}
          style={styles.cancel}
        />
      }
    >
      <View style={styles.band} />
      {actions.map(({ key, icon, label, onPress }) => (
        <Pressable
          key={key}
          testID={`${testIDPrefix}-sheet-${key}`}
          accessibilityRole="button"
          accessibilityLabel={label}
          onPress={() => {
            // Closing comes first, so the sheet is told to close even if the action throws. In
            // GameControls onClose only sets state, so the action still runs within the same
            // press.
            onClose();
            onPress();
          }}
          style={({ pressed }) => [styles.row, pressed && styles.rowPressed]}
        >
          <ArcadeIcon name={icon} size={m.iconMd} color={c.textSecondary} />
          <Text style={styles.rowLabel}>{label}</Text>
        </Pressable>
      ))}
    </Sheet>
  );
}

/**
 * The panel has no side padding, so that the band and the lines between rows run its full width.
 * Header, rows and cancel button therefore bring the gutter themselves, and anything added beside
 * them has to do the same.
 */
const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    panel: { paddingHorizontal: 0 },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: m.space3,
      paddingHorizontal: m.gutter,
    },
    poster: {
      width: m.posterSmW,
      height: m.posterSmH,
      borderRadius: m.radiusSm,
      overflow: 'hidden',
    },
    names: { flex: 1, gap: m.space1 },
    category: { textTransform: 'capitalize' },
    band: { height: 8, backgroundColor: c.sheetBand },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: m.space3,
      minHeight: m.controlXl,
      paddingHorizontal: m.gutter,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: c.border,
    },
    rowPressed: { backgroundColor: c.surfaceSubtle },
    rowLabel: { flexShrink: 1 },
    cancel: { marginHorizontal: m.gutter },
  });
