import { useState } from 'react';

type Place<Choice> = {
  choice: Choice;
  offset: number;
  headerHeight: number;
  /** The card that led away, by its game's key. */
  opened: string | null;
};

/** Where the player left a list: back from a game, it stands there again. */
export type ListPlace<Choice = null> = {
  read: () => Place<Choice>;
  keep: (part: Partial<Place<Choice>>) => void;
};

export function makeListPlace<Choice>(choice: Choice): ListPlace<Choice> {
  let place: Place<Choice> = { choice, offset: 0, headerHeight: 0, opened: null };
  return {
    read: () => place,
    keep(part) {
      place = { ...place, ...part };
    },
  };
}

/** What is chosen above the list, which goes away while a game is played. */
export function useKeptChoice<Choice>(
  place: ListPlace<Choice>,
): [choice: Choice, choose: (choice: Choice) => void] {
  const [choice, setChoice] = useState(() => place.read().choice);
  const choose = (next: Choice) => {
    place.keep({ choice: next });
    setChoice(next);
  };
  return [choice, choose];
}
