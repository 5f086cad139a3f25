/** Gives a request up that has no answer in time: it would hold up all later ones. Rejects then. */
export async function cancelAfter<T>(
  timeoutMs: number,
  ask: (signal: AbortSignal) => Promise<T>,
): Promise<T> {
  const request = new AbortController();
  const giveUp = setTimeout(() => request.abort(), timeoutMs);
  try {
    return await ask(request.signal);
  } finally {
    clearTimeout(giveUp);
  }
}
