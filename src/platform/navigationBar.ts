import type * as ExpoNavigationBar from 'expo-navigation-bar';

export type NavigationBar = {
  /** False when the app has no window to change. Rejects on any other failure. */
  setHidden(hidden: boolean): Promise<boolean>;
};

const isMissingWindow = (error: unknown): boolean =>
  error instanceof Error && 'code' in error && error.code === 'ERR_MISSING_ACTIVITY';

/** Android's navigation bar; null where there is none. */
export function loadNavigationBar(): NavigationBar | null {
  let library: typeof ExpoNavigationBar;
  try {
    // Throws on import when its native half is missing.
    library = require('expo-navigation-bar');
  } catch {
    return null;
  }
  return {
    async setHidden(hidden) {
      try {
        // The library's newer call never tells whether it worked.
        await library.setVisibilityAsync(hidden ? 'hidden' : 'visible');
        return true;
      } catch (error) {
        if (isMissingWindow(error)) return false;
        throw error;
      }
    },
  };
}
