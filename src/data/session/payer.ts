import { clock } from '@/data/clock';
import { randomSymbols } from '@/data/random';

import { isSameUser } from './sameUser';

/** How the phone remembers who has paid for something. There is one guest on a phone. */
export const GUEST = 'guest';
/** Earlier versions did not know more of somebody whom the gateway had not named. */
export const ANYBODY = '?';

export const payerOf = (user: string): string => (user.startsWith('guest:') ? GUEST : user);

export const isPaidBy = (payer: string, user: string): boolean =>
  payer === ANYBODY || isSameUser(payer, payerOf(user));

// --- names that only this install knows

const KEY_START = 'rn:';

export const makeKey = (): string => `${KEY_START}${clock.now().toString(36)}:${randomSymbols(20)}`;

export const isOwnKey = (name: string): boolean => name.startsWith(KEY_START);
