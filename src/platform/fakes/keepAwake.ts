/** The tags that keep the screen on. */
export const fakeScreenHolders = new Set<string>();

export const holdScreenOn = async (tag: string): Promise<void> => void fakeScreenHolders.add(tag);

export const releaseScreen = async (tag: string): Promise<void> =>
  void fakeScreenHolders.delete(tag);
