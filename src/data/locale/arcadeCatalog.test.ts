/*
 * Holds the arcade tables to one another and then tries the lookup built on them. English is the
 * yardstick for keys and placeholders, and it is also what a locale shows for a key it lacks. The
 * current locale is state shared by the whole module, so it is set back to English before each
 * test.
 */
import {
  arcadeCatalogKeyDrift,
  arcadeCatalogParity,
  arcadeMessagesEn,
  arcadeMessagesZh,
  at,
  atIn,
  type ArcadeTextKey,
} from './arcadeCatalog';
import type { PlaceholderValues } from './fillPlaceholders';
import { setLocale } from './locale';

const TERMS_KEYS = ['title', 'body', 'linkTerms', 'linkPrivacy', 'agree', 'close'].map(
  (name) => `arcade.terms.${name}`,
);
/**
 * The order matters: it is compared with the keys of the drift record, which follow the order of
 * the catalog. en and zh are left out because they show no drift.
 */
const PARTIAL_LOCALES = 'zh-Hant ja ko es pt-BR fr de ru id tr vi'.split(' ');
/**
 * These numbers are written into the texts instead of being placeholders, so the comparison of
 * placeholders can't notice a translation that changes one.
 */
const FIXED_NUMBERS: Partial<Record<ArcadeTextKey, string>> = {
  'arcade.gems.pill.signIn': '200',
  'arcade.rv.moment.crossPromo': '15',
  'arcade.signin.leadBody': '6',
  'arcade.signin.codePlaceholder': '6',
  'arcade.signin.errCode': '6',
};

const en = arcadeMessagesEn();
const entries = (table: object) => Object.entries(table) as [ArcadeTextKey, string][];
/** The types refuse a key that no table holds; a server's word may still get there. */
const atAnyKey: (key: string, params?: PlaceholderValues) => string = at as never;

/**
 * Sorted, because a translation may put its placeholders in another order. Repeated ones stay in
 * the list, so a placeholder used twice must be used twice everywhere.
 */
function placeholders(text: string): string[] {
  return (text.match(/\{[^}]*\}/g) ?? []).sort();
}

beforeEach(() => setLocale('en'));

describe('tables', () => {
  it('holds the same keys everywhere, the terms sheet in English and Chinese only', () => {
    expect(Object.keys(en)).toHaveLength(368);
    // Comparing the key lists also fixes their order, which the parity check below ignores.
    expect(Object.keys(arcadeMessagesZh())).toEqual(Object.keys(en));
    expect(arcadeCatalogParity()).toEqual({ missingInEn: [], missingInZh: [] });
    const drift = arcadeCatalogKeyDrift();
    expect(Object.keys(drift)).toEqual(PARTIAL_LOCALES);
    for (const entry of Object.values(drift)) {
      expect(entry).toEqual({ missing: TERMS_KEYS, extra: [] });
    }
  });

  it.each(['en', 'zh', ...PARTIAL_LOCALES])('keeps what readers rely on in %s', (locale) => {
    // Gathers the faulty keys instead of asserting inside the loop, so that a failure lists all of
    // them. The terms keys pass in the partial locales because atIn gives the English text there.
    const faults = entries(en).filter(([key, english]) => {
      const text = atIn(locale, key);
      return (
        text.trim() === '' ||
        /[\r\n]/.test(text) ||
        placeholders(text).join() !== placeholders(english).join()
      );
    });
    expect(faults).toEqual([]);
    // Splitting yields two pieces only if {app} occurs exactly once.
    expect(atIn(locale, 'arcade.push.denied.body').split('{app}')).toHaveLength(2);
    for (const [key, number] of entries(FIXED_NUMBERS)) {
      expect(atIn(locale, key).match(/\d+/g)).toEqual([number]);
    }
    expect(atIn(locale, 'gems.purchases.channel.google')).toBe('Google Play');
    expect(atIn(locale, 'gems.purchases.channel.apple')).toBe('App Store');
  });
});

