/*
 * Draws the side menu over the whole screen: a scrim that closes it and, on top, a panel with the
 * profile, the menu entries and the update row, which scroll, and a version line that stays at the
 * foot. It neither opens nor closes itself: every press is reported through a callback, and the
 * owner decides what follows. The entries come from the drawer's model, which gives their order,
 * icons and texts, so a new one needs no change here.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { APP_VERSION } from '@/data/build/appVersion';
import { PRODUCT_NAME } from '@/data/build/brand.gen';
import { currentUpdateIdShort, installedBuildNumber } from '@/data/build/buildIdentity';
import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { Avatar } from '@/ui/controls/Avatar';
import { Text } from '@/ui/controls/Text';
import { NightWash } from '@/ui/page/NightWash';
import { solidSheet } from '@/ui/theme/arcadeColors';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { ArcadeOtaRow } from '../updates/ArcadeOtaRow';
import {
  DRAWER_ITEMS,
  drawerItemMessageKey,
  VISIBLE_DRAWER_ITEMS,
  type DrawerItem,
} from './drawerModel';
import { DrawerRow } from './DrawerRow';
import type { Account } from './useAccount';

type ArcadeDrawerProps = {
  /** Who is signed in; null for guests. */
  account: Account | null;
  /**
   * Space above the first row, added to its own 18 points inside the scrolled content, so the
   * panel's background still reaches the top edge.
   */
  topInset: number;
  onClose: () => void;
  onProfile: () => void;
  /**
   * Reports the entry and nothing more; onClose isn't called along with it, so closing the drawer
   * after a choice is up to the owner.
   */
  onItem: (item: DrawerItem) => void;
};

export function ArcadeDrawer({ account, topInset, onClose, onProfile, onItem }: ArcadeDrawerProps) {
  useLocale();
  const { m } = useArcadeTheme();
  const styles = useArcadeStyles(makeStyles);
  // Used by the version line, which lies outside the scroll view and is the lowest thing in the
  // panel.
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      role="dialog"
      aria-modal
      aria-label={PRODUCT_NAME}
      accessibilityViewIsModal
      style={StyleSheet.absoluteFill}
    >
      <Pressable
        testID="arcade-drawer-scrim"
        accessibilityRole="button"
        accessibilityLabel={at('arcade.nav.back')}
        onPress={onClose}
        style={[StyleSheet.absoluteFill, styles.scrim]}
      />
      <View testID="arcade-drawer" style={styles.panel}>
        <NightWash />
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: topInset + 18 }}
        >
          <Profile account={account} onPress={onProfile} />
          {VISIBLE_DRAWER_ITEMS.map((item) => (
            <DrawerRow
              key={item}
              testID={`arcade-drawer-${item}`}
              icon={DRAWER_ITEMS[item].icon}
              label={at(drawerItemMessageKey(item))}
              onPress={() => onItem(item)}
            />
          ))}
          <ArcadeOtaRow />
        </ScrollView>
        <Text
          type="caption"
          tone="secondary"
          fit
          style={[styles.version, { paddingBottom: bottom + m.space4 }]}
        >
          {versionLine()}
        </Text>
      </View>
    </View>
  );
}

type ProfileProps = { account: Account | null; onPress: () => void };

function Profile({ account, onPress }: ProfileProps) {
  const styles = useArcadeStyles(makeStyles);
  const name = account?.text ?? at('arcade.drawer.guestName');
  // Null alone marks a guest, who is also offered to sign in; anyone else is pointed to the
  // profile.
  const hint =
    account === null
      ? `${at('arcade.drawer.profileHint')} · ${at('arcade.drawer.signIn')}`
      : at('arcade.drawer.viewProfile');
  return (
    <Pressable
      testID="arcade-drawer-profile"
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.profile, pressed && styles.pressed]}
    >
      <Avatar name={account && account.name} />
      <View style={styles.names}>
        <Text type="titleSm" numberOfLines={1}>
          {name}
        </Text>
        <Text type="caption" tone="secondary" numberOfLines={2}>
          {hint}
        </Text>
      </View>
    </Pressable>
  );
}

/** What a user tells the support: the app's version, its build and its running update. */
function versionLine(): string {
  const build = installedBuildNumber();
  const update = currentUpdateIdShort();
  // The label comes from the catalogue, build and update only where there is one: version 1.2.0
  // with build 57 and update ab12 ends in 'v1.2.0 (57) · ab12', and without those two in 'v1.2.0'.
  return (
    `${at('arcade.drawer.version')} v${APP_VERSION}` +
    (build ? ` (${build})` : '') +
    (update ? ` · ${update}` : '')
  );
}

/**
 * Serves both the drawer and its profile row. The panel takes 0.78 of the window but at most 320
 * points: 280.8 of 360, and 320 of 500, where 0.78 would be 390. So a strip of the scrim is left
 * at every width, and a tap beside the panel can close it.
 */
function makeStyles(theme: ArcadeTheme) {
  const { c, m, width } = theme;
  return StyleSheet.create({
    scrim: { backgroundColor: c.scrim },
    panel: {
      height: '100%',
      width: Math.min(320, width * 0.78),
      backgroundColor: solidSheet(theme),
      borderRightWidth: 1,
      borderRightColor: c.panelLine,
    },
    profile: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: m.space3,
      marginHorizontal: m.space2,
      marginBottom: m.space4,
      padding: m.space3,
      borderRadius: m.radiusMd,
    },
    pressed: { backgroundColor: c.surfaceHover },
    names: { flex: 1, gap: 2 },
    version: {
      paddingTop: m.space3,
      paddingHorizontal: m.gutter,
    },
  });
}
