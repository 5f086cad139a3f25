import { createContext, use, useMemo } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import {
  GestureDetector,
  useNativeGesture,
  type ComposedGesture,
} from 'react-native-gesture-handler';

/** The swipe that leads back from the screen around, if there is one. */
export const SwipeBackGesture = createContext<ComposedGesture | null>(null);

/** A row that scrolls sideways. A drag on it is the row's before it is a swipe back. */
export function SidewaysScroll(props: Omit<ScrollViewProps, 'horizontal'>) {
  const swipeBack = use(SwipeBackGesture);
  const config = useMemo(() => (swipeBack ? { block: swipeBack } : {}), [swipeBack]);
  const scroll = useNativeGesture(config);
  return (
    <GestureDetector gesture={scroll}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} {...props} />
    </GestureDetector>
  );
}
