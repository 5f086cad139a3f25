// Nothing calls this yet: a build for developers will.
import { decodeOrKeep } from '@/data/decodeOrKeep';

/** A developer's link that asks for a rewarded ad. */
export function parseAdsDevUrl(url: string): { placement: string } | null {
  const match = /^[a-z.]+:\/\/dev\/ads\/rewarded(?:\?(.*))?$/i.exec(url);
  if (!match) return null;
  const prefix = 'placement=';
  const item = match[1]?.split('&').find((part) => part.startsWith(prefix));
  return { placement: item === undefined ? 'revive' : decodeOrKeep(item.slice(prefix.length)) };
}
