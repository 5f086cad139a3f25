/*
 * Turns a rewarded offer, and what the player did with it, into flat telemetry properties and
 * hands them to track. Nothing is stored here: the session id, copied into all six events, is what
 * ties the steps of one offer together. Callers pass the exposure that the decision produced, plus
 * the measurements of the step.
 */
import { track } from '@/data/telemetry/telemetry';

import type { RvExposure } from './rvDecision';

/** What is recorded of rewarded offers. Properties without a value are left out by the catalog. */

export type RvCreativeKind = 'video' | 'playable';

type Creative = RvExposure & { creativeKind: RvCreativeKind };

/**
 * Takes an offer without its match bucket, since only the slot event records that and adds it
 * itself.
 */
const offerProps = (offer: Omit<RvExposure, 'matchBucket'>) => ({
  group: offer.group,
  host_game: offer.hostGame,
  target_game: offer.targetGame,
  session_id: offer.sessionId,
  hook: offer.hook,
  touchpoint: offer.touchpoint,
  reward_amount: offer.rewardAmount,
  match_kind: offer.matchKind,
});

/**
 * Needs no creative kind, unlike the opt-in and the later steps of the offer.
 */
export const trackRvSlotShown = (offer: RvExposure): void =>
  track('rv_slot_shown', { ...offerProps(offer), match_bucket: offer.matchBucket });

export const trackRvOptIn = (offer: Creative): void =>
  track('rv_opt_in', { ...offerProps(offer), creative_kind: offer.creativeKind });

export const trackRvComplete = (
  offer: Creative & {
    /**
     * The measurements are optional; a missing one is passed on as undefined, not as 0, which
     * would read as a real time.
     */
    watchMs?: number;
    trialMs?: number;
    firstInputMs?: number;
    trialEndState?: 'win' | 'cutoff';
  },
): void =>
  track('rv_complete', {
    ...offerProps(offer),
    creative_kind: offer.creativeKind,
    watch_ms: offer.watchMs,
    trial_ms: offer.trialMs,
    first_input_ms: offer.firstInputMs,
    trial_end_state: offer.trialEndState,
  });

/** "jump" leaves the offer for the game, "seamless" plays on in the trial's page. */
export const trackRvPlayClick = (offer: Creative & { handoff: 'jump' | 'seamless' }): void =>
  track('rv_play_click', {
    ...offerProps(offer),
    creative_kind: offer.creativeKind,
    handoff: offer.handoff,
  });

/**
 * The part of an offer that still matters once the promoted game or an ad stands for itself.
 */
type OfferOrigin = Pick<RvExposure, 'group' | 'sessionId' | 'hook' | 'touchpoint'>;

export const trackRvTargetPlay = (
  play: OfferOrigin & {
    targetGame: string;
    playMs: number;
    firstPlay: boolean;
    /** Whether the game's page was loaded before it was opened. */
    preheated: boolean;
    firstFrameMs?: number;
  },
): void =>
  track('rv_target_play', {
    group: play.group,
    target_game: play.targetGame,
    session_id: play.sessionId,
    play_ms: play.playMs,
    first_play: play.firstPlay,
    hook: play.hook,
    touchpoint: play.touchpoint,
    preheated: play.preheated,
    first_frame_ms: play.firstFrameMs,
  });

/**
 * Names the host game but no target game, because the ad comes from a network and promotes none of
 * the offer's games.
 */
export const trackExtAdRevenue = (
  ad: OfferOrigin & { hostGame: string; ecpm: number; network: string; rewardAmount: number },
): void =>
  track('ext_ad_revenue', {
    group: ad.group,
    host_game: ad.hostGame,
    session_id: ad.sessionId,
    ecpm: ad.ecpm,
    network: ad.network,
    hook: ad.hook,
    touchpoint: ad.touchpoint,
    reward_amount: ad.rewardAmount,
  });
