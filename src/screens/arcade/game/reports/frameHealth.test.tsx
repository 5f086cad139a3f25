/*
 * Tests the frame-health probe from the page script to the trace line. The pure parts, which are
 * the sink, the classifier, the slug and the nonce, are called directly with small changes to a
 * good sample. The hook runs against a fake page control that records the injected scripts, and
 * the script itself runs in plain JavaScript against fake browser objects, where the test moves
 * the time on by hand.
 */
import { act, render, renderHook } from '@testing-library/react-native';

import { fakeWebPages } from '@/platform/fakes/webView';
import { messageOf } from '@/screens/arcade/game/bridge/fakePage';
import { GameWebView } from '@/screens/arcade/game/page/GameWebView';

import {
  createFrameHealthSink,
  frameHealthProbeConfig,
  mintProbeNonce,
  slugOfArtifactUrl,
  useFrameHealthProbe,
} from './frameHealth';
import {
  classifyFrameHealth,
  FRAME_HEALTH_WIRE_FIELDS,
  type FrameHealthSample,
} from './frameHealthSample';
import { buildFrameHealthProbeScript } from './frameHealthScript';

/**
 * 150 frames in 3000 ms are 50 fps, and 90 mutations over 150 frames are 0.6 per frame, so this
 * sample counts as thrash until a test changes it.
 */
const wire = {
  v: 1,
  type: 'talvo-frame-health:v1',
  nonce: 'n1',
  seq: 0,
  slug: 'sky-stack',
  win_ms: 3000,
  frames: 150,
  mut: 90,
  loaf_count: 2,
  loaf_ms: 120,
  loaf_supported: true,
  visible_ratio: 1,
};
const sample = (change: object = {}) => messageOf({ ...wire, ...change });

test('a game page keeps the messages of the probe from everyone, and gets no script', async () => {
  const onGameMessage = jest.fn();
  const trace = jest.fn();
  await render(<GameWebView url="https://play-a.gw.test/" {...{ onGameMessage, trace }} />);
  const page = fakeWebPages[0];
  await act(async () => page?.props.onLoadEnd?.());
  // The marker stands only in the note and not in the type, so this is the one message of the
  // three that must reach the game.
  const other = '{"type":"other","note":"talvo-frame-health:v1"}';
  for (const text of [sample().text, sample({ v: 2 }).text, other]) {
    await act(async () => page?.props.onMessage?.(text));
  }
  expect(onGameMessage).toHaveBeenCalledTimes(1);
  expect(page?.scripts).toEqual([]);
  expect(trace).not.toHaveBeenCalled();
});

test('the sink counts what it drops and reports each sample once', () => {
  const report = jest.fn();
  const sink = createFrameHealthSink({ nonce: 'n1', report });
  // In order: one good sample, its duplicate, a new sample with a probe error, a wrong nonce, a
  // wrong version, and four malformed ones. The last four fail on a negative `seq`, a ratio above
  // 1, an empty slug and a null amount.
  const taken = [
    sample(),
    sample(),
    sample({ seq: 1, probe_err_name: 'TypeError' }),
    sample({ nonce: 'n2' }),
    sample({ v: 2 }),
    sample({ seq: -1 }),
    sample({ seq: 2, visible_ratio: 1.1 }),
    sample({ seq: 3, slug: '' }),
    sample({ seq: 4, loaf_ms: null }),
  ].map(sink.handle);
  expect(taken).not.toContain(false);
  // Bare text that merely equals the marker is left to others and not counted, so `consumed` stays
  // at 9.
  expect(sink.handle(messageOf('talvo-frame-health:v1'))).toBe(false);
  expect(sink.stats()).toEqual({
    consumed: 9,
    drops: { bad_nonce: 1, bad_version: 1, malformed: 4, duplicate: 1 },
  });
  // Only two of the nine are reported; the one with the probe error is still a valid sample, but
  // its verdict is "discarded".
  expect(report.mock.calls.map(([{ verdict }]) => verdict)).toEqual(['thrash', 'discarded']);
});

const calm: FrameHealthSample = {
  slug: 'a',
  winMs: 3000,
  frames: 150,
  mut: 0,
  loafCount: 0,
  loafMs: 0,
  loafSupported: true,
  visibleRatio: 1,
  channel: 'bridge',
};

// The rows sit on the edges of the thresholds. 75 mutations over 150 frames are exactly 0.5 and
// count as thrash, while 74 fall just short. 119 frames in 3 seconds are 39.7 fps, below 40, so 90
// mutations don't matter there and the 1500 ms, half the window, decide.
test.each<[Partial<FrameHealthSample>, string, string[]]>([
  [{}, 'ok', []],
  [{ loafSupported: false, loafMs: 2000 }, 'ok', ['loaf_not_observable']],
  [{ mut: 75 }, 'thrash', ['saturated_fps', 'high_mut_per_frame']],
  [{ mut: 74 }, 'ok', []],
  [{ mut: 90, frames: 119, loafMs: 1500 }, 'loaf_heavy', ['loaf_over_half_window']],
  [{ mut: 90, visibleRatio: 0.5 }, 'discarded', ['window_not_visible']],
  [
    { probeErrName: 'E', visibleRatio: 0, frames: 0, winMs: 999 },
    'discarded',
    ['probe_error', 'window_not_visible', 'no_frames', 'window_too_short'],
  ],
])('a sample with %j is %s', (change, verdict, reasons) => {
  expect(classifyFrameHealth({ ...calm, ...change })).toMatchObject({ verdict, reasons });
});

