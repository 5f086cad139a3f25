import { useBackListener, type BackListener, type SubscribeBack } from './backListener';

/** Listeners in a row, the newest asked first, as the phone does it. */
export function makeBackRow() {
  const row: BackListener[] = [];
  return {
    subscribe(listener: BackListener): () => void {
      const entry = () => listener();
      row.unshift(entry);
      return () => {
        const place = row.indexOf(entry);
        if (place >= 0) row.splice(place, 1);
      };
    },
    press: (): boolean => [...row].some((listener) => listener()),
  };
}

/** Adds listeners that are asked before all others, also before those that come later. */
export function withFrontRow(subscribe: SubscribeBack) {
  const front = makeBackRow();
  const subscribeBackButton: SubscribeBack = (listener) =>
    subscribe(() => front.press() || listener());
  const subscribeFrontBackButton: SubscribeBack = (listener) => {
    const undos = [front.subscribe(listener), subscribe(front.press)];
    return () => undos.forEach((undo) => undo());
  };
  return {
    subscribeBackButton,
    subscribeFrontBackButton,
    useBackButton: (listener: BackListener, enabled: boolean = true): void =>
      useBackListener(subscribeBackButton, listener, enabled),
    /** For what lies over a screen that listens too and may begin to do so anew. */
    useFrontBackButton: (listener: BackListener, enabled: boolean = true): void =>
      useBackListener(subscribeFrontBackButton, listener, enabled),
  };
}
