/*
 * Takes one promoted page from loading out of sight through the trial to play, and checks that it
 * is not loaded a second time on the way. The second test feeds the trial's instance records
 * straight to seamlessVerdictLine, without rendering, to see how breaks are named.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { GENERATED_ENV } from '@/data/build/env';
import { fakeGame } from '@/data/games/fakeGame';
import { fakeWebPages } from '@/platform/fakes/webView';

import { PlayableTrialOverlay } from './PlayableTrialOverlay';
import {
  beginTrial,
  continuePlaying,
  recordFirstFrame,
  seamlessVerdictLine,
} from './trialInstance';
import { RV_TRIAL_BEGIN_JS, RV_TRIAL_CONTINUE_JS } from './trialPage';

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test' });
});
afterEach(() => jest.useRealTimers());

const URL = 'https://play-a.gw.test/';
const post = (message: object) =>
  act(async () => fakeWebPages[0]?.props.onMessage?.(JSON.stringify(message)));

test('a trial that was loaded out of sight goes on as play in the same page', async () => {
  const heard = {
    onTrialComplete: jest.fn(),
    onContinue: jest.fn(),
    onTargetPlayed: jest.fn(),
    onExit: jest.fn(),
    onFail: jest.fn(),
  };
  const overlay = (active: boolean) => (
    <PlayableTrialOverlay
      target={fakeGame('a')}
      url={URL}
      hintKey="arcade.rv.hint.tap"
      coins={50}
      sessionId="s1"
      active={active}
      {...heard}
    />
  );
  await render(overlay(false));
  await act(async () => fakeWebPages[0]?.props.onLoadEnd?.());
  // A minute is longer than both time limits, yet onFail stays silent to the end, because no limit
  // runs while the overlay is inactive.
  await act(async () => jest.advanceTimersByTime(60_000));
  const scripts = () => fakeWebPages[0]?.scripts.filter((script) => script.includes('__rvTrial'));
  expect(scripts()).toEqual([]);

  await screen.rerender(overlay(true));
  await post({ type: 'first_input', t_ms: 700 });
  // The first input counts, so 700 stays and 900 is dropped.
  await post({ type: 'first_input', t_ms: 900 });
  await post({ type: 'trial_end', end_state: 'lose', trial_ms: 15_000 });
  expect(heard.onTrialComplete.mock.calls).toEqual([
    [{ trialMs: 15_000, firstInputMs: 700, endState: 'cutoff' }],
  ]);

  // The begin script came with the change to active, the continue script comes with this press,
  // and both went to the same page.
  await fireEvent.press(screen.getByTestId('rv-trial-continue'));
  expect(scripts()).toEqual([RV_TRIAL_BEGIN_JS, RV_TRIAL_CONTINUE_JS]);
  expect(screen.getByText(/^rv-seamless/, { includeHiddenElements: true })).toHaveTextContent(
    'rv-seamless verdict=ok loads=1 key=rv-trial-s1 target=live-a loads=1',
  );
  // Play is checked once a second: at 29,000 ms it is too short, at 30,000 it is reported, and the
  // remaining time adds no second report.
  await act(async () => jest.advanceTimersByTime(29_000));
  expect(heard.onTargetPlayed).not.toHaveBeenCalled();
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(heard.onTargetPlayed.mock.calls).toEqual([[30_000]]);
  await fireEvent.press(screen.getByTestId('rv-playing-close'));
  expect(heard.onExit).toHaveBeenCalledTimes(1);
  expect(heard.onFail).not.toHaveBeenCalled();
});

test('what breaks the way from trial to play is named', () => {
  // This instance has no first frame recorded, so going on from it counts as a violation even
  // though nothing else differs.
  const before = beginTrial(URL, 's1');
  expect(seamlessVerdictLine(before, continuePlaying(before))).toBe(
    'rv-seamless verdict=violation never-loaded',
  );
  // One instance breaks four rules: another session, a second address, two loads, and no call of
  // continuePlaying.
  const strayed = recordFirstFrame(recordFirstFrame(beginTrial(URL, 's2'), URL), `${URL}b`);
  expect(seamlessVerdictLine(before, strayed)).toBe(
    'rv-seamless verdict=violation webview-instance-changed,navigated-within-instance,reloaded(loads=2),not-expanded',
  );
});
