import { currentUser, namedUser } from '@/data/session/currentUser';
import { introspectBriefly } from '@/data/session/introspection';
import { isOwnKey } from '@/data/session/payer';
import { isSameUser } from '@/data/session/sameUser';
import { hasSession, readSessionToken } from '@/data/session/sessionStore';
import { buyerKeyOf, whoseOrder } from '@/data/session/storeOrders';
import type { StorePurchase } from '@/platform/store';

/**
 * Whose a purchase is. Several people may play on one phone, while its store has one customer. But it gives back with
 * each purchase the id that it was ordered with: the gateway's id of an account, or else a key of this phone's, which
 * follows a guest into the account that they sign in to.
 */
async function askForBuyer(): Promise<string> {
  if (!namedUser()) await introspectBriefly(readSessionToken());
  return currentUser();
}

/** Rejects when nothing should be sold, since it could not be told later whose it is. */
export async function readBillingIdentity(): Promise<string | undefined> {
  if (!hasSession()) return undefined;
  const buyer = await askForBuyer();
  const isAccount = buyer === namedUser() && !buyer.startsWith('guest:');
  // What a player has ordered may have gone on to somebody else.
  if (isAccount && whoseOrder(buyer, buyer) !== 'other') return buyer;
  const key = buyerKeyOf(buyer);
  if (!key) throw new Error('the buyer could not be found again');
  return key;
}

/**
 * Bought outside the app, by an early version, as a guest of an earlier install, or with a key that was lost with one:
 * nobody's sign-in could ever match, so it belongs to whoever is here.
 */
const isAnybodys = (accountId: string): boolean =>
  !accountId || accountId.startsWith('guest:') || isOwnKey(accountId);

export function isOwnPurchase({ accountId = '' }: StorePurchase): boolean {
  const buyer = currentUser();
  const whose = whoseOrder(accountId, buyer);
  if (whose !== 'unknown') return whose === 'own';
  return isSameUser(accountId, buyer) || isAnybodys(accountId);
}

export async function ownershipOf(purchase: StorePurchase): Promise<'own' | 'other' | 'unknown'> {
  if (isOwnPurchase(purchase)) return 'own';
  await askForBuyer();
  if (isOwnPurchase(purchase)) return 'own';
  return namedUser() ? 'other' : 'unknown';
}
