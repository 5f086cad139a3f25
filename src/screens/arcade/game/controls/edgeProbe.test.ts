/*
 * Checks the edge probe from both ends: the helpers that read an answer, choose the dock's side
 * and place the probed rectangles, and the generated script, which runs in a fake page so that its
 * posted messages can be compared. PLACE feeds the rectangle, script and one-answer tests alike.
 * Changing its numbers moves the sample points on which the fake elementFromPoint depends.
 */
import { messageOf, openFakePage } from '@/screens/arcade/game/bridge/fakePage';
import { parsePageMessage } from '@/screens/arcade/game/bridge/pageMessage';

import {
  buildEdgeProbeJs,
  dockSideFor,
  edgeProbeRects,
  makeEdgeProbe,
  parseEdgeOccupancy,
} from './edgeProbe';

// Only a literal true counts as taken, so right:1 reads as false. The other rows carry the type
// string in the wrong place and must give null.
test.each<[string, unknown]>([
  ['{"type":"nupa:edgeOccupancy","left":true,"right":1}', { left: true, right: false }],
  ['{"type":"other","left":"nupa:edgeOccupancy"}', null],
  ['["nupa:edgeOccupancy"]', null],
])('the edge answer %s is read as %j', (text, occupancy) => {
  expect(parseEdgeOccupancy(parsePageMessage(text))).toEqual(occupancy);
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

const PLACE = { screenW: 360, handleY: 100, handleH: 96, reach: 28, stageTop: 0 };

test('the probed places lie where the handle would', () => {
  expect(edgeProbeRects(PLACE)).toEqual({
    left: { x: 0, y: 100, w: 28, h: 96 },
    right: { x: 332, y: 100, w: 28, h: 96 },
  });
  // A page that begins at 120, below the handle's 100, would give y = -20, which is held at 0.
  expect(edgeProbeRects({ ...PLACE, stageTop: 120 }).left.y).toBe(0);
});

type Fields = { tag?: string; cursor?: string; attributes?: Record<string, string> };

// The script tests the element it hits and then its parents, seven elements in all, so a link six
// levels up is the last that can be found.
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
  // Each turn wraps the element in a plain DIV, so the fields under test end up exactly depth
  // levels above the element that is hit.
  for (let i = 0; i < depth; i += 1) element = { ...makeElement({}), parentElement: element };
  // The pointer cursor would make the body count as pressable, so both sides would read as taken
  // if the walk did not stop before it.
  const body = makeElement({ tag: 'BODY', cursor: 'pointer' });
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

test('a page has one answer for each question', () => {
  const probe = makeEdgeProbe();
  const tell = (fields: object) =>
    probe.takeAnswer(messageOf({ type: 'nupa:edgeOccupancy', ...fields }));
  const left = { left: true, right: false };
  // Nothing has been asked yet, so even a well-formed answer is dropped.
  expect(tell(left)).toBeNull();
  for (let question = 0; question < 2; question += 1) {
    probe.ask(PLACE, () => {});
    expect([tell(left), tell(left)]).toEqual([left, null]);
  }
});
