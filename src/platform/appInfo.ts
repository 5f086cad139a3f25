import * as Application from 'expo-application';

/** What the installed package says of itself; null in a browser. */
export const appInfo = {
  version: (): unknown => Application.nativeApplicationVersion,
  buildNumber: (): unknown => Application.nativeBuildVersion,
};
