import { useImperativeHandle, useMemo, useRef, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';

import { brandFeatures } from '@/data/build/brands';
import { withoutVisit } from '@/data/games/arcadeGame';
import { useReachWriteback } from '@/data/games/reachableGames';
import { WebPage, type WebPageControl, type WebPageError } from '@/platform/webView';

import { composeBeforeContentInject } from '@/screens/arcade/game/bridge/beforeContent';
import { parsePageMessage, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { REMIX_CTA_SUPPRESS_JS } from '@/screens/arcade/game/bridge/remixSuppression';
import {
  GAME_VIBRATE_SHIM_JS,
  makeHapticHandler,
} from '@/screens/arcade/game/device/artifactCalls';
import { makeRateLimit } from '@/screens/arcade/game/device/rateBucket';
import { useFrameHealthProbe } from '@/screens/arcade/game/reports/frameHealth';
import { useNetworkRetry } from '@/ui/useNetworkRetry';

import { BrokenPage } from './BrokenPage';
import { CONTENT_DRAWN_JS, CONTENT_DRAWN_TYPE, useFirstFrame } from './firstFrame';
import { DIALOG_LIMIT_JS } from './pageDialogs';
import { AUDIO_HOOK_JS, PARK_JS, usePageSilence } from './pageSound';

export type GamePageControl = WebPageControl;

/** The description is the system's own text, the HTTP status, or empty for a lost render process. */
export type GameWebViewError = WebPageError & { url: string };

type GameWebViewProps = {
  url: string;
  /** The page has ended its first load; called once for each address. A failure is told before. */
  onFirstFrame?: (url: string) => void;
  onError?: (error: GameWebViewError) => void;
  /** Opens the page anew. Without it, a page that did not come can't be tried again. */
  onRetry?: () => void;
  trace?: (line: string) => void;
  /** Runs in the page before its content, after the app's own scripts. */
  injectBeforeLoad?: string;
  /** The page is out of sight, or something lies over it: it is neither heard nor felt. */
  silent?: boolean;
  /** Every message that is not the web view's own. */
  onGameMessage?: (message: PageMessage) => void;
  controlRef?: Ref<GamePageControl>;
};

/** Far more than the app's own interfaces let through, for a moment and for long. */
const MESSAGE_BURST = 3000;
const MESSAGES_PER_SEC = 1000;

/** The one web view for game and artifact pages. */
export function GameWebView(props: GameWebViewProps) {
  const { url, onFirstFrame, onError, trace, injectBeforeLoad, onGameMessage, controlRef } = props;
  const { silent = false } = props;
  const page = useRef<GamePageControl>(null);
  const [ready, setReady] = useState(false);
  const [broken, setBroken] = useState<Pick<GameWebViewError, 'kind' | 'url'> | null>(null);
  const firstFrame = useFirstFrame(url, onFirstFrame);
  const [playHaptic] = useState(makeHapticHandler);
  const flooding = useRef<string>(null);
  const [takeMessage] = useState(() => makeRateLimit(MESSAGE_BURST, MESSAGES_PER_SEC));
  const script = useMemo(
    () =>
      composeBeforeContentInject(
        brandFeatures.arcadeGameVibrate && GAME_VIBRATE_SHIM_JS,
        REMIX_CTA_SUPPRESS_JS,
        CONTENT_DRAWN_JS,
        DIALOG_LIMIT_JS,
        injectBeforeLoad,
        `\n${AUDIO_HOOK_JS}`,
        silent && PARK_JS,
      ),
    [injectBeforeLoad, silent],
  );

  const noteStatus = useReachWriteback();

  const frameHealth = useFrameHealthProbe({
    webRef: page,
    ready,
    reloadKey: 0,
    url,
    isGame: true,
    hasBridge: true,
    trace,
  });
  useImperativeHandle(
    controlRef,
    () => ({ injectJavaScript: (text) => page.current?.injectJavaScript(text) ?? false }),
    [],
  );

  const silence = usePageSilence(page, silent);

  const endLoad = () => {
    silence.noteDocument();
    setReady(true);
    firstFrame.endLoad();
  };

  const fail = (error: WebPageError) => {
    if (mayComeYet(error)) setBroken({ kind: error.kind, url });
    // Later, it may be a page that the game itself has led to.
    if (error.kind === 'http' && !ready) noteStatus(withoutVisit(url), Number(error.description));
    // Nothing else will tell of its end.
    if (error.kind === 'render') firstFrame.endLoad();
    onError?.(normalizeGameWebViewError(error.kind, url, error.description));
  };

  const receive = (text: string) => {
    // What it has posted before it was unloaded still comes.
    if (flooding.current === url) return;
    if (!takeMessage()) {
      // The app would have time for nothing else, not even for the way out.
      flooding.current = url;
      fail({ kind: 'render', description: '' });
      return;
    }
    silence.noteLife();
    // A page that speaks has come after all, unless it is the server's own about its failure.
    setBroken((now) => (now?.kind === 'load' ? null : now));
    const message = parsePageMessage(text);
    if (message.mark === CONTENT_DRAWN_TYPE) {
      firstFrame.noteDrawn();
      return;
    }
    if (frameHealth.handleMessage(message) || playHaptic(message, silent, trace)) return;
    onGameMessage?.(message);
  };

  const failure = broken?.url === url ? broken.kind : null;
  // The network is not to blame for a page that broke down.
  useNetworkRetry(failure !== null && failure !== 'render', () => props.onRetry?.());
  return (
    <>
      {failure !== 'render' && (
        <WebPage
          ref={page}
          source={{ uri: url }}
          scriptBeforeContent={script}
          shouldOpen={(requested) => opensInView(requested) && gameNavAllowed(requested, url)}
          onLoadEnd={endLoad}
          onError={fail}
          onMessage={receive}
          style={styles.page}
          testID="game-web-view"
        />
      )}
      {failure !== null && <BrokenPage onRetry={props.onRetry} />}
    </>
  );
}

// --- rules

/** Of the answers, only a failing server's is worth another try; others are pages of their own. */
export const mayComeYet = ({ kind, description }: WebPageError): boolean =>
  kind !== 'http' || description.startsWith('5');

export const GAME_WEBVIEW_ORIGIN_WHITELIST = ['http://*', 'https://*', 'blob:'] as const;

/** Any other scheme would open another app, which a page may not do by itself. */
const opensInView = (url: string): boolean =>
  GAME_WEBVIEW_ORIGIN_WHITELIST.some((entry) =>
    url.toLowerCase().startsWith(entry.replace('*', '')),
  );

const httpsOriginOf = (url: string): string | undefined =>
  /^https:\/\/[^/?#\s]+/i.exec(url)?.[0].toLowerCase();

/** A page may open blobs of its own making only. */
export function gameNavAllowed(requested: string, pageUrl: string): boolean {
  if (!/^blob:/i.test(requested)) return true;
  const origin = httpsOriginOf(pageUrl);
  return origin !== undefined && httpsOriginOf(requested.slice('blob:'.length)) === origin;
}

export const normalizeGameWebViewError = (
  kind: GameWebViewError['kind'],
  url: string,
  detail: unknown,
): GameWebViewError => ({
  kind,
  url,
  description: typeof detail === 'string' || typeof detail === 'number' ? String(detail) : '',
});

const styles = StyleSheet.create({ page: { width: '100%', height: '100%' } });
