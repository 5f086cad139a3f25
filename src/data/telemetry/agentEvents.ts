/*
 * Builds one table of event definitions, each made by defineEvent when the module loads. A
 * definition joins a three-part path, a space-separated list of field names and, for many, options
 * that refer back to those fields. Callers reach a definition by its key in the table, while the
 * path is written out separately: thread_action stands for "Feature/Thread/Action", but
 * apk_update_check for "Update/Package/Check". Neither can be worked out from the other, so
 * renaming one leaves the other as it was.
 */
import { defineEvent } from './eventDef';

/** The events of the coding-agent brand. The arcade app records none of them. */

const recommended = 'recommended';
/**
 * Marks the fields an event hinges on: the step of a journey, the stage of a failure, the product
 * of a purchase, the reason of a failed run. Fields with no entry under levels carry neither word.
 * As a const without a type annotation it keeps the literal type "required", where a let would
 * widen to string.
 */
const required = 'required';

/**
 * The field list and the options must agree: subIdFrom names one field of the same event's list,
 * and so does each key under levels. In turn_send_fail the list is "kind stage err_code": the
 * sub-id comes from stage, which is required, err_code is recommended, and kind has no level. The
 * two options are independent, as approval_decision takes its sub-id from decision but gives a
 * level to kind. Events that carry only measures, such as duration_ms or count, have no subIdFrom.
 * TypeScript rejects a key written twice, but not a path used twice; at present each path occurs
 * once.
 */
