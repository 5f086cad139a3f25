/** How the rewarded screens write times, scores and names. */

export function formatClock(ms: number): string {
  // Part seconds are dropped, not rounded: 65,999 ms is 65 seconds and reads 1:05.
  const seconds = Math.floor(Math.max(0, ms) / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}

export function formatScore(score: number): string {
  // Taking the absolute value first cuts toward zero: -12.9 becomes 12, then -12, where flooring
  // it directly would give -13.
  const digits = String(Math.floor(Math.abs(score)));
  return (score < 0 ? '-' : '') + digits.replace(/\B(?=(\d{3})+$)/g, ',');
}

/**
 * Array.from splits by code point, so a character made of a surrogate pair stays whole.
 */
const firstCharacter = (text = ''): string => Array.from(text)[0] ?? '';

export function boardInitials(name: string): string {
  const [first, second] = name.split(/[\s_-]+/).filter((piece) => piece !== '');
  // With fewer than two pieces the untouched name is used, so "_max" gives "_" and not "M".
  const initials = second ? firstCharacter(first) + firstCharacter(second) : firstCharacter(name);
  return initials.toUpperCase();
}
