import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

import { SwipeBackGesture } from './SidewaysScroll';
import { useAndroidSwipeBack } from './useAndroidSwipeBack';

type SwipeBackHostProps = {
  enabled: boolean;
  /** Makes the back step, without a transition: the screen has slid off by then. Keep its identity. */
  onBack: () => void;
  children?: ReactNode;
  testID?: string;
};

/** Lets a screen be dragged off to the right, over a veil that brightens. */
export function SwipeBackHost({ enabled, onBack, children, testID }: SwipeBackHostProps) {
  const { width } = useWindowDimensions();
  const { pan, screenStyle, peekStyle } = useAndroidSwipeBack({ enabled, width, onBack });
  return (
    <View style={[styles.fill, styles.passThrough]}>
      {enabled && (
        <Animated.View
          testID={testID && `${testID}-peek`}
          style={[StyleSheet.absoluteFill, styles.untouchable, peekStyle]}
        />
      )}
      <GestureDetector gesture={pan} touchAction="pan-y">
        <Animated.View testID={testID} style={[styles.fill, screenStyle]}>
          <SwipeBackGesture value={pan}>{children}</SwipeBackGesture>
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  passThrough: { pointerEvents: 'box-none' },
  untouchable: { pointerEvents: 'none' },
});
