/*
 * Tries the wait for a push token against a fake driver and fake timers: an answer, an empty
 * answer, silence, and a listener that is ready too late. In each case the tests look at how the
 * wait ends, and mostly also at whether its listeners were removed.
 */
import { awaitPushRegistrationToken, type RegistrationDriver } from './awaitPushRegistrationToken';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function fakeDriver(register: (tell: Parameters<RegistrationDriver['onRegistration']>[0]) => void) {
  const remove = jest.fn<unknown, []>();
  // Does nothing until onRegistration hands over the real listener. A token told before that would
  // be lost.
  let tell = (_token: string) => {};
  const driver: RegistrationDriver = {
    onRegistration: async (listener) => {
      tell = listener;
      return { remove };
    },
    // Both listeners share one remove mock, so a full cleanup counts as two calls.
    onRegistrationError: async () => ({ remove }),
    register: async () => register(tell),
  };
  return { driver, remove };
}

test('an address ends the wait; an empty one fails at once', async () => {
  const full = fakeDriver((tell) => tell('address'));
  await expect(awaitPushRegistrationToken(full.driver)).resolves.toBe('address');
  expect(full.remove).toHaveBeenCalledTimes(2);
  await expect(awaitPushRegistrationToken(fakeDriver((tell) => tell('')).driver)).rejects.toThrow(
    'push registration returned an empty token',
  );
});

test('silence ends after 15 s, and a listener that stays delays it by 1 s at most', async () => {
  const { driver, remove } = fakeDriver(() => {});
  // The first removal throws and the second never settles. Neither may replace the timeout error,
  // and together they may hold it back by one second: 15,000 ms of silence plus 1,000 ms make
  // 16,000.
  remove.mockImplementationOnce(() => {
    throw new Error('gone');
  });
  remove.mockReturnValue(new Promise(() => {}));
  const ended = jest.fn();
  awaitPushRegistrationToken(driver).catch(ended);
  await jest.advanceTimersByTimeAsync(15_999);
  expect(remove).toHaveBeenCalledTimes(2);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(ended).toHaveBeenCalledWith(new Error('push registration timeout'));
});

test('a listener that stands too late is removed, and nothing more is asked', async () => {
  const { driver, remove } = fakeDriver(() => {});
  const register = jest.spyOn(driver, 'register');
  const onError = jest.spyOn(driver, 'onRegistrationError');
  // The listener is ready at 600 ms, but the wait gives up at 500.
  jest
    .spyOn(driver, 'onRegistration')
    .mockReturnValue(new Promise((resolve) => setTimeout(resolve, 600, { remove })));
  const wait = awaitPushRegistrationToken(driver, 500);
  // The rejection is expected before the clock moves, so it never goes unhandled.
  await Promise.all([expect(wait).rejects.toThrow('timeout'), jest.advanceTimersByTimeAsync(600)]);
  expect(remove).toHaveBeenCalledTimes(1);
  expect([register, onError].map((spy) => spy.mock.calls.length)).toEqual([0, 0]);
});
