import { errorPage } from './errorPage.ts';
import { fieldsOf, html, isRecord, isWholeNumber, json, textOf } from './http.ts';
import type { GatewayRequest, Reply } from './http.ts';

/** A planned misbehaviour: lets `skip` matching requests pass, then changes the next `times`. */
export type Fault = {
  method?: string;
  host?: string;
  path: string;
  skip: number;
  times: number;
  delayMs: number;
  /** Carries out the request's effect, then breaks the connection. */
  lose: boolean;
  /** Stands in for the answer, without the effect. */
  reply?: { status: number; headers: Record<string, string>; body: unknown };
};

type Faults = Fault[];

const MAX_DELAY_MS = 600_000;

export function createFaults(): Faults {
  return [];
}

/** Undefined when the description breaks a rule. */
export function parseFault(value: unknown): Fault | undefined {
  const fields = fieldsOf(value);
  const { skip = 0, times = 1, delayMs = 0, lose = false, status = 200, headers = {} } = fields;
  const path = textOf(fields.path, 2000);
  const replaces = 'status' in fields || 'headers' in fields || 'body' in fields;
  if (!path?.startsWith('/')) return undefined;
  if (fields.method !== undefined && typeof fields.method !== 'string') return undefined;
  if (fields.host !== undefined && typeof fields.host !== 'string') return undefined;
  if (!isWholeNumber(skip, 0, 1_000_000) || !isWholeNumber(times, 1, 1_000_000)) return undefined;
  if (!isWholeNumber(delayMs, 0, MAX_DELAY_MS)) return undefined;
  if (!isWholeNumber(status, 200, 599) || !isRecord(headers)) return undefined;
  // Losing an answer needs the effect, and a replaced answer has none.
  if (typeof lose !== 'boolean' || (lose && replaces)) return undefined;
  const texts = Object.entries(headers).map(([name, text]) => [name.toLowerCase(), String(text)]);
  return {
    method: fields.method?.toUpperCase(),
    host: fields.host?.toLowerCase(),
    path,
    skip,
    times,
    delayMs,
    lose,
    reply: replaces ? { status, headers: Object.fromEntries(texts), body: fields.body } : undefined,
  };
}

function matches(fault: Fault, request: GatewayRequest): boolean {
  return (
    fault.path === request.path &&
    (fault.method === undefined || fault.method === request.method) &&
    (fault.host === undefined ||
      fault.host === request.host ||
      fault.host === request.host.split(':')[0])
  );
}

/** The fault that changes this request, if any. Every matching fault counts the request as seen. */
export function takeFault(faults: Faults, request: GatewayRequest): Fault | undefined {
  let taken: Fault | undefined;
  for (const fault of faults.filter((one) => matches(one, request))) {
    if (fault.skip > 0) fault.skip -= 1;
    else if (!taken) {
      taken = fault;
      fault.times -= 1;
      if (fault.times === 0) faults.splice(faults.indexOf(fault), 1);
    }
  }
  return taken;
}

export function replyOfFault(
  { status, headers, body }: NonNullable<Fault['reply']>,
  isPage: boolean,
): Reply {
  const bodyless = isPage ? errorPage(status) : json(status, {});
  const filled = typeof body === 'string' ? html(status, body) : json(status, body);
  const reply = body === undefined ? bodyless : filled;
  return { ...reply, headers: { ...reply.headers, ...headers } };
}
