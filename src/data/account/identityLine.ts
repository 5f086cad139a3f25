import { useEffect, useState } from 'react';

import { useLocale } from '@/data/locale/locale';

import { fetchSettingsResult, type AccountIdentity } from './accountSettings';

/** Who is signed in, in one short line. */
export type IdentityLine =
  | { kind: 'name' | 'phone' | 'email'; text: string }
  /** The account has none of the three. */
  | { kind: 'unknown' }
  | { kind: 'signed_out' }
  | { kind: 'failed' };

export const IDENTITY_LINE_TIMEOUT_MS = 8000;

/** Hides all but the country code and the last four digits. */
export function maskPhone(phone: string = ''): string {
  const text = phone.trim();
  const digits = text.replace(/[^0-9]/g, '');
  if (digits.length < 7) return text;
  const country = countryCode(text, digits);
  return `${country && `+${country} `}*** **** ${digits.slice(-4)}`;
}

function countryCode(text: string, digits: string): string {
  if (!text.startsWith('+')) return digits.slice(0, Math.max(0, digits.length - 11));
  const length = /^[17]/.test(digits) ? 1 : 2;
  return digits.length - length < 7 ? '' : digits.slice(0, length);
}

/** The name that the user chose goes first. */
export function identityLineOf(
  identity: AccountIdentity = {},
  preferredName: string = '',
): IdentityLine {
  const name = preferredName.trim() || identity.displayName?.trim();
  if (name) return { kind: 'name', text: name };
  const phone = identity.phone?.trim();
  if (phone) return { kind: 'phone', text: maskPhone(phone) };
  const email = identity.email?.trim();
  return email ? { kind: 'email', text: email } : { kind: 'unknown' };
}

export const identityLineText = (line: IdentityLine): string | null =>
  'text' in line ? line.text : null;

export async function loadArcadeIdentityLine(token: string): Promise<IdentityLine> {
  const result = await fetchSettingsResult(token, { timeoutMs: IDENTITY_LINE_TIMEOUT_MS });
  if (result.kind !== 'ok') return { kind: result.kind };
  return identityLineOf(result.settings.identity, result.settings.prefs.displayName);
}

/**
 * The line of this session, null until it is known. It is asked for whenever `isShown` turns true, and for
 * each language. A later failure leaves it as it was.
 */
export function useIdentityLine(token: string, isShown: boolean = true): IdentityLine | null {
  const locale = useLocale();
  const [told, setTold] = useState<{ token: string; line: IdentityLine }>();

  useEffect(() => {
    if (!token || !isShown) return;
    let isLatest = true;
    void loadArcadeIdentityLine(token).then((line) => {
      if (isLatest && line.kind !== 'failed') setTold({ token, line });
    });
    return () => {
      isLatest = false;
    };
  }, [token, isShown, locale]);

  return told?.token === token ? told.line : null;
}
