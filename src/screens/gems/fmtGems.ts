/** A count of gems as the store shows it: 1,234,567 in every language. */
export const fmtGems = (gems: number): string =>
  String(Math.max(0, Math.trunc(gems))).replace(/\B(?=(\d{3})+$)/g, ',');
