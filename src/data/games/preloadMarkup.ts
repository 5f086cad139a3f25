import { isPageAddress } from '@/data/build/env';

/** Pages that show nothing and run nothing: they only tell the web view what will be needed. */

const escapeAttribute = (text: string): string =>
  text.replaceAll('&', '&amp;').replaceAll('"', '&quot;').replaceAll('<', '&lt;');

function hintPage(addresses: readonly string[], attributesOf: (address: string) => string): string {
  const links = [...new Set(addresses)]
    .filter(isPageAddress)
    .map((address) => `<link ${attributesOf(address)} href="${escapeAttribute(address)}">`);
  return `<!doctype html><html><head><meta charset="utf-8">${links.join('')}</head><body></body></html>`;
}

export const preconnectHtml = (origins: readonly string[]): string =>
  hintPage(origins, () => 'rel="preconnect" crossorigin');

export const prefetchHtml = (
  addresses: readonly string[],
  corsAddresses: readonly string[] = [],
): string =>
  hintPage(addresses, (address) =>
    corsAddresses.includes(address) ? 'rel="prefetch" crossorigin' : 'rel="prefetch"',
  );
