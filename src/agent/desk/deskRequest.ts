import { defaultFetch, type HttpTransport } from '@/agent/socket/socketBasics';
import { fieldsOf } from '@/data/http/jsonFields';

/** Requests to a user's desk, by way of the gateway. */

export type DeskAccess = {
  /** Of the gateway. */
  origin: string;
  /** The session token. */
  token: string;
  fetch?: HttpTransport;
};

/** The body is empty when the answer had none that is a JSON object. */
export type DeskAnswer = { status: number; body: Record<string, unknown> };

export const isSuccess = ({ status }: DeskAnswer): boolean => status >= 200 && status <= 299;

async function request(
  { origin, token, fetch = defaultFetch() }: DeskAccess,
  path: string,
  fields?: Record<string, unknown>,
): Promise<DeskAnswer> {
  const response = await fetch(`${origin.replace(/\/+$/, '')}/rt/${path}`, {
    method: fields ? 'POST' : 'GET',
    headers: {
      Authorization: `Bearer ${token}`,
      ...(fields ? { 'Content-Type': 'application/json' } : null),
    },
    ...(fields ? { body: JSON.stringify(fields) } : null),
  });
  const body = await response.json().catch(() => undefined);
  return { status: response.status, body: fieldsOf(body) };
}

/** Empty fields are left out, except for the text. */
export function postControl(
  access: DeskAccess,
  deskId: string,
  fields: Record<string, string | undefined>,
): Promise<DeskAnswer> {
  const given = Object.entries(fields).filter(([name, value]) => value || name === 'text');
  const path = `desks/${encodeURIComponent(deskId)}/control`;
  return request(access, path, Object.fromEntries(given));
}

function outcomeStampMs({ atMs, ts, at }: Record<string, unknown>): number | undefined {
  const stamp = [atMs, ts, typeof at === 'string' ? Date.parse(at) : undefined].find(
    (ms) => typeof ms === 'number',
  );
  return typeof stamp === 'number' && Number.isFinite(stamp) ? stamp : undefined;
}

/**
 * Asks the gateway's ledger what became of a send, and gives that as its answer; undefined while nothing
 * is decided. A failure from before `sinceMs` belongs to an earlier try.
 */
export async function readSendOutcome(
  access: DeskAccess,
  clientMsgId: string,
  sinceMs: number,
): Promise<DeskAnswer | undefined> {
  const query = `client_msg_id=${encodeURIComponent(clientMsgId)}`;
  const answer = await request(access, `zelk/remote/control/send-outcome?${query}`).catch(
    () => undefined,
  );
  if (answer?.status !== 200 || answer.body.found !== true) return undefined;
  const { status, phase, reason } = answer.body;
  if (status === 200) {
    const body = { deduped: true, client_msg_id: clientMsgId };
    return phase === 'pending' ? undefined : { status, body };
  }
  if (typeof status !== 'number' || status < 400) return undefined;
  const stamp = outcomeStampMs(answer.body);
  if (stamp === undefined || stamp < sinceMs) return undefined;
  return { status, body: { reason, phase, ledger: true } };
}
