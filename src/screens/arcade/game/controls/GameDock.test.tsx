/*
 * Drives the dock with presses, fake timers and hand-made pan events, then reads back where it
 * stands and what it called. The gesture library is replaced: rendering leaves the pan config in
 * mockFinger and the wrapper's style in mockPlace, which drag() and place() use. The calls array
 * is shared by the tests and emptied before each.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AccessibilityInfo, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { setFakeAppState } from '@/platform/fakes/appState';

import { snapDock } from './dockPlacement';
import { GameDock } from './GameDock';

type Point = { absoluteX: number; absoluteY: number };
type Finger = {
  enabled: boolean;
  onBegin: (event: Point) => void;
  onActivate: (event: Point) => void;
  onDeactivate: (event: { translationX: number; translationY: number }) => void;
};
/**
 * Jest lifts jest.mock above the imports and lets its factory use such outer variables only if
 * their names begin with mock, so the prefix must stay.
 */
let mockFinger: Finger;
let mockPlace: StyleProp<ViewStyle>;

jest.mock('react-native-gesture-handler', () => ({
  usePanGesture: (config: Finger) => (mockFinger = config),
  GestureDetector: ({ children }: { children: { props: { style: StyleProp<ViewStyle> } } }) => {
    mockPlace = children.props.style;
    return children;
  },
}));

const calls: string[] = [];
const dock = (props: Partial<ComponentProps<typeof GameDock>> = {}) => (
  <GameDock
    reduceMotion={false}
    handleY={100}
    screenW={360}
    minY={24}
    maxY={600}
    onMore={() => calls.push('more')}
    onRestart={() => calls.push('restart')}
    onClose={() => calls.push('close')}
    testIDPrefix="game"
    {...props}
  />
);
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const press = (label: string) => fireEvent.press(screen.getByLabelText(label));
const isOpen = () => screen.queryByTestId('game-dock') !== null;

/** The dock's edge, and the top of its handle. */
function place(): [string, number] {
  // Takes back the offsets that GameDock adds: the closed dock's touch area starts 12 above the
  // handle's top, the capsule 24 below it. For y 100 the style says 88 or 124, and both give 100
  // here.
  const { left, right, top } = StyleSheet.flatten(mockPlace) ?? {};
  const edge = isOpen() ? 12 : 0;
  expect(left ?? right).toBe(edge);
  return [left === undefined ? 'right' : 'left', Number(top) + (isOpen() ? -24 : 12)];
}

/** A finger that is recognised after 8 points. */
async function drag(dx: number, dy: number): Promise<void> {
  await act(async () => {
    // The pan is recognised 8 points on, at x 12 instead of 4, so the translation is given 8 short
    // to make the whole way dx.
    mockFinger.onBegin({ absoluteX: 4, absoluteY: 140 });
    mockFinger.onActivate({ absoluteX: 12, absoluteY: 140 });
    mockFinger.onDeactivate({ translationX: dx - 8, translationY: dy });
  });
}

beforeEach(() => {
  jest.useFakeTimers();
  calls.length = 0;
});

test('it opens, ignores touches while it grows, and collapses after its last use', async () => {
  await render(dock());
  expect(place()).toEqual(['left', 100]);
  await press('Expand controls');
  expect(place()).toEqual(['left', 100]);

  await pass(259);
  await press('Close game');
  expect(calls).toEqual([]);
  await pass(1);
  await press('More');
  await pass(2900);
  await press('Restart');
  await pass(2900);
  // This button doesn't restart the countdown as More and Restart do: 2900 + 99 ms after Restart
  // the dock is still open, and one more makes 3000.
  await press('Close game');
  expect(calls).toEqual(['more', 'restart', 'close']);
  await pass(99);
  expect(isOpen()).toBe(true);
  await pass(1);
  expect(isOpen()).toBe(false);
});

test('it stays open for who has to hear its buttons first', async () => {
  // With a screen reader on, no collapse timer is started at all.
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValueOnce(true);
  await render(dock());
  await press('Expand controls');
  await pass(60_000);
  await press('Collapse controls');
  expect(isOpen()).toBe(false);
});

