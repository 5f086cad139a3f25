/*
 * Builds the arcade app's event catalog: one object, filled when the module loads, that maps each
 * event name to a definition made by `defineEvent`. Each call splits a slash-separated key into
 * type, sub-type and action, and a blank-separated text into the ordered list of property names
 * that the event may carry. The optional last argument replaces the default batch of 1, names the
 * property that tells the pixels apart, or attaches levels to properties. The compiler reads the
 * same texts, so the catalog supplies the permitted names as types as well as at run time. The
 * constants ahead of it hold fragments and level words that recur in the entries.
 */
import { defineEvent } from './eventDef';

/** The events that the arcade app records. */

const LANDING = 'landing_session_id slug state zero_point';
/**
 * Spliced into the property lists of `rv_slot_shown`, `rv_opt_in`, `rv_complete`, `rv_play_click`
 * and `ext_ad_revenue`, so a name added here joins all five and shifts whatever follows it. In
 * `ext_ad_revenue`, for example, five names come first and these three take places six to eight.
 * `rv_target_play` spells out `hook` and `touchpoint` itself and is not touched by a change here.
 * Exactly one blank must separate the names, with none at the ends, since each extra blank would
 * give an empty name. A plain `string` type here or on `LANDING` would cost those entries their
 * checked names.
 */
const REWARD = 'hook touchpoint reward_amount';
/**
 * Inference keeps this as the literal `'recommended'`, one of the forms that a level may take;
 * annotated as `string`, it would not compile inside `levels`. A level may also be an object whose
 * text gives the reason for a deprecation or the condition under which the property is required.
 * `defineEvent` copies levels as they are and removes nothing because of them: `net_type` and
 * `locale` are deprecated in `client_info` yet stay in its property list, so the event may still
 * carry them. A property that `levels` does not mention, such as `device_model` there, has no
 * level in its definition.
 */
const recommended = 'recommended';
/**
 * Used by `exp_forced` alone, for `reason`, `track_value`, `action` and `origin`. The other four
 * properties of that event are required under a condition: `config_version` once a configuration
 * is loaded, and `layer`, `exp` and `arm` when the track names an arm. `defineEvent` only stores
 * the level and checks no values against it. The keys of `levels`, and the value of `subIdFrom`,
 * must be names from the same entry's property list, so renaming a property in the list alone
 * fails the type check until they follow.
 */
const required = 'required';

/**
 * Leaving the object unannotated lets each entry keep its own property names in its type;
 * `Record<string, TelemetryEventDef>` would widen them to `string`. `app_close`, for example,
 * becomes type `Lifecycle`, sub-type `CloseApp`, action `Close`, the properties
 * `session_duration_ms` and `close_reason` in that order, batch 1, with `close_reason` telling its
 * pixels apart. Only the first part of a key is checked against a fixed list, so a misspelt
 * sub-type or action compiles. An array of names is joined with blanks, so where its pieces break
 * has no effect, while the order of names is the order of sending.
 */
