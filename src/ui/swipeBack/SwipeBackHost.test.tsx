/*
 * Drives the swipe host with a fake finger. The gesture library is replaced by a mock that keeps
 * the recogniser's callbacks, so a test calls them in the order of a real drag and then reads the
 * screen's offset from its animated style. Fake timers carry the slide and the delayed return,
 * which is why waits stand between the steps.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Dimensions, Text } from 'react-native';

import { SwipeBackHost } from './SwipeBackHost';

type Finger = {
  onUpdate: (event: { translationX: number }) => void;
  onDeactivate: (event: { canceled: boolean; velocityX: number }) => void;
  onFinalize: (event: { canceled: boolean }) => void;
};
/**
 * The mock prefix lets the hoisted jest.mock factory refer to it. Both recognisers carry the same
 * callbacks, so keeping the last config is enough.
 */
let mockFinger: Finger;

jest.mock('react-native-gesture-handler', () => ({
  usePanGesture: (config: Finger) => (mockFinger = config),
  useCompetingGestures: () => null,
  GestureDetector: ({ children }: { children: unknown }) => children,
}));

const { width } = Dimensions.get('window');
const onBack = jest.fn();
const host = (enabled: boolean) => (
  <SwipeBackHost testID="host" enabled={enabled} onBack={onBack}>
    <Text>content</Text>
  </SwipeBackHost>
);
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const offset = (): unknown => {
  const { transform } = screen.getByTestId('host').props.jestAnimatedStyle.value;
  return transform[0].translateX;
};

/**
 * The 5 expected on top is what arming took, so width / 2 - 5 puts the screen at exactly half.
 * translationX must not be 0, to which nothing is added. velocityX is in points per second.
 */
async function release(translationX: number, velocityX: number): Promise<void> {
  mockFinger.onUpdate({ translationX });
  await pass(50);
  expect(offset()).toBe(Math.max(0, translationX + 5));
  mockFinger.onDeactivate({ canceled: false, velocityX });
  mockFinger.onFinalize({ canceled: false });
}

beforeEach(() => {
  jest.useFakeTimers();
  onBack.mockClear();
});

test('a screen let go too early comes back', async () => {
  await render(host(true));
  await release(width / 2 - 10, 100);
  await pass(2000);
  expect(offset()).toBe(0);
  expect(onBack).not.toHaveBeenCalled();
});

test('a completed swipe goes back once, after the slide, and a screen that stays returns', async () => {
  await render(host(true));
  await release(width / 2 - 5, 0);
  await pass(100);
  expect(onBack).not.toHaveBeenCalled();
  // While a completion runs, a new drag and a cancelled end are both ignored; otherwise the screen
  // would jump to 25.
  mockFinger.onUpdate({ translationX: 20 });
  mockFinger.onFinalize({ canceled: true });
  // 800 ms after the release the 540 ms slide is over but the 500 ms wait is not, so the screen
  // still stands at the full width.
  await pass(700);
  expect(onBack).toHaveBeenCalledTimes(1);
  expect(offset()).toBe(width);
  await pass(2000);
  expect(offset()).toBe(0);
  expect(onBack).toHaveBeenCalledTimes(1);
});

// Distance and speed would both be enough here; only the cancelled flag sends the screen back.
test('a cancelled drag never completes', async () => {
  await render(host(true));
  mockFinger.onUpdate({ translationX: width - 50 });
  mockFinger.onDeactivate({ canceled: true, velocityX: 900 });
  mockFinger.onFinalize({ canceled: true });
  await pass(2000);
  expect(offset()).toBe(0);
  expect(onBack).not.toHaveBeenCalled();
});

test('turning the swipe off puts the screen back and forgets the completion', async () => {
  await render(host(true));
  expect(screen.getByTestId('host-peek')).toBeTruthy();
  await release(width / 2, 0);
  await pass(100);
  // Disabling resets the swipe in mid-slide, so the interrupted slide must not lead to a back
  // step.
  await screen.rerender(host(false));
  await pass(50);
  expect(offset()).toBe(0);
  expect(screen.queryByTestId('host-peek')).toBeNull();
  await pass(2000);
  expect(onBack).not.toHaveBeenCalled();
});
