import { useEffect, useState } from 'react';

import { REST_MS } from './motion/secondTap';

/**
 * Whoever taps goes on for a moment after something has come up under the thumb. Such a tap is no answer: the
 * thumb must have rested since there is another `question`, which is told by its identity.
 * `watch` goes on a view around the buttons, and takes no touch from them.
 */
export function useRestedThumb(question: unknown) {
  const [asked, setAsked] = useState({ question });
  // Also one that has been asked before: it was gone in between.
  if (!Object.is(asked.question, question)) setAsked({ question });
  const [rested, setRested] = useState<typeof asked | null>(null);
  const [early, countEarly] = useState(0);
  const hasRested = rested === asked;
  useEffect(() => {
    const timer = setTimeout(() => setRested(asked), REST_MS);
    return () => clearTimeout(timer);
  }, [asked, early]);
  const noteTouch = () => {
    if (!hasRested) countEarly((taps) => taps + 1);
    return false;
  };
  // The phone tells of touches in the first way; the browser in both, but in the second alone over a button that is off.
  const watch = { onStartShouldSetResponderCapture: noteTouch, onPointerDown: noteTouch };
  return { hasRested, watch };
}
