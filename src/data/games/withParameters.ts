/**
 * Adds parameters such as "a=1&b=2" before the fragment, unless what stands there has them already: the
 * first of them, whatever its value, unless the caller brings a test of its own.
 */
export function withParameters(
  address: string,
  parameters: string,
  hasThem: (base: string) => boolean = (base) => hasFirstOf(parameters, base),
): string {
  const hash = address.indexOf('#');
  const base = hash < 0 ? address : address.slice(0, hash);
  if (hasThem(base)) return address;
  return `${base}${base.includes('?') ? '&' : '?'}${parameters}${address.slice(base.length)}`;
}

function hasFirstOf(parameters: string, base: string): boolean {
  const first = parameters.slice(0, parameters.indexOf('=') + 1);
  return base.includes(`?${first}`) || base.includes(`&${first}`);
}
