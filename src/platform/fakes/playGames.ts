import type { PlayGames } from '../playGames';

/** Absent, as on every device so far, until a test puts one in. */
export const fakePlayGames: { module: PlayGames | null } = { module: null };

export const loadPlayGames = (): PlayGames | null => fakePlayGames.module;
