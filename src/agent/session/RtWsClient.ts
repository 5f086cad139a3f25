import { tellOwner } from '@/agent/socket/clientOptions';
import { TransportError } from '@/agent/socket/openSocket';
import { fieldsOf, filledText, isRecord } from '@/data/http/jsonFields';

import { createOpenAsks, isAskId } from './openAsks';
import { REQUEST_TIMEOUT_MS, RpcLink, type Frame, type RpcLinkOptions } from './RpcLink';

/** The agent's session: threads, turns, and what the agent asks meanwhile. */

const START_TIMEOUT_MS = 20_000;

export type TurnEndEvent = {
  threadId: string;
  turnId: string;
  method: 'turn/completed' | 'turn/aborted';
};

/** A text, or where to read it anew for every thread. */
type TextSource = string | (() => unknown);

export type RtWsClientOptions = RpcLinkOptions & {
  onTurnEndEvent?: (event: TurnEndEvent) => void;
  developerInstructions?: TextSource;
  userLanguage?: TextSource;
};

const readText = (source?: TextSource): string | undefined =>
  filledText(typeof source === 'function' ? source() : source);

const idIn = (value: unknown): string | undefined =>
  isRecord(value) ? filledText(value.id) : undefined;

export class RtWsClient {
  private readonly link: RpcLink;
  /** The thread to take up again after a reconnect. */
  private resumedThreadId: string | null = null;
  /** Those under way, by thread: a second one would have every open question asked twice. */
  private readonly resumes = new Map<string, Promise<unknown>>();
  /** The agent's questions and requests for approval. */
  readonly asks = createOpenAsks((id, result) => this.link.reply(id, result));

  constructor(private readonly options: RtWsClientOptions) {
    this.link = new RpcLink(options, {
      // The server counts its questions anew on each socket, and asks them there again.
      onSocket: () => this.asks.clear(),
      onFrame: (frame) => this.onFrame(frame),
      restore: () => this.reResumeAfterReconnect(),
    });
  }

  connect(): Promise<void> {
    return this.link.connect();
  }

  close(): void {
    this.clearResumedThread();
    this.link.close();
  }

  // --- threads

  async listThreads(limit = 50, sourceKinds: readonly string[] = []): Promise<unknown[]> {
    const params = { limit, ...(sourceKinds.length > 0 ? { sourceKinds } : null) };
    const { data } = await this.link.request('thread/list', params, REQUEST_TIMEOUT_MS);
    return Array.isArray(data) ? data : [];
  }

  async archiveThread(threadId: string): Promise<void> {
    await this.link.request('thread/archive', { threadId }, REQUEST_TIMEOUT_MS);
  }

  async unarchiveThread(threadId: string): Promise<void> {
    await this.link.request('thread/unarchive', { threadId }, REQUEST_TIMEOUT_MS);
  }

  async renameThread(threadId: string, name: string): Promise<void> {
    await this.link.request('thread/name/set', { threadId, name }, REQUEST_TIMEOUT_MS);
  }

  /** Gives the new thread's id. */
  async startThread(overrides: Frame = {}): Promise<string> {
    const developerInstructions = readText(this.options.developerInstructions);
    const language = readText(this.options.userLanguage);
    const params = {
      cwd: '/root',
      approvalPolicy: 'never',
      sandbox: 'danger-full-access',
      ...(developerInstructions ? { developerInstructions } : null),
      ...(language ? { config: { language } } : null),
      ...overrides,
    };
    const { thread } = await this.link.request('thread/start', params, START_TIMEOUT_MS, true);
    const id = idIn(thread);
    if (!id) throw new Error('thread/start returned no thread id');
    return id;
  }

  async resumeThread(threadId: string, timeoutMs = REQUEST_TIMEOUT_MS): Promise<void> {
    const running = this.resumes.get(threadId);
    if (running) return void (await running);
    this.asks.clear();
    const resume = this.link.request('thread/resume', { threadId }, timeoutMs, true);
    this.resumes.set(threadId, resume);
    const isWanted = () => this.resumes.get(threadId) === resume;
    try {
      await resume;
      if (isWanted()) this.resumedThreadId = threadId;
    } finally {
      if (isWanted()) this.resumes.delete(threadId);
    }
  }

  /** Forgets the thread to resume: whichever it is, or only the given one. */
  clearResumedThread(threadId?: string): void {
    if (threadId === undefined) this.resumes.clear();
    else this.resumes.delete(threadId);
    if (threadId === undefined || threadId === this.resumedThreadId) this.resumedThreadId = null;
  }

  private async reResumeAfterReconnect(): Promise<void> {
    const threadId = this.resumedThreadId;
    // The user's own resume may be waiting for this socket.
    if (!threadId || this.resumes.has(threadId)) return;
    try {
      await this.resumeThread(threadId);
    } catch (error) {
      // A lost link says nothing about the thread; a refusal does.
      if (!(error instanceof TransportError)) this.clearResumedThread(threadId);
    }
  }

  // --- turns

  /** Gives the turn's id, if the server tells one. `extraInput` stands before the text. */
  async startTurn(
    threadId: string,
    text: string,
    model?: string,
    clientUserMessageId?: string,
    extraInput: readonly Frame[] = [],
  ): Promise<string | undefined> {
    const params = {
      ...(clientUserMessageId ? { clientUserMessageId } : null),
      threadId,
      input: [...extraInput, { type: 'text', text }],
      ...(model ? { model } : null),
    };
    const { turn } = await this.link.request('turn/start', params, START_TIMEOUT_MS, true);
    return idIn(turn);
  }

  async interruptTurn(threadId: string, turnId: string): Promise<void> {
    await this.link.request('turn/interrupt', { threadId, turnId }, REQUEST_TIMEOUT_MS, true);
  }

  // --- what the server tells by itself

  private onFrame(frame: Frame): void {
    const { id, method } = frame;
    if (isAskId(id)) {
      return this.asks.onServerRequest(id, typeof method === 'string' ? method : '', frame.params);
    }
    const params = fieldsOf(frame.params);
    if (method === 'turn/completed' || method === 'turn/aborted') {
      const threadId = filledText(params.threadId);
      const turnId = idIn(params.turn);
      if (threadId && turnId) {
        tellOwner(this.options.onTurnEndEvent, { threadId, turnId, method });
      }
    } else if (method === 'serverRequest/resolved' && isAskId(params.requestId)) {
      this.asks.onResolved(params.requestId);
    }
  }
}
