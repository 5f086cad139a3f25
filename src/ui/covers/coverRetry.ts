/** When a cover that failed to load is tried again. */
export const MAX_COVER_RETRIES = 5;
export const COVER_RETRY_BASE_MS = 1000;

/** The retries begun for one image address, and whether its latest try failed. */
export type CoverLoadState = { readonly attempt: number; readonly failed: boolean };

// The steps below give an unchanged state back as the same record: screens compare by identity.
export const initialCoverLoad: CoverLoadState = { attempt: 0, failed: false };

export function retryDelayMs(attempt: number): number | null {
  if (!Number.isInteger(attempt) || attempt < 1 || attempt > MAX_COVER_RETRIES) return null;
  return COVER_RETRY_BASE_MS * 2 ** (attempt - 1);
}

export const onCoverError = (state: CoverLoadState): CoverLoadState =>
  state.failed ? state : { attempt: state.attempt, failed: true };

export const onCoverLoaded = (state: CoverLoadState): CoverLoadState =>
  state.attempt !== 0 || state.failed ? initialCoverLoad : state;

export const canRetry = (state: CoverLoadState): boolean =>
  state.failed && state.attempt < MAX_COVER_RETRIES;

export const beginRetry = (state: CoverLoadState): CoverLoadState => ({
  attempt: state.attempt + 1,
  failed: false,
});

/**
 * The network is back: tries that it may have spoiled don't count. A new try has another number than the one
 * before, or the picture would not be loaded anew.
 */
export const onNetworkBack = (state: CoverLoadState): CoverLoadState =>
  state.failed || state.attempt > 0
    ? { attempt: state.attempt === 1 ? 2 : 1, failed: false }
    : state;

export const nextRetryDelay = (state: CoverLoadState): number | null =>
  canRetry(state) ? retryDelayMs(state.attempt + 1) : null;
