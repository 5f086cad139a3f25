import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the system's picture of the app up, which would go with the first view, drawn or not. */
export const holdSplash = (): void => void preventAutoHideAsync().catch(() => {});

export const hideSplash = (): void => hide();
