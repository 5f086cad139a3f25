/**
 * Both readers look into fakeAppInfo at each call, so a test's change counts at once.
 */
export const fakeAppInfo: { version: unknown; buildNumber: unknown } = {
  version: null,
  buildNumber: null,
};

export const appInfo = {
  version: (): unknown => fakeAppInfo.version,
  buildNumber: (): unknown => fakeAppInfo.buildNumber,
};
