/*
 * Gets the referrer text once per install, parses it and turns it into app-open properties. A
 * stored record comes first, then a planted text, then the platform's reader, which is asked at
 * most five times without an answer. What is stored is the raw text, parsed anew on each read, so
 * a change to the parsing also reaches installs that have settled.
 */
import { answerWithin } from '@/data/answerWithin';
import { clock } from '@/data/clock';
import { filledText, isRecord } from '@/data/http/jsonFields';
import { KV_KEYS, kvGet, kvGetJson, kvSet, kvSetJson } from '@/data/storage/kv';
import { installReferrerReader } from '@/platform/installReferrer';

import { formPairs } from './formPairs';
import { plantedValue } from './plantedValue';

/** The text that the store keeps of the link that led to the install. Asked for until it is known. */

export const INSTALL_ATTRIBUTION_PARAMS = [
  'utm_source',
  'utm_medium',
  'utm_campaign',
  'utm_content',
  'from',
  'pair_code',
] as const;
export const PARSE_ONLY_ATTRIBUTION_PARAMS = ['gclid', 'track'] as const;

type Param = (typeof INSTALL_ATTRIBUTION_PARAMS | typeof PARSE_ONLY_ATTRIBUTION_PARAMS)[number];

export type InstallAttribution = {
  /** Only its beginning. */
  referrer: string;
  /**
   * A name without a usable value is absent, never an empty text.
   */
  params: { [Name in Param]?: string };
  readMs: number;
  readStatus: 'value' | 'empty';
};

const ACCEPTED: ReadonlySet<string> = new Set([
  ...INSTALL_ATTRIBUTION_PARAMS,
  ...PARSE_ONLY_ATTRIBUTION_PARAMS,
]);
/**
 * The params utm_medium, utm_campaign and track are parsed but not reported on their own.
 */
const REPORTED = ['utm_source', 'utm_content', 'from', 'pair_code', 'gclid'] as const;

const REFERRER_MAX_LENGTH = 256;
const VALUE_MAX_LENGTH = 128;

export function parseInstallReferrer(text: string, readMs = 0): InstallAttribution {
  // Cut before it is split, so a pair that begins after character 256 is not seen.
  const referrer = text.slice(0, REFERRER_MAX_LENGTH);
  // Filtered before the pairs become an object, where the last one wins: a blank or overlong
  // repeat thus can't displace an earlier usable value.
  const usable = formPairs(referrer).filter(
    ([name, value]) => ACCEPTED.has(name) && value && value.length <= VALUE_MAX_LENGTH,
  );
  return {
    referrer,
    params: Object.fromEntries(usable),
    readMs,
    readStatus: referrer ? 'value' : 'empty',
  };
}

// --- reading

const MAX_ATTEMPTS = 5;
const READ_TIMEOUT_MS = 3000;

/** Stores the answer for good; the next launches find it there. */
function settle(referrer: string | null, readMs: number): InstallAttribution | null {
  // A null referrer means that it gave up, an empty one that the store had nothing to tell. Either
  // ends the asking.
  kvSetJson(KV_KEYS.installReferrer, {
    v: 2,
    referrer,
    readMs,
    readStatus: referrer ? 'value' : 'empty',
  });
  return referrer ? parseInstallReferrer(referrer, readMs) : null;
}

async function read(): Promise<InstallAttribution | null> {
  const stored = kvGetJson(KV_KEYS.installReferrer);
  if (isRecord(stored) && stored.v === 2) {
    const referrer = filledText(stored.referrer);
    return referrer ? parseInstallReferrer(referrer, Number(stored.readMs) || 0) : null;
  }
  const planted = filledText(plantedValue('e2eInstallReferrer'));
  // Settled without counting an attempt or asking the platform.
  if (planted) return settle(planted, 0);

  const attempts = Number(kvGet(KV_KEYS.installReferrerAttempts)) || 0;
  // The count is raised before each ask, so five launches ask and the sixth stops here.
  if (attempts >= MAX_ATTEMPTS) return settle(null, 0);
  const ask = installReferrerReader();
  // Returns before the count, so launches without a reader use up no attempts.
  if (!ask) return null;
  // Counted first, so that a read that takes the app down is not tried for ever.
  kvSet(KV_KEYS.installReferrerAttempts, String(attempts + 1));
  const startedMs = clock.now();
  // Late answers and answers that are not text both end as null and leave the record unwritten; a
  // later call asks again, within the attempts left.
  const answer = await answerWithin<unknown>(READ_TIMEOUT_MS, null, ask());
  // The clock may be set back during the read; the time is then 0, not negative.
  return typeof answer === 'string' ? settle(answer, Math.max(0, clock.now() - startedMs)) : null;
}

let pending: Promise<InstallAttribution | null> | null = null;

export function readInstallAttribution(): Promise<InstallAttribution | null> {
  // Callers during a read share it, so they spend one attempt together. It is cleared at the end,
  // and a later call goes by the store. A reader that fails gives null, with its attempt already
  // counted.
  pending ??= read()
    .catch(() => null)
    .finally(() => (pending = null));
  return pending;
}

// --- reporting

export function attributionAppOpenProps(
  attribution: InstallAttribution | null,
): Record<string, string> {
  if (!attribution) return {};
  const { referrer, params, readMs, readStatus } = attribution;
  const props: Record<string, string> = {
    referrer,
    install_referrer_read_ms: String(readMs),
    install_referrer_read_status: readStatus,
  };
  for (const name of REPORTED) {
    const value = params[name];
    if (value) props[name] = value;
  }
  return props;
}
