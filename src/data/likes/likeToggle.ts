// Nothing calls this yet: a like button with a count will.
import { useState } from 'react';

import { isLikedLocally, writeLikedMirror } from './likedMirror';
import { postShowcaseLike, type LikeAction } from './showcaseLikes';

/** A like control that shows the count: it changes at the tap and is put right by the answer. */
export type LikeView = { likes: number; liked: boolean };

export const applyToggle = ({ likes, liked }: LikeView): { next: LikeView; action: LikeAction } =>
  liked
    ? { next: { likes: Math.max(0, likes - 1), liked: false }, action: 'unlike' }
    : { next: { likes: likes + 1, liked: true }, action: 'like' };

export function runLikeToggle(
  previous: LikeView,
  slug: string,
  onSettled: (view: LikeView) => void,
  onFail?: () => void,
): LikeView {
  const { next, action } = applyToggle(previous);
  const settle = (view: LikeView) => {
    onSettled(view);
    writeLikedMirror(slug, view.liked);
  };
  writeLikedMirror(slug, next.liked);
  void postShowcaseLike(slug, action).then((told) => {
    settle(told ? { likes: told.likes, liked: told.likedByMe } : previous);
    if (!told) onFail?.();
  });
  return next;
}

export function useShowcaseLikes(
  slug?: string,
  likes?: number,
  onFail?: () => void,
): { view: LikeView | null; toggle: (() => void) | null } {
  const derive = () => ({
    slug,
    likes,
    view: likes === undefined ? null : { likes, liked: !!slug && isLikedLocally(slug) },
  });
  const [state, setState] = useState(derive);
  const current = state.slug === slug && state.likes === likes ? state : derive();
  if (current !== state) setState(current);

  const { view } = current;
  // A late answer for another game leaves this one's view alone.
  const show = (next: LikeView) =>
    setState((shown) =>
      shown.slug === slug && shown.likes === likes ? { ...shown, view: next } : shown,
    );
  const toggle = slug && view ? () => show(runLikeToggle(view, slug, show, onFail)) : null;
  return { view, toggle };
}
