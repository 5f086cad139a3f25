import { useEffect, useRef, useState } from 'react';

/** The time that a list still rolls on after the finger has left it. */
const ROLLS_MS = 500;

/**
 * A list that nobody rearranges under the player's thumb: a fresh one waits until the page is let go. The
 * handlers belong on the view around the list.
 */
export function useCalmList<T>(fresh: T) {
  const [shown, setShown] = useState(fresh);
  const latest = useRef(fresh);
  const isHeld = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    latest.current = fresh;
    if (!isHeld.current) setShown(fresh);
  }, [fresh]);
  useEffect(() => () => clearTimeout(timer.current), []);

  const hold = () => {
    clearTimeout(timer.current);
    isHeld.current = true;
  };
  const letGo = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      isHeld.current = false;
      setShown(latest.current);
    }, ROLLS_MS);
  };
  return [shown, { onTouchStart: hold, onTouchEnd: letGo, onTouchCancel: letGo }] as const;
}
