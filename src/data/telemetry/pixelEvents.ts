/*
 * Declares pixel events in two tables, one for remix templates and one for showcases. An entry
 * hands defineEvent a slash-separated key and one string of space-separated property names. The
 * template entries pass through templateEvent, which sets the batch option, and those that also
 * need the page's own ids go through pageEvent first. The tables are built while the module loads,
 * so the helpers and the host list have to stand above them.
 */
import { defineEvent } from './eventDef';

/** Events that leave as pixels only; their senders take the key as it stands. */

/** What game pages may report of a template's life, and what the app itself adds to it: nothing so far. @uncalled */
export const SEED_PIXEL_PAGE_EVENTS = [
  'play_start',
  'play_30s',
  'round_end',
  'player_qualified',
  'remix_prompt',
  'remix_start',
] as const;
/**
 * Spread into the properties of every pageEvent entry, so a name added here is declared for
 * share_create too, which the page list above doesn't hold.
 */
export const SEED_PIXEL_HOST_PROPS: readonly string[] = [];

const templateEvent = (key: `Funnel/${string}/${string}`, props: string) =>
  defineEvent(key, props, { batch: 2 });

/**
 * The parts are joined with single spaces, and an empty host list adds no part: 'rounds_today'
 * becomes 'ldp_name artifact_id hook_id rounds_today'.
 */
const pageEvent = (key: `Funnel/${string}/${string}`, props: string) =>
  templateEvent(key, ['ldp_name artifact_id hook_id', props, ...SEED_PIXEL_HOST_PROPS].join(' '));

/**
 * Entries made with templateEvent get no ids added, which is why journey_seed_pixel_silent lists
 * ldp_name and artifact_id itself. Its name here also differs from the last part of its key.
 */
export const TEMPLATE_PIXEL_EVENTS = {
  play_start: pageEvent(
    'Funnel/Remix/Start/play_start',
    'remix_id remix_version load_ms content_arm',
  ),
  play_30s: pageEvent(
    'Funnel/Remix/Reach/play_30s',
    'remix_id remix_version load_ms content_arm rounds_so_far',
  ),
  round_end: pageEvent(
    'Funnel/Remix/End/round_end',
    'round_seq result duration_ms fail_streak remix_id remix_version',
  ),
  player_qualified: pageEvent('Funnel/Remix/Qualify/player_qualified', 'rounds_today'),
  remix_prompt: pageEvent(
    'Funnel/Remix/Show/remix_prompt',
    'trigger fail_streak round_seq suppressed',
  ),
  remix_start: pageEvent('Funnel/Remix/Open/remix_start', 'entry entry_ui remix_seq'),
  share_create: pageEvent(
    'Funnel/Remix/Create/share_create',
    'share_id remix_id remix_version share_medium via_intent video_autogen',
  ),
  publish: templateEvent('Funnel/Remix/Publish/publish', ''),
  identity_link: templateEvent('Funnel/Remix/Link/identity_link', 'prev_device_count'),
  session_start: templateEvent(
    'Funnel/Remix/Start/session_start',
    'days_since_first_touch entry_via',
  ),
  journey_seed_pixel_silent: templateEvent(
    'Funnel/Journey/Detect/seed_pixel_silent',
    'ldp_name artifact_id waited_ms',
  ),
};

/** @uncalled */
export const SHOWCASE_PIXEL_EVENTS = {
  showcase_impression: defineEvent(
    'Funnel/Showcase/View/showcase_impression',
    'slug rank genre feed_source',
    { batch: 2 },
  ),
  showcase_play_start: defineEvent(
    'Funnel/Showcase/Start/showcase_play_start',
    'slug from_tab orientation',
  ),
  showcase_play_30s: defineEvent('Funnel/Showcase/Reach/showcase_play_30s', 'slug foreground_ms', {
    batch: 2,
  }),
  showcase_remix_start: defineEvent('Funnel/Showcase/Open/showcase_remix_start', 'slug entry_ui', {
    batch: 2,
  }),
};
