/** The pairs of a query text, with form encoding undone. A value with a broken escape stays as written. */
export function formPairs(query: string): [name: string, value: string][] {
  return query
    .split('&')
    .map((piece): [string, number] => [piece, piece.indexOf('=')])
    .filter(([, equals]) => equals > 0)
    .map(([piece, equals]) => [piece.slice(0, equals), decoded(piece.slice(equals + 1)).trim()]);
}

function decoded(value: string): string {
  try {
    return decodeURIComponent(value.replaceAll('+', ' '));
  } catch {
    return value;
  }
}
