/*
 * Takes Sheet through opening, closing and reopening on fake timers, because a closed sheet stays
 * in the tree until its way out is over. The helper ties visible to the text: null closes the
 * sheet and takes its text away in the same render, so a text that can still be found was kept by
 * the sheet.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';

import { pressFakeBackButton, subscribeBackButton } from '@/platform/fakes/backButton';

import { Sheet } from './Sheet';

const onClose = jest.fn();
const onPress = jest.fn();
const sheet = (text: string | null, still = false) => (
  <Sheet
    testID="sheet"
    visible={text !== null}
    still={still}
    onClose={onClose}
    closeLabel="Close"
    title="Title"
    footer={<Text onPress={onPress}>{text}</Text>}
  />
);
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
/**
 * Counts hidden elements too, since a sheet on its way out is aria-hidden and a plain query would
 * miss it.
 */
const isThere = () => screen.queryByTestId('sheet', { includeHiddenElements: true }) !== null;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('it leaves with what it showed last, deaf, and stays when it is opened again', async () => {
  await render(sheet(null));
  expect(isThere()).toBe(false);
  await screen.rerender(sheet('Buy'));
  await screen.rerender(sheet(null));
  expect(screen.queryByText('Buy')).toBeNull();
  await fireEvent.press(screen.getByText('Buy', { includeHiddenElements: true }));
  expect(onPress).not.toHaveBeenCalled();
  // Reopened at 150 of the 200 ms that leaving takes; an exit still pending would remove the sheet
  // during the 1000 ms that follow.
  await pass(150);
  await screen.rerender(sheet('Sell'));
  await pass(1000);
  expect(screen.getByText('Sell')).toBeTruthy();
  await screen.rerender(sheet(null));
  await pass(199);
  expect(isThere()).toBe(true);
  await pass(1);
  expect(isThere()).toBe(false);
});

test('a still sheet is gone at once', async () => {
  await render(sheet('Buy', true));
  await screen.rerender(sheet(null, true));
  expect(isThere()).toBe(false);
});

test('the back button is its own from its first moment to its last', async () => {
  const beneath = jest.fn(() => true);
  await render(sheet('Buy'));
  // Subscribes after the sheet and still must not be asked first.
  const stop = subscribeBackButton(beneath);
  await act(async () => void pressFakeBackButton());
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(beneath).not.toHaveBeenCalled();
  // From here the sheet is only leaving, and the press already belongs to what is beneath.
  await screen.rerender(sheet(null));
  await act(async () => void pressFakeBackButton());
  expect(beneath).toHaveBeenCalledTimes(1);
  stop();
});

test('the panel can be seen once its height is known', async () => {
  await render(sheet('Buy'));
  const panel = () => screen.getByTestId('sheet-panel', { includeHiddenElements: true });
  const layout = (height: number) =>
    fireEvent(panel(), 'layout', { nativeEvent: { layout: { height } } });
  const opacity = () => StyleSheet.flatten(panel().props.style).opacity;
  // A height of 0 counts as not yet known, so the panel stays unseen; 320.4 is rounded to 320 and
  // shows it.
  await layout(0);
  expect(opacity()).toBe(0);
  await layout(320.4);
  expect(opacity()).toBe(1);
});
