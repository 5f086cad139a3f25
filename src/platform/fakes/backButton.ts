import { makeBackRow, withFrontRow } from '../backRow';

const row = makeBackRow();

/** Whether some listener dealt with the press. */
export const pressFakeBackButton = row.press;

export const { subscribeBackButton, subscribeFrontBackButton, useBackButton, useFrontBackButton } =
  withFrontRow(row.subscribe);
