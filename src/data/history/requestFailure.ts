export type RequestFacts = {
  /** Of an answer outside 200 to 299. */
  status?: number;
  /** The gateway's own word for what went wrong. */
  code?: string;
  reason?: 'no-session' | 'offline' | 'transport' | 'timeout' | 'malformed';
  /** How long the gateway asks to wait. */
  retryAfterMs?: number;
};

/** Why a request for the task history gave nothing. */
export class RequestFailure extends Error {
  override readonly name: string = 'RequestFailure';
  readonly status?: number;
  readonly code?: string;
  readonly reason?: RequestFacts['reason'];
  readonly retryAfterMs?: number;

  constructor(message: string, facts: RequestFacts = {}) {
    super(message);
    this.status = facts.status;
    this.code = facts.code;
    this.reason = facts.reason;
    this.retryAfterMs = facts.retryAfterMs;
  }
}

type ArchiveFacts = Omit<RequestFacts, 'retryAfterMs'> & {
  /** Refused before any request, failed on the way, or not confirmed by the answer. */
  stage: 'precondition' | 'patch' | 'confirm';
};

export class ArchiveFailure extends RequestFailure {
  override readonly name = 'ArchiveFailure';
  readonly stage: ArchiveFacts['stage'];

  constructor(message: string, { stage, ...facts }: ArchiveFacts) {
    super(message, facts);
    this.stage = stage;
  }
}

/** Nothing asks for them yet: agent screens that let people archive will. */
export function archiveFailureFactsOf(error: unknown): ArchiveFacts {
  if (!(error instanceof RequestFailure)) return { stage: 'patch' };
  const { status, code, reason } = error;
  const stage = error instanceof ArchiveFailure ? error.stage : 'patch';
  return { stage, status, code, reason };
}
