/*
 * Follows the update row through an update's life: absent, downloading, ready and failed. Each
 * test puts a state into the fake update service and renders the row; pressing it then does
 * something different in each state. The gateway fake records requests, which shows when the size
 * is asked for.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { installFakeGateway } from '@/data/http/fakeGateway';
import { askedQuestions } from '@/platform/fakes/dialogs';
import { fakeUpdateService, setFakeUpdatesState } from '@/platform/fakes/updates';

import { ArcadeOtaRow } from './ArcadeOtaRow';
// Loaded ahead, or its loading would count as a test's time.
import './UpdateRow';

// The storage module stays real except for this one count.
jest.mock('@/data/storage/kv', () => ({
  ...jest.requireActual<object>('@/data/storage/kv'),
  kvBootKeyCount: () => 1,
}));

const BUNDLE = '/bundle';
const availableUpdate = {
  updateId: 'update-1',
  createdAt: new Date(0),
  manifest: { launchAsset: { url: `https://gateway.test${BUNDLE}` } },
};
/**
 * Half of the 2 MB that the gateway reports below, hence "1.0 MB / 2.0 MB · 50%" in the sheet.
 */
const downloading = { isUpdateAvailable: true, availableUpdate, downloadProgress: 0.5 };

let gateway: ReturnType<typeof installFakeGateway>;
// A fresh gateway for each test keeps the request counts from adding up.
beforeEach(() => {
  gateway = installFakeGateway();
  gateway.answer(BUNDLE, { headers: { 'content-length': String(2 * 1024 * 1024) } });
  jest.clearAllMocks();
});
afterEach(() => jest.restoreAllMocks());

const pressRow = () => fireEvent.press(screen.getByTestId('arcade-ota-row'));
/**
 * The row is already mounted when this is used, so the change runs inside act to let it render
 * again.
 */
const change = (state: Parameters<typeof setFakeUpdatesState>[0]) =>
  act(async () => setFakeUpdatesState(state));

test('nothing shows without an update', async () => {
  setFakeUpdatesState({});
  await render(<ArcadeOtaRow />);
  expect(screen.toJSON()).toBeNull();
});

test('a download opens the sheet, which alone asks for the size and goes when all is there', async () => {
  setFakeUpdatesState(downloading);
  await render(<ArcadeOtaRow />);
  expect(screen.getByText('50%')).toBeTruthy();
  // The row alone knows the percentage but must not cost a request; the size is fetched once the
  // sheet opens.
  expect(gateway.requestsTo(BUNDLE)).toHaveLength(0);
  await pressRow();
  expect(gateway.requestsTo(BUNDLE)).toHaveLength(1);
  expect(screen.getByText('1.0 MB / 2.0 MB · 50%')).toBeTruthy();
  expect(screen.getByText('update-1')).toBeTruthy();

  // With no progress known, no percentage may be left standing, neither in the row nor in the
  // sheet.
  await change({ ...downloading, downloadProgress: undefined });
  expect(screen.queryByText(/%/)).toBeNull();

  // The sheet closes by itself, but the row stays, and pressing it now asks a question instead of
  // opening the sheet.
  await change({ isUpdatePending: true, downloadedUpdate: availableUpdate });
  expect(screen.queryByTestId('arcade-update-sheet')).toBeNull();
  await pressRow();
  expect(askedQuestions).toHaveLength(1);
});

// The error outweighs the progress that is still set: a press starts the fetch again.
test('a failed download is tried again', async () => {
  setFakeUpdatesState({ ...downloading, downloadError: new Error('offline') });
  await render(<ArcadeOtaRow />);
  await pressRow();
  expect(fakeUpdateService.fetchUpdateAsync).toHaveBeenCalledTimes(1);
});
