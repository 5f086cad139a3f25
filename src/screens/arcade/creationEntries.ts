import { brandFeatures } from '@/data/build/brands';

/** Whether the build hides every way to make a game. */
export const CREATION_ENTRIES_HIDDEN: boolean = true;

/** Whether this build offers to make a game: by its own entries, and by the hot grid's prompt. */
export const MAKE_ENTRIES_HIDDEN = CREATION_ENTRIES_HIDDEN || !brandFeatures.arcadeMakeEntry;
export const HOT_PROMPT_HIDDEN = !brandFeatures.arcadeMakeEntry;
