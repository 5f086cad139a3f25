/*
 * Checks that ErrorBoundary shows its fallback when a child throws, and draws the child again on
 * retry.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { BrokenView } from './BrokenView';
import { ErrorBoundary } from './ErrorBoundary';

test('what can not be drawn gives way to the way home, and may be tried again', async () => {
  // React logs the error it catches; this keeps the expected one out of the test's output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let isBroken = true;
  const Fragile = () => {
    if (isBroken) throw new Error('no game');
    return <Text>games</Text>;
  };
  await render(
    <ErrorBoundary fallback={(retry) => <BrokenView onHome={retry} />}>
      <Fragile />
    </ErrorBoundary>,
  );
  // The child still throws on this first retry, so the fallback has to come back.
  await fireEvent.press(screen.getByText('Back to games'));
  expect(screen.getByTestId('arcade-broken')).toBeTruthy();
  isBroken = false;
  await fireEvent.press(screen.getByText('Back to games'));
  expect(screen.getByText('games')).toBeTruthy();
});
