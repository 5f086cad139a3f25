import { useEffect, useState } from 'react';

import { useAccountToken } from '@/data/session/useAccountToken';
import {
  identityLineText,
  loadArcadeIdentityLine,
  type IdentityLine,
} from '@/data/account/identityLine';
import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';

/** Who is signed in; null for guests. */
export function useAccountText(): string | null {
  const token = useAccountToken();
  const locale = useLocale();
  const [told, setTold] = useState<{ token: string; locale: string; line: IdentityLine }>();

  useEffect(() => {
    if (!token) return;
    let current = true;
    void loadArcadeIdentityLine(token).then((line) => {
      if (current) setTold({ token, locale, line });
    });
    return () => {
      current = false;
    };
  }, [token, locale]);

  if (!token) return null;
  const line = told?.token === token && told.locale === locale ? told.line : null;
  if (line?.kind === 'signed_out') return null;
  return (line && identityLineText(line)) ?? at('arcade.drawer.signedIn');
}
