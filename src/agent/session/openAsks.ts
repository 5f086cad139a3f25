import { fieldsOf } from '@/data/http/jsonFields';
import { createSignal } from '@/data/signals/signal';

import {
  decodeApprovalRequest,
  encodeApprovalReply,
  isApprovalRequestMethod,
  type DecodedApproval,
} from './approvals';
import { textOrEmpty } from './askText';
import type { Frame } from './RpcLink';
import {
  decodeUserInputQuestions,
  encodeUserInputReply,
  USER_INPUT_METHOD,
  type UserInputAnswers,
  type UserInputQuestion,
} from './userInputs';

/**
 * What the agent asks while a turn runs: kept until it is answered, and answered again when repeated. An
 * answer names the ask as it was heard, so that it never reaches another one that has come under its id.
 */

/** As the server sent it: the number 5 and the text "5" are two ids. */
export type AskId = number | string;

export type OpenUserInput = { itemId: string; turnId: string; questions: UserInputQuestion[] };
export type OpenApproval = { method: string } & DecodedApproval;

export type UserInputAsk = { type: 'user-input'; id: AskId } & OpenUserInput;
export type ApprovalAsk = { type: 'approval'; id: AskId } & OpenApproval;
type Ask = UserInputAsk | ApprovalAsk;

export type AskEvent = Ask | { type: `${Ask['type']}-${'answered' | 'resolved'}`; id: AskId };

export type OpenAsks = ReturnType<typeof createOpenAsks>;

export const isAskId = (value: unknown): value is AskId =>
  typeof value === 'number' || typeof value === 'string';

function isSame(one: unknown, other: unknown): boolean {
  try {
    return JSON.stringify(one) === JSON.stringify(other);
  } catch {
    // Nested too deeply to be compared.
    return false;
  }
}

/** `reply` tells whether the result could be sent. */
export function createOpenAsks(reply: (id: AskId, result: Frame) => boolean) {
  const events = createSignal<[AskEvent]>();
  /** By request id, in order of arrival. `given` is all that was asked, and `result` what was answered. */
  const asked = new Map<AskId, { ask: Ask; given: unknown; result?: Frame }>();

  const openAsks = (type: Ask['type']) =>
    [...asked.values()].flatMap(({ ask, result }) => (!result && ask.type === type ? [ask] : []));

  function resolve(id: AskId): void {
    const entry = asked.get(id);
    asked.delete(id);
    if (entry) events.emit({ type: `${entry.ask.type}-resolved`, id });
  }

  function receive(ask: Ask, given: unknown): void {
    const known = asked.get(ask.id);
    if (known && isSame(known.given, given)) {
      if (known.result) reply(ask.id, known.result);
      return;
    }
    // A server that counts anew asks something else here: what was said to the old ask is no answer to it.
    resolve(ask.id);
    // And what it asks once more under another id, it no longer hears about under the old one.
    for (const old of openAsks(ask.type)) {
      if (ask.itemId && isSame(asked.get(old.id)?.given, given)) resolve(old.id);
    }
    asked.set(ask.id, { ask, given });
    events.emit(ask);
  }

  /** An answer that could not be sent leaves the ask open. */
  function answer(ask: Ask, result: Frame): boolean {
    const entry = asked.get(ask.id);
    if (entry?.ask !== ask || entry.result || !reply(ask.id, result)) return false;
    entry.result = result;
    events.emit({ type: `${ask.type}-answered`, id: ask.id });
    return true;
  }

  return {
    onAskEvent: events.subscribe,
    /** Tells every open question once more. */
    replayOpenUserInputs: () => openAsks('user-input').forEach((ask) => events.emit(ask)),
    replayOpenApprovals: () => openAsks('approval').forEach((ask) => events.emit(ask)),

    /** False when this very ask is not open, or the answer could not be sent. */
    answerUserInput: (ask: UserInputAsk, answers: UserInputAnswers): boolean =>
      answer(ask, encodeUserInputReply(answers)),
    answerApproval: (ask: ApprovalAsk, decision: unknown): boolean =>
      answer(ask, encodeApprovalReply(ask.kind, decision)),

    onServerRequest(id: AskId, method: string, given: unknown): void {
      const params = fieldsOf(given);
      const request = { method, params };
      if (method === USER_INPUT_METHOD) {
        const questions = decodeUserInputQuestions(params);
        if (!questions) return void reply(id, { answers: {} });
        const itemId = textOrEmpty(params.itemId);
        const turnId = textOrEmpty(params.turnId);
        receive({ type: 'user-input', id, itemId, turnId, questions }, request);
      } else if (isApprovalRequestMethod(method)) {
        const approval = decodeApprovalRequest(method, params);
        receive({ type: 'approval', id, method, ...approval }, request);
      }
    },
    onResolved: resolve,
    /** The server asks again for what is still open, once the thread is resumed. */
    clear(): void {
      const open = [...openAsks('user-input'), ...openAsks('approval')];
      asked.clear();
      for (const { type, id } of open) events.emit({ type: `${type}-resolved`, id });
    },
  };
}
