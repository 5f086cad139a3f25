/*
 * Plays one long story on the push settings card, with a fake phone and a fake gateway in place of
 * the real ones. Each step builds on the state left by the one before, so the order can't be
 * changed.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { installFakeGateway } from '@/data/http/fakeGateway';
import { installPushWiring } from '@/data/push/pushWiring';
import { persistSessionToken } from '@/data/session/sessionStore';
import { fakeLinks } from '@/platform/fakes/links';
import { fakeNotifications, makeFakeNotifications } from '@/platform/fakes/notifications';

import { ArcadePushSettings } from './ArcadePushSettings';

jest.mock('@/data/telemetry/telemetry', () => ({ track() {} }));

const phone = makeFakeNotifications();
// Has to be in place before the component renders, since the code under test reaches the phone
// through this shared holder.
fakeNotifications.service = phone.service;
const REGISTER = '/dovex/push/register';

const press = (id: string) => fireEvent.press(screen.getByTestId(id));
const toggle = () => screen.getByTestId('arcade-account-push-toggle');
/**
 * Waits because the switch follows the push state, which changes only after the gateway has
 * answered.
 */
const isOn = (on: boolean) =>
  waitFor(() =>
    expect(toggle()).toHaveProp('accessibilityState', expect.objectContaining({ checked: on })),
  );

test('notifications are refused, allowed in the settings, fail, go on and off', async () => {
  const gateway = installFakeGateway();
  gateway.answer(REGISTER, { status: 500 });
  void persistSessionToken('mine');
  installPushWiring();
  await render(<ArcadePushSettings />);

  // Refused: the second press doesn't ask again.
  phone.user.answer = 'denied';
  // The first round asks the system and is refused; the second finds the stored refusal and shows
  // the sheet straight away. Going to the settings closes the sheet, so each round has to open it
  // anew.
  for (let presses = 0; presses < 2; presses += 1) {
    await press('arcade-account-push-toggle');
    expect(await screen.findByTestId('arcade-push-denied-body')).toHaveTextContent(
      /find Lumbrado Now and turn on/,
    );
    await press('arcade-push-denied-go-settings');
  }
  expect(fakeLinks.opened).toEqual(['settings', 'settings']);
  expect(phone.service.requestPermission).toHaveBeenCalledTimes(1);

  // Allowed there since; but the gateway fails.
  phone.user.permission = phone.user.answer = 'granted';
  // The permission check now passes despite the stored refusal, so this press gets as far as the
  // gateway and its 500.
  await press('arcade-account-push-toggle');
  expect(await screen.findByTestId('arcade-account-push-error')).toBeVisible();
  await isOn(false);

  gateway.answer(REGISTER, {});
  await press('arcade-account-push-toggle');
  await isOn(true);
  expect(screen.queryByTestId('arcade-account-push-error')).toBeNull();
  await press('arcade-account-push-toggle');
  await isOn(false);
  // One POST failed, one succeeded, and switching off sent the DELETE. The two refused presses
  // never reached the gateway.
  expect(gateway.requestsTo(REGISTER).map(({ method }) => method)).toEqual([
    'POST',
    'POST',
    'DELETE',
  ]);
});