test('with reduced motion its buttons work at once', async () => {
  await render(dock({ reduceMotion: true }));
  await press('Expand controls');
  await press('Close game');
  expect(calls).toEqual(['close']);
  await press('Collapse controls');
  expect(isOpen()).toBe(false);
});

test('a dragged dock goes to the nearer edge and keeps to its range', async () => {
  await render(dock());
  // 175 leaves the handle's middle short of 180, half the screen; 176 no longer does.
  await drag(175, 0);
  expect(place()).toEqual(['left', 100]);
  // About 7.07 points in all, under the 8 that make a drag, so nothing is dropped.
  await drag(5, 5);
  expect(place()).toEqual(['left', 100]);
  await drag(176, 900);
  expect(place()).toEqual(['right', 600]);

  await press('Expand controls');
  await pass(2900);
  // A drop on the same side counts as a use and restarts the countdown.
  await drag(0, -50);
  await pass(2900);
  expect(isOpen()).toBe(true);
  expect(place()).toEqual(['right', 550]);
  // Changing sides collapses the dock; 550 - 900 is held at minY, 24.
  await drag(-300, -900);
  expect(isOpen()).toBe(false);
  expect(place()).toEqual(['left', 24]);
});

test('without a lowest place it only goes up, without a width nowhere', async () => {
  // Without maxY the present place, 100, is the lowest allowed.
  await render(dock({ maxY: undefined }));
  await drag(0, 50);
  expect(place()).toEqual(['left', 100]);
  await drag(0, -50);
  expect(place()).toEqual(['left', 50]);
  await screen.rerender(dock({ screenW: undefined }));
  expect(mockFinger.enabled).toBe(false);
});

test('a new side takes back the dragged place, but not from a dock in use', async () => {
  await render(dock());
  await drag(300, 200);
  await press('Expand controls');
  // The new side waits while the dock is open, and takes effect once it is collapsed.
  await screen.rerender(dock({ side: 'right' }));
  expect([isOpen(), ...place()]).toEqual([true, 'right', 300]);
  await pass(260);
  await press('Collapse controls');
  expect(place()).toEqual(['right', 100]);

  await act(async () => {
    mockFinger.onBegin({ absoluteX: 356, absoluteY: 140 });
    mockFinger.onActivate({ absoluteX: 348, absoluteY: 140 });
  });
  await screen.rerender(dock({ side: 'left' }));
  expect(place()).toEqual(['right', 100]);
  // The drop also marks the side given meanwhile as seen, so 'left' doesn't undo it afterwards.
  await act(async () => mockFinger.onDeactivate({ translationX: 0, translationY: 50 }));
  expect(place()).toEqual(['right', 150]);
});

test('a window that shrinks takes the dock along, and gives it back its place', async () => {
  await render(dock());
  await drag(0, 400);
  // Only the shown place is limited; the dragged 500 is kept for when there is room again.
  await screen.rerender(dock({ maxY: 200 }));
  expect(place()).toEqual(['left', 200]);
  await screen.rerender(dock());
  expect(place()).toEqual(['left', 500]);
  await screen.rerender(dock({ maxY: 40 }));
  expect(place()).toEqual(['left', 40]);
});

test('the handle pulses only while somebody can see it', async () => {
  const glow = (): number =>
    screen.getByTestId('game-dock-handle').props.jestAnimatedStyle.value.opacity;
  await render(dock());
  await pass(1100);
  expect(glow()).toBeLessThan(0.4);
  await act(async () => setFakeAppState('background'));
  await pass(500);
  expect(glow()).toBeCloseTo(0.8);
  await act(async () => setFakeAppState('active'));
  await pass(1100);
  expect(glow()).toBeLessThan(0.4);
  await screen.rerender(dock({ reduceMotion: true }));
  await pass(500);
  expect(glow()).toBeCloseTo(0.8);
});

test('a range given upside down still holds', () => {
  const from = { side: 'left', y: 50 } as const;
  const move = { from, dx: 0, dy: 100, boxW: 8, screenW: 360 };
  // withinRange sorts its limits, so the range is 40 to 80 and 150 ends at 80.
  expect(snapDock({ ...move, minY: 80, maxY: 40 }).y).toBe(80);
});
