/*
 * Supplies the English wording for a list of a user's published game addresses, from loading and
 * empty states through retiring, restoring and rolling back. Three address states carry the quota
 * story: live, stopped but still using quota, and retired with the quota given back. Restoring
 * takes quota again, which is why it has its own quota-full message while retiring has none. Keys
 * under `mySlugs.rel` cover the version history of one address, with separate loading, empty,
 * failure and confirmation texts. Expired sign-in is worded apart from a failed load, because the
 * user must sign in rather than retry.
 */
import type { Texts } from '../texts';

/**
 * Keys are flat strings, not paths: `mySlugs.empty` holds a text while `mySlugs.empty.title` also
 * exists, which nesting could not express. Edge spaces matter: ` live` follows a count, giving "3
 * live", and `Claimed on ` precedes a date, so trimming would join the words. With used 3 and
 * quota 5, the quota line reads "Quota used: 3 / 5". The copy-failure texts say the value is
 * already selected, so select it before showing them. `rel.failed.gone` likewise says the list is
 * refreshed. Texts ending in "Nothing changed" fit only failures that left the address as it was.
 */
export const mySlugs: Texts = {
  'mySlugs.loading': 'Loading your addresses…',
  'mySlugs.empty.title': 'No games published yet',
  'mySlugs.empty': 'Publish a game and its address shows up here, yours for good',
  'mySlugs.unavailable': "Couldn't load your addresses. None of them is lost; try again.",
  'mySlugs.retry': 'Retry',
  'mySlugs.unauthenticated': 'Your sign-in has expired. Sign in again to see your addresses.',
  'mySlugs.signIn': 'Sign in again',
  'mySlugs.hint': "Once you claim an address, it's yours for good and never goes to anyone else",
  'mySlugs.hint.slot':
    'A stopped address still uses quota. Retire it to free up the quota; the address stays yours.',
  'mySlugs.stat.serving': ' live',
  'mySlugs.stat.frozen': ' stopped, still using quota',
  'mySlugs.stat.retired': ' retired, not using quota',
  'mySlugs.stat.total': 'Addresses: {n}',
  'mySlugs.stat.quota': 'Quota used: {used} / {quota}',
  'mySlugs.stat.neverPublished': ' never published, still using quota',
  'mySlugs.stat.unknown': ' with unknown status',
  'mySlugs.stat.size': ' used in total',
  'mySlugs.stat.sizePartial': ' used in total (not counted yet: {n})',
  'mySlugs.tag.showcase': 'In showcase',
  'mySlugs.tag.template': 'Remixable',
  'mySlugs.tag.template.tipWhat':
    'This game was published as a template, so its source is in the template library. Others can make their own version from the template showcase.',
  'mySlugs.tag.template.tipHow':
    'You decide whether a game can be remixed when you publish it. To turn this off, publish it again as a game.',
  'mySlugs.tag.showcase.tip':
    'Listed in the public template showcase, where others can find and open it. Unlisting removes only the card; the address keeps working.',
  'mySlugs.tag.frozen': 'Stopped',
  'mySlugs.tag.retired': 'Retired',
  'mySlugs.retire': 'Retire',
  'mySlugs.confirm.title': 'Retire this game address?',
  'mySlugs.confirm.body':
    'The address stops serving the game, and visitors see that its author retired it. You get its quota back, saves and leaderboards are kept, and the address stays yours. You can restore it at any time.',
  'mySlugs.confirm.cancel': 'Keep',
  'mySlugs.confirm.ok': 'Retire',
  'mySlugs.confirm.working': 'Retiring…',
  'mySlugs.retiredSection': 'Retired addresses',
  'mySlugs.retiredNote':
    'These addresses are offline, but their data is kept. Publish to the same address to restore it.',
  'mySlugs.retireFailed.unavailable':
    "Couldn't retire the address. Nothing changed; you can try again.",
  'mySlugs.retireFailed.notOwned':
    "This address isn't in your account or no longer exists. Nothing changed.",
  'mySlugs.restore': 'Restore',
  'mySlugs.restoring': 'Restoring…',
  'mySlugs.restoreFailed.unavailable':
    "Couldn't restore the address. Nothing changed; you can try again.",
  'mySlugs.restoreFailed.quotaFull':
    'Restoring this address would exceed your quota. Retire another one first.',
  'mySlugs.claimedAt': 'Claimed on ',
  'mySlugs.live.serving': 'Live',
  'mySlugs.live.neverPublished': 'Never published',
  'mySlugs.live.unknown': 'Status unavailable',
  'mySlugs.size.unknown': 'Size unavailable',
  'mySlugs.size.capped': 'Not fully counted',
  'mySlugs.lastDeployed': 'Last published ',
  'mySlugs.sort.label': 'Sort',
  'mySlugs.sort.lastPublish': 'Last published',
  'mySlugs.sort.claimed': 'Date claimed',
  'mySlugs.sort.name': 'Name',
  'mySlugs.copy': 'Copy',
  'mySlugs.copied': 'Copied',
  'mySlugs.copyFailed': "Couldn't copy the address. It's selected for you, so press Ctrl+C.",
  'mySlugs.copyAria': 'Copy the address of {slug}',
  'mySlugs.urlAria': 'Game address',
  'mySlugs.openAria': 'Open {slug} in a new tab',
  'mySlugs.rel.show': 'Version history',
  'mySlugs.rel.hide': 'Hide versions',
  'mySlugs.rel.loading': 'Loading versions…',
  'mySlugs.rel.unavailable':
    "Couldn't load the version history. No published version is lost; try again shortly.",
  'mySlugs.rel.retry': 'Retry',
  'mySlugs.rel.unauthenticated': 'Your sign-in has expired. Sign in again to see the versions.',
  'mySlugs.rel.notOwned': "This address isn't yours, so you can't see its versions",
  'mySlugs.rel.empty': 'Nothing has been published at this address yet',
  'mySlugs.rel.recentNote': 'Only the latest versions are listed, up to {n}',
  'mySlugs.rel.current': 'Live now',
  'mySlugs.rel.deployedUnknown': 'Publish time unavailable',
  'mySlugs.rel.rollback': 'Roll back to this',
  'mySlugs.rel.pos.latest': 'Latest',
  'mySlugs.rel.pos.previous': 'Previous',
  'mySlugs.rel.pos.older': 'Older',
  'mySlugs.rel.copyId': 'Copy full version ID',
  'mySlugs.rel.copyFallback':
    "Couldn't copy the version ID. It's selected for you in full, so press Ctrl+C.",
  'mySlugs.rel.confirm.title': 'Roll back to this version?',
  'mySlugs.rel.confirm.body':
    "Visitors get this version right away, and player saves and leaderboards aren't affected. To return to the current version, roll back again at any time.",
  'mySlugs.rel.confirm.cancel': 'Keep current version',
  'mySlugs.rel.confirm.ok': 'Roll back',
  'mySlugs.rel.confirm.working': 'Rolling back…',
  'mySlugs.rel.done': 'Rolled back — this version is now live',
  'mySlugs.rel.doneIdempotent': 'This version was already live, so nothing changed',
  'mySlugs.rel.failed.unavailable':
    "Couldn't roll back. The live version is unchanged; you can try again.",
  'mySlugs.rel.failed.busy':
    "This address is being published or rolled back. Try again when that's finished.",
  'mySlugs.rel.failed.gone':
    'This version no longer exists, because old versions are removed automatically. The list is refreshed; pick another version.',
  'mySlugs.rel.failed.notOwned': "This address isn't yours, so you can't roll it back",
  'mySlugs.rel.failed.unauthenticated':
    'Your sign-in has expired. Sign in again before you roll back.',
};
