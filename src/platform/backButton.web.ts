import { useBackListener, type BackListener } from './backListener';
import { makeBackRow, withFrontRow } from './backRow';

/** Escape stands in for the phone's back button. */
const row = makeBackRow();

// An open modal window takes the key at the document, and then it never comes this far.
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape') row.press();
});

export const { subscribeBackButton, subscribeFrontBackButton } = withFrontRow(row.subscribe);

export const useBackButton = (listener: BackListener, enabled: boolean = true): void =>
  useBackListener(subscribeBackButton, listener, enabled);

export const useFrontBackButton = (listener: BackListener, enabled: boolean = true): void =>
  useBackListener(subscribeFrontBackButton, listener, enabled);
