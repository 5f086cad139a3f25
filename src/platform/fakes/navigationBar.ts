/*
 * Remembers whether the bar was last told to hide.
 */
import type { NavigationBar } from '../navigationBar';

export const fakeNavigationBar: { hidden: boolean; answer: () => Promise<boolean> } = {
  hidden: false,
  answer: async () => true,
};

export const loadNavigationBar = (): NavigationBar | null => ({
  setHidden(hidden) {
    // Noted before the answer, so it changes even when a test lets the answer be false or fail.
    fakeNavigationBar.hidden = hidden;
    return fakeNavigationBar.answer();
  },
});
