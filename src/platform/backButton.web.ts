import { makeBackRow, withFrontRow } from './backRow';

/** Escape stands in for the phone's back button. */
const row = makeBackRow();

// An open modal window takes the key at the document, and then it never comes this far.
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape') row.press();
});

export const { subscribeBackButton, subscribeFrontBackButton, useBackButton, useFrontBackButton } =
  withFrontRow(row.subscribe);
