/** Which of the user-journey tracks an install belongs to, judged from one signal about where it came from. */

export const UJM_TRACKS = [
  'ujmremix',
  'ujmgallery',
  'ujmmusic',
  'ujmshowcase',
  'ujmarcade',
  'ujmgift',
] as const;
/**
 * The order carries meaning: the baseline rules are laid out field by field in it, and the first
 * match wins.
 */
export const UJM_RULE_LAYER_ORDER = ['network', 'campaign', 'adgroup', 'creative'] as const;

export type TrackSource = 'deeplink' | 'adjust' | 'referrer';
type TextField = (typeof UJM_RULE_LAYER_ORDER)[number] | 'utm_source' | 'utm_content';

export type TrackSignal = {
  source: TrackSource;
  /** Named outright by a link. */
  track?: string;
  /**
   * Looked at only when `track` holds a valid name.
   */
  template?: string;
} & { [Name in TextField]?: string };

export type TrackRule = {
  track: string;
  field: TextField;
  op: 'equals' | 'prefix' | 'contains';
  value: string;
};

export type TrackRuleset = {
  version: number;
  defaultTrack: string;
  /** How campaigns are named; it counts once the status is "final". */
  naming: { owner: string; status: string; pattern: string };
  /** The first one that matches decides. */
  rules: readonly TrackRule[];
};

/**
 * Four fields times six tracks make 24 rules, with all tracks tried on the network before the
 * campaign is looked at. While the naming status isn't "final", the pattern takes no part in
 * decisions.
 */
export const BASELINE_TRACK_RULESET: TrackRuleset = {
  version: 4,
  defaultTrack: 'default',
  naming: {
    owner: 'ad-ops',
    status: 'placeholder',
    pattern: 'vesk_<track>_<geo>_<creative>_<variant>',
  },
  rules: UJM_RULE_LAYER_ORDER.flatMap((field) =>
    UJM_TRACKS.map((track) => ({ track, field, op: 'contains' as const, value: track })),
  ),
};

export type ResolvedTrack = {
  track: string;
  source: TrackSource | 'default';
  /**
   * Tells which step decided, for example "deeplink_param", "rule:network contains ujmremix",
   * "default" or "random_assign".
   */
  matchedRule: string;
  template?: string;
  creativeType?: string;
  latencyMs: number;
  rulesetVersion: number;
  /** The paid placement that no rule knew. */
  unmatched?: { campaign?: string; network?: string; source: TrackSource };
};

const MAX_LENGTH = 128;

/**
 * Empty text becomes undefined, so that the spreads below can leave the field out.
 */
const cut = (text?: string): string | undefined => text?.slice(0, MAX_LENGTH) || undefined;
const comparable = (text = ''): string => text.trim().toLowerCase().slice(0, MAX_LENGTH);

/**
 * Names have 1 to 32 characters and begin with a letter: " Gift " becomes "gift", while "1st"
 * gives null.
 */
export function normalizeTrackName(value: unknown): string | null {
  const name = typeof value === 'string' ? value.trim().toLowerCase() : '';
  return /^[a-z][a-z0-9_-]{0,31}$/.test(name) ? name : null;
}

/** Reads the track out of a campaign's name, by a pattern such as "brand_<track>_<geo>". */
export function parseNamingTrack(text: unknown, pattern: string): string | null {
  const places = pattern.toLowerCase().split('_');
  const parts = typeof text === 'string' ? comparable(text).split('_') : [];
  // A place in angle brackets takes any part that is there, a plain one has to be equal, and parts
  // beyond the pattern are ignored. The split goes by underscore, so a track can't contain one:
  // "vesk_big_gift_us_c1_v1" is read as "big".
  const fits = places.every((place, index) =>
    /^<.*>$/.test(place) ? parts[index] !== undefined : parts[index] === place,
  );
  // Without a <track> place the index is -1, the part is undefined, and the result is null.
  return fits ? normalizeTrackName(parts[places.indexOf('<track>')]) : null;
}

function matches({ field, op, value }: TrackRule, signal: TrackSignal): boolean {
  const text = comparable(signal[field]);
  const wanted = value.toLowerCase();
  // Without this, a rule with an empty value would match a field that is missing, as every text
  // contains the empty one.
  if (!text) return false;
  if (op === 'equals') return text === wanted;
  return op === 'prefix' ? text.startsWith(wanted) : text.includes(wanted);
}

