/*
 * Measures how long a game is really played and reports the start and the 30-second mark of a
 * play. `createArcadePlayDwell` holds the counting without any timer; `usePlayDwell` feeds it on a
 * tick, on changes of sight or app state, and when the page loads or fails.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { clock } from '@/data/clock';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { sendPixel } from '@/data/telemetry/pixel';
import { TEMPLATE_PIXEL_EVENTS } from '@/data/telemetry/pixelEvents';
import { currentAppState, subscribeAppState } from '@/platform/appState';

/** How long a page has really been played: loaded, in sight, and with the app in the foreground. */
const REPORT_AFTER_MS = 30_000;
const TICK_MS = 250;

export type PlayWork = { artifactId?: string; ldpName?: string };
type PlayEvent = 'play_start' | 'play_30s';
type PlayInput = { ready?: boolean; failed?: boolean; visible: boolean; foreground: boolean };

/** Counts one play. `update` gives the events that are due. */
export function createArcadePlayDwell() {
  let ready = false;
  let failed = false;
  let started = false;
  let reported = false;
  let playedMs = 0;
  let countingSince: number | null = null;

  return {
    update(now: number, input: PlayInput): PlayEvent[] {
      // Closes the stretch since the last update before the new input is applied, so time up to
      // now counts by the old state. Shown for 10 s, hidden for 50 and shown again, a play reaches
      // its mark after 20 more. A clock set back adds nothing.
      if (countingSince !== null) playedMs += Math.max(0, now - countingSince);
      // Both stick for the rest of the play: one `ready` is enough, and after a failure nothing
      // more is counted or reported.
      ready ||= input.ready === true;
      failed ||= input.failed === true;
      const isCounting = ready && !failed && input.visible && input.foreground;
      countingSince = isCounting ? now : null;

      const due: PlayEvent[] = [];
      if (isCounting && !started) {
        started = true;
        due.push('play_start');
      }
      // Does not ask for `isCounting`, so a page hidden just as it reaches the mark is still
      // reported.
      if (started && !failed && !reported && playedMs >= REPORT_AFTER_MS) {
        reported = true;
        due.push('play_30s');
      }
      return due;
    },
  };
}

/** Only games that are works of their own have any. */
export const playWorkOf = ({ artifactId, templateKey }: ArcadeGame): PlayWork | undefined =>
  artifactId ? { artifactId, ldpName: templateKey } : undefined;

export const arcadePlayProps = (work?: PlayWork) => ({
  ...(work?.artifactId && { artifact_id: work.artifactId }),
  ...(work?.ldpName && { ldp_name: work.ldpName }),
});

/** Reports a play's two milestones. A new identity starts a new play. */
export function usePlayDwell(
  play: number,
  visible: boolean,
  work?: PlayWork,
): { onReady: () => void; onError: () => void } {
  const [current, setCurrent] = useState(() => ({ play, dwell: createArcadePlayDwell() }));
  // Setting state during render makes React render again at once, so the old count is not carried
  // into the new play. That play needs its own `onReady`.
  if (current.play !== play) setCurrent({ play, dwell: createArcadePlayDwell() });

  const step = (input: Partial<PlayInput> = {}) => {
    const foreground = currentAppState() === 'active';
    for (const event of current.dwell.update(clock.now(), { visible, foreground, ...input })) {
      sendPixel(TEMPLATE_PIXEL_EVENTS[event].key, arcadePlayProps(work));
    }
  };
  // Lets the timer and the subscription below, set up once, use the latest play, `visible` and
  // `work`.
  const stepNow = useEffectEvent(step);

  useEffect(() => stepNow(), [visible]);
  useEffect(() => {
    const timer = setInterval(() => stepNow(), TICK_MS);
    // Passes on the state it was told, which overrides the one `step` reads for itself.
    const unsubscribe = subscribeAppState((state) => stepNow({ foreground: state === 'active' }));
    return () => {
      clearInterval(timer);
      unsubscribe();
    };
  }, []);

  return { onReady: () => step({ ready: true }), onError: () => step({ failed: true }) };
}
