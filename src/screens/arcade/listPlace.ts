import { useLayoutEffect, useRef, useState, type RefObject } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

type Place<Choice> = { choice: Choice; offset: number };

/** Where the player left a list: back from a game, it stands there again. */
type ListPlace<Choice> = {
  read: () => Place<Choice>;
  keep: (part: Partial<Place<Choice>>) => void;
};

export function makeListPlace<Choice>(choice: Choice): ListPlace<Choice> {
  let place: Place<Choice> = { choice, offset: 0 };
  return {
    read: () => place,
    keep(part) {
      place = { ...place, ...part };
    },
  };
}

type KeptList<Choice, Item> = {
  choice: Choice;
  choose: (choice: Choice) => void;
  /** For the list itself. */
  listProps: {
    ref: RefObject<FlatList<Item> | null>;
    initialNumToRender: number;
    onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
    scrollEventThrottle: number;
  };
};

/** The place outlives the list, which goes away while a game is played. */
export function useListPlace<Choice, Item>(
  place: ListPlace<Choice>,
  { rowHeight, windowHeight }: { rowHeight: number; windowHeight: number },
): KeptList<Choice, Item> {
  const ref = useRef<FlatList<Item>>(null);
  const [choice, setChoice] = useState(() => place.read().choice);
  const [startOffset] = useState(() => place.read().offset);

  const shown = useRef(false);
  useLayoutEffect(() => {
    shown.current = true;
    if (startOffset > 0) ref.current?.scrollToOffset({ offset: startOffset, animated: false });
    return () => {
      shown.current = false;
    };
  }, [startOffset]);

  return {
    choice,
    choose(next) {
      place.keep({ choice: next });
      setChoice(next);
    },
    listProps: {
      ref,
      // Down to that place the rows must be there at once.
      initialNumToRender: Math.ceil((startOffset + windowHeight) / rowHeight),
      onScroll({ nativeEvent }) {
        // In a browser the last report of a scroll comes late: from a list that is gone it says 0.
        if (shown.current) place.keep({ offset: nativeEvent.contentOffset.y });
      },
      scrollEventThrottle: 100,
    },
  };
}
