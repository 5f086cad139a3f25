import { memo, useState, type ReactNode } from 'react';
import {
  Modal,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type ColorValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFrontBackButton } from '@/platform/backButton';
import { Text } from '@/ui/controls/Text';
import { SELF_DRIVEN_OVERLAY_ANIMATION } from '@/ui/motion/motion';
import { useIsStill } from '@/ui/motion/ReduceMotion';
import { useNewView } from '@/ui/motion/secondTap';
import { NightWash } from '@/ui/page/NightWash';
import { CONTENT_MAX_WIDTH } from '@/ui/theme/arcadeConstants';
import { solidSheet } from '@/ui/theme/arcadeColors';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { SheetPicture, type SheetPictureLook } from './SheetPicture';
import { useSheetMotion } from './useSheetMotion';

/** The part of the window that a sheet leaves at least to what is behind it. */
const REST = 0.12;
/** In a window lower than this, a picture stands beside the rest, if there is the width for both. */
const LOW = 560;
const WIDE = 600;

/** The height that a sheet may take. */
export const sheetRoom = (windowHeight: number): number => Math.floor(windowHeight * (1 - REST));

type SheetProps = {
  /** Keep the sheet in the tree and change this: it leaves by itself, with what it showed last. */
  visible: boolean;
  /** For the scrim and the phone's back button. */
  onClose: () => void;
  /** What the scrim is to a screen reader: the word on the button that closes the sheet. */
  closeLabel: string;
  /** Stays in place above what scrolls; a text becomes the heading. */
  title?: ReactNode;
  /** What a screen reader calls the sheet when its title is not a text. */
  name?: string;
  /** Where the window is low it gives way, so that everything else is seen. */
  picture?: SheetPictureLook;
  /** What scrolls when it is higher than the window. */
  children?: ReactNode;
  /** Stays in place beneath it: the buttons. */
  footer?: ReactNode;
  /** At the foot of the window, or a panel in its middle. */
  place?: 'bottom' | 'center';
  /** Comes and goes at once. By itself a sheet only fades for those who asked for less motion. */
  still?: boolean;
  /** Colours and paddings of a panel with a look of its own. */
  panelStyle?: StyleProp<ViewStyle>;
  scrimColor?: ColorValue;
  testID: string;
  scrimTestID?: string;
};

/**
 * Everything that opens over a screen or a game and wants an answer first:
 *
 *     <Sheet
 *       visible={open}
 *       onClose={close}
 *       closeLabel={at('arcade.terms.close')}
 *       title={at('arcade.terms.title')}
 *       footer={<Button label={at('arcade.terms.agree')} onPress={close} />}
 *       testID="vzk-terms-sheet"
 *     >
 *       <Text tone="secondary">{at('arcade.terms.body')}</Text>
 *     </Sheet>
 *
 * It has the scrim, the motion, the back button from the moment that `visible` is true, the focus, and
 * the room above the phone's own bar. Until it is first asked for it costs a screen nothing.
 */
export function Sheet(props: SheetProps) {
  const [wanted, setWanted] = useState(props.visible);
  if (props.visible && !wanted) setWanted(true);
  return wanted && <WantedSheet {...props} />;
}

