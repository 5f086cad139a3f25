import { useImperativeHandle, useMemo, useRef, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';

import { brandFeatures } from '@/data/build/brands';
import { WebPage, type WebPageControl, type WebPageError } from '@/platform/webView';

import { composeBeforeContentInject } from '@/screens/arcade/game/bridge/beforeContent';
import { parsePageMessage, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { REMIX_CTA_SUPPRESS_JS } from '@/screens/arcade/game/bridge/remixSuppression';
import {
  GAME_VIBRATE_SHIM_JS,
  makeHapticHandler,
} from '@/screens/arcade/game/device/artifactCalls';
import { useFrameHealthProbe } from '@/screens/arcade/game/reports/frameHealth';

import { BrokenPage } from './BrokenPage';
import { CONTENT_DRAWN_JS, CONTENT_DRAWN_TYPE, useFirstFrame } from './firstFrame';
import { DIALOG_LIMIT_JS } from './pageDialogs';
import { AUDIO_HOOK_JS, usePageSilence } from './pageSound';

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

/** The one web view for game and artifact pages. */
export function GameWebView(props: GameWebViewProps) {
  const { url, onFirstFrame, onError, trace, injectBeforeLoad, onGameMessage, controlRef } = props;
  const { silent = false } = props;
  const page = useRef<GamePageControl>(null);
  const [ready, setReady] = useState(false);
  const [broken, setBroken] = useState<Pick<GameWebViewError, 'kind' | 'url'> | null>(null);
  const firstFrame = useFirstFrame(url, onFirstFrame);
  const [playHaptic] = useState(makeHapticHandler);
  const script = useMemo(
    () =>
      composeBeforeContentInject(
        brandFeatures.arcadeGameVibrate && GAME_VIBRATE_SHIM_JS,
        REMIX_CTA_SUPPRESS_JS,
        CONTENT_DRAWN_JS,
        DIALOG_LIMIT_JS,
        injectBeforeLoad,
        `\n${AUDIO_HOOK_JS}`,
      ),
    [injectBeforeLoad],
  );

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

  const silenceDocument = usePageSilence(page, silent);

  const endLoad = () => {
    silenceDocument();
    setReady(true);
    firstFrame.endLoad();
  };

  const receive = (text: string) => {
    // A page that speaks has come after all, unless it is the server's own about its failure.
    setBroken((now) => (now?.kind === 'http' ? now : null));
    const message = parsePageMessage(text);
    if (message.mark === CONTENT_DRAWN_TYPE) {
      firstFrame.noteDrawn();
      return;
    }
    if (frameHealth.handleMessage(message) || playHaptic(message, silent, trace)) return;
    onGameMessage?.(message);
  };

  return (
    <>
      <WebPage
        ref={page}
        source={{ uri: url }}
        scriptBeforeContent={script}
        shouldOpen={(requested) => opensInView(requested) && gameNavAllowed(requested, url)}
        onLoadEnd={endLoad}
        onError={(error) => {
          if (mayComeYet(error)) setBroken({ kind: error.kind, url });
          onError?.(normalizeGameWebViewError(error.kind, url, error.description));
        }}
        onMessage={receive}
        style={styles.page}
        testID="game-web-view"
      />
      {broken?.url === url && <BrokenPage onRetry={props.onRetry} />}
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