export const AGENT_EVENTS = {
  // --- the first journey
  journey_enter: defineEvent('Funnel/Journey/Enter', 'track entry', { subIdFrom: 'track' }),
  journey_step: defineEvent('Funnel/Journey/Step', 'track step step_ms', {
    subIdFrom: 'step',
    levels: { step: required },
  }),
  journey_done: defineEvent('Funnel/Journey/Done', 'track total_ms', { subIdFrom: 'track' }),
  journey_skip: defineEvent('Funnel/Journey/Skip', 'track step', { subIdFrom: 'step' }),
  journey_login_open: defineEvent('Funnel/Journey/LoginOpen', 'track step', { subIdFrom: 'step' }),
  journey_make_cta: defineEvent('Funnel/Journey/MakeClick', 'track', { subIdFrom: 'track' }),
  journey_revise_send: defineEvent('Funnel/Journey/ReviseSend', 'track round', {
    subIdFrom: 'track',
  }),
  journey_stall: defineEvent('Funnel/Journey/Stall', 'track step waited_ms', { subIdFrom: 'step' }),
  journey_retry: defineEvent('Funnel/Journey/Retry', 'track step attempt', { subIdFrom: 'step' }),
  journey_heal: defineEvent('Funnel/Journey/Heal', 'track step outcome', { subIdFrom: 'outcome' }),
  journey_notify_local: defineEvent('Funnel/Journey/NotifyLocal', 'track delay_ms', {
    subIdFrom: 'track',
  }),
  journey_return_card: defineEvent('Funnel/Journey/ReturnCard', 'track action', {
    subIdFrom: 'action',
  }),
  journey_play_end: defineEvent('Funnel/Journey/PlayEnd', 'track play_ms', { subIdFrom: 'track' }),
  journey_suggest_tap: defineEvent('Funnel/Journey/SuggestTap', 'track position', {
    subIdFrom: 'track',
    batch: 2,
  }),
  journey_nudge_show: defineEvent('Funnel/Journey/NudgeShow', 'track nudge', {
    subIdFrom: 'nudge',
    batch: 2,
  }),
  journey_seed_select: defineEvent('Funnel/Journey/SeedSelect', 'track seed', {
    subIdFrom: 'seed',
    batch: 2,
  }),
  ftue_complete: defineEvent('Funnel/Ftue/Complete', 'total_ms'),
  landing_route: defineEvent('Funnel/Landing/Route', 'route source', { subIdFrom: 'route' }),
  landing_route_drop: defineEvent('Funnel/Landing/RouteDrop', 'reason', { subIdFrom: 'reason' }),
  publish_resume: defineEvent('Funnel/Publish/Resume', 'outcome', { subIdFrom: 'outcome' }),
  first_send: defineEvent('Funnel/FirstTurn/Send', 'since_install_ms'),
  first_delivery_seen: defineEvent('Funnel/FirstTurn/Deliver', 'since_install_ms'),

  // --- desks and plans
  desk_connect_started: defineEvent('Funnel/DeskConnect/Start', 'source', { subIdFrom: 'source' }),
  desk_online: defineEvent('Funnel/DeskConnect/Online', 'duration_ms'),
  desk_connect_fail: defineEvent('Funnel/DeskConnect/Fail', 'stage err_code', {
    subIdFrom: 'stage',
    levels: { stage: required },
  }),
  paywall_view: defineEvent('Funnel/Paywall/View', 'source', {
    subIdFrom: 'source',
    levels: { source: recommended },
  }),
  purchase_start: defineEvent('Funnel/Purchase/Start', 'product_id', {
    subIdFrom: 'product_id',
    levels: { product_id: required },
  }),
  purchase_success: defineEvent('Funnel/Purchase/Success', 'product_id duration_ms', {
    subIdFrom: 'product_id',
    levels: { product_id: required },
  }),
  purchase_fail: defineEvent('Funnel/Purchase/Fail', 'product_id err_code', {
    subIdFrom: 'product_id',
    levels: { product_id: required, err_code: recommended },
  }),
  saver_apply: defineEvent('Funnel/Saver/Apply', 'mode', { subIdFrom: 'mode' }),
  quota_exhausted: defineEvent('Funnel/Quota/Exhaust', 'plan', { subIdFrom: 'plan' }),
  store_unavailable_view: defineEvent('Funnel/Store/Unavailable', 'reason', {
    subIdFrom: 'reason',
  }),

  // --- accounts
  login_fail_reason: defineEvent('Auth/Login/FailReason', 'reason', { subIdFrom: 'reason' }),
  logout: defineEvent('Auth/Logout/Done', 'source', { subIdFrom: 'source' }),
  code_resend: defineEvent('Auth/LoginCode/Resend', 'method attempt', { subIdFrom: 'method' }),
  platform_auth_ok: defineEvent('Auth/PlatformAuth/Success', 'duration_ms'),
  platform_auth_fail: defineEvent('Auth/PlatformAuth/Fail', 'err_code', { subIdFrom: 'err_code' }),

  // --- threads and turns
  thread_init: defineEvent('Session/ThreadInit/Start', 'source', { subIdFrom: 'source' }),
  thread_init_paint: defineEvent('Session/ThreadInit/Paint', 'duration_ms'),
  thread_init_ack: defineEvent('Session/ThreadInit/Ack', 'duration_ms'),
  thread_init_fail: defineEvent('Session/ThreadInit/Fail', 'err_code', {
    subIdFrom: 'err_code',
    levels: { err_code: recommended },
  }),
  thread_open_fail: defineEvent('Session/ThreadOpen/Fail', 'err_code', {
    subIdFrom: 'err_code',
    levels: { err_code: recommended },
  }),
  thread_resume: defineEvent('Session/ThreadResume/Done', 'away_ms'),
  turn_send_start: defineEvent('Turn/Send/Start', 'kind attachments', { subIdFrom: 'kind' }),
  turn_send_ok: defineEvent('Turn/Send/Success', 'kind duration_ms', { subIdFrom: 'kind' }),
  turn_send_fail: defineEvent('Turn/Send/Fail', 'kind stage err_code', {
    subIdFrom: 'stage',
    levels: { stage: required, err_code: recommended },
  }),
  turn_fail_dropped: defineEvent('Turn/FailedTurn/Drop', 'reason', { subIdFrom: 'reason' }),
  turn_fail_resend: defineEvent('Turn/FailedTurn/Resend', 'attempt', { subIdFrom: 'attempt' }),
  turn_fail_shown: defineEvent('Turn/FailedTurn/Show', 'reason', { subIdFrom: 'reason' }),
  turn_failed: defineEvent('Turn/Run/Fail', 'reason', {
    subIdFrom: 'reason',
    levels: { reason: required },
  }),
  turn_send_unknown: defineEvent('Turn/Send/Unknown', 'waited_ms'),
  turn_send_ack_timeout: defineEvent('Turn/SendAck/Timeout', 'waited_ms'),
  turn_send_outcome_reconciled: defineEvent('Turn/Send/Reconcile', 'outcome', {
    subIdFrom: 'outcome',
  }),
  delivery_view: defineEvent('Turn/Delivery/View', 'kind', { subIdFrom: 'kind', batch: 2 }),
  approval_shown: defineEvent('Approval/Request/Show', 'kind', { subIdFrom: 'kind' }),
  approval_decision: defineEvent('Approval/Request/Decide', 'kind decision', {
    subIdFrom: 'decision',
    levels: { kind: recommended },
  }),
  approval_reflect: defineEvent('Approval/Request/Reflect', 'outcome', { subIdFrom: 'outcome' }),

  // --- attachments and features
  attach_compress: defineEvent('Attach/Compress/Done', 'kind bytes', {
    subIdFrom: 'kind',
    batch: 2,
  }),
  video_upload: defineEvent('Attach/Video/Upload', 'outcome bytes', {
    subIdFrom: 'outcome',
    levels: { outcome: recommended },
  }),
  attach_recent_photos: defineEvent('Attach/RecentPhotos/Select', 'count', { batch: 2 }),
  voice_input_ok: defineEvent('Feature/VoiceInput/Success', 'duration_ms', { batch: 2 }),
  voice_input_fail: defineEvent('Feature/VoiceInput/Fail', 'err_code', {
    subIdFrom: 'err_code',
    batch: 2,
  }),
  attach_add: defineEvent('Feature/Attach/Add', 'kind', { subIdFrom: 'kind', batch: 2 }),
  share_tap: defineEvent('Feature/Share/Click', 'source', { subIdFrom: 'source', batch: 2 }),
  search_query: defineEvent('Feature/Search/Query', 'results', { batch: 2 }),
  thread_action: defineEvent('Feature/Thread/Action', 'action', { subIdFrom: 'action', batch: 2 }),
  quick_directive: defineEvent('Feature/QuickDirective/Send', 'directive', {
    subIdFrom: 'directive',
    batch: 2,
  }),
  desk_switch: defineEvent('Feature/Desk/Switch', 'source', { subIdFrom: 'source', batch: 2 }),

  // --- reliability, speed and updates
  desk_connect_flag_write_fail: defineEvent('Reliability/DeskConnectFlag/Fail', 'err_name', {
    subIdFrom: 'err_name',
  }),
  quota_gate_fail_open: defineEvent('Reliability/QuotaGate/FailOpen', 'reason', {
    subIdFrom: 'reason',
  }),
  ws_reconnect: defineEvent('Reliability/Socket/Reconnect', 'reason attempt down_ms', {
    subIdFrom: 'reason',
    levels: { reason: recommended },
  }),
  sync_stale: defineEvent('Reliability/Sync/Stale', 'surface stale_ms', { subIdFrom: 'surface' }),
  harvest_away_gate: defineEvent('Reliability/HarvestGate/Decide', 'verdict', {
    subIdFrom: 'verdict',
  }),
  nodata_degrade: defineEvent('Reliability/NoData/Degrade', 'surface', { subIdFrom: 'surface' }),
  conv_pin_unarchive: defineEvent('Reliability/ConversationPin/Unarchive', 'outcome', {
    subIdFrom: 'outcome',
  }),
  archived_restore: defineEvent('Reliability/Archive/Restore', 'outcome', { subIdFrom: 'outcome' }),
  fav_pin_degrade: defineEvent('Reliability/FavoritePin/Degrade', 'reason', {
    subIdFrom: 'reason',
  }),
  fav_pin_sync: defineEvent('Reliability/FavoritePin/Sync', 'outcome', { subIdFrom: 'outcome' }),
  fav_ghost_probe: defineEvent('Reliability/FavoriteGhost/Probe', 'verdict', {
    subIdFrom: 'verdict',
  }),
  first_pull_timeout: defineEvent('Reliability/FirstPull/Timeout', 'surface waited_ms', {
    subIdFrom: 'surface',
  }),
  content_reflect: defineEvent('Reliability/Content/Reflect', 'outcome', {
    subIdFrom: 'outcome',
    batch: 2,
  }),
  conv_user_msg_identity: defineEvent('Reliability/MessageIdentity/Detect', 'verdict', {
    subIdFrom: 'verdict',
  }),
  notif_opened: defineEvent('Notification/Message/Open', 'kind', {
    subIdFrom: 'kind',
    levels: { kind: recommended },
  }),
  js_error: defineEvent('Error/Script/Throw', 'err_name err_msg fatal', {
    subIdFrom: 'err_name',
    levels: { err_name: recommended },
  }),
  conv_open_outcome: defineEvent('Performance/ConversationOpen/Result', 'outcome duration_ms', {
    subIdFrom: 'outcome',
    batch: 2,
  }),
  fg_freshness: defineEvent('Performance/Foreground/Freshness', 'surface stale_ms', {
    subIdFrom: 'surface',
    batch: 2,
  }),
  conv_scroll_perf: defineEvent('Performance/ConversationScroll/Measure', 'frames slow_frames', {
    batch: 2,
  }),
  apk_update_check: defineEvent('Update/Package/Check', 'outcome', { subIdFrom: 'outcome' }),
  apk_download_start: defineEvent('Update/Package/Start', 'to_version', {
    subIdFrom: 'to_version',
  }),
  apk_download_result: defineEvent('Update/Package/Result', 'outcome to_version duration_ms', {
    subIdFrom: 'outcome',
    levels: { outcome: recommended },
  }),
};
