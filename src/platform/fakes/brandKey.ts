/**
 * Read anew at each call; undefined, as at first, means no key.
 */
export const fakeBrandKey: { value: unknown } = { value: undefined };
export const readNativeBrandKey = (): unknown => fakeBrandKey.value;
