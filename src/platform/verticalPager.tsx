import { useEffect, useImperativeHandle, useMemo, useRef, type ReactNode, type Ref } from 'react';
import { View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import Animated, { useAnimatedScrollHandler, type SharedValue } from 'react-native-reanimated';

/** Full-height pages, one above the other, of which a swipe turns one. */
export type VerticalPagerProps = {
  ref?: Ref<VerticalPagerControl>;
  pageHeight: number;
  pageCount: number;
  enabled: boolean;
  /** Follows the scroll offset in every frame. */
  offset: SharedValue<number>;
  onMove: () => void;
  /** The pages have come to rest at the offset. */
  onSettle: (offset: number) => void;
  /** Each page places itself; those that are far away may be missing. */
  children: ReactNode;
  testID?: string;
};
export type VerticalPagerControl = { jumpTo: (page: number) => void };

/** A drag that ends exactly on a page brings no momentum, and so no end of it either. */
const NO_MOMENTUM_MS = 120;

export function VerticalPager(props: VerticalPagerProps) {
  const { ref, pageHeight, pageCount, offset, onMove, onSettle } = props;
  const scroller = useRef<Animated.ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);

  // Paging by the view's own height would drift: that height isn't a whole number of points.
  const stops = useMemo(
    () => Array.from({ length: pageCount }, (_, page) => page * pageHeight),
    [pageCount, pageHeight],
  );
  const follow = useAnimatedScrollHandler((event) => offset.set(event.contentOffset.y));

  useImperativeHandle(ref, () => {
    const scrollTo = (y: number) => scroller.current?.scrollTo({ y, animated: false });
    return {
      jumpTo(page) {
        const y = page * pageHeight;
        offset.set(y);
        scrollTo(y);
        // The first call may come before the new pages are there, and then it stops short of them.
        requestAnimationFrame(() => scrollTo(y));
      },
    };
  }, [offset, pageHeight]);

  const move = () => {
    clearTimeout(rest.current);
    onMove();
  };
  const settle = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    clearTimeout(rest.current);
    onSettle(nativeEvent.contentOffset.y);
  };
  const awaitMomentum = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = event.nativeEvent.contentOffset;
    clearTimeout(rest.current);
    rest.current = setTimeout(() => onSettle(y), NO_MOMENTUM_MS);
  };

  return (
    <Animated.ScrollView
      ref={scroller}
      testID={props.testID}
      scrollEnabled={props.enabled}
      snapToOffsets={stops}
      disableIntervalMomentum
      decelerationRate="fast"
      showsVerticalScrollIndicator={false}
      removeClippedSubviews
      scrollsToTop={false}
      scrollEventThrottle={16}
      onScroll={follow}
      onScrollBeginDrag={move}
      onScrollEndDrag={awaitMomentum}
      onMomentumScrollBegin={move}
      onMomentumScrollEnd={settle}
    >
      <View style={{ height: pageCount * pageHeight }}>{props.children}</View>
    </Animated.ScrollView>
  );
}
