/*
 * Checks the two ways out of the shell page against a fake navigation and a fake swipe host, whose
 * handler the tests call without a gesture.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { ArcadeShellPage } from './ArcadeShellPage';

const mockNavigation = {
  canGoBack: jest.fn(() => true),
  goBack: jest.fn(),
  setOptions: jest.fn(),
};
/**
 * The props of the latest render; the fake host keeps them here and draws only its children.
 */
let mockSwipe: { enabled: boolean; onBack: () => void };

jest.mock('@react-navigation/native', () => ({ useNavigation: () => mockNavigation }));
jest.mock('@/ui/swipeBack/SwipeBackHost', () => ({
  SwipeBackHost: ({ children, ...swipe }: typeof mockSwipe & { children: unknown }) => {
    mockSwipe = swipe;
    return children;
  },
}));

beforeEach(() => {
  jest.useFakeTimers();
  // This forgets calls but not return values: the false that the last test gives canGoBack would
  // still hold in a test placed after it.
  jest.clearAllMocks();
});

test('the back control asks the page, a swipe always leaves it without a transition', async () => {
  const onBack = jest.fn();
  await render(
    <ArcadeShellPage title="Legal" onBack={onBack}>
      <Text>text</Text>
    </ArcadeShellPage>,
  );
  await fireEvent.press(screen.getByLabelText('Back'));
  expect(onBack).toHaveBeenCalledTimes(1);
  expect(mockNavigation.goBack).not.toHaveBeenCalled();

  // onBack must stay at its one call from the press: a swipe goes past the page's own handler.
  mockSwipe.onBack();
  await act(async () => jest.runAllTimers());
  expect(onBack).toHaveBeenCalledTimes(1);
  expect(mockNavigation.setOptions).toHaveBeenCalledWith({ animation: 'none' });
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1);
});

test('with no screen beneath there is nothing to swipe to', async () => {
  mockNavigation.canGoBack.mockReturnValue(false);
  await render(<ArcadeShellPage title="Legal" />);
  expect(mockSwipe.enabled).toBe(false);
  // Even if it is called while disabled, the handler must not go back.
  mockSwipe.onBack();
  await act(async () => jest.runAllTimers());
  expect(mockNavigation.goBack).not.toHaveBeenCalled();
});
