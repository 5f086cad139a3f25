/*
 * Follows the language from a raw device tag to the words on the screen: resolving tags, choosing
 * the language at start, telling listeners about changes, and looking up texts through the brand,
 * core, update and publish tables. The current locale, the stored pick and the fake device are
 * shared by all tests, so each one starts with an English device and no pick.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import { brandOverrides } from '@/data/build/brands';
import { KV_KEYS, kvDelete, kvGet, kvSet } from '@/data/storage/kv';
import { fakeSystemLocale } from '@/platform/fakes/systemLocale';

import { t } from './coreText';
import {
  clearLocalePick,
  currentLocale,
  deviceLanguage,
  hasManualLocalePick,
  persistLocalePick,
  resetLocaleToDevice,
  resolveLocaleTag,
  setLocale,
  subscribeLocale,
  SUPPORTED_LOCALES,
  useLocale,
} from './locale';
import { publishInstruction } from './publishInstruction';
import { updateText } from './updateText';

beforeEach(() => {
  // The device has to be set first, because the reset reads it at once to choose the current
  // locale.
  fakeSystemLocale.identifier = 'en-US';
  resetLocaleToDevice();
});

// For Chinese, one traditional subtag is enough, so HK outweighs Hans in "zh-Hans-HK". Primary
// subtags must match whole: "zho" is not "zh" and ends in English.
it.each([
  [' en_US ', 'en'],
  ['ZH_tw', 'zh-Hant'],
  ['zh-Hans-HK', 'zh-Hant'],
  ['zh-SG', 'zh'],
  ['pt-PT', 'pt-BR'],
  ['in-ID', 'id'],
  ['es-419', 'es'],
  ['nb-NO', 'en'],
  ['zho', 'en'],
  ['  ', 'en'],
])('resolves "%s" to %s', (tag, expected) => {
  expect(resolveLocaleTag(tag)).toBe(expected);
});

it('resolves every supported tag to itself', () => {
  for (const { tag } of SUPPORTED_LOCALES) expect(resolveLocaleTag(tag)).toBe(tag);
});

describe('device language', () => {
  it('keeps the region and falls back to the date formatter', () => {
    fakeSystemLocale.identifier = 'en_US';
    expect(deviceLanguage()).toBe('en-US');
    // An empty identifier counts as no answer, so the next source is asked.
    fakeSystemLocale.identifier = '';
    expect(deviceLanguage()).toBe(new Intl.DateTimeFormat().resolvedOptions().locale);
  });

  it.each([
    ['fr', 'fr', true],
    ['xx', 'de', false],
  ])('starts with the stored pick "%s" in "%s"', (stored, expected, manual) => {
    // The starting language is worked out once, while the locale module loads. Each row therefore
    // needs a fresh copy of it, with the device and the store taken from the same isolated
    // registry and filled before that copy is loaded.
    jest.isolateModules(() => {
      const { fakeSystemLocale: device } = jest.requireActual<{
        fakeSystemLocale: typeof fakeSystemLocale;
      }>('@/platform/systemLocale');
      device.identifier = 'de-CH';
      jest
        .requireActual<{ kvSet: typeof kvSet }>('@/data/storage/kv')
        .kvSet(KV_KEYS.localePick, stored);
      const fresh = jest.requireActual<{
        currentLocale: typeof currentLocale;
        hasManualLocalePick: typeof hasManualLocalePick;
      }>('./locale');
      expect(fresh.currentLocale()).toBe(expected);
      expect(fresh.hasManualLocalePick()).toBe(manual);
      const kv = jest.requireActual<{ kvGet: typeof kvGet }>('@/data/storage/kv');
      // An unsupported pick such as "xx" is ignored but stays in the store.
      expect(kv.kvGet(KV_KEYS.localePick)).toBe(stored);
    });
  });
});

describe('changing the language', () => {
  it('notifies for every pick and reset, for setLocale only on a change', () => {
    const heard: string[] = [];
    // Subscribed first, so that its error would keep the second listener from hearing anything if
    // the signal let it through.
    const stopFailing = subscribeLocale(() => {
      throw new Error('a broken screen');
    });
    const stop = subscribeLocale(() => heard.push(currentLocale()));

    // Setting the same language is silent, but persisting it is not, which gives the first "en".
    // Then setLocale adds "ja", clearing the pick adds nothing, and the two resets add "en" twice,
    // although the second changes nothing.
    setLocale('en');
    expect(heard).toEqual([]);
    persistLocalePick('en');
    setLocale('ja');
    clearLocalePick();
    expect([currentLocale(), hasManualLocalePick()]).toEqual(['ja', false]);
    expect(resetLocaleToDevice()).toBe('en');
    resetLocaleToDevice();
    expect(heard).toEqual(['en', 'ja', 'en', 'en']);

    stop();
    stopFailing();
    setLocale('ko');
    expect(heard).toHaveLength(4);
  });

  it('stores a pick until the device is followed again', () => {
    persistLocalePick('zh-Hant');
    expect(kvGet(KV_KEYS.localePick)).toBe('zh-Hant');
    expect(hasManualLocalePick()).toBe(true);
    resetLocaleToDevice();
    expect(kvGet(KV_KEYS.localePick)).toBeUndefined();
  });

  it('re-renders screens, also for a change between first render and mount', async () => {
    function Screen() {
      const locale = useLocale();
      // The initializer runs after useLocale has read "en" and before the component has
      // subscribed, so no listener hears this change. The screen shows "fr" only because
      // useSyncExternalStore compares the value again on mounting.
      useState(() => setLocale('fr'));
      return <Text>{locale}</Text>;
    }
    await render(<Screen />);
    expect(screen.getByText('fr')).toBeTruthy();
    await act(async () => setLocale('vi'));
    expect(screen.getByText('vi')).toBeTruthy();
  });
});

describe('texts', () => {
  it('fills placeholders once, and only those with a value', () => {
    expect(t('time.rel.min', { n: 5 })).toBe('5m ago');
    expect(t('time.rel.min', { n: 0 })).toBe('0m ago');
    expect(t('time.rel.min')).toBe('{n}m ago');
    expect(t('time.rel.min', { n: null })).toBe('{n}m ago');
    // The value goes in through a replace callback, so "$&" has no special meaning and the inner
    // {n} is not filled again.
    expect(t('time.rel.min', { n: '{n}$&' })).toBe('{n}$&m ago');
    expect(t('{constructor}' as never, {})).toBe('{constructor}');
  });

  it('shows a key that no table holds, but not for an empty text', () => {
    for (const { tag } of SUPPORTED_LOCALES) {
      setLocale(tag);
      // This text is empty in every language, and empty counts as found. Only undefined leads on
      // to the fallback, so the key must not appear.
      expect(t('login.resendPost')).toBe('');
      expect(t('region.FR')).toBe('region.FR');
      expect(t('constructor' as never)).toBe('constructor');
      expect(t('time.rel.day', { n: 3 })).toMatch(/3(?!.*\{)/);
    }
  });

  it('lets the brand word a text everywhere', () => {
    // The copy is changed in place and shared with the other tests here, so both keys are deleted
    // again at the end.
    const copy = brandOverrides.copy?.['*'];
    if (!copy) throw new Error('the brand has no copy');
    copy['list.update.btn'] = 'Fresh games';
    copy['region.JP'] = '';
    for (const tag of ['en', 'de', 'zh'] as const) {
      setLocale(tag);
      expect(updateText('list.update.btn')).toBe('Fresh games');
      expect(t('region.JP')).toBe('');
    }
    delete copy['list.update.btn'];
    delete copy['region.JP'];
  });

  it('words updates and publish instructions in the current language', () => {
    const words = SUPPORTED_LOCALES.map(({ tag }) => {
      setLocale(tag);
      return updateText('list.update.close');
    });
    // As many different words as languages means that no language borrowed the English one.
    expect(new Set(words).size).toBe(SUPPORTED_LOCALES.length);
    setLocale('de');
    expect(updateText('list.update.close')).toBe('Schließen');
    expect(updateText('list.update.nothing' as never)).toBe('list.update.nothing');
    // Without values the placeholder stays, and the German quotation marks around it belong to the
    // text.
    expect(publishInstruction('publishResume.titleSeg')).toContain('„{title}“');
    expect(publishInstruction('publishResume.titleSeg', { title: 'Mond' })).toContain('„Mond“');
    expect(publishInstruction('toString' as never)).toBe('toString');
  });
});

afterAll(() => kvDelete(KV_KEYS.localePick));
