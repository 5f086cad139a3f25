import { useEffect, useRef, useState } from 'react';
import type { HostInstance } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { focusOn } from '@/platform/screenReader';
import { coverPlaceOf, type CoverCut, type OpenGame } from '@/ui/covers/coverPlace';

import type { ListPlace } from './listPlace';

type GameCard<Choice> = {
  game: ArcadeGame;
  place: ListPlace<Choice>;
  cut: CoverCut;
  onOpen: OpenGame;
  onDetail?: (game: ArcadeGame) => void;
};

/**
 * What leads away from a list: the game, which grows out of the card's cover, and its own page. Back from there, the
 * list is drawn anew and gives the card keyboard and screen reader again.
 */
export function useGameCard<Choice>({ game, place, cut, onOpen, onDetail }: GameCard<Choice>) {
  const card = useRef<HostInstance>(null);
  const cover = useRef<HostInstance>(null);
  const [isBack] = useState(() => place.read().opened === game.key);
  useEffect(() => {
    if (!isBack || !card.current) return;
    place.keep({ opened: null });
    focusOn(card.current);
  }, [isBack, place]);

  const open = () => {
    place.keep({ opened: game.key });
    onOpen(game, coverPlaceOf(cover.current, cut));
  };
  const detail = () => {
    place.keep({ opened: game.key });
    onDetail?.(game);
  };
  return { card, cover, open, detail };
}
