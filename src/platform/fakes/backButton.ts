import { useBackListener, type BackListener } from '../backListener';
import { makeBackRow, withFrontRow } from '../backRow';

const row = makeBackRow();

/** Whether some listener dealt with the press. */
export const pressFakeBackButton = row.press;

export const { subscribeBackButton, subscribeFrontBackButton } = withFrontRow(row.subscribe);

export const useBackButton = (listener: BackListener, enabled: boolean = true): void =>
  useBackListener(subscribeBackButton, listener, enabled);

export const useFrontBackButton = (listener: BackListener, enabled: boolean = true): void =>
  useBackListener(subscribeFrontBackButton, listener, enabled);
