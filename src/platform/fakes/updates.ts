/*
 * Gives the update service as mocks and its state as a value that a test sets. The two aren't
 * linked: calling a mock changes no state, only setFakeUpdatesState does, and that renders the
 * components using the hook anew.
 */
import { useSyncExternalStore } from 'react';

import type { UpdateService, UpdatesState } from '../updates';

const nothingKnown: UpdatesState = {
  isUpdateAvailable: false,
  isUpdatePending: false,
  isDownloading: false,
};
let state = nothingKnown;
const listeners = new Set<() => void>();

export function setFakeUpdatesState(next: Partial<UpdatesState>): void {
  // Starts from nothingKnown, not from the last state: setting isUpdatePending after isDownloading
  // turns isDownloading false again. The new object is also what tells React that something
  // changed.
  state = { ...nothingKnown, ...next };
  listeners.forEach((listener) => listener());
}

export const fakeUpdateService = {
  isEnabled: true,
  updateId: null as unknown,
  runtimeVersion: null as unknown,
  isEmbeddedLaunch: null as unknown,
  checkForUpdateAsync: jest.fn(async () => ({ isAvailable: false })),
  fetchUpdateAsync: jest.fn(async (): Promise<unknown> => ({})),
  reloadAsync: jest.fn(async () => {}),
};

export const updateService: UpdateService | null = fakeUpdateService;

export function useUpdatesState(): UpdatesState {
  return useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => state,
  );
}
