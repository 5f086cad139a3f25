/** An Android phone; a test may change any fact. */
export const fakeDevice = {
  systemVersion: 35 as unknown,
  platformModel: 'Pixel 7' as unknown,
  platformBrand: 'google' as unknown,
  interfaceIdiom: undefined as unknown,
  modelName: 'Pixel 7' as unknown,
  brand: 'google' as unknown,
  formFactor: 'phone' as 'phone' | 'tablet' | null,
  webdriver: undefined as unknown,
  userAgent: undefined as unknown,
};

/**
 * Each reader looks into fakeDevice when it is called, so a change counts from the next call on:
 * after a test sets formFactor to 'tablet', deviceInfo.formFactor() answers 'tablet', even for
 * code that took hold of deviceInfo earlier.
 */
export const deviceInfo = {
  systemVersion: () => fakeDevice.systemVersion,
  platformModel: () => fakeDevice.platformModel,
  platformBrand: () => fakeDevice.platformBrand,
  interfaceIdiom: () => fakeDevice.interfaceIdiom,
  modelName: () => fakeDevice.modelName,
  brand: () => fakeDevice.brand,
  formFactor: () => fakeDevice.formFactor,
  webdriver: () => fakeDevice.webdriver,
  userAgent: () => fakeDevice.userAgent,
};
