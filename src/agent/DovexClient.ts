// Nothing calls this yet: the agent screens will.
import { GatewayRest, type TestLogin } from './GatewayRest';
import type { ModelCatalog } from './modelCatalog';
import {
  answerApprovalViaReplay,
  answerAskViaReplay,
  type HeldUserInput,
  type ReplayOutcome,
} from './session/askReplay';
import { RtWsClient, type RtWsClientOptions } from './session/RtWsClient';
import type { UserInputAnswers } from './session/userInputs';
import { TransportError } from './socket/openSocket';
import type { HttpTransport } from './socket/socketBasics';

/**
 * The one object that a screen of the coding agent holds: it signs in, keeps one session with the gateway
 * and speaks through it.
 */

export type DovexClientOptions = Omit<RtWsClientOptions, 'url' | 'token' | 'connectTimeoutMs'> & {
  gatewayOrigin: string;
  /** The session's socket; derived from the gateway's origin unless given. */
  rtUrl?: string;
  fetch?: HttpTransport;
  /** The code for test logins, in place of the build's. */
  testOtp?: string;
};

const deriveRtUrl = (origin: string): string =>
  `${origin.replace(/^http(?=s?:)/, 'ws').replace(/\/+$/, '')}/rt`;

export class DovexClient {
  private rt: RtWsClient | null = null;
  private token = '';
  /** Counts closes, which also end a sign-in that is under way. */
  private closes = 0;
  private readonly rest: GatewayRest;

  constructor(private readonly options: DovexClientOptions) {
    this.rest = new GatewayRest({ origin: options.gatewayOrigin, fetch: options.fetch });
  }

  /** The last session's token, also after `close`. */
  get sessionToken(): string {
    return this.token;
  }

  // --- signing in

  /** Signs in with one of the build's test numbers. */
  async login(phone?: string): Promise<TestLogin> {
    const { closes } = this;
    const login = await this.rest.loginTestPool(phone, this.options.testOtp);
    if (closes !== this.closes) throw new TransportError('client closed');
    await this.loginWithToken(login.token);
    return login;
  }

  async loginWithToken(token: string): Promise<void> {
    this.token = token;
    await this.openRt();
  }

  close(): void {
    this.closes += 1;
    this.rt?.close();
    this.rt = null;
  }

  private async openRt(): Promise<void> {
    const { gatewayOrigin, rtUrl, fetch, testOtp, ...passedOn } = this.options;
    this.rt?.close();
    this.rt = new RtWsClient({
      ...passedOn,
      url: rtUrl ?? deriveRtUrl(gatewayOrigin),
      token: this.token,
    });
    await this.rt.connect();
  }

  private requireRt(): RtWsClient {
    if (!this.rt) throw new Error('not logged in: call login()/loginWithToken() first');
    return this.rt;
  }

  // --- threads and turns, as the session has them

  listThreads: RtWsClient['listThreads'] = async (...given) =>
    this.requireRt().listThreads(...given);
  archiveThread: RtWsClient['archiveThread'] = async (...given) =>
    this.requireRt().archiveThread(...given);
  unarchiveThread: RtWsClient['unarchiveThread'] = async (...given) =>
    this.requireRt().unarchiveThread(...given);
  renameThread: RtWsClient['renameThread'] = async (...given) =>
    this.requireRt().renameThread(...given);
  startThread: RtWsClient['startThread'] = async (...given) =>
    this.requireRt().startThread(...given);
  startTurn: RtWsClient['startTurn'] = async (...given) => this.requireRt().startTurn(...given);
  interruptTurn: RtWsClient['interruptTurn'] = async (...given) =>
    this.requireRt().interruptTurn(...given);

  clearResumedThread(threadId?: string): void {
    this.rt?.clearResumedThread(threadId);
  }

  // --- answers

  /** Resumes the thread, whose open questions are then asked anew, and answers the one that is meant. */
  answerAskViaResume(
    threadId: string,
    held: HeldUserInput,
    answers: UserInputAnswers,
    timeoutMs?: number,
  ): Promise<ReplayOutcome> {
    return this.answerAfterResume(threadId, (asks) =>
      answerAskViaReplay(asks, held, answers, timeoutMs),
    );
  }

  answerApprovalViaResume(
    threadId: string,
    held: { itemId: string },
    decision: unknown,
    timeoutMs?: number,
  ): Promise<ReplayOutcome> {
    return this.answerAfterResume(threadId, (asks) =>
      answerApprovalViaReplay(asks, held, decision, timeoutMs),
    );
  }

  private async answerAfterResume(
    threadId: string,
    answer: (asks: RtWsClient['asks']) => Promise<ReplayOutcome>,
  ): Promise<ReplayOutcome> {
    const { rt } = this;
    try {
      if (!rt) return { ok: false };
      await rt.resumeThread(threadId);
    } catch {
      return { ok: false };
    }
    return answer(rt.asks);
  }

  // --- models

  async fetchModelCatalog(): Promise<ModelCatalog> {
    if (!this.token) throw new Error('not signed in');
    return this.rest.fetchModelCatalog(this.token);
  }
}
