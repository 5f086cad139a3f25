import { renderHook } from '@testing-library/react-native';

import { fakeEntries } from '@/platform/fakes/keyValueStore';
import { setFakeUpdatesState } from '@/platform/fakes/updates';

import { FRESH_INSTALL_FIRST_LAUNCH, useHotUpdateSignal } from './hotUpdate';

jest.mock('@/data/telemetry/telemetry', () => ({ track: jest.fn() }));

it('hides an update for the whole first launch, and shows it from the next one on', async () => {
  setFakeUpdatesState({ isUpdatePending: true });
  const { result } = await renderHook(() => useHotUpdateSignal());
  expect(result.current).toMatchObject({ state: 'none', real: 'ready' });
  expect(FRESH_INSTALL_FIRST_LAUNCH).toBe(true);

  const left = fakeEntries('dovex.app.v1');
  left.set('nupa.dovex.otaLaunchSeen.v1', '1');
  jest.isolateModules(() => {
    const store = jest.requireActual<{ fakeEntries: typeof fakeEntries }>(
      '@/platform/keyValueStore',
    );
    for (const [key, value] of left) store.fakeEntries('dovex.app.v1').set(key, value);
    const next = jest.requireActual<{ FRESH_INSTALL_FIRST_LAUNCH: boolean }>('./hotUpdate');
    expect(next.FRESH_INSTALL_FIRST_LAUNCH).toBe(false);
  });
});
