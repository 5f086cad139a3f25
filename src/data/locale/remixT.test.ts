/*
 * Checks which table a loosely written locale leads to, and that a key without a text comes back
 * unchanged.
 */
import { remixT } from './remixT';

const PACKAGE = 'remix.ui.editing';

it('takes the table of the exact tag, else of its language, else English', () => {
  const english = 'Remixing: {name}';
  // Tags are matched with their case, so "ES" finds no table. What isn't a string counts as an
  // empty tag.
  for (const locale of ['en', 'ES', 'ko', 'pt-BR', 'constructor', '', 5, undefined]) {
    expect(remixT(locale)(PACKAGE)).toBe(english);
  }
  const chinese = remixT('zh')(PACKAGE);
  expect(chinese).toMatch(/^[^a-z]*\{name\}/i);
  // None of these is a table's name as written; trimming or cutting at the first separator leaves
  // "zh".
  for (const locale of ['zh_TW', 'zh-Hant', ' zh ']) expect(remixT(locale)(PACKAGE)).toBe(chinese);
  expect(remixT('es-419')(PACKAGE)).toBe(remixT('es')(PACKAGE));
  expect(remixT('es')(PACKAGE)).not.toBe(english);
  expect(remixT(' ja ')(PACKAGE)).toMatch(/[\u3040-\u30ff]/);
  expect(remixT('en')('remix.ui.title')).toBe('remix.ui.title');
  expect(remixT('zh')('toString')).toBe('toString');
});
