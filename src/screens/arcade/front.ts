import { useIsFocused, useNavigation } from '@react-navigation/native';
import { createContext, useContext, useLayoutEffect, useState, useSyncExternalStore } from 'react';

import { createSignal } from '@/data/signals/signal';

/** What lies before the player. "game" is the view itself, be it a running game or the feed. */
export type Layer =
  | 'game'
  | 'actions'
  | 'ad'
  | 'recommendation'
  /** An offer, and the video or the trial that earns it. */
  | 'reward'
  | 'screen'
  | 'share'
  | 'spend';

export type Front = ReturnType<typeof makeFront>;

/**
 * The one record of what lies over a game. Whoever has something to show asks for the front, and gets it
 * as soon as it is free: two things never lie over a game, or over one another. What can't wait looks first.
 */
export function makeFront(isScreenInFront: () => boolean = () => true) {
  const row: { layer: Layer }[] = [];
  const changes = createSignal();
  const layer = (): Layer => (isScreenInFront() ? (row[0]?.layer ?? 'game') : 'screen');

  return {
    /** Also right at this moment, when no screen has been drawn anew yet. */
    layer,
    subscribe: changes.subscribe,
    /** Another screen has come over this one, or has left it. */
    noteScreen: () => changes.emit(),

    /** Stands in line for the front. The result gives the place back. */
    ask(wanted: Exclude<Layer, 'game' | 'screen'>): () => void {
      const place = { layer: wanted };
      row.push(place);
      changes.emit();
      return () => {
        const index = row.indexOf(place);
        if (index < 0) return;
        row.splice(index, 1);
        changes.emit();
      };
    },

    /** Calls back once, as soon as nothing lies over the game. The result calls it off. */
    whenFree(act: () => void): () => void {
      const look = () => {
        if (layer() !== 'game') return;
        stop();
        act();
      };
      const stop = changes.subscribe(look);
      look();
      return stop;
    },
  };
}

/** Given by the screen that the games lie in. Elsewhere nothing ever lies over them. */
export const FrontContext = createContext<Front>(makeFront());

/** For the screen that gives it to its games. */
export function useNewFront(): Front {
  const navigation = useNavigation();
  const [front] = useState(() => makeFront(() => navigation.isFocused()));
  const focused = useIsFocused();
  useLayoutEffect(() => front.noteScreen(), [front, focused]);
  return front;
}

export const useFront = (): Front => useContext(FrontContext);

export function useFrontLayer(): Layer {
  const front = useFront();
  return useSyncExternalStore(front.subscribe, front.layer);
}

/** Asks for the front as long as something is to be shown there, and tells whether it may be. */
export function useLayer(layer: Parameters<Front['ask']>[0], wanted: boolean): boolean {
  const front = useFront();
  // A layout effect: it is there in the same frame.
  useLayoutEffect(() => (wanted ? front.ask(layer) : undefined), [front, layer, wanted]);
  return useFrontLayer() === layer && wanted;
}
