/**
 * Read at each call, so a test can switch the language midway.
 */
export const fakeSystemLocale: { identifier: unknown } = { identifier: 'en-US' };

export const systemLocaleIdentifier = (): unknown => fakeSystemLocale.identifier;
