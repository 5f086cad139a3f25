import { useEffect, useImperativeHandle, useRef, type CSSProperties } from 'react';

import type { VerticalPagerProps } from './verticalPager';

/** The browser does the paging itself: it stops at each of the marks that lie on the pages' tops. */
export function VerticalPager(props: VerticalPagerProps) {
  const { ref, pageHeight, pageCount, enabled, offset } = props;
  const scroller = useRef<HTMLDivElement>(null);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  /** Where the pages last came to rest; null while they move. */
  const restingAt = useRef<number | null>(0);

  useImperativeHandle(
    ref,
    () => ({
      jumpTo(page) {
        const node = scroller.current;
        if (!node) return;
        node.scrollTop = page * pageHeight;
        restingAt.current = node.scrollTop;
        offset.set(node.scrollTop);
      },
    }),
    [offset, pageHeight],
  );

  useEffect(() => {
    const node = scroller.current;
    if (!node) return;
    let movedAt = 0;
    const follow = (event: Event) => {
      const { scrollTop } = node;
      // The last of a fling still comes after the tap that ended it.
      if (!latest.current.enabled && restingAt.current !== null) {
        node.scrollTop = restingAt.current;
        return;
      }
      movedAt = event.timeStamp;
      latest.current.offset.set(scrollTop);
      if (restingAt.current === null || restingAt.current === scrollTop) return;
      restingAt.current = null;
      latest.current.onMove();
    };
    const settle = () => {
      if (restingAt.current !== null) return;
      restingAt.current = node.scrollTop;
      latest.current.onSettle(node.scrollTop);
    };
    // By itself a notch moves the pages a little, and then they fall back.
    const isPush = makeWheelGate();
    const turn = (event: WheelEvent) => {
      if (event.ctrlKey || Math.abs(event.deltaX) > Math.abs(event.deltaY)) return;
      event.preventDefault();
      const { enabled: mayTurn, pageHeight: pageH } = latest.current;
      if (!isPush(event) || !mayTurn) return;
      // A browser doesn't tell the end of every movement.
      if (event.timeStamp - movedAt > STILL_MS) settle();
      if (restingAt.current === null) return;
      const page = Math.round(node.scrollTop / pageH) + Math.sign(event.deltaY);
      node.scrollTo({ top: page * pageH, behavior: 'smooth' });
    };
    node.addEventListener('wheel', turn, { passive: false });
    node.addEventListener('scroll', follow, { passive: true });
    node.addEventListener('scrollend', settle);
    return () => {
      node.removeEventListener('wheel', turn);
      node.removeEventListener('scroll', follow);
      node.removeEventListener('scrollend', settle);
    };
  }, []);

  return (
    <div
      ref={scroller}
      data-testid={props.testID}
      style={{ ...scrollerStyle, overflowY: enabled ? 'scroll' : 'hidden' }}
    >
      <div style={{ position: 'relative', height: pageCount * pageHeight }}>
        {Array.from({ length: pageCount }, (_, page) => (
          <div key={page} style={{ ...markStyle, top: page * pageHeight, height: pageHeight }} />
        ))}
        {props.children}
      </div>
    </div>
  );
}

const STILL_MS = 300;
const SAME_GESTURE_MS = 150;
const NOTCH = 50;
const LINE = 33;

/** Tells a turn of the wheel, or the start of a swipe on a touchpad, from that swipe's long run-out. */
function makeWheelGate(): (event: WheelEvent) => boolean {
  let last = 0;
  let lastAt = -Infinity;
  return ({ deltaY, deltaMode, timeStamp }) => {
    const push = Math.abs(deltaY) * (deltaMode === 0 ? 1 : LINE);
    const isRunOut = timeStamp - lastAt < SAME_GESTURE_MS && (push < last || push < NOTCH);
    last = push;
    lastAt = timeStamp;
    return !isRunOut;
  };
}

const scrollerStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  scrollSnapType: 'y mandatory',
  scrollbarWidth: 'none',
  overscrollBehavior: 'contain',
  overflowAnchor: 'none',
};
const markStyle: CSSProperties = {
  position: 'absolute',
  left: 0,
  right: 0,
  pointerEvents: 'none',
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
};
