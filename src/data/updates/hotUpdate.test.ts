import { act, renderHook } from '@testing-library/react-native';

import { track } from '@/data/telemetry/telemetry';
import { askedQuestions } from '@/platform/fakes/dialogs';
import { fakeUpdateService, setFakeUpdatesState } from '@/platform/fakes/updates';

import { asHotState, fmtBytes, useHotUpdateSignal, useHotUpdateSizeProbe } from './hotUpdate';
import { confirmHotUpdateReload, manualRetryHotUpdate } from './updateChoices';

jest.mock('@/data/telemetry/telemetry', () => ({ track: jest.fn() }));
jest.mock('@/data/storage/kv', () => ({
  ...jest.requireActual<object>('@/data/storage/kv'),
  kvBootKeyCount: () => 1,
}));

const manifestAt = (url: string) => ({ launchAsset: { url } });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  fakeUpdateService.isEnabled = true;
  askedQuestions.length = 0;
});

it.each([
  [0, '0 B'],
  [1023, '1023 B'],
  [1024, '1 KB'],
  [1536, '2 KB'],
  [1048576, '1.0 MB'],
  [3600000, '3.4 MB'],
  [-5, '0 B'],
])('writes %d bytes as %s', (bytes, text) => {
  expect(fmtBytes(bytes)).toBe(text);
});

describe('the signal', () => {
  it.each([
    [{}, 'none'],
    [{ isUpdateAvailable: true }, 'downloading'],
    [{ isUpdateAvailable: true, downloadError: new Error('offline') }, 'failed'],
    [{ isDownloading: true, isUpdateAvailable: true, downloadError: new Error('') }, 'downloading'],
    [{ isUpdatePending: true, isDownloading: true }, 'ready'],
  ])('reads %j as %s', async (service, state) => {
    setFakeUpdatesState(service);
    const { result } = await renderHook(() => useHotUpdateSignal());
    expect(result.current).toMatchObject({ state, real: state, simulated: false });
  });

  it('prefers the downloaded update and limits the progress', async () => {
    const createdAt = new Date(0);
    const availableUpdate = { createdAt, updateId: 'b', manifest: manifestAt('https://b') };
    setFakeUpdatesState({ availableUpdate, downloadProgress: 1.2 });
    const { result } = await renderHook(() => useHotUpdateSignal());
    expect(result.current).toMatchObject({ progress: 1, launchAssetUrl: 'https://b' });

    const downloadedUpdate = { createdAt, updateId: 'a', manifest: manifestAt('') };
    await act(async () => setFakeUpdatesState({ availableUpdate, downloadedUpdate }));
    expect(result.current).toMatchObject({
      progress: null,
      updateInfo: { updateId: 'a' },
      launchAssetUrl: 'https://b',
    });
  });

  it('simulates a download that never ends, and stops its timer', async () => {
    expect(asHotState('none')).toBeNull();
    const { result, rerender } = await renderHook(
      (state: 'downloading' | 'ready') => useHotUpdateSignal(state),
      { initialProps: 'downloading' },
    );
    expect(result.current).toMatchObject({ simulated: true, progress: 0.05, launchAssetUrl: null });
    await act(async () => jest.advanceTimersByTime(350 * 21));
    expect(result.current.progress).toBeCloseTo(0.995);
    await act(async () => jest.advanceTimersByTime(350));
    expect(result.current.progress).toBe(0.12);

    await rerender('ready');
    await act(async () => jest.advanceTimersByTime(350));
    expect(result.current).toMatchObject({ state: 'ready', progress: 0.05 });
  });
});