describe('lookup', () => {
  it('follows the current locale at every call and falls back to English', () => {
    expect(at('arcade.nav.back')).toBe('Back');
    setLocale('de');
    expect(at('arcade.nav.back')).toBe(atIn('de', 'arcade.nav.back'));
    expect(at('arcade.nav.back')).not.toBe('Back');
    expect(at('arcade.terms.agree')).toBe('Agree');
    setLocale('zh');
    expect(at('arcade.terms.agree')).toBe('同意');
  });

  // Plain objects inherit a property named constructor, so this row fails if the lookup stops
  // asking for own properties only.
  it.each(['xx', 'constructor'])('reads English for the unknown locale %s', (locale) => {
    expect(atIn(locale, 'arcade.home.categoryNewLive')).toBe('New · Live');
  });

  it.each(['arcade.drawer.other', 'constructor'])('gives back the unknown key %s', (key) => {
    expect(atAnyKey(key)).toBe(key);
    expect(atAnyKey(key, { n: 1 })).toBe(key);
  });

  // Only undefined and null leave a placeholder standing; 0 and the empty string are values. "$&"
  // must come out literally, and a value that looks like a placeholder is not filled again.
  it.each([
    ['arcade.tasks.msgCount', undefined, '{n} messages'],
    ['arcade.tasks.msgCount', {}, '{n} messages'],
    ['arcade.tasks.msgCount', { n: null }, '{n} messages'],
    ['arcade.tasks.msgCount', { n: 0 }, '0 messages'],
    ['arcade.tasks.msgCount', { n: 2.5 }, '2.5 messages'],
    ['arcade.tasks.msgCount', { n: '' }, ' messages'],
    ['arcade.rv.playNext', { title: "$& $'" }, "Up next: $& $'"],
    ['arcade.iap.needHave', { need: 30 }, 'You need 30, you have {have}'],
    ['arcade.iap.needHave', { need: '{have}', have: 5 }, 'You need {have}, you have 5'],
  ])('fills %s with %j', (key, params, text) => {
    expect(atAnyKey(key, params)).toBe(text);
  });

  // Words are counted before the values go in, so the title "1 days" stays as it is. In Russian
  // the last digits decide: 1,001 ends in 1 and takes the first form, 22 takes the second, while
  // 111 has a 1 in the tens place and keeps the text's own word.
  it.each<[string, ArcadeTextKey, PlaceholderValues, RegExp]>([
    ['en', 'arcade.delete.whatGoesGrace', { days: 1 }, /within 1 day\./],
    ['en', 'arcade.rv.tryCta', { s: 1, coins: 1, title: '1 days' }, /^Try 1 days .* 1 coin$/],
    ['en', 'arcade.iap.spendTitle', { n: 1 }, /^Spend 1 Gem\?$/],
    ['de', 'arcade.delete.whatGoesGrace', { days: 1 }, / 1 Tag /],
    ['es', 'arcade.delete.whatGoesGrace', { days: 1 }, / 1 día;/],
    ['fr', 'arcade.delete.whatGoesGrace', { days: 1 }, / 1 jour\s/],
    ['pt-BR', 'arcade.delete.whatGoesGrace', { days: 1 }, / 1 dia;/],
    ['ru', 'arcade.gems.pack', { gems: '1,001' }, /^1,001 кристалл$/],
    ['ru', 'arcade.gems.pack', { gems: 22 }, /^22 кристалла$/],
    ['ru', 'arcade.gems.pack', { gems: 111 }, /^111 кристаллов$/],
    ['ru', 'arcade.gems.pack', { gems: '1,000' }, /^1,000 кристаллов$/],
  ])('counts in %s: %s with %j', (locale, key, params, text) => {
    setLocale(locale as Parameters<typeof setLocale>[0]);
    expect(at(key, params)).toMatch(text);
  });
});
