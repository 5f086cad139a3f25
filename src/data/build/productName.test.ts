/*
 * Checks which name is shown for the app and for a profile without one, and how a name is split
 * for display.
 */
import { displayProductName, productNameParts, profileFallbackDisplayName } from './productName';

/**
 * Jest moves the mock below above the imports and lets its factory use only outer variables whose
 * names begin with mock.
 */
const mockNames = jest.fn();
jest.mock('./env', () => ({ resolveAppDisplayName: () => mockNames() }));

test('the pair of the build goes first, the name of the product stands in for all else', () => {
  const inEach = (name: (locale: string) => string) => ['en', 'zh', 'zh-Hant'].map(name);
  // The mock still returns undefined here, which stands for a build without its own names.
  expect(inEach(displayProductName)).toEqual(Array(3).fill('Lumbrado Now'));
  mockNames.mockReturnValue({ en: 'Play', zh: '玩' });
  expect(inEach(displayProductName)).toEqual(['Play', '玩', '玩']);
  expect(inEach(profileFallbackDisplayName)).toEqual(['Play', '玩', '玩']);
});

// Only a last word with a space and text before it becomes the accent; outer spaces stay in the
// leading part.
test.each([
  [undefined, 'Lumbrado', 'Now'],
  ['One', 'One', ''],
  ['One ', 'One ', ''],
  [' One', ' One', ''],
  ['One two three', 'One two', 'three'],
])('%j ends in an accent', (text, leading, accent) =>
  expect(productNameParts(text)).toMatchObject({ leading, accent }),
);
