/*
 * Builds a page in layers: the status bar, the swipe host, the backgrounds, then the bar and the
 * body. The two ways out differ: the back control runs the caller's onBack or else steps back
 * through the stack, while a swipe pops the screen through navigation and never asks the caller. A
 * list is set in as it is; any other body goes into a scroll view that makes room for the
 * keyboard.
 */
import { useNavigation, type ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, type ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type ColorValue,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { FitText } from '@/platform/fitText';
import { StatusBar } from '@/platform/statusBar';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { androidSwipeBackEnabled } from '@/ui/swipeBack/androidSwipeBack';
import { popWithoutAnimation } from '@/ui/swipeBack/popWithoutAnimation';
import { SwipeBackHost } from '@/ui/swipeBack/SwipeBackHost';
import { useArcadeStyles, useArcadeTheme } from '@/ui/theme/arcadeTheme';

import { NightWash } from './NightWash';
import { makeArcadeShellStyles } from './shellStyles';
import { useStepBack } from './stepBack';

/**
 * Setting bg does more than paint: it also turns the status bar's signs light and leaves out
 * NightWash.
 */
export type ArcadeShellSkin = {
  /** Dark in both themes. */
  bg?: ColorValue;
  /** Lies over it, from the top to the foot. */
  wash?: readonly [string, string];
  /** The colour is the glyph's. */
  back?: ViewStyle & { color?: string };
  title?: TextStyle;
};

type ArcadeShellPageProps = {
  title: string;
  children?: ReactNode;
  /** For the back control only: a swipe always leaves the page. */
  onBack?: () => void;
  /**
   * Lies over the right end of the bar without taking part in its row, so its width doesn't move
   * the title.
   */
  right?: ReactNode;
  skin?: ArcadeShellSkin;
  /** The body is a list, which scrolls by itself and brings its own margins. */
  isList?: boolean;
};

/**
 * The frame of every screen above the arcade's root: a bar with title and way back, and a scrolling body.
 *
 *     <ArcadeShellPage title={at('arcade.account.title')}>
 *       <Card title={at('arcade.me.accountTitle')}>…</Card>
 *       <Button label={at('arcade.shell.backToGames')} onPress={goBack} />
 *     </ArcadeShellPage>
 */
export function ArcadeShellPage({
  title,
  children,
  onBack,
  right,
  skin,
  isList = false,
}: ArcadeShellPageProps) {
  useLocale();
  const theme = useArcadeTheme();
  const styles = useArcadeStyles(makeArcadeShellStyles);
  const insets = useSafeAreaInsets();
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const stepBack = useStepBack();
  const leaveBySwipe = useCallback(() => popWithoutAnimation(navigation), [navigation]);

  // Null leaves the theme's c.bg from the screen style standing; a skin's colour comes later in
  // the style array and wins.
  const background = skin?.bg === undefined ? null : { backgroundColor: skin.bg };
  // Parts the glyph from its box: of { color: 'white', borderRadius: 8 } the icon gets the white
  // and the disc the radius. With no skin both keep the theme's look.
  const { color: glyphColor, ...backBox } = skin?.back ?? {};
  // Of these inputs only canGoBack varies. It is read while drawing, so a change in the stack
  // counts from the next render on.
  const swipeEnabled = androidSwipeBackEnabled('android', {
    canGoBack: navigation.canGoBack(),
    playerVisible: false,
    voiceHolding: false,
    sheetOpen: false,
  });

  // The washes come before the bar and the body, which are therefore drawn over them. The top
  // inset is a padding, which doesn't hold back what is absolutely placed, so a skin's wash
  // reaches up behind the status bar. The bottom inset belongs to the scrolled content: its end
  // can be scrolled clear of the phone's own bar. A list gets no such padding from here.
  return (
    <View style={[styles.screen, background]}>
      <StatusBar style={theme.scheme === 'dark' || skin?.bg !== undefined ? 'light' : 'dark'} />
      <SwipeBackHost testID="arcade-shell-swipe-back" enabled={swipeEnabled} onBack={leaveBySwipe}>
        <View style={[styles.screen, background, { paddingTop: insets.top }]}>
          {skin?.bg === undefined && <NightWash />}
          {skin?.wash && (
            <LinearGradient
              colors={skin.wash}
              locations={WASH_AT}
              style={StyleSheet.absoluteFill}
            />
          )}
          <View style={styles.navbar}>
            <Pressable
              testID="arcade-shell-back"
              accessibilityRole="button"
              accessibilityLabel={at('arcade.shell.back')}
              hitSlop={12}
              onPress={onBack ?? stepBack}
              style={({ pressed }) => [
                styles.backBtn,
                styles.backDisc,
                backBox,
                pressed && styles.pressed,
              ]}
            >
              <ArcadeIcon name="chevronLeft" size={20} color={glyphColor ?? theme.c.text} />
            </Pressable>
            <FitText
              accessibilityRole="header"
              minimumFontScale={0.7}
              style={[
                styles.navTitle,
                { flexShrink: 1, marginHorizontal: theme.m.space2 },
                skin?.title,
              ]}
            >
              {title}
            </FitText>
            {/* As wide as the back control, so that the title stands centred. */}
            <View style={styles.backBtn} />
            {right !== undefined && <View style={styles.rightSlot}>{right}</View>}
          </View>
          {isList ? (
            children
          ) : (
            <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }}>
              <ScrollView
                showsVerticalScrollIndicator={false}
                keyboardShouldPersistTaps="handled"
                contentContainerStyle={[
                  styles.scroll,
                  { paddingBottom: insets.bottom + theme.m.space8 },
                ]}
              >
                {children}
              </ScrollView>
            </KeyboardAvoidingView>
          )}
        </View>
      </SwipeBackHost>
    </View>
  );
}

/**
 * One stop for each of the wash's two colours: the second is reached at 60 % of the height and
 * holds from there down, so on a page 800 high from 480 on.
 */
const WASH_AT = [0, 0.6] as const;
