import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

export type WebPageControl = {
  /** Runs a script in the page, now. False when there is no page any more, or none yet that could hear it. */
  injectJavaScript(script: string): boolean;
};

export type WebPageError = {
  kind: 'load' | 'http' | 'render';
  /** The system's own words, or the HTTP status as text. */
  description: string;
};

export type WebPageProps = {
  source: { uri: string } | { html: string; baseUrl: string };
  /** Runs before the page's own scripts where the system can promise it; must bear running late or twice. */
  scriptBeforeContent?: string;
  shouldOpen?: (url: string) => boolean;
  onMessage?: (text: string) => void;
  /** A load has ended, well or not. A failure is always told first. */
  onLoadEnd?: () => void;
  /** The page itself failed; a failed picture or script of the page is no such error. */
  onError?: (error: WebPageError) => void;
  ref?: Ref<WebPageControl>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

// On Android a failed load reports its end first and its error right after.
const FAILURE_GRACE_MS = 50;

const originOf = (url: string): string =>
  /^[a-z][a-z0-9+.-]*:\/\/[^/?#]*/i.exec(url)?.[0].toLowerCase() ?? '';

/** One web page that can talk with the app. */
export function WebPage({ ref, ...props }: WebPageProps) {
  const { source, shouldOpen, onMessage, onLoadEnd, onError } = props;
  const view = useRef<WebView<object>>(null);
  /** A document is there to be spoken to. Until then the view holds an empty one, which takes every script. */
  const isListening = useRef(false);
  const loadEnd = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latestLoadEnd = useRef(onLoadEnd);
  const pageOrigin = originOf('uri' in source ? source.uri : source.baseUrl);

  useImperativeHandle(
    ref,
    () => ({
      injectJavaScript(script) {
        if (!isListening.current || !view.current) return false;
        view.current.injectJavaScript(script);
        return true;
      },
    }),
    [],
  );
  useEffect(() => {
    latestLoadEnd.current = onLoadEnd;
  });
  useEffect(() => () => clearTimeout(loadEnd.current), []);

  return (
    <WebView
      ref={view}
      source={source}
      style={props.style}
      testID={props.testID}
      injectedJavaScriptBeforeContentLoaded={props.scriptBeforeContent}
      injectedJavaScriptBeforeContentLoadedForMainFrameOnly
      cacheEnabled
      // A game is laid out for its own letters, and moves under the finger by itself.
      textZoom={100}
      setBuiltInZoomControls={false}
      overScrollMode="never"
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      setSupportMultipleWindows={false}
      onOpenWindow={() => {}}
      // Everything is asked below; an address outside this list would be handed to other apps.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => shouldOpen?.(url) ?? true}
      // A failed load reports this too, and its error after it.
      onLoad={() => {
        isListening.current = true;
      }}
      onLoadEnd={() => {
        clearTimeout(loadEnd.current);
        loadEnd.current = setTimeout(() => latestLoadEnd.current?.(), FAILURE_GRACE_MS);
      }}
      onError={(event) => {
        // Keeps the system's own error page, in the user's language, instead of the library's.
        event.preventDefault();
        isListening.current = false;
        onError?.({ kind: 'load', description: event.nativeEvent.description });
      }}
      onHttpError={({ nativeEvent }) =>
        onError?.({ kind: 'http', description: String(nativeEvent.statusCode) })
      }
      onRenderProcessGone={() => onError?.({ kind: 'render', description: '' })}
      onMessage={({ nativeEvent }) => {
        // Frames inside the page can post too.
        if (originOf(nativeEvent.url) !== pageOrigin) return;
        isListening.current = true;
        onMessage?.(nativeEvent.data);
      }}
    />
  );
}
