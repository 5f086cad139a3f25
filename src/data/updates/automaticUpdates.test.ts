import { track } from '@/data/telemetry/telemetry';
import { fakeAppStateListenerCount, setFakeAppState } from '@/platform/fakes/appState';
import { fakeUpdateService } from '@/platform/fakes/updates';

import { installOtaForegroundCheck, tryAutoApplyCritical } from './automaticUpdates';
import { markOtaBusy, onceOtaIdle, otaBusyCount } from './busyGate';
import { decideForegroundCheck, isCriticalManifest } from './updateRules';

jest.mock('@/data/telemetry/telemetry', () => ({ track: jest.fn() }));

const CRITICAL = { extra: { critical: true } };

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

it('calls a waiting listener once, at the last release', () => {
  const listener = jest.fn();
  const first = markOtaBusy();
  const second = markOtaBusy();
  onceOtaIdle(listener);
  first();
  first();
  expect([otaBusyCount(), listener.mock.calls.length]).toEqual([1, 0]);
  second();
  markOtaBusy()();
  expect(listener).toHaveBeenCalledTimes(1);
});

it('takes only the boolean true for critical', () => {
  const manifests = [CRITICAL, { extra: { critical: 'true' } }, { extra: null }, {}, null];
  expect(manifests.map(isCriticalManifest)).toEqual([true, false, false, false, false]);
});

describe('a critical update', () => {
  it('reloads when nobody holds the gate, also not one turn later', () => {
    tryAutoApplyCritical(true, CRITICAL);
    const release = markOtaBusy();
    jest.runAllTimers();
    expect(fakeUpdateService.reloadAsync).not.toHaveBeenCalled();
    release();

    tryAutoApplyCritical(true, CRITICAL);
    jest.runAllTimers();
    expect(fakeUpdateService.reloadAsync).toHaveBeenCalledTimes(1);
    expect(track).toHaveBeenCalledWith('ota_applied', { trigger: 'critical_auto' });
  });

  it('waits for the gate, again when another waiting listener takes it first', () => {
    const release = markOtaBusy();
    let releaseNext = () => {};
    onceOtaIdle(() => {
      releaseNext = markOtaBusy();
    });
    tryAutoApplyCritical(true, CRITICAL);
    release();
    jest.runAllTimers();
    expect(fakeUpdateService.reloadAsync).not.toHaveBeenCalled();
    releaseNext();
    jest.runAllTimers();
    expect(fakeUpdateService.reloadAsync).toHaveBeenCalledTimes(1);
  });
});

describe('the foreground check', () => {
  it('is throttled for 15 minutes', () => {
    expect(decideForegroundCheck(899_999, 0, true)).toEqual({ check: false, skip: 'throttled' });
    expect(decideForegroundCheck(900_000, 0, true)).toEqual({ check: true, skip: null });
    expect(decideForegroundCheck(900_000, 0, false)).toEqual({ check: false, skip: 'disabled' });
  });

  it('fetches what it finds, one check at a time, and recovers from a failure', async () => {
    const service = fakeUpdateService;
    let now = 0;
    const comeBack = async (at: number) => {
      now = at;
      setFakeAppState('background');
      setFakeAppState('active');
      await jest.advanceTimersByTimeAsync(0);
    };
    const uninstall = installOtaForegroundCheck(() => now);
    await comeBack(899_999);
    expect(service.checkForUpdateAsync).not.toHaveBeenCalled();

    service.checkForUpdateAsync.mockRejectedValueOnce(new Error('offline'));
    await comeBack(900_000);
    await comeBack(900_001);
    expect(service.checkForUpdateAsync).toHaveBeenCalledTimes(1);

    let finish = () => {};
    service.checkForUpdateAsync.mockResolvedValueOnce({ isAvailable: true });
    service.fetchUpdateAsync.mockReturnValueOnce(
      new Promise<void>((resolve) => {
        finish = resolve;
      }),
    );
    await comeBack(1_800_000);
    expect(service.fetchUpdateAsync).toHaveBeenCalledTimes(1);
    await comeBack(2_700_000);
    expect(service.checkForUpdateAsync).toHaveBeenCalledTimes(2);
    finish();
    await comeBack(2_700_001);
    await comeBack(2_700_002);
    expect(service.checkForUpdateAsync).toHaveBeenCalledTimes(3);

    uninstall();
    expect(fakeAppStateListenerCount()).toBe(0);
  });
});
