import { requestGateway } from '@/data/http/gatewayRequest';
import { isRecord } from '@/data/http/jsonFields';

/** Who is signed in, in one short line. */
export type IdentityLine =
  | { kind: 'name' | 'phone' | 'email'; text: string }
  /** The account has none of the three. */
  | { kind: 'unknown' }
  | { kind: 'signed_out' }
  | { kind: 'failed' };

export const IDENTITY_LINE_TIMEOUT_MS = 8000;

const trimmed = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');
const fieldsOf = (value: unknown): Record<string, unknown> => (isRecord(value) ? value : {});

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

/** From the account's settings. The name that the user chose goes first. */
export function identityLineOf(settings: Record<string, unknown>): IdentityLine {
  const identity = fieldsOf(settings.identity);
  const name = trimmed(fieldsOf(settings.prefs).displayName) || trimmed(identity.displayName);
  if (name) return { kind: 'name', text: name };
  const phone = trimmed(identity.phone);
  if (phone) return { kind: 'phone', text: maskPhone(phone) };
  const email = trimmed(identity.email);
  return email ? { kind: 'email', text: email } : { kind: 'unknown' };
}

export const identityLineText = (line: IdentityLine): string | null =>
  'text' in line ? line.text : null;

export async function loadArcadeIdentityLine(token: string): Promise<IdentityLine> {
  if (!token) return { kind: 'signed_out' };
  const answer = await requestGateway('/dovex/settings', {
    bearer: token,
    timeoutMs: IDENTITY_LINE_TIMEOUT_MS,
  });
  if (answer.kind !== 'answer') return { kind: 'failed' };
  if (answer.status === 401) return { kind: 'signed_out' };
  return answer.ok ? identityLineOf(answer.body) : { kind: 'failed' };
}
