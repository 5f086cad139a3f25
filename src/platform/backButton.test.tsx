/*
 * Checks who is asked about a back press, and in what order, with the fake button in place of the
 * system's.
 */
import { renderHook } from '@testing-library/react-native';

import { pressFakeBackButton, subscribeBackButton, useBackButton } from './fakes/backButton';

test('the newest listener comes first, until one deals with the press', async () => {
  const asked: string[] = [];
  const listener = (name: string, consumes: boolean) => () => {
    asked.push(name);
    return consumes;
  };
  const press = () => {
    // Emptied in place, since the listeners push to this same array.
    asked.length = 0;
    // Whether the press was dealt with, then the names in the order asked.
    return [pressFakeBackButton(), ...asked];
  };
  const sheet = await renderHook(
    ({ open, name }: { open: boolean; name: string }) => useBackButton(listener(name, true), open),
    { initialProps: { open: true, name: 'sheet' } },
  );
  const stop = subscribeBackButton(listener('toast', false));
  expect(press()).toEqual([true, 'toast', 'sheet']);

  // A new function is no newer listener.
  await sheet.rerender({ open: true, name: 'sheet again' });
  expect(press()).toEqual([true, 'toast', 'sheet again']);
  await sheet.rerender({ open: false, name: 'sheet' });
  expect(press()).toEqual([false, 'toast']);
  // Opening again subscribes anew, so the sheet now precedes the toast and consumes the press
  // before it.
  await sheet.rerender({ open: true, name: 'sheet' });
  expect(press()).toEqual([true, 'sheet']);
  await sheet.unmount();
  stop();
  expect(press()).toEqual([false]);
});
