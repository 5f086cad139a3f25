import { daysToReturn } from '@/data/account/deletion';
import { at } from '@/data/locale/arcadeCatalog';

/** Whoever has deleted their account reads that a sign-in takes it back, and until when. */
export function wayBackText(): string | null {
  const days = daysToReturn();
  // On the page about the deletion it is one line of a list.
  return days > 0 ? at('arcade.delete.whatGoesGrace', { days }).replace(/^· /, '') : null;
}
