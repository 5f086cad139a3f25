import { fieldsOf, filledText } from '@/data/http/jsonFields';
import { KV_KEYS, kvDelete, kvGetJson, kvSetJson } from '@/data/storage/kv';

/** Apple tells a name and an e-mail address at the first sign-in only, so they are kept with the Apple user id. */
export type AppleDisplayHint = { sub: string; fullName?: string; email?: string };

export function appleDisplayHint(): AppleDisplayHint | null {
  const stored = fieldsOf(kvGetJson(KV_KEYS.appleDisplayHint));
  const sub = filledText(stored.sub);
  if (!sub) return null;
  return { sub, fullName: filledText(stored.fullName), email: filledText(stored.email) };
}

export function stashAppleDisplayHint(given: AppleDisplayHint): void {
  const sub = given.sub.trim();
  if (!sub) return;
  const stored = appleDisplayHint();
  const known = stored?.sub === sub ? stored : undefined;
  // What is undefined has no place in the stored text.
  kvSetJson(KV_KEYS.appleDisplayHint, {
    sub,
    fullName: given.fullName?.trim() || known?.fullName,
    email: given.email?.trim() || known?.email,
  });
}

export const clearAppleDisplayHint = (): void => kvDelete(KV_KEYS.appleDisplayHint);
