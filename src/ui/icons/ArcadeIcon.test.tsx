/*
 * Checks that an unknown icon name draws nothing but still keeps its place in the layout.
 */
import { render, screen } from '@testing-library/react-native';

import { ArcadeIcon, type ArcadeIconName } from './ArcadeIcon';

test('a name outside the set leaves an empty square', async () => {
  // Each plain object inherits this key, so a bare lookup would find a function.
  const name = 'constructor' as ArcadeIconName;
  await render(<ArcadeIcon testID="icon" name={name} size={24} color="#fff" />);
  expect(screen.getByTestId('icon', { includeHiddenElements: true }).props).toMatchObject({
    width: 24,
    height: 24,
  });
  expect(JSON.stringify(screen.toJSON())).not.toContain('Path');
});