function WantedSheet({
  visible,
  onClose,
  closeLabel,
  title,
  name = typeof title === 'string' ? title : undefined,
  picture,
  children,
  footer,
  place = 'bottom',
  still = false,
  panelStyle,
  scrimColor,
  testID,
  scrimTestID = `${testID}-scrim`,
}: SheetProps) {
  const styles = useArcadeStyles(makeStyles);
  const { m } = useArcadeTheme();
  const insets = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const [panelHeight, setPanelHeight] = useState(0);
  const { present, progress } = useSheetMotion(visible, still);
  useNewView(visible);
  const isBottom = place === 'bottom';
  const hasOwnFace = StyleSheet.flatten(panelStyle)?.backgroundColor !== undefined;
  const fades = useIsStill() || !isBottom;
  const travel = panelHeight || height;
  const fade = useAnimatedStyle(() => ({ opacity: progress.value }));
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.value) * travel }],
  }));
  // The window of a modal takes the press itself, but only once it stands.
  useFrontBackButton(() => {
    onClose();
    return true;
  }, visible);

  if (!present) return null;
  const isLow = height < LOW && width >= WIDE;
  const isBeside = isLow && picture !== undefined;
  const heading =
    typeof title === 'string' ? (
      <Text type="titleMd" heading>
        {title}
      </Text>
    ) : (
      title
    );
  const foot = m.space5 + (isBottom ? insets.bottom : 0);
  return (
    <Modal
      aria-label={name}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={SELF_DRIVEN_OVERLAY_ANIMATION}
      onRequestClose={visible ? onClose : undefined}
    >
      {/* A sheet on its way out takes no second tap. */}
      <View
        testID={testID}
        aria-hidden={!visible}
        pointerEvents={visible ? 'auto' : 'none'}
        style={[styles.layer, isBottom ? styles.atFoot : styles.inMiddle]}
      >
        <Animated.View
          style={[styles.scrim, scrimColor !== undefined && { backgroundColor: scrimColor }, fade]}
        >
          <Pressable
            testID={scrimTestID}
            accessibilityRole="button"
            accessibilityLabel={closeLabel}
            onPress={onClose}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
        <Animated.View
          testID={`${testID}-panel`}
          onLayout={({ nativeEvent }) => setPanelHeight(Math.round(nativeEvent.layout.height))}
          style={[
            styles.panel,
            isBottom ? styles.footPanel : styles.middlePanel,
            isLow && styles.widePanel,
            { maxHeight: sheetRoom(height), paddingBottom: foot },
            panelStyle,
            // It slides in once it is known from where.
            fades ? fade : [slide, { opacity: panelHeight > 0 ? 1 : 0 }],
          ]}
        >
          {!hasOwnFace && <NightWash />}
          {isBottom && <View style={styles.grab} />}
          <LastShown frozen={!visible}>
            {!isBeside && heading}
            <View style={[styles.content, isBeside && styles.beside]}>
              {picture && <SheetPicture picture={picture} isBeside={isBeside} />}
              <View style={[styles.content, isBeside && styles.column]}>
                {isBeside && heading}
                {children !== undefined && (
                  <ScrollView
                    bounces={false}
                    overScrollMode="never"
                    keyboardShouldPersistTaps="handled"
                    style={styles.body}
                  >
                    {children}
                  </ScrollView>
                )}
                {footer}
              </View>
            </View>
          </LastShown>
        </Animated.View>
      </View>
    </Modal>
  );
}

type LastShownProps = { frozen: boolean; children: ReactNode };

/** What a sheet is about is often gone as soon as it is closed; on its way out it still shows it. */
const LastShown = memo(
  ({ children }: LastShownProps) => children,
  (_, next) => next.frozen,
);
LastShown.displayName = 'LastShown';

function makeStyles(theme: ArcadeTheme) {
  const { c, m } = theme;
  return StyleSheet.create({
    layer: { flex: 1 },
    atFoot: { justifyContent: 'flex-end' },
    inMiddle: { alignItems: 'center', justifyContent: 'center', padding: m.gutter },
    scrim: { ...StyleSheet.absoluteFill, backgroundColor: c.scrim },
    panel: {
      gap: m.space4,
      width: '100%',
      overflow: 'hidden',
      paddingHorizontal: m.gutter,
      backgroundColor: solidSheet(theme),
    },
    footPanel: {
      alignSelf: 'center',
      maxWidth: CONTENT_MAX_WIDTH,
      paddingTop: m.space6,
      borderTopLeftRadius: m.radiusXl,
      borderTopRightRadius: m.radiusXl,
    },
    middlePanel: {
      maxWidth: 400,
      paddingTop: m.space5,
      borderRadius: m.radiusLg,
    },
    widePanel: { maxWidth: CONTENT_MAX_WIDTH },
    grab: {
      position: 'absolute',
      top: m.space2,
      alignSelf: 'center',
      width: 40,
      height: 4,
      borderRadius: 2,
      backgroundColor: c.textTertiary,
    },
    content: { flexShrink: 1, gap: m.space4 },
    beside: { flexDirection: 'row', alignItems: 'center' },
    column: { flex: 1 },
    body: { flexGrow: 0, flexShrink: 1 },
  });
}
