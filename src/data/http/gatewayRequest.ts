import { fetchWithoutCookies } from './fetchWithoutCookies';
import { resolveGatewayOrigin } from '@/data/build/env';

import { fieldsOf, parseJson } from './jsonFields';

/** One request to the gateway, for every client of it. Never rejects: each outcome is a kind of answer. */
export type GatewayRequest = {
  /** POST with a body, GET without one, unless given. */
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /** Sent as JSON. */
  body?: unknown;
  /** The session token that the request is made with. */
  bearer?: string;
  headers?: Record<string, string>;
  /** Cancels the request, the reading of its answer included. Without it the request may take for ever. */
  timeoutMs?: number;
  /** The time-out ends where the answer begins: reading it may take as long as the line needs. */
  isLongAnswer?: boolean;
  /** Lets the caller cancel it; the outcome is then "network". */
  signal?: AbortSignal;
  /** The build's gateway, unless given. */
  origin?: string;
};

export type GatewayAnswer =
  | {
      kind: 'answer';
      /** True for the statuses 200 to 299. */
      ok: boolean;
      status: number;
      /** Empty when the answer is not a JSON object. Its fields are still to be checked. */
      body: Record<string, unknown>;
      /** The body as it came. */
      text: string;
      header(name: string): string | null;
    }
  | { kind: 'timeout' }
  /** No answer, or no gateway to ask. */
  | { kind: 'network'; message: string };

/** The gateway has understood and says no: asking the same again changes nothing. */
export const isRefusal = (answer: GatewayAnswer): boolean =>
  answer.kind === 'answer' && answer.status >= 400 && answer.status < 500 && answer.status !== 429;

/** Why no answer came, with the caller's own cancelling told apart from a lost connection. */
export const whyNoAnswer = (
  { kind }: Exclude<GatewayAnswer, { kind: 'answer' }>,
  signal?: AbortSignal,
): 'timeout' | 'aborted' | 'network' => (kind === 'network' && signal?.aborted ? 'aborted' : kind);

/** `path` begins with "/" and may hold a query. */
export async function requestGateway(
  path: string,
  request: GatewayRequest = {},
): Promise<GatewayAnswer> {
  const { body, bearer, timeoutMs, isLongAnswer, signal } = request;
  const cancel = new AbortController();
  const abort = () => cancel.abort();
  const timer = timeoutMs === undefined ? undefined : setTimeout(abort, timeoutMs);
  signal?.addEventListener('abort', abort);
  if (signal?.aborted) abort();
  try {
    const response = await fetchWithoutCookies((request.origin ?? resolveGatewayOrigin()) + path, {
      method: request.method ?? (body === undefined ? 'GET' : 'POST'),
      headers: {
        ...(body === undefined ? null : { 'content-type': 'application/json' }),
        ...(bearer ? { authorization: `Bearer ${bearer}` } : null),
        ...request.headers,
      },
      body: body === undefined ? undefined : JSON.stringify(body),
      signal: cancel.signal,
    });
    if (isLongAnswer) clearTimeout(timer);
    const text = await response.text();
    return {
      kind: 'answer',
      ok: response.ok,
      status: response.status,
      body: fieldsOf(parseJson(text)),
      text,
      header: (name) => response.headers.get(name),
    };
  } catch (error) {
    if (cancel.signal.aborted && !signal?.aborted) return { kind: 'timeout' };
    return { kind: 'network', message: error instanceof Error ? error.message : String(error) };
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
  }
}