export const ARCADE_EVENTS = {
  // --- launch and lifecycle
  app_open: defineEvent(
    'Lifecycle/OpenApp/Open',
    [
      'launch referrer install_referrer_read_ms install_referrer_read_status utm_source utm_content',
      'from pair_code gclid asa_attribution asa_org_id asa_campaign_id asa_adgroup_id asa_keyword_id',
      'asa_ad_id asa_conversion_type asa_click_date asa_country_or_region asa_claim_type',
    ],
    {
      subIdFrom: 'launch',
      levels: { launch: recommended, from: recommended, pair_code: recommended },
    },
  ),
  app_foreground: defineEvent('Lifecycle/AppForeground/Resume', 'away_ms'),
  app_background: defineEvent('Lifecycle/AppBackground/Background', 'foreground_ms'),
  app_close: defineEvent('Lifecycle/CloseApp/Close', 'session_duration_ms close_reason', {
    subIdFrom: 'close_reason',
  }),
  screen_view: defineEvent('Lifecycle/ScreenView/View', 'screen from_screen dwell_ms', {
    subIdFrom: 'screen',
    batch: 2,
  }),
  client_info: defineEvent(
    'Funnel/ClientInfo/Bootstrap',
    'locale theme notif_perm device_model device_brand os_ver net_type is_tablet',
    {
      levels: {
        theme: { conditionally_required: 'where the system names its colour scheme' },
        os_ver: recommended,
        notif_perm: recommended,
        net_type: { deprecated: 'no longer collected' },
        locale: { deprecated: 'the pixel carries the language' },
      },
    },
  ),
  startup_phase: defineEvent(
    'Performance/StartupPhase/Done',
    [
      'phase duration_ms source entry mount_ms snapshot_ms fetch_ms fold_ms frame_bucket zero_point',
      'outcome drop_reason proc_to_app_ms app_create_ms gap_ms rn_init_ms js_exec_ms host_to_js_ms',
      'seg_src start_type start_reason bundle_source seg_err',
    ],
    { subIdFrom: 'phase' },
  ),
  ota_applied: defineEvent('Update/OtaApplied/Success', 'from_version to_version trigger', {
    subIdFrom: 'trigger',
    levels: {
      trigger: recommended,
      from_version: { deprecated: 'every record names its bundle' },
      to_version: { deprecated: 'every record names its bundle' },
    },
  }),

  // --- landing links and install tracks
  arcade_landing_open: defineEvent('Funnel/Landing/Open', 'slug field key', { subIdFrom: 'slug' }),
  landing_stage: defineEvent(
    'Funnel/Landing/Stage',
    [
      `${LANDING} stage t_ms seg_ms link_ms game field ok manifest_hit urls bytes via criterion`,
      'param1 param2 param3 param5 param7 Nums',
    ],
    { subIdFrom: 'slug' },
  ),
  landing_playable: defineEvent(
    'Funnel/Landing/Playable',
    [
      `${LANDING} game via criterion ttp_ms ttp_link_ms link_ms route_ms prefetch_ms cover_ms nav_ms`,
      'first_frame_ms playable_ms probe_ttp_ms late',
      'param1 param2 param3 param4 param5 param7 param8 param9 Nums',
    ],
    { subIdFrom: 'slug' },
  ),
  landing_abandon: defineEvent(
    'Funnel/Landing/Abandon',
    [
      `${LANDING} stage reason elapsed_ms elapsed_link_ms`,
      'param1 param2 param3 param4 param5 param7 Nums',
    ],
    { subIdFrom: 'slug' },
  ),
  landing_ttp_drop: defineEvent('Funnel/Landing/TtpDrop', 'where err_name err_msg'),
  track_resolved: defineEvent(
    'Funnel/track/Resolve',
    'track creative_type source latency_ms ruleset_version matched_rule',
    { subIdFrom: 'track', levels: { creative_type: recommended } },
  ),
  track_unmatched: defineEvent('Funnel/track/Miss', 'campaign network source ruleset_version', {
    levels: { network: recommended },
  }),
  track_late_correction: defineEvent(
    'Funnel/track/Correct',
    'from to reason late_ms ruleset_version',
  ),
  track_random_assigned: defineEvent(
    'Funnel/track/RandomAssign',
    'track pool_size ruleset_version latency_ms',
    { subIdFrom: 'track' },
  ),

  // --- sign-in and notifications
  login_start: defineEvent('Auth/Login/Start', 'method', { subIdFrom: 'method' }),
  login_done: defineEvent(
    'Auth/Login/Success',
    'method duration_ms is_new_user from_guest had_platform_identity',
    {
      subIdFrom: 'method',
      levels: {
        method: recommended,
        duration_ms: recommended,
        is_new_user: recommended,
        from_guest: recommended,
        had_platform_identity: recommended,
      },
    },
  ),
  login_fail: defineEvent(
    'Auth/Login/Fail',
    'method stage error_class retryable server_error_code server_detail',
    {
      subIdFrom: 'method',
      levels: {
        method: recommended,
        stage: recommended,
        error_class: { deprecated: 'the server error code is finer' },
        retryable: { deprecated: 'follows from the server error code' },
      },
    },
  ),
  login_cancel: defineEvent('Auth/Login/Cancel', 'method stage', { subIdFrom: 'method' }),
  silent_session_mint: defineEvent('Auth/SilentSession/Result', 'outcome duration_ms', {
    subIdFrom: 'outcome',
  }),
  identity_backfill: defineEvent('Auth/IdentityBackfill/Result', 'verdict', {
    subIdFrom: 'verdict',
  }),
  notif_permission: defineEvent('Notification/Permission/Decide', 'decision prompt_source', {
    subIdFrom: 'decision',
  }),
  notif_register: defineEvent(
    'Notification/Register/Result',
    'status error_class err_code err_name err_msg',
    { subIdFrom: 'status' },
  ),
  push_device_unsupported: defineEvent(
    'Notification/DeviceUnsupported/Judge',
    'fail_count err_code',
    { subIdFrom: 'err_code' },
  ),
  push_capability_unresolved: defineEvent(
    'Notification/CapabilityUnresolved/Alarm',
    'err_name err_msg',
    { subIdFrom: 'err_name' },
  ),

  // --- reliability; the first two are made by the queue itself
  telemetry_drop: defineEvent('Reliability/TelemetryBuffer/Drop', 'dropped reason', {
    subIdFrom: 'reason',
  }),
  telemetry_missing_required: defineEvent(
    'Reliability/TelemetryField/Detect',
    'missing_event missing_key missing',
    { subIdFrom: 'missing_event' },
  ),
  webview_session_handoff: defineEvent(
    'Reliability/WebViewSessionHandoff/Result',
    'ok reason consecutive_failures attempts alarm detail err_name err_msg write_ms readback_ms',
    { subIdFrom: 'reason' },
  ),

  // --- experiments
  exp_assigned: defineEvent('Experiment/Assign/Select', 'layer exp arm bucket', {
    subIdFrom: 'arm',
  }),
  exp_forced: defineEvent(
    'Experiment/Force/Apply',
    'layer exp arm track_value action origin reason config_version',
    {
      subIdFrom: 'action',
      levels: {
        reason: required,
        track_value: required,
        action: required,
        origin: required,
        config_version: { conditionally_required: 'once a configuration is loaded' },
        layer: { conditionally_required: 'when the track names an arm' },
        exp: { conditionally_required: 'when the track names an arm' },
        arm: { conditionally_required: 'when the track names an arm' },
      },
    },
  ),
  exp_config_error: defineEvent('Experiment/ConfigError/Detect', 'reason', { subIdFrom: 'reason' }),
  exp_config_ready: defineEvent(
    'Experiment/ConfigReady/Detect',
    'source ready_ms fallback_reads config_version',
    { subIdFrom: 'source', batch: 2 },
  ),
  experiment_end: defineEvent('Experiment/End/Done', 'game layer exp', {
    subIdFrom: 'layer',
    batch: 2,
  }),

  // --- rewarded videos and ads
  rv_slot_shown: defineEvent(
    'Funnel/RewardedValidation/Show',
    `group host_game target_game session_id ${REWARD} match_kind match_bucket`,
    { subIdFrom: 'group', batch: 2 },
  ),
  rv_opt_in: defineEvent(
    'Funnel/RewardedValidation/Start',
    `group host_game target_game session_id creative_kind ${REWARD} match_kind`,
    { subIdFrom: 'group', batch: 2 },
  ),
  rv_complete: defineEvent(
    'Funnel/RewardedValidation/Complete',
    [
      'group host_game target_game session_id creative_kind watch_ms trial_ms first_input_ms',
      `trial_end_state ${REWARD} match_kind`,
    ],
    { subIdFrom: 'group', batch: 2 },
  ),
  rv_play_click: defineEvent(
    'Funnel/RewardedValidation/Click',
    `group host_game target_game session_id creative_kind handoff ${REWARD} match_kind`,
    { subIdFrom: 'group', batch: 2 },
  ),
  rv_target_play: defineEvent(
    'Funnel/RewardedValidation/Done',
    'group target_game session_id play_ms first_play hook touchpoint preheated first_frame_ms',
    { subIdFrom: 'group', batch: 2 },
  ),
  ext_ad_revenue: defineEvent(
    'Funnel/RewardedValidation/Result',
    `group host_game session_id ecpm network ${REWARD}`,
    { subIdFrom: 'network', batch: 2 },
  ),
  iaa_impression: defineEvent(
    'Funnel/IaaImpression/Paid',
    [
      'lane flavor placement placement_kind ad_unit_id network value_micros currency precision',
      'session country ts sdk_version ab_group',
    ],
    { subIdFrom: 'placement', batch: 2 },
  ),
  ads_interstitial_decision: defineEvent(
    'Funnel/IaaInterstitial/Decide',
    'game ab_group shown reason level',
    { subIdFrom: 'reason', batch: 2 },
  ),

  // --- purchases
  iap_offer_view: defineEvent('Funnel/IapValidation/Offer', 'game sku price balance', {
    subIdFrom: 'sku',
    batch: 2,
  }),
  iap_click: defineEvent('Funnel/IapValidation/Click', 'game sku price balance', {
    subIdFrom: 'sku',
    batch: 2,
  }),
  iap_success: defineEvent('Funnel/IapValidation/Success', 'game sku price balance_after owned', {
    subIdFrom: 'sku',
    batch: 2,
  }),
  gems_store_view: defineEvent('Funnel/GemsStore/View', 'source channel', {
    subIdFrom: 'source',
    batch: 2,
  }),
  gems_pack_click: defineEvent('Funnel/GemsStore/Click', 'product_id gems channel', {
    subIdFrom: 'product_id',
    batch: 2,
  }),
  gems_purchase_ok: defineEvent(
    'Funnel/GemsStore/Success',
    'product_id gems channel balance_after',
    { subIdFrom: 'product_id', batch: 2 },
  ),
  gems_purchase_fail: defineEvent('Funnel/GemsStore/Fail', 'product_id gems channel reason', {
    subIdFrom: 'product_id',
    batch: 2,
  }),
  gems_spend: defineEvent('Funnel/GemsStore/Spend', 'game sku price balance_after', {
    subIdFrom: 'sku',
    batch: 2,
  }),

  // --- what game pages report: "game_" and the name of their analytics call
  game_level_start: defineEvent('Game/Level/Start', 'game level mode', {
    subIdFrom: 'game',
    batch: 2,
  }),
  game_level_end: defineEvent('Game/Level/Done', 'game level mode result score duration_ms', {
    subIdFrom: 'game',
    batch: 2,
  }),
  game_playable: defineEvent(
    'Game/Landing/Playable',
    'game landing_session_id landing_t0 landing_state ttp_ms page_ms entry warm criterion',
    { subIdFrom: 'game' },
  ),
  game_custom: defineEvent('Game/Custom/Do', 'game name value label', {
    subIdFrom: 'game',
    batch: 2,
  }),
};
