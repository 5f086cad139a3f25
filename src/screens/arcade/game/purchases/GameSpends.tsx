import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';

import { canSpendGems } from '@/data/gems/gemsAccess';
import { refreshWallet, walletSnapshot } from '@/data/gems/wallet';
import { at } from '@/data/locale/arcadeCatalog';
import { readSessionToken } from '@/data/session/sessionStore';
import { useSession } from '@/data/session/useSession';
import { currentReachability, subscribeReachability } from '@/data/signals/reachability';
import { useFrontLayer, useLayer } from '@/screens/arcade/front';
import { SpendSheet } from '@/screens/gems/SpendSheet';
import { useOpenRoute } from '@/screens/openRoute';
import { Toast, useBriefly } from '@/ui/Toast';

import { walletScriptFor, type SpendDesk } from './spendDesk';

/** Long enough to be read over a game that goes on. */
const DEARER_MS = 5000;

type GameSpendsProps = {
  desk: SpendDesk;
  gameKey: string;
  reduceMotion: boolean;
  /** Rises with every document that the game's page has loaded. */
  documents: number;
  /** Runs a script in the game's page. */
  send: (script: string) => void;
};

/** Sells the items of one game for gems, and keeps its page informed of the wallet. */
export function GameSpends({ desk, gameKey, reduceMotion, documents, send }: GameSpendsProps) {
  const openRoute = useOpenRoute();
  const view = useSyncExternalStore(desk.subscribe, desk.view);
  const { request, error, busy } = view;
  const dearer = useBriefly(view.dearer, DEARER_MS);
  const online = useSyncExternalStore(subscribeReachability, currentReachability);
  const token = useSession(readSessionToken);
  const canSpend = useSession(canSpendGems);
  const wallet = useSession(walletSnapshot);
  const isShown = useLayer('spend', request !== null);
  const isAway = useFrontLayer() === 'screen';
  const tell = useEffectEvent(send);

  // A game opened by a link may be here before its first session is, and a sign-in brings another wallet.
  useEffect(() => void refreshWallet(gameKey), [gameKey, token]);
  useEffect(() => tell(walletScriptFor(gameKey, wallet)), [gameKey, wallet, documents]);
  useEffect(() => desk.close, [desk]);
  useEffect(() => {
    if (!isAway) desk.comeBack();
  }, [isAway, desk]);

  const topUp = () => {
    const left = desk.setAside('topUp');
    if (!left) return;
    const returnTo = { game: gameKey, sku: left.sku };
    if (!openRoute('ArcadeGemsStore', { source: 'game', returnTo })) desk.comeBack();
  };
  const signIn = () => {
    desk.setAside('signIn');
    if (!openRoute('ArcadeSignIn')) desk.comeBack();
  };

  return (
    <>
      <SpendSheet
        // A page may ask while something else lies before the player; then the sheet waits.
        req={isShown ? request : null}
        wallet={wallet}
        online={online}
        busy={busy}
        error={error}
        reduceMotion={reduceMotion}
        signedIn={canSpend}
        onClose={desk.cancel}
        onConfirm={() => void desk.confirm()}
        onTopUp={topUp}
        onSignIn={signIn}
      />
      <Toast
        testID="arcade-iap-dearer"
        text={dearer && at('arcade.iap.dearer', { n: dearer.charged, shown: dearer.shown })}
      />
    </>
  );
}
