/*
 * Supplies the English wording for publishing a game: the offer, the checks before confirming, the
 * live link, and the list of versions to restore. Loading, error and retry texts at the top belong
 * to no single step. The wording keeps one promise throughout: the link stays the same through
 * rollbacks and version changes.
 */
import type { Texts } from '../texts';

/**
 * The `v` in `publish.s3.live` is part of the text, so `{n}` takes a bare number: 7 gives "Live
 * version v7", while "v7" would give "vv7". The check texts describe behaviour, such as publishing
 * stopping on a suspected plaintext secret, so they must change whenever that behaviour does.
 */
export const publishMessages: Texts = {
  'publish.loading': 'Loading…',
  'publish.error': 'Failed to load. Check your network and retry',
  'publish.retry': 'Retry',
  'publish.actionFailed': 'Action failed, please retry',
  'publish.s1.title': 'Publish this game',
  'publish.s1.badge': 'Not published · only you can see it',
  'publish.s1.point1':
    'What goes public is a read-only snapshot. Players can only play; they never see your secrets, version history or code changes.',
  'publish.s1.point2': 'Anyone can play right in the browser, with no sign-in and no install',
  'publish.s1.point3': 'You can roll back or take it offline at any time; the link never changes',
  'publish.s1.cta': 'Publish public link',
  'publish.s2.title': 'Safety check before publishing',
  'publish.s2.check1.head': 'No hardcoded secrets',
  'publish.s2.check1.body':
    "Your code is scanned before publishing. If it seems to contain a plaintext secret, publishing stops and you're taken to the secret vault.",
  'publish.s2.check2.head': 'Read-only static snapshot',
  'publish.s2.check2.body':
    'The public copy is a read-only copy of the current checkpoint, with no write endpoint and no project management',
  'publish.s2.check3.head': 'Isolated play domain',
  'publish.s2.check3.body':
    'The public link lives on a separate domain, fully isolated from your sign-in. Players get no account information.',
  'publish.s2.confirm': 'Confirm and publish',
  'publish.s2.cancel': 'Cancel',
  'publish.s2.publishing': 'Publishing…',
  'publish.s3.title': 'Published',
  'publish.s3.badge': 'Live · anyone can play',
  'publish.s3.live': 'Live version v{n}',
  'publish.s3.copy': 'Copy link',
  'publish.s3.copied': 'Copied ✓',
  'publish.s3.note': 'The link stays valid long-term and opens in any browser',
  'publish.s3.manage': 'Manage versions / rollback',
  'publish.s3.unpublish': 'Take offline',
  'publish.s3.unpublishing': 'Taking offline…',
  'publish.s5.title': 'Versions',
  'publish.s5.urlNote': 'Same link: {url}',
  'publish.s5.liveBadge': 'Live now',
  'publish.s5.restore': 'Restore this version',
  'publish.s5.restoring': 'Switching…',
  'publish.s5.empty': 'No checkpoints yet',
  'publish.s5.back': 'Back',
};