test('rates are rounded', () => {
  // 151 frames in 3 seconds are 50.33 fps, and 90 / 151 is 0.59603.
  const result = classifyFrameHealth({ ...calm, frames: 151, mut: 90 });
  expect(result).toMatchObject({ fps: 50.3, mutPerFrame: 0.596 });
});

test('an enabled probe measures a loaded page and traces the result; without a bridge it says so', async () => {
  const lines: string[] = [];
  const scripts: string[] = [];
  const options = {
    webRef: { current: { injectJavaScript: (script: string) => scripts.push(script) > 0 } },
    ready: false,
    reloadKey: 0,
    url: 'https://play-sky-stack.gw.test/',
    isGame: true,
    hasBridge: true,
    enabled: true,
    trace: (line: string) => void lines.push(line),
  };
  const { result, rerender } = await renderHook(useFrameHealthProbe, { initialProps: options });
  expect(scripts).toEqual([]);
  await rerender({ ...options, ready: true });
  // The hook mints the nonce itself, so the test has to read it from the script before it can
  // answer as the probe.
  const nonce = /NONCE="(\w+)"/.exec(scripts[0] ?? '')?.[1];
  expect(result.current.handleMessage(sample({ nonce }))).toBe(true);
  await rerender({ ...options, ready: true, hasBridge: false });
  expect(lines).toEqual([
    'frame-health probe injected slug=sky-stack win=3000 every=30000',
    'frame-health sky-stack thrash fps=50 mpf=0.6 loaf=2 ch=bridge',
    'frame-health gap: no_bridge slug=sky-stack',
  ]);
});

test('the page script posts one complete sample of its window', () => {
  const posted: Record<string, unknown>[] = [];
  const frames: (() => void)[] = [];
  let now = 0;
  let onRecords = (_records: unknown[]) => {};
  class Observer {
    constructor(callback: (records: unknown[]) => void) {
      onRecords = callback;
    }
    observe() {}
    disconnect() {}
  }
  // The keys become the parameter names of the function built below, so the script finds these
  // fakes in place of the browser's globals. `window` has no PerformanceObserver, hence
  // `loaf_supported: false`.
  const page = {
    window: {
      ReactNativeWebView: { postMessage: (json: string) => posted.push(JSON.parse(json)) },
    },
    document: { visibilityState: 'visible' },
    performance: { now: () => now },
    requestAnimationFrame: (frame: () => void) => frames.push(frame),
    setInterval: () => 0,
    MutationObserver: Observer,
  };
  // The window of 200 ms is raised to the minimum of 1000, which the four frames below fill
  // exactly. The slug would end a script element, and must come back unchanged.
  const config = frameHealthProbeConfig({ nonce: 'n1', slug: '</script>', winMs: 200 });
  expect(config).toMatchObject({ winMs: 1000, everyMs: 30_000 });
  new Function(...Object.keys(page), buildFrameHealthProbeScript(config))(...Object.values(page));

  onRecords([1, 2, 3]);
  for (const time of [250, 500, 750, 1000]) {
    now = time;
    // The 250 ms that end at 500 count as hidden, so 750 of 1000 ms were visible.
    page.document.visibilityState = time === 500 ? 'hidden' : 'visible';
    frames.shift()?.();
  }
  // The frame at 1000 ms ends the window and asks for no further one.
  expect(frames).toEqual([]);
  expect(posted).toEqual([
    {
      ...wire,
      slug: '</script>',
      win_ms: 1000,
      frames: 4,
      mut: 3,
      loaf_count: 0,
      loaf_ms: 0,
      loaf_supported: false,
      visible_ratio: 0.75,
    },
  ]);
  // The last two fields carry an error and are absent from a sample without one.
  expect(FRAME_HEALTH_WIRE_FIELDS.slice(0, -2)).toEqual(Object.keys(posted[0] ?? {}));
});

test.each([
  ['https://play-Sky-Stack.gw.test/?a', 'sky-stack'],
  ['https://gw.test/artifacts/aB3?chrome=shell', 'ab3'],
  ['https://play-/x', 'unknown'],
  ['https://a-sky.elsewhere.test/', 'unknown'],
])('the slug of %s is %s', (url, slug) => {
  expect(slugOfArtifactUrl(url)).toBe(slug);
});

test('no two nonces are equal', () => {
  const still = () => 0;
  // With the random part fixed, the counter still sets the two apart, even within one millisecond.
  expect(mintProbeNonce(still)).not.toBe(mintProbeNonce(still));
});
