import { sha256Hex16 } from '@/data/sha256';

/** What a pixel may say about a signed-in user: a short hash of the sign-in identity, and its method. */
export const IDENTITY_PREFIX_TO_METHOD = [
  ['phone:', 'phone'],
  ['email:', 'email'],
  ['wechat:', 'wechat'],
  ['apple:', 'apple'],
] as const;

export type LoginMethod = (typeof IDENTITY_PREFIX_TO_METHOD)[number][1];

export const LOGIN_METHODS: readonly LoginMethod[] = IDENTITY_PREFIX_TO_METHOD.map(
  ([, method]) => method,
);

export const loginMethodOf = (value: unknown): LoginMethod | undefined =>
  LOGIN_METHODS.find((method) => method === value);

type IdentityFields = { identityKey?: string; loginMethod?: LoginMethod };

/** Guests and platform identities have neither. */
export function deriveIdentityFields(userId = ''): IdentityFields {
  const identity = userId.trim();
  const known = IDENTITY_PREFIX_TO_METHOD.find(([prefix]) => identity.startsWith(prefix));
  return known ? { identityKey: sha256Hex16(identity), loginMethod: known[1] } : {};
}
