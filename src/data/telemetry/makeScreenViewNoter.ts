import { clock } from '@/data/clock';

import { hasOpenStart, markOpenStart, shouldMarkScreenOpen } from './openClock';
import { SCREEN_OPEN_SURFACE } from './openPaint';
import { track } from './telemetry';

/** Gives what the navigator calls when it is ready and at every change: it reports each new screen. */
export function makeScreenViewNoter(readRouteName: () => string | undefined): () => void {
  let last: { screen: string; atMs: number } | undefined;
  return () => {
    const screen = readRouteName();
    if (!screen || !shouldMarkScreenOpen(last?.screen, screen)) return;
    const atMs = clock.now();
    if (!hasOpenStart(SCREEN_OPEN_SURFACE, screen)) {
      markOpenStart(SCREEN_OPEN_SURFACE, { key: screen, atMs });
    }
    track(
      'screen_view',
      last ? { screen, from_screen: last.screen, dwell_ms: atMs - last.atMs } : { screen },
    );
    last = { screen, atMs };
  };
}
