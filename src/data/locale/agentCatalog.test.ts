/*
 * Compares the written language modules with English and with the catalogs built from them, then
 * tries out tag resolution and text lookup. The modules are read from the folders themselves, so a
 * text that was written but not wired into a catalog shows up as a difference. The pseudo language
 * needs a fresh copy of the catalog module, because its table is picked up on loading.
 */
import { existsSync, readdirSync } from 'node:fs';
import path from 'node:path';

import type { Texts } from '@/messages/agent/texts';

import {
  L13_RAW,
  localesWithCatalog,
  MESSAGES,
  RAW_MESSAGES,
  resolveLocale,
  t,
} from './agentCatalog';
import { SUPPORTED_LOCALES } from './locale';

const MESSAGES_DIR = path.join(__dirname, '../../messages');
/** Ends of sentences that some languages have already said at the beginning. */
const EMPTY_ON_PURPOSE = ['login.resendPost', 'bil.up.meta.pay2'];

/** Every written module of a language: the agents' texts, the pet-care wording, the core table. */
function writtenIn(locale: string): Record<'shared' | 'petCare' | 'core', Texts[]> {
  const folder = path.join(MESSAGES_DIR, 'agent', locale);
  // Takes the first export of a module as its table, so a text module is expected to export the
  // table first.
  const load = (file: string) => Object.values<Texts>(require(file))[0] ?? {};
  const names = existsSync(folder) ? readdirSync(folder) : [];
  // Splits the files by name in two passes: those ending in "Copy.ts" go to petCare, the rest to
  // shared.
  const [petCare, shared] = [true, false].map((wanted) =>
    names.filter((name) => name.endsWith('Copy.ts') === wanted),
  );
  const loadAll = (files: string[] = []) => files.map((name) => load(path.join(folder, name)));
  return {
    shared: loadAll(shared),
    petCare: loadAll(petCare),
    core: [load(path.join(MESSAGES_DIR, 'core', `${locale}.ts`))],
  };
}

const english = writtenIn('en');

/** Placeholders and markup. A month is a number in Chinese and Japanese, a name elsewhere. */
const fixedPieces = (text: string) =>
  (text.match(/\{\w+\}|<\/?[a-z][^<>]*>|\n/g) ?? [])
    .map((piece) => piece.replace('{monthName}', '{month}'))
    .sort()
    .join();

describe.each(SUPPORTED_LOCALES.map(({ tag }) => tag))('%s', (locale) => {
  const written = writtenIn(locale);

  it('says what English says, with the same placeholders and markup', () => {
    for (const group of ['shared', 'petCare', 'core'] as const) {
      const en: Texts = Object.assign({}, ...english[group]);
      // Looks from the translation towards English: a key that English lacks is a fault, but a key
      // that the translation lacks is not, since English fills the gap.
      const faults = written[group].flatMap(Object.entries<string>).filter(([key, text]) => {
        const model = en[key];
        if (model === undefined) return true;
        // An empty text on either side is a fault unless its key is listed, and a listed one skips
        // the comparison of placeholders.
        if (text === '' || model === '') return !EMPTY_ON_PURPOSE.includes(key);
        return fixedPieces(text) !== fixedPieces(model);
      });
      expect(faults).toEqual([]);
    }
  });

  it('has every text in its catalog, from one source only', () => {
    const own = Object.keys(RAW_MESSAGES[locale]);
    // The lists keep duplicates, so a key written in two shared modules appears twice on the right
    // and fails the test.
    expect(own.sort()).toEqual(written.shared.flatMap(Object.keys).sort());
    expect(Object.keys(MESSAGES[locale] ?? {}).sort()).toEqual(Object.keys(MESSAGES.en!).sort());
  });
});

it('lists the languages, English as it is written', () => {
  const tags = localesWithCatalog();
  expect(tags).toEqual(['zh', 'en', 'es', 'ja', ...Object.keys(L13_RAW)]);
  expect([...tags].sort()).toEqual(SUPPORTED_LOCALES.map(({ tag }) => tag as string).sort());
  // English is handed out as the same object, not a merged copy.
  expect(MESSAGES.en).toBe(RAW_MESSAGES.en);
});

// Script and region can both matter: Taiwan leads to the traditional script, Singapore to plain
// "zh". A script without a language falls back to English.
it.each([
  [' zh_TW ', 'zh-Hant'],
  ['zh-SG', 'zh'],
  ['pt-PT', 'pt-BR'],
  ['in-ID', 'id'],
  ['es-419', 'es'],
  ['hant', 'en'],
  ['qps-ploc', 'en'],
  ['  ', 'en'],
  [undefined, 'en'],
])('reads %j as %s', (tag, locale) => {
  expect(resolveLocale(tag)).toBe(locale);
});

// Without a value a placeholder stays as it stands, while a null is printed. Filling is a single
// pass: "{a}{b}" with a = "{b}" and b = 1 gives "{b}1", as inserted text is not filled again. The
// key "constructor" comes back unchanged because only a table's own keys count.
it.each([
  ['en', 'dm.sess.recovering', { n: 2 }, expect.stringContaining('2/3')],
  ['ko', 'publish.s1.title', undefined, RAW_MESSAGES.en['publish.s1.title']],
  ['ko', 'turnError.usageLimit.title.generic', undefined, '한도를 모두 사용했습니다'],
  ['ZH_cn', 'dm.detail.head.join', undefined, '、'],
  ['en', 'dm.conn.pendingCountN', undefined, '{n} to send'],
  ['en', 'dm.conn.pendingCountN', { m: 1 }, '{n} to send'],
  ['en', 'dm.conn.pendingCountN', { n: null }, 'null to send'],
  ['en', 'dm.conn.pendingCountN', { n: '{n}' }, '{n} to send'],
  ['en', 'constructor', undefined, 'constructor'],
  ['en', 'no.such.{a}{b}', { a: '{b}', b: 1 }, 'no.such.{b}1'],
])('looks up in %s: %s with %j', (locale, key, params, text) => {
  expect(t(locale, key, params)).toEqual(text);
});

it('takes a pseudo language that was published before', () => {
  const table = { 'dm.detail.head.join': '[[, ]]' };
  const tagsWith = (published: unknown): string[] => {
    // Must precede the require below, since the catalog looks for the table once, while it loads.
    Reflect.set(globalThis, '__NUPA_PLOC_CATALOG__', published);
    let tags: string[] = [];
    jest.isolateModules(() => {
      tags = (require('./agentCatalog') as typeof import('./agentCatalog')).localesWithCatalog();
    });
    Reflect.deleteProperty(globalThis, '__NUPA_PLOC_CATALOG__');
    return tags;
  };
  expect(tagsWith(table).at(-1)).toBe('qps-ploc');
  // A plain text is no table, which leaves the four main languages and the nine further ones.
  expect(tagsWith('text')).toHaveLength(13);
});
