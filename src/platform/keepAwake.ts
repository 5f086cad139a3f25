import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Keeps the screen on for the holder of the tag. */
export const holdScreenOn = (tag: string): Promise<void> => activateKeepAwakeAsync(tag);

export const releaseScreen = (tag: string): Promise<void> => deactivateKeepAwake(tag);
