import { identityLineText, useIdentityLine } from '@/data/account/identityLine';
import { at } from '@/data/locale/arcadeCatalog';
import { useAccountToken } from '@/data/session/useAccountToken';

/** Who is signed in; null for guests. */
export function useAccountText(): string | null {
  const token = useAccountToken();
  const line = useIdentityLine(token);
  if (!token || line?.kind === 'signed_out') return null;
  return (line && identityLineText(line)) ?? at('arcade.drawer.signedIn');
}
