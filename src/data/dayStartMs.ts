/** Midnight UTC of a day written as YYYY-MM-DD; NaN for anything else. */
export function dayStartMs(day: string): number {
  const ms = Date.parse(`${day}T00:00:00Z`);
  // Some engines read the 30th of February as a day in March.
  return Number.isFinite(ms) && new Date(ms).toISOString().startsWith(day) ? ms : NaN;
}
