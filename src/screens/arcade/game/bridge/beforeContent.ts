import { brandFeatures } from '@/data/build/brands';

import { hostPlayerId, hostPlayerIdInjection } from './hostPlayer';

/** The whole script: who plays, the terms, the given parts in their order, and a closing value. */
export function composeBeforeContentInject(...parts: readonly unknown[]): string {
  const texts = parts.filter((part) => typeof part === 'string');
  const terms = brandFeatures.arcadeTermsOnce ? 'window.__vzkTermsHandled=true;' : '';
  return `${hostPlayerIdInjection(hostPlayerId())}${terms}${texts.join('')}true;`;
}
