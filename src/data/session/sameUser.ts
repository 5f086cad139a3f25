import { fieldsOf } from '@/data/http/jsonFields';
import { sha256Hex16 } from '@/data/sha256';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

/**
 * One person goes by many names: a user id for each way into their account, the account's own id, and what they sign in
 * with. Until the gateway can say who they are, there is only the session. Whatever they have paid for meanwhile must be
 * found again under every one of these names, and by nobody else.
 */
const MAX_NAMES = 100;

/** Leads from each name to another of the same person. What is stored is a copy for the next start. */
let otherNames: Map<string, string> | undefined;

function namesByName(): Map<string, string> {
  const stored = () =>
    Object.entries(fieldsOf(kvGetJson(KV_KEYS.sameUsers))).filter(
      (entry): entry is [string, string] => typeof entry[1] === 'string',
    );
  return (otherNames ??= new Map(stored()));
}

function lastName(name: string): string {
  const other = namesByName().get(name);
  return other === undefined ? name : lastName(other);
}

export const isSameUser = (one: string, other: string): boolean =>
  lastName(one) === lastName(other);

export function noteSameUser(one: string, other: string): void {
  if (isSameUser(one, other)) return;
  otherNames = new Map(
    [...namesByName(), [lastName(one), lastName(other)] as const].slice(-MAX_NAMES),
  );
  kvSetJson(KV_KEYS.sameUsers, Object.fromEntries(otherNames));
}

/** The name of somebody whom the gateway has not named yet. */
export const sessionName = (token: string): string => `session:${sha256Hex16(token)}`;

/** The proof is what nobody else signs in with, such as a phone number. */
export const noteSignedInWith = (token: string, proof: string): void =>
  noteSameUser(sessionName(token), `proof:${sha256Hex16(proof)}`);

/** False for somebody who may be anybody. */
export const isRecognizable = (token: string): boolean => namesByName().has(sessionName(token));
