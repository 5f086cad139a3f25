/*
 * Builds the checks that tell by its type whether a posted text is for the stage; a text that
 * yields no type matches none.
 */
import { readPageMessage } from './pageScript';

/** The messages that a page's stage takes itself. */
const isOfType =
  (...types: string[]) =>
  (text: string): boolean => {
    const type = readPageMessage(text, types)?.type;
    return types.some((known) => known === type);
  };

export const isNavigateBackMessage = isOfType('navigateBack');
export const isRemixHandoffMessage = isOfType('talvo:remix', 'dovexCta');
export const isHostLoginMessage = isOfType('dovexLogin');
