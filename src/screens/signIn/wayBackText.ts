import { daysToReturn, readDeletionPending } from '@/data/account/deletion';
import { at } from '@/data/locale/arcadeCatalog';

/** Whoever has deleted their account reads that a sign-in takes it back, and until when. */
export function wayBackText(): string | null {
  const days = daysToReturn();
  return days > 0 ? (doubtText() ?? graceText(false, days)) : null;
}

/** For whoever can't know whether the request for the deletion has arrived. */
export const doubtText = (): string | null =>
  readDeletionPending()?.isDoubtful ? at('arcade.delete.doubtful', { days: daysToReturn() }) : null;

export const graceText = (isHereAlone: boolean, days: number): string =>
  graceLine(isHereAlone, days).replace(/^· /, '');

/** On the page about the deletion it is one line of a list. */
export const graceLine = (isHereAlone: boolean, days: number): string =>
  at(isHereAlone ? 'arcade.delete.whatGoesGraceHere' : 'arcade.delete.whatGoesGrace', { days });
