/*
 * Sends likes to the gateway and reads back the count and this device's own state. Posts and reads
 * share one parser, which turns an answer into either figures or a reason for failure. A post
 * leaves the mirror to its caller, whereas a sync writes it.
 */
import { isRefusal, requestGateway, type GatewayAnswer } from '@/data/http/gatewayRequest';

import { likeDeviceId } from './likeDevice';
import { writeLikedMirror } from './likedMirror';

/** Likes of games, counted by the gateway for each device. No session goes along. */
const LIKES_PATH = '/templates/showcase-likes';
/**
 * Applies to posts; the sync request passes no limit of its own.
 */
const LIKE_TIMEOUT_MS = 15_000;

export type LikeAction = 'like' | 'unlike';
export type LikeFailureReason =
  | 'offline'
  /** The gateway takes no likes for this game. */
  | 'unsupported'
  | 'unavailable';
export type ShowcaseLikes = { likes: number; likedByMe: boolean };
export type ShowcaseLikeResult =
  ({ ok: true } & ShowcaseLikes) | { ok: false; reason: LikeFailureReason };

/**
 * The checks run from transport to status to content, so the body is read only from a successful
 * answer.
 */
function readLikes(answer: GatewayAnswer): ShowcaseLikeResult {
  if (answer.kind !== 'answer') return { ok: false, reason: 'offline' };
  if (!answer.ok) return { ok: false, reason: isRefusal(answer) ? 'unsupported' : 'unavailable' };
  const { likes, likedByMe } = answer.body;
  if (typeof likes !== 'number' || !Number.isFinite(likes)) {
    return { ok: false, reason: 'unavailable' };
  }
  // Rounds down before clamping: 3.7 gives 3 and -2 gives 0.
  return { ok: true, likes: Math.max(0, Math.floor(likes)), likedByMe: likedByMe === true };
}

export const postShowcaseLikeDetailed = async (
  slug: string,
  action: LikeAction,
): Promise<ShowcaseLikeResult> =>
  readLikes(
    await requestGateway(LIKES_PATH, {
      body: { slug, device: likeDeviceId(), action },
      timeoutMs: LIKE_TIMEOUT_MS,
    }),
  );

/**
 * Folds every failure into null, for callers that need no reason.
 */
export async function postShowcaseLike(
  slug: string,
  action: LikeAction,
): Promise<ShowcaseLikes | null> {
  const result = await postShowcaseLikeDetailed(slug, action);
  return result.ok ? { likes: result.likes, likedByMe: result.likedByMe } : null;
}

/** Takes the gateway's word for whether this device likes the game. False when there was none. */
export async function syncLikedFromServer(slug: string): Promise<boolean> {
  const query = `slug=${encodeURIComponent(slug)}&device=${encodeURIComponent(likeDeviceId())}`;
  const result = readLikes(await requestGateway(`${LIKES_PATH}?${query}`));
  // A failed answer leaves the mirror as it was.
  if (result.ok) writeLikedMirror(slug, result.likedByMe);
  return result.ok;
}
