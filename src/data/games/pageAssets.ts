import { isPageAddress } from '@/data/build/env';

/** Finds what a page loads by reading its markup and scripts. Rough, and good enough to warm a cache. */

function resolve(text: string, base: string): string | null {
  try {
    const address = new URL(text, base).href;
    return isPageAddress(address) ? address : null;
  } catch {
    return null;
  }
}

const TAG = /<(link|script)\b(?:"[^"]*"|'[^']*'|[^'">])*>/gi;
const ATTRIBUTE = /([^\s"'=<>/]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s>]+)))?/g;

function attributesOf(tag: string): Map<string, string> {
  const attributes = new Map<string, string>();
  for (const [, name = '', double, single, bare] of tag.matchAll(ATTRIBUTE)) {
    const known = name.toLowerCase();
    if (!attributes.has(known)) attributes.set(known, double ?? single ?? bare ?? '');
  }
  return attributes;
}

/** The page's scripts, styles and preloads. Those fetched across origins are added to `corsOut`, too. */
export function discoverPageAssets(pageUrl: string, markup: string, corsOut: string[]): string[] {
  const assets = new Set<string>();
  for (const [tag, name = ''] of markup.matchAll(TAG)) {
    const attributes = attributesOf(tag.slice(name.length + 1));
    const read = (attribute: string) => attributes.get(attribute)?.toLowerCase() ?? '';
    const isLink = name.toLowerCase() === 'link';
    const rel = read('rel').split(/\s+/);
    if (isLink && !rel.some((word) => /^(preload|stylesheet|modulepreload)$/.test(word))) continue;

    const source = attributes.get(isLink ? 'href' : 'src');
    const address = source ? resolve(source, pageUrl) : null;
    if (!address) continue;
    assets.add(address);
    const isModule = isLink
      ? rel.includes('modulepreload') || /^(font|fetch)$/.test(read('as'))
      : read('type') === 'module';
    const isCors = isModule || attributes.has('crossorigin');
    if (isCors && !corsOut.includes(address)) corsOut.push(address);
  }
  return [...assets];
}

/** The neighbouring scripts that a bundled script loads later. */
export function discoverJsChunks(scriptUrl: string, text: string): string[] {
  const chunks = [...text.matchAll(/(["'])(\.\/[\w-]+\.js)\1/g)].map(([, , path = '']) =>
    resolve(path, scriptUrl),
  );
  return [...new Set(chunks.filter((address) => address !== null))];
}
