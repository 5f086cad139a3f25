/** Counts words that the gateway should not say, and warns at the first and at every 50th. */
export function createSightings(describe: (word: string, count: number) => string) {
  const counts = new Map<string, number>();
  return {
    note(word: string): void {
      const count = (counts.get(word) ?? 0) + 1;
      counts.set(word, count);
      if (count === 1 || count % 50 === 0) console.warn(describe(word, count));
    },
    /** The most frequent first. */
    report: (): { status: string; count: number }[] =>
      [...counts]
        .map(([status, count]) => ({ status, count }))
        .sort((a, b) => b.count - a.count || (a.status < b.status ? -1 : 1)),
    reset: (): void => counts.clear(),
  };
}
