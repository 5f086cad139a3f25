import type { BackListener, SubscribeBack } from './backListener';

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
export function withFrontRow(subscribe: SubscribeBack): {
  subscribeBackButton: SubscribeBack;
  subscribeFrontBackButton: SubscribeBack;
} {
  const front = makeBackRow();
  return {
    subscribeBackButton: (listener) => subscribe(() => front.press() || listener()),
    subscribeFrontBackButton(listener) {
      const undos = [front.subscribe(listener), subscribe(front.press)];
      return () => undos.forEach((undo) => undo());
    },
  };
}
