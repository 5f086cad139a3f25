import { introspectBriefly } from '@/data/session/introspection';
import { namedUserOf } from '@/data/session/namedUser';
import {
  currentSession,
  hasAccount,
  hasSession,
  readSessionToken,
} from '@/data/session/sessionStore';
import { isBuyerKey, isPayerOfKey, storeBuyerKey } from '@/data/session/spendKeys';
import type { StorePurchase } from '@/platform/store';

/**
 * Whose a purchase is. Several people may play on one phone, while its store has one customer. But it gives back with
 * each purchase the id that it was ordered with: the gateway's id of an account, or else a key of this phone's, which
 * follows a guest into the account that they sign in to.
 */
function userIdNow(): string {
  const { token, userId, identity = '' } = currentSession();
  return (hasAccount() ? userId || namedUserOf(token) : identity).trim();
}

async function askForUserId(): Promise<string> {
  if (!userIdNow()) await introspectBriefly(readSessionToken());
  return userIdNow();
}

/** Rejects when nothing should be sold, since it could not be told later whose it is. */
export async function readBillingIdentity(): Promise<string | undefined> {
  if (!hasSession()) return undefined;
  const userId = await askForUserId();
  const isPassedOn = isPayerOfKey(userId, userId) === false;
  if (userId && hasAccount() && !isPassedOn) return userId;
  const key = storeBuyerKey(userId);
  if (!key) throw new Error('the buyer could not be found again');
  return key;
}

/**
 * Bought outside the app, by an early version, as a guest of an earlier install, or with a key that was lost with one:
 * nobody's sign-in could ever match, so it belongs to whoever is here.
 */
const isAnybodys = (accountId: string): boolean =>
  !accountId || accountId.startsWith('guest:') || isBuyerKey(accountId);

export function isOwnPurchase({ accountId = '' }: StorePurchase): boolean {
  const userId = userIdNow();
  return isPayerOfKey(accountId, userId) ?? (accountId === userId || isAnybodys(accountId));
}

export async function ownershipOf(purchase: StorePurchase): Promise<'own' | 'other' | 'unknown'> {
  if (isOwnPurchase(purchase)) return 'own';
  const userId = await askForUserId();
  if (isOwnPurchase(purchase)) return 'own';
  return userId ? 'other' : 'unknown';
}
