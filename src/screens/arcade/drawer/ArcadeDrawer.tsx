import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { APP_VERSION } from '@/data/build/appVersion';
import { currentUpdateIdShort, installedBuildNumber } from '@/data/build/buildIdentity';
import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { FitText } from '@/platform/fitText';
import { useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { ArcadeOtaRow } from '../updates/ArcadeOtaRow';
import {
  DRAWER_ITEMS,
  drawerItemMessageKey,
  VISIBLE_DRAWER_ITEMS,
  type DrawerItem,
} from './drawerModel';
import { DrawerRow } from './DrawerRow';

type ArcadeDrawerProps = {
  /** Who is signed in; null for guests. */
  account: string | null;
  topInset: number;
  onClose: () => void;
  onProfile: () => void;
  onItem: (item: DrawerItem) => void;
};

export function ArcadeDrawer({ account, topInset, onClose, onProfile, onItem }: ArcadeDrawerProps) {
  useLocale();
  const theme = useArcadeTheme();
  const styles = useMemo(() => makeStyles(theme), [theme]);
  const { bottom } = useSafeAreaInsets();
  return (
    <View accessibilityViewIsModal style={StyleSheet.absoluteFill}>
      <Pressable
        testID="arcade-drawer-scrim"
        accessibilityRole="button"
        accessibilityLabel={at('arcade.nav.back')}
        onPress={onClose}
        style={[StyleSheet.absoluteFill, styles.scrim]}
      />
      <View testID="arcade-drawer" style={styles.panel}>
        {/* The light colour lets a little through. */}
        <View style={[StyleSheet.absoluteFill, styles.tint]} />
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
        <FitText style={[styles.version, { paddingBottom: bottom + theme.m.space4 }]}>
          {versionLine()}
        </FitText>
      </View>
    </View>
  );
}

type ProfileProps = { account: string | null; onPress: () => void };

function Profile({ account, onPress }: ProfileProps) {
  const theme = useArcadeTheme();
  const styles = useMemo(() => makeStyles(theme), [theme]);
  const name = account ?? at('arcade.drawer.guestName');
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
      <LinearGradient colors={[theme.c.ring, theme.c.accentAlt]} style={styles.ring}>
        <View style={styles.disc}>
          <Text style={styles.initial}>{Array.from(name)[0]?.toUpperCase()}</Text>
        </View>
      </LinearGradient>
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={2} style={styles.hint}>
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
  return (
    `${at('arcade.drawer.version')} v${APP_VERSION}` +
    (build ? ` (${build})` : '') +
    (update ? ` · ${update}` : '')
  );
}

const makeStyles = ({ c, m, type, width }: ArcadeTheme) =>
  StyleSheet.create({
    scrim: { backgroundColor: c.scrim },
    panel: {
      height: '100%',
      width: Math.min(320, width * 0.78),
      backgroundColor: c.bg,
      borderRightWidth: 1,
      borderRightColor: c.panelLine,
    },
    tint: { backgroundColor: c.panel },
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
    ring: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 60,
      height: 60,
      borderRadius: 30,
    },
    disc: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 54,
      height: 54,
      borderRadius: 27,
      backgroundColor: c.panel,
    },
    initial: { ...type.titleMd, color: c.text },
    names: { flex: 1, gap: 2 },
    name: { ...type.titleSm, color: c.text },
    hint: { ...type.caption, color: c.textSecondary },
    version: {
      ...type.caption,
      color: c.textTertiary,
      paddingTop: m.space3,
      paddingHorizontal: m.gutter,
    },
  });
