import { isRecord } from './http.ts';
import type { GatewayRequest } from './http.ts';

export type LoggedRequest = {
  method: string;
  host: string;
  path: string;
  query: unknown;
  body: unknown;
  /** Null while the answer is open, and for good when the connection was broken instead. */
  status: number | null;
};

/** What arrived, in order, for tests to read. Holds nothing that could open a session. */
export type RequestLog = {
  requests: LoggedRequest[];
  events: unknown[];
  pixels: unknown[];
  /** What arrived on sockets. */
  messages: unknown[];
};

/** A gateway that runs for days keeps only the latest. */
const MAX_ENTRIES = 5000;

const SECRET_FIELDS = new Set([
  'code',
  'device_code',
  'guestToken',
  'identity_token',
  'purchaseToken',
  'serverAuthCode',
  'signedTransactionInfo',
  'token',
]);

export function createRequestLog(): RequestLog {
  return { requests: [], events: [], pixels: [], messages: [] };
}

export function clearRequestLog(log: RequestLog): void {
  for (const list of [log.requests, log.events, log.pixels, log.messages]) list.length = 0;
}

function keep<T>(list: T[], entry: T): void {
  list.push(entry);
  if (list.length > MAX_ENTRIES) list.shift();
}

/** Session tokens are recognised wherever they stand, other secrets by the name of their field. */
function hideSecrets(value: unknown): unknown {
  if (typeof value === 'string') return value.replace(/vzs_[\w-]+/g, '[hidden]');
  if (Array.isArray(value)) return value.map(hideSecrets);
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [
      name,
      SECRET_FIELDS.has(name) ? '[hidden]' : hideSecrets(field),
    ]),
  );
}

export function keepRequest(log: RequestLog, request: GatewayRequest): LoggedRequest {
  const entry: LoggedRequest = {
    method: request.method,
    host: request.host,
    path: request.path.replace(/vzs_[\w-]+/g, '[hidden]'),
    query: hideSecrets(Object.fromEntries(request.query)),
    body: hideSecrets(request.body ?? null),
    status: null,
  };
  keep(log.requests, entry);
  return entry;
}

export function keepEvents(log: RequestLog, events: unknown[]): void {
  for (const event of events) keep(log.events, hideSecrets(event));
}

export function keepPixel(log: RequestLog, pairs: [string, string][]): void {
  keep(log.pixels, hideSecrets(pairs));
}

export function keepMessage(log: RequestLog, path: string, message: unknown): void {
  keep(log.messages, { path, message: hideSecrets(message) });
}
