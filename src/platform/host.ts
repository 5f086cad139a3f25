import { requireOptionalNativeModule } from 'expo';

type ArcadeHost = {
  addListener(event: 'onMemoryWarning', listener: () => void): { remove(): void };
  /** A restart of the app's script would be given the same link again. */
  forgetLaunchLink(): void;
};

/** The Android app's own native half; null elsewhere. */
export const arcadeHost = (): ArcadeHost | null =>
  requireOptionalNativeModule<ArcadeHost>('ArcadeHost');
