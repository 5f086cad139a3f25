/*
 * Checks both probes of a running page: whether it keeps clear of the status bar, and whether its
 * edges are taken. Parsers and detectors are called directly, while the injected scripts run in a
 * fake page whose posted messages are compared in order. The safe-top scan waits on a timer, so
 * those tests need the fake clock and must run the timers before they look for a report. The edge
 * script posts during its run and needs no timer.
 */
import { openFakePage } from '@/screens/arcade/game/bridge/fakePage';
import {
  buildEdgeProbeJs,
  detectSafeTopBoxed,
  detectSafeTopHonored,
  dockSideFor,
  edgeProbeRects,
  parseEdgeOccupancy,
  parseSafeTopAck,
  SAFE_TOP_ACK_INJECTION_JS,
} from './layoutProbes';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// An unknown way is read as null but leaves honored true. With honored:1, which is not a literal
// true, the valid way css is dropped as well, since a way is kept only for an honored top.
test.each<[string, unknown]>([
  ['{"type":"nupa:safeTopAck","honored":true,"via":"css"}', { honored: true, via: 'css' }],
  ['{"type":"nupa:safeTopAck","honored":true,"via":"magic"}', { honored: true, via: null }],
  ['{"type":"nupa:safeTopAck","honored":1,"via":"css"}', { honored: false, via: null }],
  ['{"type":"other","via":"nupa:safeTopAck"}', null],
  ['nupa:safeTopAck', null],
])('the acknowledgement %s is read as %j', (text, ack) => {
  expect(parseSafeTopAck(text)).toEqual(ack);
});

test.each<[string, unknown]>([
  ['{"type":"nupa:edgeOccupancy","left":true,"right":1}', { left: true, right: false }],
  ['{"type":"other","left":"nupa:edgeOccupancy"}', null],
  ['["nupa:edgeOccupancy"]', null],
])('the edge answer %s is read as %j', (text, occupancy) => {
  expect(parseEdgeOccupancy(text)).toEqual(occupancy);
});

test.each<[boolean, boolean, string]>([
  [false, false, 'left'],
  [false, true, 'left'],
  [true, true, 'left'],
  [true, false, 'right'],
])('with left %s and right %s the dock is on the %s', (left, right, side) => {
  expect(dockSideFor({ left, right })).toBe(side);
  expect(dockSideFor(null)).toBe('left');
});

/**
 * The odd spacing is the point: with whitespace removed it contains var(--nupa-content-safe-top,
 * which is the text searched for.
 */
const INSET = 'padding:max( 8px, var( --nupa-content-safe-top , 0 ) )';

function openStyledPage({ sheet = '', own = '', root = '', box = null as string | null }) {
  const element = (style: string) => ({
    // Any attribute other than style gives the box value, and the probe reads that one from the
    // document element only.
    getAttribute: (name: string) => (name === 'style' ? style : box),
  });
  const documentElement = element(root);
  // Reading the rules of this sheet throws, as a browser does for a sheet of another origin. The
  // probe must fall back to the owner's text and go on to the second sheet, or the css found there
  // would be missed.
  const unreadable = {
    get cssRules(): never {
      throw new Error('of another origin');
    },
    ownerNode: { textContent: '' },
  };
  const page = openFakePage({
    document: {
      readyState: 'complete',
      documentElement,
      styleSheets: [unreadable, { cssRules: [{ cssText: sheet }] }],
      querySelectorAll: () => [documentElement, element(own)],
    },
  });
  // The second run must find the mark left by the first and stop; otherwise the page would report
  // twice.
  page.run(SAFE_TOP_ACK_INJECTION_JS + SAFE_TOP_ACK_INJECTION_JS);
  return page;
}

