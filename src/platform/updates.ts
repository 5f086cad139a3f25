import * as Updates from 'expo-updates';

export type UpdateDescription = {
  updateId?: string;
  createdAt: Date;
  /** The manifest as the maker wrote it. */
  manifest?: unknown;
};

export type UpdatesState = {
  isUpdateAvailable: boolean;
  isUpdatePending: boolean;
  isDownloading: boolean;
  downloadError?: Error;
  downloadProgress?: number;
  availableUpdate?: UpdateDescription;
  downloadedUpdate?: UpdateDescription;
};

export type UpdateService = {
  readonly isEnabled: boolean;
  readonly updateId: unknown;
  readonly runtimeVersion: unknown;
  readonly isEmbeddedLaunch: unknown;
  checkForUpdateAsync(): Promise<{ isAvailable: boolean }>;
  fetchUpdateAsync(): Promise<unknown>;
  reloadAsync(): Promise<void>;
};

/** Over-the-air updates of the app's own code; null where the app has no such service. */
export const updateService: UpdateService | null = Updates;

export const useUpdatesState: () => UpdatesState = Updates.useUpdates;
