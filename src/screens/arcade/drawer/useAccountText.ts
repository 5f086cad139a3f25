/*
 * Gives the account line as a single text, with no way to tell a real name from the fallback.
 */
import { identityLineText, useIdentityLine } from '@/data/account/identityLine';
import { at } from '@/data/locale/arcadeCatalog';
import { isSignedIn } from '@/data/session/sessionStore';
import { readAccountToken, useSession } from '@/data/session/useSession';

/** Who is signed in; null for guests. */
export function useAccountText(): string | null {
  const signedIn = useSession(isSignedIn);
  // Called for guests too, since a hook may not come after an early return.
  const line = useIdentityLine(useSession(readAccountToken));
  if (!signedIn) return null;
  return (line && identityLineText(line)) ?? at('arcade.drawer.signedIn');
}
