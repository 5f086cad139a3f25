/*
 * Supplies the English startup, crash and network-failure wording, under the same keys as its
 * Spanish counterpart.
 */
import type { Texts } from '../texts';

/**
 * The crash text asks the user to try again, while the network text says attempts continue on
 * their own, so the two are not interchangeable.
 */
export const boot: Texts = {
  'misc.boot.starting': 'Starting the app…',
  'misc.boot.loading': 'Loading resources…',
  'misc.boot.crash.title': 'Something went wrong',
  'misc.boot.crash.body': "The app couldn't start. Try again.",
  'misc.boot.crash.retry': 'Retry',
  'misc.boot.net.loading': 'Loading…',
  'misc.boot.net.title': 'Network error',
  'misc.boot.net.body': "Can't connect right now. We'll keep trying automatically.",
  'misc.boot.net.retry': 'Retry',
};
