import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';

import {
  peekAdjustDeferredDeeplinkRaw,
  subscribeAdjustDeferredDeeplink,
  whenAdjustAttributionArrives,
} from '@/data/attribution/adjustAttribution';
import type { AttributionRecord } from '@/data/attribution/attributionRecord';
import { attributionPayloadOf, buildAttributionDeliverJs } from './attribution';

/** A page may report one document twice, so the document itself remembers what it was told. */
const oncePerDocument = (mark: string, script: string): string =>
  `if(!document.${mark}){document.${mark}=true;${script}}true;`;

/**
 * Tells every document that the game's page loads where the install came from: once it has loaded, or as
 * soon as that is known. `documents` rises with each document.
 */
export function useAttributionDelivery(documents: number, send: (script: string) => void): void {
  const [attribution, setAttribution] = useState<AttributionRecord | null>(null);
  const link = useSyncExternalStore(subscribeAdjustDeferredDeeplink, peekAdjustDeferredDeeplinkRaw);
  const tell = useEffectEvent(send);

  useEffect(() => whenAdjustAttributionArrives(setAttribution), []);
  useEffect(() => {
    if (documents === 0 || !attribution) return;
    const script = buildAttributionDeliverJs('attribution', attributionPayloadOf(attribution));
    tell(oncePerDocument('__talvoAttributionTold', script));
  }, [documents, attribution]);
  useEffect(() => {
    if (documents === 0 || link === null) return;
    const script = buildAttributionDeliverJs('deeplink', { status: 'deferred', url: link });
    tell(oncePerDocument('__talvoDeepLinkTold', script));
  }, [documents, link]);
}
