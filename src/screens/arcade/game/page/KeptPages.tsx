import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { ageMs, clock } from '@/data/clock';
import { subscribeAppState } from '@/platform/appState';
import { subscribeMemoryWarning } from '@/platform/memoryWarning';
import type { PageMessage } from '@/screens/arcade/game/bridge/pageMessage';

import { GameWebView, type GamePageControl, type GameWebViewError } from './GameWebView';
import { KEEP_BG_GRACE_MS, poolKeyOf, poolTransition, type PoolEntry } from './pagePool';
import { parkedPlace } from './parkedPlace';

type PageHandlers = {
  /** Also called when a page comes back that had shown its first frame before. */
  onFirstFrame: () => void;
  onError: (error: GameWebViewError) => void;
  /** Opens the page that is played anew. */
  onRetry?: () => void;
  onMessage: (message: PageMessage) => void;
  trace: (line: string) => void;
};

type KeptPagesProps = PageHandlers & {
  url: string;
  mountKey: number;
  injectBeforeLoad: string;
  /** The page that is played is not to be heard, either. */
  silent: boolean;
  /** Reaches the page that is played. What is taken from it goes on reaching that same page. */
  controlRef: Ref<GamePageControl>;
};

type Pool = { mountKey: number | null; list: readonly PoolEntry[]; lastId: number };

/** The page being played and the one played before, which waits out of sight and in silence. */
export function KeptPages(props: KeptPagesProps) {
  const { url, mountKey, injectBeforeLoad, silent, controlRef, trace, ...handlers } = props;
  const [pool, setPool] = useState<Pool>({ mountKey: null, list: [], lastId: 0 });
  if (mountKey !== pool.mountKey) setPool(openInPool(pool, url, mountKey));

  useDropParked((why) => {
    if (pool.list.length < 2) return;
    trace(`keep drop-parked why=${why}`);
    setPool((latest) => ({ ...latest, list: latest.list.slice(-1) }));
  });

  const markFailed = (id: number) =>
    setPool((latest) => ({
      ...latest,
      list: latest.list.map((entry) => (entry.id === id ? { ...entry, failed: true } : entry)),
    }));

  // Always in the order of their making: a frame that changes its place in the document loads anew.
  const pages = [...pool.list].sort((a, b) => a.id - b.id);
  return pages.map((entry) => (
    <KeptPage
      key={entry.id}
      entry={entry}
      isCurrent={entry.parkedAt === null}
      silent={silent}
      injectBeforeLoad={injectBeforeLoad}
      controlRef={controlRef}
      onBroken={markFailed}
      trace={trace}
      {...handlers}
    />
  ));
}

function openInPool(pool: Pool, url: string, mountKey: number): Pool {
  let { lastId } = pool;
  // Opening what is already being played is a restart.
  const fresh = pool.list.at(-1)?.pkey === poolKeyOf(url);
  const { list } = poolTransition(pool.list, url, fresh, () => (lastId += 1), clock.now());
  return { mountKey, list, lastId };
}

function useDropParked(drop: (why: 'bg-grace' | 'memory-warning') => void): void {
  const dropNow = useEffectEvent(drop);
  useEffect(() => {
    let awaySince: number | null = null;
    const unsubscribe = [
      subscribeAppState((state) => {
        if (state !== 'active') {
          awaySince ??= clock.now();
          return;
        }
        if (awaySince !== null && ageMs(awaySince) >= KEEP_BG_GRACE_MS) dropNow('bg-grace');
        awaySince = null;
      }),
      subscribeMemoryWarning(() => dropNow('memory-warning')),
    ];
    return () => unsubscribe.forEach((stop) => stop());
  }, []);
}

type KeptPageProps = PageHandlers & {
  entry: PoolEntry;
  isCurrent: boolean;
  silent: boolean;
  injectBeforeLoad: string;
  controlRef: Ref<GamePageControl>;
  onBroken: (id: number) => void;
};

function KeptPage(props: KeptPageProps) {
  const { entry, isCurrent, controlRef, onBroken, onFirstFrame, onError, onMessage, trace } = props;
  const window = useWindowDimensions();
  // The page's own for good: by now the stage may hold another game's.
  const [script] = useState(props.injectBeforeLoad);
  const control = useRef<GamePageControl>(null);
  const hasShownFrame = useRef(false);
  const isParked = useRef(false);

  useImperativeHandle(
    isCurrent ? controlRef : null,
    () => ({ injectJavaScript: (text) => control.current?.injectJavaScript(text) ?? false }),
    [],
  );

  const resume = useEffectEvent(() => {
    trace(`keep reuse pkey=${entry.pkey.slice(0, 80)} ff=${hasShownFrame.current}`);
    if (hasShownFrame.current) onFirstFrame();
  });

  useEffect(() => {
    if (isCurrent && isParked.current) resume();
    isParked.current = !isCurrent;
  }, [isCurrent]);

  const showFirstFrame = () => {
    hasShownFrame.current = true;
    if (isCurrent) onFirstFrame();
  };

  return (
    <View
      style={isCurrent ? StyleSheet.absoluteFill : parkedPlace(window)}
      pointerEvents={isCurrent ? 'auto' : 'none'}
      aria-hidden={!isCurrent}
    >
      <GameWebView
        url={entry.url}
        injectBeforeLoad={script}
        silent={props.silent || !isCurrent}
        controlRef={control}
        onFirstFrame={showFirstFrame}
        onError={(error) => {
          onBroken(entry.id);
          if (isCurrent) onError(error);
        }}
        onRetry={isCurrent ? props.onRetry : undefined}
        onGameMessage={(message) => {
          if (isCurrent) onMessage(message);
        }}
        trace={(line) => {
          if (isCurrent) trace(line);
        }}
      />
    </View>
  );
}
