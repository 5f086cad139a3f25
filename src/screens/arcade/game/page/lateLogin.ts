import { useEffect, useRef, type RefObject } from 'react';

import { scriptValue } from '@/screens/arcade/game/bridge/pageScript';

import type { GamePageControl } from './GameWebView';

/**
 * Leads a page to where it picks up a session that came after it was opened. A page that still loads can't be
 * told anything yet: `goOn` tells it at its next sign of life.
 */
export function useLateLogin(control: RefObject<GamePageControl | null>, mountKey: number) {
  const untold = useRef<string>(null);
  useEffect(() => () => void (untold.current = null), [mountKey]);

  const goOn = () => {
    if (untold.current === null) return;
    const script = `window.location.href=${scriptValue(untold.current)};true;`;
    if (control.current?.injectJavaScript(script)) untold.current = null;
  };
  const go = (address: string) => {
    untold.current = address;
    goOn();
  };
  return { go, goOn };
}
