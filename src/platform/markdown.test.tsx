/*
 * Draws texts as a hostile or careless writer might send them, and checks what the reader gets:
 * which links open, that no picture is drawn and that no words are lost. The later tests repeat
 * marks by the thousand to reach the tokenizer's limits, beyond which the text must still appear
 * as it was written.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { Markdown } from './markdown';

const STYLES = {};
const show = (text: string) =>
  render(<Markdown text={text} styles={STYLES} gap={8} colorScheme="light" />);

test('only web pages and mail are links, and no picture is loaded', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  const picture = 'https://tracker.example/a.png';
  await show(
    [
      '[page](https://example.com/) <me@example.com>',
      '[code](javascript:alert(1)) [call](tel:1) [app](intent://x) [file](/etc/passwd)',
      `![picture](${picture})`,
      `[![banner](${picture})](javascript:alert(1))`,
      `![drawing](https://tracker.example/a.svg)`,
      `<img src="${picture}">`,
    ].join('\n\n'),
  );
  // The banner's own link leads to a script, so it is drawn as plain text and four links are left,
  // pressed in the order of the text.
  const links = screen.getAllByRole('link');
  for (const link of links) await fireEvent.press(link);
  expect(open.mock.calls.map(([address]) => address)).toEqual([
    'https://example.com/',
    'mailto:me@example.com',
    picture,
    'https://tracker.example/a.svg',
  ]);
  // An SVG would be drawn as RNSVG elements and not as an Image, so the pattern covers both.
  const drawn = JSON.stringify(screen.toJSON());
  expect(drawn).not.toMatch(/"type":"(Image|RNSVG\w*)"/);
  for (const text of ['code', 'call', 'app', 'file', 'banner', `<img src="${picture}">`]) {
    expect(screen.getByText(text)).toBeTruthy();
  }
});

test.each(['> ', '- ', '1. ', '*a **b ', '~~a '])(
  'thousands of "%s" in a row are drawn, too',
  async (mark) => {
    // With "> " this asks for 3000 levels where the tokenizer nests twelve.
    await show(`${mark.repeat(3000)}end`);
    expect(screen.getByText(/end$/)).toBeTruthy();
  },
);

test.each(['>> Shall I delete it?\n>>\n No, keep it!', '>> ```\n>> rm -r .\nNo, keep it!'])(
  'an answer right below the quote %j is not lost',
  async (text) => {
    await show(text);
    expect(screen.getByText('No, keep it!')).toBeTruthy();
  },
);

const LETTER = 'ж';
/**
 * Rows are filled up to the width of the first, so these 24,000 or so characters would ask for 4.5
 * million cells.
 */
const WIDE_TABLE = `${'|ж'.repeat(5000)}|\n${'|-'.repeat(5000)}|\n${'|ж|\n'.repeat(900)}`;
const SLOWEST_MS = 10_000;

const HOSTILE_PIECES = [
  ...[
    '*ж ',
    '_ж ',
    '***ж ',
    '~~ж ',
    '*ж\n',
    '_ж@',
    '!',
    '![ж](',
    '[ж](<',
    '[ж] ',
    '`ж ',
    '<ж ',
    '|ж',
  ],
  ...['- ж\n', '- [ ] ж\n', '- - - - - - - - ж\n', '> - ж\n', 'ж\n-\n', '# ж\n'],
].map((piece) => [JSON.stringify(piece), piece] as const);

test.each([...HOSTILE_PIECES, ['a wide table', WIDE_TABLE] as const])(
  'a text of nothing but %s neither holds up the app nor loses a letter',
  async (_name, piece) => {
    // One is read as far as it may be, the other is too long.
    for (const length of [45_000, 200_000]) {
      const text = piece.repeat(Math.ceil(length / piece.length));
      const startMs = performance.now();
      const { unmount } = await show(text);
      expect(performance.now() - startMs).toBeLessThan(SLOWEST_MS);
      const drawn = JSON.stringify(screen.toJSON());
      // Splitting gives one part more than there are letters, so equal lengths mean that each
      // letter was drawn exactly once or made up for by none missing.
      expect(drawn.split(LETTER)).toHaveLength(text.split(LETTER).length);
      await unmount();
    }
  },
);
