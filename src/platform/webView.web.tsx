import { useEffect, useImperativeHandle, useLayoutEffect, useRef, type CSSProperties } from 'react';
import { StyleSheet } from 'react-native';

import type { WebPageProps } from './webView';

/**
 * A frame stands in for the phone's web view. The app can't script it from outside, so the local
 * world puts a small script first in each page, which runs the frame's name and joins this channel.
 */
type PageNote =
  | { vzk: 'message'; text: string }
  | { vzk: 'status'; status: number }
  | { vzk: 'title'; text: string }
  | { vzk: 'back' }
  | { vzk?: undefined };

/**
 * The phone's back button is the app's, whatever was touched last; its stand-in is a key of the page. And a
 * screen reader calls the frame what its page is called.
 */
const TELL_APP = `(function () {
  function tell(note) { parent.postMessage(note, ${JSON.stringify(window.location.origin)}); }
  addEventListener('keyup', function (event) { if (event.key === 'Escape') tell({ vzk: 'back' }); });
  addEventListener('DOMContentLoaded', function () { tell({ vzk: 'title', text: document.title }); });
})();`;

/** Every host of the local world has it. What the app writes itself goes into it, and so has the host's origin. */
const EMPTY_PAGE = '/empty';

// The page's status and the end of its load reach the app on two ways, in either order.
const STATUS_GRACE_MS = 250;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

function readNote(data: unknown): PageNote {
  if (!isRecord(data)) return {};
  const { vzk, text, status } = data;
  if ((vzk === 'message' || vzk === 'title') && typeof text === 'string') return { vzk, text };
  if (vzk === 'status' && typeof status === 'number') return { vzk, status };
  if (vzk === 'back') return { vzk };
  return {};
}

export function WebPage(props: WebPageProps) {
  const { source, scriptBeforeContent, ref } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });

  const uri =
    'uri' in source ? source.uri : new URL(EMPTY_PAGE, source.baseUrl || window.location.href).href;
  const writing = 'html' in source ? `document.write(${JSON.stringify(source.html)});` : '';
  const pageOrigin = new URL(uri).origin;
  /** The page's script has told its status since the last load end. */
  const answered = useRef(false);
  /** Some document of the page's origin is there to be spoken to. */
  const listening = useRef(false);
  const noAnswer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(
    ref,
    () => ({
      injectJavaScript(js) {
        if (!listening.current || !frame.current?.contentWindow) return false;
        frame.current.contentWindow.postMessage({ vzk: 'run', js }, pageOrigin);
        return true;
      },
    }),
    [pageOrigin],
  );

  // A layout effect: a page from the cache may speak before the first paint.
  useLayoutEffect(() => {
    const listen = (event: MessageEvent) => {
      if (event.source !== frame.current?.contentWindow || event.origin !== pageOrigin) return;
      const note = readNote(event.data);
      if (note.vzk === 'message') latest.current.onMessage?.(note.text);
      if (note.vzk === 'title' && frame.current) frame.current.title = note.text;
      if (note.vzk === 'back') window.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
      if (note.vzk !== 'status') return;
      listening.current = true;
      if (note.status >= 400) {
        latest.current.onError?.({ kind: 'http', description: String(note.status) });
      }
      if (noAnswer.current === undefined) {
        answered.current = true;
      } else {
        clearTimeout(noAnswer.current);
        noAnswer.current = undefined;
        latest.current.onLoadEnd?.();
      }
    };
    window.addEventListener('message', listen);
    return () => {
      window.removeEventListener('message', listen);
      clearTimeout(noAnswer.current);
      noAnswer.current = undefined;
    };
  }, [pageOrigin]);

  const loaded = () => {
    if (answered.current) {
      answered.current = false;
      latest.current.onLoadEnd?.();
      return;
    }
    clearTimeout(noAnswer.current);
    noAnswer.current = setTimeout(() => {
      noAnswer.current = undefined;
      latest.current.onError?.({ kind: 'load', description: 'The page did not answer.' });
      latest.current.onLoadEnd?.();
    }, STATUS_GRACE_MS);
  };

  return (
    <iframe
      ref={frame}
      name={TELL_APP + (scriptBeforeContent ?? '') + writing}
      src={uri}
      allow="autoplay; fullscreen"
      data-testid={props.testID}
      onLoad={loaded}
      style={{ border: 0, ...(StyleSheet.flatten(props.style) as CSSProperties) }}
    />
  );
}
