import { namedUserOf } from './namedUser';
import { isRecognizable, noteSameUser, sessionName } from './sameUser';
import type { Session } from './sessionStore';
import { inheritSpends } from './spendKeys';
import { inheritOrders, passOnOrders } from './storeOrders';

type Heir = Pick<Session, 'token' | 'identity' | 'provider' | 'userId'>;

/**
 * Another session begins. What was paid for under the one before, and has not arrived yet, goes on to whoever comes when
 * they are taken for the same person.
 */
export function inheritPaid(before: Session, next: Heir): void {
  const { identity } = before;
  const heir = next.userId || sessionName(next.token);
  if (!before.token || next.identity?.startsWith('guest:')) return;
  if (identity?.startsWith('guest:')) {
    inheritSpends(heir);
    inheritOrders(heir);
    return;
  }
  const named = before.userId || namedUserOf(before.token);
  // A player who could not be credited was told to sign in for what they have paid for.
  if (identity && !next.identity) {
    if (before.gemsRefusedBy === 'verify') passOnOrders(named || sessionName(before.token), heir);
    return;
  }
  if (!identity && next.identity) return;
  // Whose session ended before they were named, and who comes in by the same way, is most likely the one who comes back.
  if (!named && !isRecognizable(before.token) && before.provider === next.provider) {
    noteSameUser(sessionName(before.token), heir);
  }
}
