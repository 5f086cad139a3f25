/*
 * Checks the look's settings from stored text to what screens receive: the mode, the brand's
 * colours, the text size and the scaled styles. Tests about start-up use `start`, which loads
 * fresh modules over a prepared store, because the mode and the palettes are fixed at load and the
 * font settings at first use. The others use the modules imported once at the top, whose state
 * lasts from one test to the next.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Appearance } from 'react-native';

import type { brandOverrides } from '@/data/build/brands';
import { KV_KEYS, NS } from '@/data/storage/kv';
import { fakeEntries } from '@/platform/fakes/keyValueStore';

import * as fontScale from './fontScale';
import * as pagePalette from './pagePalette';
import * as scaledStyles from './scaledStyles';
import * as themeMode from './themeMode';

/**
 * The instances shared by this whole file, used for the hook test and for functions that take
 * their factor as an argument.
 */
const tokens = { ...fontScale, ...pagePalette, ...scaledStyles, ...themeMode };
type Tokens = typeof tokens;
type Stored = Partial<Record<'themeMode' | 'fontScale' | 'fontFollowSystem' | 'uiScale', string>>;

/** The tokens as a new process finds them, with what the store then holds. */
function start(
  stored: Stored,
  theme?: typeof brandOverrides.theme,
): Tokens & { entries: Map<string, string> } {
  let started: (Tokens & { entries: Map<string, string> }) | undefined;
  jest.isolateModules(() => {
    // Set before `pagePalette` is loaded, since that module merges the brand's colours as it
    // loads.
    if (theme) require('@/data/build/brands').brandOverrides.theme = theme;
    // Required inside the isolated registry, so these are the entries that the fresh modules read,
    // not those of the import at the top.
    const entries: Map<string, string> = require('@/platform/fakes/keyValueStore').fakeEntries(NS);
    entries.clear();
    for (const [name, value] of Object.entries(stored)) {
      entries.set(KV_KEYS[name as keyof Stored], value);
    }
    // The store must be filled by now: loading `themeMode` reads the stored mode at once.
    started = {
      ...require('./fontScale'),
      ...require('./pagePalette'),
      ...require('./scaledStyles'),
      ...require('./themeMode'),
      entries,
    };
  });
  // isolateModules runs its callback before it returns, so the value is set here.
  return started!;
}

test('only an exactly stored mode replaces the default', () => {
  for (const [stored, mode] of [
    [undefined, 'dark'],
    ['Dark', 'dark'],
    ['Light', 'dark'],
    ['light', 'light'],
    ['auto', 'auto'],
  ]) {
    const { currentThemeMode, entries } = start(stored === undefined ? {} : { themeMode: stored });
    expect(currentThemeMode()).toBe(mode);
    // An unusable value is ignored but left in the store as it was.
    expect(entries.get(KV_KEYS.themeMode)).toBe(stored);
  }
});

test('under "auto" a screen follows the system; under "dark" it does not', async () => {
  const scheme = jest.spyOn(Appearance, 'getColorScheme').mockReturnValue('light');
  const install = jest.spyOn(Appearance, 'addChangeListener');
  const entries = fakeEntries(NS);
  const system = (colorScheme: 'light' | 'dark') =>
    act(async () => {
      // The new scheme must be in place before the listener fires, because `resolveTheme` asks
      // Appearance again and does not read the event.
      scheme.mockReturnValue(colorScheme);
      install.mock.calls[0]?.[0]({ colorScheme });
    });

  const { result, unmount } = await renderHook(() => tokens.useResolvedScheme());
  expect(result.current).toBe('dark');
  // The stored choice changes from 'dark' to 'auto', so the mocked system scheme, light, now
  // shows.
  await act(async () => tokens.setThemeMode('auto'));
  expect(result.current).toBe('light');
  expect(entries.get(KV_KEYS.themeMode)).toBe('auto');
  await system('dark');
  expect(result.current).toBe('dark');
  await unmount();

  const heard = jest.fn();
  const leave = tokens.subscribeTheme(heard);
  // Emptied so that a write would show: choosing the mode already in force must neither store nor
  // notify.
  entries.clear();
  tokens.setThemeMode('auto');
  expect(heard).not.toHaveBeenCalled();
  expect(entries.size).toBe(0);
  tokens.setThemeMode('dark');
  await system('light');
  // One call is for the change to 'dark' and one for the system's event, which is passed on even
  // though the resolved scheme stays dark.
  expect(heard).toHaveBeenCalledTimes(2);
  expect(tokens.resolveTheme()).toBe('dark');
  // The hook and this listener share one Appearance listener, which outlives the hook's unmount.
  expect(install).toHaveBeenCalledTimes(1);
  leave();
});