// A use in the styles wins over the box attribute, and the root's own style does not count. For
// the box only the first number matters: 24,x gives 24 and passes, while 0,24 gives 0 and fails.
test.each<[Parameters<typeof openStyledPage>[0], string | null]>([
  [{ sheet: INSET, box: '24' }, 'css'],
  [{ own: INSET }, 'css'],
  [{ root: INSET }, null],
  [{ box: '24,x' }, 'box'],
  [{ box: '0,24' }, null],
  [{}, null],
])('a page with %j keeps clear by %s', (styles, via) => {
  const { posted } = openStyledPage(styles);
  expect(posted).toEqual([]);
  jest.runAllTimers();
  expect(posted).toEqual([{ type: 'nupa:safeTopAck', honored: via !== null, via }]);
  expect(detectSafeTopHonored([styles.sheet ?? '', styles.own ?? ''])).toBe(via === 'css');
  // Compared with the box value and not with via, because the first row has a box of 24 but is
  // reported as css.
  expect(detectSafeTopBoxed(styles.box)).toBe(parseFloat(styles.box ?? '') > 0);
});

test('a page can declare it, and its own messages go through unchanged', () => {
  const { run, posted } = openStyledPage({});
  // The value 1 is passed on without an acknowledgement. The value true is acknowledged before the
  // message itself is sent on, hence the order expected below.
  run(
    `ReactNativeWebView.postMessage('{"safeTop":1}');ReactNativeWebView.postMessage('{"safeTop":true}');`,
  );
  // The scan still fires here, but finds that a report was sent and adds no second one.
  jest.runAllTimers();
  expect(posted).toEqual([
    { safeTop: 1 },
    { type: 'nupa:safeTopAck', honored: true, via: 'declare' },
    { safeTop: true },
  ]);
});

const PLACE = { screenW: 360, handleY: 100, handleH: 96, reach: 28, stageTop: 0 };

test('the probed places lie where the handle would', () => {
  expect(edgeProbeRects(PLACE)).toEqual({
    left: { x: 0, y: 100, w: 28, h: 96 },
    right: { x: 332, y: 100, w: 28, h: 96 },
  });
  expect(edgeProbeRects({ ...PLACE, stageTop: 120 }).left.y).toBe(0);
});

type Fields = { tag?: string; cursor?: string; attributes?: Record<string, string> };

test.each<[string, Fields, number, boolean]>([
  ['a button', { tag: 'BUTTON' }, 0, true],
  ['a link six levels up', { tag: 'A' }, 6, true],
  ['a link seven levels up', { tag: 'A' }, 7, false],
  ['a role', { attributes: { role: 'tab' } }, 0, true],
  ['a handler', { attributes: { onclick: '' } }, 0, true],
  ['a place in the tab order', { attributes: { tabindex: '0' } }, 0, true],
  ['a place outside of it', { attributes: { tabindex: '-1' } }, 0, false],
  ['a pointer', { cursor: 'pointer' }, 0, true],
  ['a picture', { tag: 'CANVAS' }, 0, false],
])('under the left edge lies %s', (_, fields, depth, isTaken) => {
  const makeElement = ({ tag = 'DIV', cursor = 'auto', attributes = {} }: Fields) => ({
    tagName: tag,
    cursor,
    parentElement: null as object | null,
    getAttribute: (name: string) => attributes[name] ?? null,
    hasAttribute: (name: string) => name in attributes,
  });
  let element = makeElement(fields);
  // With depth 7 the link becomes the eighth element on the way up, one more than the script
  // tests.
  for (let i = 0; i < depth; i += 1) element = { ...makeElement({}), parentElement: element };
  const body = makeElement({ tag: 'BODY', cursor: 'pointer' });
  // The probed heights are 100 + 96 × 0.15 = 114.4, then 148 and 181.6, so only the last passes y
  // > 180. One hit among six points is enough to take the side.
  const { run, posted } = openFakePage({
    document: {
      body,
      // Only the lowest sample points of the left side meet it.
      elementFromPoint: (x: number, y: number) => (x < 28 && y > 180 ? element : body),
    },
    getComputedStyle: ({ cursor }: { cursor: string }) => ({ cursor }),
  });
  run(buildEdgeProbeJs(edgeProbeRects(PLACE)));
  expect(posted).toEqual([{ type: 'nupa:edgeOccupancy', left: isTaken, right: false }]);
});
