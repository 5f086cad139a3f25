/** The purchase in a game that a user left for the gems store, until that game's page takes it up again. */
export type GemsReturnTarget = { game: string; sku: string };

let waiting: GemsReturnTarget | null = null;

export function setGemsReturnTo(target: GemsReturnTarget): void {
  waiting = target;
}

/** Gives the target only to its own game, and only once. */
export function takeGemsReturnTo(game: string): GemsReturnTarget | null {
  if (waiting?.game !== game) return null;
  const target = waiting;
  waiting = null;
  return target;
}
