type Brands = typeof import('./brands');

function load(nativeKey: unknown, brandId = 'vzk'): Brands {
  let brands: Brands | undefined;
  jest.isolateModules(() => {
    require('@/platform/brandKey').fakeBrandKey.value = nativeKey;
    jest.doMock('./brand.gen', () => ({ BRAND_ID: brandId }));
    brands = require('./brands');
  });
  return brands!;
}

test('the installed app and the code must be of one brand', () => {
  for (const key of [' vzk ', undefined, '', 7]) expect(load(key).brandKey()).toBe('vzk');
  expect(() => load('VZK')).toThrow(
    "[brand] native brand key 'VZK' != materialized BRAND_ID 'vzk' — build pipeline mismatch (#8418 fail-close)",
  );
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
  expect(load(null, 'pormik').brandSuggestDomains).toEqual({ life: true, work: true, code: false });
  expect(load(null, 'qeb').brandFeatures.butlerChatHome).toBe(true);
});

test('wording: the locale, then every locale, then nothing', () => {
  const { brandCopy } = load(null);
  expect(brandCopy('fr', 'auth.headline')).toBe('Lumbrado. Play now.');
  expect(brandCopy('en', 'list.update.btn')).toBeUndefined();
  expect(brandCopy('constructor', 'toString')).toBeUndefined();
  expect(load(null, 'talvo').brandCopy('zh', 'auth.inAppPill')).toBe('你的 AI 游戏厅');
});