describe('the size probe', () => {
  type Props = { open: boolean; simulated?: boolean; url: string | null };
  const fetchMock = jest.fn<Promise<Response>, [string, RequestInit]>();
  const answer = (length?: string, status = 200) =>
    fetchMock.mockResolvedValueOnce(
      new Response(null, { status, headers: length ? { 'content-length': length } : {} }),
    );
  const probe = (initialProps: Props) =>
    renderHook((p: Props) => useHotUpdateSizeProbe(p.open, p.simulated ?? false, p.url), {
      initialProps,
    });
  /** A request that ends only when it is cancelled. */
  const hang = () =>
    fetchMock.mockImplementationOnce(
      (_url, { signal }) =>
        new Promise((_resolve, reject) =>
          signal?.addEventListener('abort', () => reject(new Error('cancelled'))),
        ),
    );
  const realFetch = globalThis.fetch;

  beforeEach(() => {
    fetchMock.mockReset();
    globalThis.fetch = fetchMock as typeof fetch;
  });
  afterAll(() => {
    globalThis.fetch = realFetch;
  });

  it('asks once for each address, and only while the sheet is open', async () => {
    answer('2048');
    const { result, rerender } = await probe({ open: false, url: 'https://a' });
    expect(fetchMock).not.toHaveBeenCalled();
    await rerender({ open: true, url: 'https://a' });
    expect(result.current).toBe(2048);
    await rerender({ open: false, url: 'https://a' });
    await rerender({ open: true, url: 'https://a' });
    expect(fetchMock.mock.calls).toEqual([
      ['https://a', expect.objectContaining({ method: 'HEAD' })],
    ]);

    hang();
    await rerender({ open: true, url: 'https://b' });
    expect(result.current).toBeNull();
    expect(fetchMock).toHaveBeenCalledTimes(2);
  });

  it.each([
    [undefined, 200, 1],
    ['0', 200, 1],
    ['153', 404, 2],
  ])('knows no size from length %s with status %d', async (length, status, requests) => {
    answer(length, status);
    answer(length, status);
    const { result, rerender } = await probe({ open: true, url: 'https://a' });
    await rerender({ open: false, url: 'https://a' });
    await rerender({ open: true, url: 'https://a' });
    expect(result.current).toBeNull();
    expect(fetchMock).toHaveBeenCalledTimes(requests);
  });

  it('gives up after 5 s and asks again at the next opening', async () => {
    hang();
    const { result, rerender, unmount } = await probe({ open: true, url: 'https://a' });
    const signal = fetchMock.mock.calls[0]?.[1].signal;
    await act(async () => jest.advanceTimersByTime(4999));
    expect(signal?.aborted).toBe(false);
    await act(async () => jest.advanceTimersByTime(1));
    expect(signal?.aborted).toBe(true);

    await rerender({ open: false, url: 'https://a' });
    answer('10');
    await rerender({ open: true, url: 'https://a' });
    expect(result.current).toBe(10);

    hang();
    await rerender({ open: true, url: 'https://b' });
    await unmount();
    expect(fetchMock.mock.calls[2]?.[1].signal?.aborted).toBe(true);
  });

  it('has a fixed size for a simulated update', async () => {
    const { result, rerender } = await probe({ open: false, simulated: true, url: null });
    expect(result.current).toBeNull();
    await rerender({ open: true, simulated: true, url: null });
    expect(result.current).toBe(3600000);
    expect(fetchMock).not.toHaveBeenCalled();
  });
});

describe('the user decides', () => {
  it('reloads after "Restart" and records it', () => {
    const onNoReload = jest.fn();
    fakeUpdateService.reloadAsync.mockRejectedValueOnce(new Error('busy'));
    confirmHotUpdateReload(false, onNoReload);
    expect(askedQuestions[0]).toMatchObject({ title: 'Update ready', no: 'Later', yes: 'Restart' });
    askedQuestions[0]?.answer(true);
    expect(track).toHaveBeenCalledWith('ota_applied', { trigger: 'user_confirm' });
    expect(fakeUpdateService.reloadAsync).toHaveBeenCalledTimes(1);
    expect(onNoReload).not.toHaveBeenCalled();
  });

  it.each([
    ['the user says later', true, false, false],
    ['updates are off', false, false, true],
    ['it is simulated', true, true, true],
  ])('does not reload when %s', (_case, enabled, simulated, yes) => {
    const onNoReload = jest.fn();
    fakeUpdateService.isEnabled = enabled;
    confirmHotUpdateReload(simulated, onNoReload);
    askedQuestions[0]?.answer(yes);
    expect(onNoReload).toHaveBeenCalledTimes(1);
    expect(fakeUpdateService.reloadAsync).not.toHaveBeenCalled();
    expect(track).not.toHaveBeenCalled();
  });

  it('fetches again on request, unless simulated', () => {
    manualRetryHotUpdate(true);
    expect(fakeUpdateService.fetchUpdateAsync).not.toHaveBeenCalled();
    manualRetryHotUpdate(false);
    expect(fakeUpdateService.fetchUpdateAsync).toHaveBeenCalledTimes(1);
  });
});
