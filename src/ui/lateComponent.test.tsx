/*
 * Follows one late component through two failed fetches to a third that succeeds, counting the
 * calls.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { signalNetworkRecovered } from '@/data/signals/networkRecovery';

import { lateComponent } from './lateComponent';

const Greeting = ({ name }: { name: string }) => <Text>{`hello ${name}`}</Text>;

test('code that did not come is asked for when the network is back, and at the next use', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const fetchGreeting = jest.fn(async () => Greeting);
  // The two rejections are used up in order before the default answer, so only the third call
  // brings `Greeting`.
  fetchGreeting.mockRejectedValueOnce(new Error('offline'));
  fetchGreeting.mockRejectedValueOnce(new Error('offline'));
  const Late = lateComponent(fetchGreeting, ({ phase }, { name }) => (
    <Text>{`${phase} for ${name}`}</Text>
  ));

  const first = await render(<Late name="Ada" />);
  expect(screen.getByText('failed for Ada')).toBeOnTheScreen();
  // The failed phase goes with the unmounted instance; the next mount starts afresh and makes the
  // second call.
  await first.unmount();
  await render(<Late name="Ada" />);
  expect(screen.getByText('failed for Ada')).toBeOnTheScreen();
  await act(async () => signalNetworkRecovered());
  expect(screen.getByText('hello Ada')).toBeOnTheScreen();

  // New props reach the loaded code without another fetch.
  await screen.rerender(<Late name="Grace" />);
  expect(screen.getByText('hello Grace')).toBeOnTheScreen();
  expect(fetchGreeting).toHaveBeenCalledTimes(3);
});
