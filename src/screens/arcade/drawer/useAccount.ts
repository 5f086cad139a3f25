/*
 * Joins the session state with the identity line from the gateway into the account that the drawer
 * shows.
 */
import { identityLineText, useIdentityLine } from '@/data/account/identityLine';
import { at } from '@/data/locale/arcadeCatalog';
import { isSignedIn } from '@/data/session/sessionStore';
import { readAccountToken, useSession } from '@/data/session/useSession';

export type Account = { /** Null until it is known. */ name: string | null; text: string };

/** Who is signed in; null for guests. */
export function useAccount(): Account | null {
  const signedIn = useSession(isSignedIn);
  // Both hooks must run before the guest return, as React needs the same hooks in each render.
  const line = useIdentityLine(useSession(readAccountToken));
  if (!signedIn) return null;
  // While no name is known this is null, and text falls back to the signed-in message.
  const name = line && identityLineText(line);
  return { name, text: name ?? at('arcade.drawer.signedIn') };
}
