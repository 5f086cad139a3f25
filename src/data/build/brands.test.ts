/**
 * Checks how a build settles on its brand, and which flags, colours and wording follow from that.
 * The brand is chosen while the brands module is being evaluated, so each case loads a new copy of
 * it through load, with a chosen native key and brand id. Failures therefore show up as load
 * itself throwing. The wording tests pass a callback to load, so that brandCopy is evaluated
 * against the same copy of the brand.
 */
type Brands = typeof import('./brands');

/**
 * Gives a copy of the brands module evaluated for the given native key and brand id. What loadMore
 * requires shares its module registry, and so its brand.
 */
function load(nativeKey: unknown, brandId = 'vzk', loadMore = () => {}): Brands {
  let brands: Brands | undefined;
  jest.isolateModules(() => {
    // The key and the mock must be in place before the require below, since brands reads both
    // while it is evaluated.
    require('@/platform/brandKey').fakeBrandKey.value = nativeKey;
    jest.doMock('./brand.gen', () => ({ BRAND_ID: brandId }));
    brands = require('./brands');
    // This must run inside the isolated registry. A require made after it would get modules built
    // for another brand.
    loadMore();
  });
  return brands!;
}

test('the installed app and the code must be of one brand', () => {
  // The padded key is trimmed to 'vzk'. The other three count as no key, so the build's own id
  // stands.
  for (const key of [' vzk ', undefined, '', 7]) expect(load(key).brandKey()).toBe('vzk');
  // Case matters: 'VZK' is not 'vzk', and the mismatch stops the import.
  expect(() => load('VZK')).toThrow(
    "[brand] native brand key 'VZK' != materialized BRAND_ID 'vzk' — build pipeline mismatch (#8418 fail-close)",
  );
  // 'constructor' is a name that plain objects inherit. Looking packs up in a Map keeps it from
  // being found as one.
  for (const id of ['other', 'constructor']) {
    expect(() => load(undefined, id)).toThrow(
      `[brands] no override pack registered for brand '${id}' (#8418 fail-close)`,
    );
  }
});

test('flags of the pack lie over the defaults', () => {
  expect(load(null).brandFeatures).toMatchObject({
    arcadeInterstitial: false,
    shareJoin: true,
    arcadeThemeRanking: true,
    iosStoreCatalog: false,
  });
  // This pack turns off only the code domain in the result; life and work are true as in the
  // defaults.
  expect(load(null, 'pormik').brandSuggestDomains).toEqual({ life: true, work: true, code: false });
});

test('the pet-care brand has its flags in every build, and its colours in its own', () => {
  const { resolveBrandFeatures } = load(null);
  const { qebOverrides } = jest.requireActual<typeof import('@/brands/qeb')>('@/brands/qeb');
  const flags = resolveBrandFeatures(qebOverrides);
  expect(flags).toMatchObject({ iosStoreCatalog: false, arcadeThemeRanking: false });
  // Counting both values makes any added, removed or flipped flag fail here, even one that is not
  // named above.
  const count = (on: boolean) => Object.values(flags).filter((flag) => flag === on).length;
  expect([count(true), count(false)]).toEqual([24, 24]);
  expect(Object.keys(qebOverrides)).not.toContain('legal');
  expect(qebOverrides.theme).toBeUndefined();

  // The variable is replaced before the load, because constants read from it are fixed once their
  // module has been evaluated.
  const setting = jest.replaceProperty(process, 'env', {
    ...process.env,
    EXPO_PUBLIC_BRAND_ID: 'qeb',
  });
  let look: typeof import('@/ui/theme/shell/pagePalette') | undefined;
  const { brandFeatures } = load(null, 'qeb', () => {
    look = require('@/ui/theme/shell/pagePalette');
  });
  // Restoring after the load is enough, as the loaded modules keep the values they read.
  setting.restore();
  expect(brandFeatures).toEqual(flags);
  const { brand, getPalette, palette } = look!;
  expect(getPalette('light')).toMatchObject({ page: '#F6EDFC', sheet: palette.light.sheet });
  expect(getPalette('dark').sheet).toBe('#2A1E36');
  expect(brand).toMatchObject({ gradA: '#8B5CF6', gradB: '#F154A8', toggleOn: { knob: '#fff' } });
});

describe('wording', () => {
  const loadCopy = (brandId?: string): typeof import('./brandCopy').brandCopy => {
    let copy: typeof import('./brandCopy') | undefined;
    // brandCopy picks its table at import, so it is required in the callback, while the chosen
    // brand is in force.
    load(null, brandId, () => (copy = require('./brandCopy')));
    return copy!.brandCopy;
  };

  test('of the locale, then of every locale, then none', () => {
    const brandCopy = loadCopy();
    expect(brandCopy('fr', 'auth.headline')).toBe('Lumbrado. Play now.');
    expect(brandCopy('en', 'list.update.btn')).toBeUndefined();
    // Both words are inherited by plain objects, so this holds only because brandCopy looks at own
    // properties.
    expect(brandCopy('constructor', 'toString')).toBeUndefined();
    expect(loadCopy('talvo')('zh', 'auth.inAppPill')).toBe('你的 AI 游戏厅');
  });

  test('of the pet-care brand', () => {
    const brandCopy = loadCopy('qeb');
    const best = 'dovexMobile.modelPicker.masked.best';
    for (const tag of 'en zh es ja zh-Hant ko pt-BR fr de ru id tr vi'.split(' ')) {
      expect(brandCopy(tag, 'auth.brand')).toBe('Nolvane');
      expect(brandCopy(tag, 'pay.plus.name')).toContain('Premium');
      // The comparison works in both directions: the three listed tags must have this text, and
      // the other ten must not.
      expect(brandCopy(tag, best) === 'Top model').toBe(['en', 'zh-Hant', 'pt-BR'].includes(tag));
    }
    expect(brandCopy('ja', 'family.title')).toBeUndefined();
    expect(brandCopy('en', 'auth.googlePrimary')).toBe('G  Google');
  });
});