test("the brand's colours lie over the shared ones field by field", () => {
  const { brand, getPalette, palette } = start(
    {},
    { palette: { light: { page: '#123456' } }, brandGradient: { a: '#abcdef' } },
  );
  // 'auto' is not resolved here; it falls to the light palette, where only `page` is replaced.
  expect(getPalette('auto')).toEqual({ ...palette.light, page: '#123456' });
  // The merge made a new object, so the shared palette keeps its own `page`.
  expect(palette.light.page).toBe('#f3f6fb');
  expect(getPalette('dark')).toEqual(palette.dark);
  expect(brand).toEqual({ gradA: '#abcdef', gradB: '#37c8b4', gradAngleDeg: 95, toggleOn: null });
});

// The columns are the store before, the store after, the chosen scale and the effective one. In
// the last row 1.26 is chosen, yet the effective scale is 1 because a missing flag means that the
// system is followed. 'constructor' shows that a name found on every plain object is still unknown
// here.
test.each<[Stored, Stored, number, number]>([
  [{}, {}, 1, 1],
  [{ uiScale: 'small' }, { fontScale: '0.92', fontFollowSystem: '0' }, 0.92, 0.92],
  [{ uiScale: 'large' }, { fontScale: '1.16', fontFollowSystem: '0' }, 1.16, 1.16],
  [{ uiScale: 'xlarge' }, { fontScale: '1.26', fontFollowSystem: '0' }, 1.26, 1.26],
  [{ uiScale: 'standard' }, {}, 1, 1],
  [{ uiScale: 'constructor' }, {}, 1, 1],
  [{ uiScale: 'large', fontFollowSystem: '1' }, { fontFollowSystem: '1' }, 1, 1],
  [{ fontScale: '1.5' }, { fontScale: '1.5' }, 1, 1],
  [{ fontScale: '1.26' }, { fontScale: '1.26' }, 1.26, 1],
])('text size at start from %j', (stored, left, chosen, effective) => {
  const { currentFontScale, effectiveFontScale, entries } = start(stored);
  expect(currentFontScale()).toBe(chosen);
  expect(effectiveFontScale()).toBe(effective);
  const expected = Object.entries(left).map(([name, text]) => [
    KV_KEYS[name as keyof Stored],
    text,
  ]);
  expect(Object.fromEntries(entries)).toEqual(Object.fromEntries(expected));
});

test('a chosen text size is held within its bounds and announced once', () => {
  const { subscribeTheme, setFontScale, currentFontScale, entries } = start({});
  const heard = jest.fn();
  subscribeTheme(heard);
  setFontScale(2);
  // The first call was already clamped to 1.4, so this one changes nothing and the listener hears
  // one notice.
  setFontScale(1.4);
  expect(currentFontScale()).toBe(1.4);
  expect(entries.get(KV_KEYS.fontScale)).toBe('1.4');
  expect(heard).toHaveBeenCalledTimes(1);
});

test('text keeps its line ratio when scaled; other styles stay', () => {
  const table = { title: { fontSize: 14, lineHeight: 20, color: 'red' }, box: { padding: 9 } };
  expect(tokens.scaleTextTableAt(table, 1.26)).toEqual({
    title: { fontSize: 17.5, lineHeight: 25, color: 'red' },
    box: { padding: 9 },
  });
  // 15 × 1.16 is 17.4, which rounds to the half point 17.5; no line height is added where none was
  // given.
  expect(tokens.scaleTextStyleAt({ fontSize: 15 }, 1.16)).toEqual({ fontSize: 17.5 });
});

test('styles are built once for each key and text size', () => {
  const { scaledStylesBy, scaledFont, setFontScale, setFollowSystemFont } = start({});
  const build = jest.fn((size: number) => ({ fontSize: scaledFont(size) }));
  const styles = scaledStylesBy(build);
  expect(styles(13)).toBe(styles(13));
  // The system is still followed, so the effective scale stays 1 and the built styles are kept.
  setFontScale(1.08);
  styles(13);
  expect(build).toHaveBeenCalledTimes(1);
  // Now the chosen 1.08 counts: the cache is emptied, and 13 × 1.08 = 14.04 rounds to 14.
  setFollowSystemFont(false);
  expect(styles(13)).toEqual({ fontSize: 14 });
});