/**
 * Tries the surest evidence first: a track named by a link, then the campaign's naming, then the
 * rules, and at last the default. It keeps no state, so it can judge a late attribution just as
 * well.
 */
export function decideTrack(
  signal: TrackSignal | null,
  ruleset: TrackRuleset,
  elapsedMs: number,
): ResolvedTrack {
  const { version: rulesetVersion, naming, rules } = ruleset;
  const common = { latencyMs: Math.max(0, Math.round(elapsedMs)), rulesetVersion };
  const byDefault = {
    ...common,
    track: ruleset.defaultTrack,
    source: 'default',
    matchedRule: 'default',
  } as const;
  if (!signal) return byDefault;

  const { source, network } = signal;
  const creativeType = cut(signal.creative);
  const creative = creativeType ? { creativeType } : {};
  const decided = (track: string, matchedRule: string): ResolvedTrack => ({
    ...common,
    ...creative,
    track,
    source,
    matchedRule,
  });

  // A name that isn't valid doesn't end the search; the later steps still get their turn.
  const named = normalizeTrackName(signal.track);
  if (named) {
    const template = normalizeTrackName(signal.template);
    return { ...decided(named, 'deeplink_param'), ...(template && { template }) };
  }
  if (naming.status === 'final') {
    const track = parseNamingTrack(signal.campaign || signal.utm_content, naming.pattern);
    if (track) return decided(track, `naming:${naming.pattern}`);
  }
  for (const rule of rules) {
    // A rule whose own track is no valid name is skipped, even if its text would match.
    const track = normalizeTrackName(rule.track);
    if (track && matches(rule, signal)) {
      return decided(track, `rule:${rule.field} ${rule.op} ${rule.value}`);
    }
  }

  const campaign = cut(signal.campaign || signal.utm_content);
  // A network alone doesn't count as paid. Such an outcome has no `unmatched`, which leaves it
  // open to the random draw.
  const isPaid = campaign || signal.adgroup || signal.creative;
  const unmatched = {
    ...(campaign && { campaign }),
    ...(network && { network: cut(network) }),
    source,
  };
  // The outcome's source stays "default" here; who sent the signal is told only by `unmatched`.
  return { ...byDefault, ...creative, ...(isPaid && { unmatched }) };
}

// --- installs that nothing is known of

export const RANDOM_FALLBACK_ENABLED: boolean = true;
export const RANDOM_FALLBACK_TRACKS: readonly string[] = UJM_TRACKS;
export const RANDOM_FALLBACK_BLOCKED_PLATFORMS: readonly string[] = ['ios'];
/**
 * Stored with the decision and compared again at later starts, so a new text would make earlier
 * draws look like ordinary decisions.
 */
export const RANDOM_ASSIGN_RULE = 'random_assign';

/**
 * Changes only the track and the matched rule. The source stays "default", so the rule is the one
 * sign of a draw.
 */
export function applyRandomFallback(
  outcome: ResolvedTrack,
  random: () => number,
  platform = 'android',
): ResolvedTrack {
  const isUndecided =
    outcome.source === 'default' && outcome.matchedRule === 'default' && !outcome.unmatched;
  const isAllowed =
    RANDOM_FALLBACK_ENABLED && !RANDOM_FALLBACK_BLOCKED_PLATFORMS.includes(platform);
  if (!isUndecided || !isAllowed) return outcome;
  const last = RANDOM_FALLBACK_TRACKS.length - 1;
  // A random value of 0.5 gives index 3, "ujmshowcase". The upper bound matters if random()
  // returns 1, which would point past the end.
  const index = Math.min(last, Math.floor(random() * RANDOM_FALLBACK_TRACKS.length));
  const track = RANDOM_FALLBACK_TRACKS[index];
  // With an empty list the index is -1, and the outcome is kept.
  return track ? { ...outcome, track, matchedRule: RANDOM_ASSIGN_RULE } : outcome;
}

/** The enabled template of that name, else the fallback. @uncalled */
export function templateIdForTrack(
  name: unknown,
  templates: readonly { id: string; enabled: boolean }[],
  fallback: string,
): string {
  // An invalid name becomes null, which equals no id, so the fallback is returned. Ids are
  // compared as they are, so one with capitals is never found.
  const wanted = normalizeTrackName(name);
  return templates.find(({ id, enabled }) => enabled && id === wanted)?.id ?? fallback;
}
