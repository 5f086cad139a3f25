/*
 * Pins the stage measures at their edges: limits that are just met, senseless input, and controls
 * with too little room.
 */
import {
  composeStageInsets,
  contentSafeInsets,
  controlPresentationAt,
  leftPillWidth,
  nupaPillDragRange,
  previewSlotWidth,
} from './stageGeometry';

test('a keyboard takes the place of the bottom inset', () => {
  // A keyboard must be higher than 20 and higher than the bottom inset; being equal to either is
  // not enough.
  expect(composeStageInsets({ bottom: 0 }, 20).keyboardActive).toBe(false);
  expect(composeStageInsets({ bottom: 30 }, 30)).toMatchObject({ insets: { bottom: 30 } });
  expect(composeStageInsets({ top: 5, bottom: 12 }, 21)).toEqual({
    insets: { top: 5, right: 0, bottom: 0, left: 0 },
    keyboardActive: true,
  });
});

test('measures that make no sense count as nothing', () => {
  const odd = { top: -4, right: Infinity, bottom: NaN };
  expect(contentSafeInsets(odd, true)).toEqual({ top: 46, right: 0, bottom: 0, left: 0 });
  // The range would end at 0 - 30, so it closes up at the top margin of 8.
  expect(nupaPillDragRange({ insets: odd, screenH: -1, pill: 30 })).toEqual({
    minTop: 8,
    maxTop: 8,
  });
});

test('controls fade in and pills grow within their room', () => {
  expect([0, 140, 280, 900].map((ms) => controlPresentationAt(ms).opacity)).toEqual([0, 0.5, 1, 1]);
  const slot = (containerWidth: number) =>
    previewSlotWidth({ containerWidth, insets: {}, titleWidth: 100 });
  expect([slot(100), slot(400)]).toEqual([0, 112]);
  // 200 - 8 - 71.66 - 18 - 38 = 64.34, less than the 112 that the title wants.
  expect(slot(200)).toBeCloseTo(64.34);
  expect(leftPillWidth({ labelWidth: 48, previewWidth: 100, preview: 0.5 })).toBe(110);
});
