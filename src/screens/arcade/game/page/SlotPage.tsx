import { useEffect, useEffectEvent, useLayoutEffect, type RefObject } from 'react';

import { slotClaim, slotRelease, slotSetLive, type SlotHandlers } from './slotState';
import type { GamePageControl } from './GameWebView';

type SlotPageProps = SlotHandlers & {
  url: string;
  injectBeforeLoad: string;
  live: boolean;
  controlRef: RefObject<GamePageControl | null>;
  token: number | null;
  onClaim: (token: number | null) => void;
};

/** Plays the prewarmed page. It is drawn beneath the stage, so nothing is drawn here. */
export function SlotPage(props: SlotPageProps): null {
  const { url, injectBeforeLoad, live, controlRef, token } = props;
  const onMessage = useEffectEvent(props.onMessage);
  const onError = useEffectEvent(props.onError);
  const onFirstFrame = useEffectEvent(props.onFirstFrame);
  const trace = useEffectEvent(props.trace);
  const claimed = useEffectEvent(props.onClaim);

  // A layout effect: the control is given back before the next page takes it.
  useLayoutEffect(() => {
    const handlers: SlotHandlers = {
      onMessage: (message) => onMessage(message),
      onError: (error) => onError(error),
      onFirstFrame: (address) => onFirstFrame(address),
      trace: (line) => trace(line),
    };
    const claim = slotClaim(url, injectBeforeLoad, handlers, controlRef);
    claimed(claim);
    return () => {
      if (claim !== null) slotRelease(claim, controlRef);
    };
  }, [url, injectBeforeLoad, controlRef]);

  useEffect(() => {
    if (token !== null) slotSetLive(token, live);
  }, [token, live]);

  return null;
}
