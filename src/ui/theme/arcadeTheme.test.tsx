/*
 * Pins down the arcade theme's figures and the identity of its record. The pure functions are
 * checked with fixed numbers first; then the hook is rendered while the window and the theme mode
 * change around it. The comparisons by toBe matter there, since they show that the same object is
 * kept, not merely an equal one.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import { setThemeMode } from '@/ui/theme/shell/themeMode';

import { getArcade } from './arcadeColors';
import {
  arcadeBlurMethod,
  arcadeGrid,
  arcadeScale,
  makeArcadeMetrics,
  makeArcadeType,
  useArcadeTheme,
} from './arcadeTheme';

test.each([
  [450, 1, [31, 35.5, -0.68], [12, 14, 1.08], 40],
  [320, 0.78, [24, 27.5, -0.53], [9.5, 11, 0.86], 31],
  [500, 1.05, [32.5, 37.5, -0.71], [12.5, 14.5, 1.13], 42],
])('type and metrics of a window %d points wide', (width, scale, display, overline, control) => {
  expect(arcadeScale(width)).toBe(scale);
  const type = makeArcadeType(scale);
  const figures = ({ fontSize, lineHeight, letterSpacing }: typeof type.display) => [
    fontSize,
    lineHeight,
    letterSpacing,
  ];
  expect(figures(type.display)).toEqual(display);
  expect(figures(type.overline)).toEqual(overline);
  expect(makeArcadeMetrics(scale)).toMatchObject({ controlMd: control, tapMin: control });
});

test('the light set takes its pages from the shared palette and keeps the accents', () => {
  expect(getArcade()).toBe(getArcade('dark'));
  // The light set is built anew on each call, so only equality can be asked of it.
  expect(getArcade('auto')).toEqual(getArcade('light'));
  expect(getArcade('auto')).toMatchObject({
    bg: '#f3f6fb',
    panel: 'rgba(255, 255, 255, 0.98)',
    accent: '#11EA91',
  });
});

test('lengths snap to the grid, and old systems get the older blur', () => {
  // The grid step is 4: 150 lies midway between 148 and 152 and goes up.
  expect([arcadeGrid(150), arcadeGrid(149)]).toEqual([152, 148]);
  expect(arcadeBlurMethod('android', 31)).toBe('dimezisBlurViewSdk31Plus');
  expect(arcadeBlurMethod('android', 30)).toBe('dimezisBlurView');
  expect(arcadeBlurMethod('ios', 31)).toBe('none');
});

test('a screen keeps one record until its width or its scheme changes', async () => {
  const resize = (width: number, height: number) =>
    act(async () => {
      const window = { width, height, scale: 2, fontScale: 1 };
      Dimensions.set({ window, screen: window });
    });
  await resize(450, 900);
  const { result, rerender } = await renderHook(() => useArcadeTheme());
  const first = result.current;
  // The dark scheme expected here relies on no earlier test having set another mode.
  expect(first).toMatchObject({ scale: 1, width: 450, scheme: 'dark' });
  await rerender(undefined);
  // Only the height changes, which must not produce a new record.
  await resize(450, 600);
  expect(result.current).toBe(first);

  await resize(320, 600);
  const narrow = result.current;
  expect(narrow.scale).toBe(0.78);
  await act(async () => setThemeMode('light'));
  // A change of scheme alone leaves metrics and type equal to those of the narrow window.
  expect(result.current).toMatchObject({ scheme: 'light', m: narrow.m, type: narrow.type });
  expect(result.current.c.bg).toBe('#f3f6fb');
});
