/*
 * Gives null for the service and one constant state, so reading it never causes a render.
 */
import type { UpdateService, UpdatesState } from './updates';

export const updateService: UpdateService | null = null;

const nothingKnown: UpdatesState = {
  isUpdateAvailable: false,
  isUpdatePending: false,
  isDownloading: false,
};

export const useUpdatesState = (): UpdatesState => nothingKnown;
