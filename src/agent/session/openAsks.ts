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

/** What the agent asks while a turn runs: kept until it is answered, and answered again when repeated. */

/** As the server sent it: the number 5 and the text "5" are two ids. */
export type AskId = number | string;

export type OpenUserInput = { itemId: string; turnId: string; questions: UserInputQuestion[] };
export type OpenApproval = { method: string } & DecodedApproval;

type AskKind = 'user-input' | 'approval';

export type AskEvent =
  | ({ type: 'user-input'; id: AskId } & OpenUserInput)
  | ({ type: 'approval'; id: AskId } & OpenApproval)
  | { type: `${AskKind}-${'answered' | 'resolved'}`; id: AskId };

export type OpenAsks = ReturnType<typeof createOpenAsks>;

export const isAskId = (value: unknown): value is AskId =>
  typeof value === 'number' || typeof value === 'string';

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** `reply` tells whether the result could be sent. */
export function createOpenAsks(reply: (id: AskId, result: Frame) => boolean) {
  const events = createSignal<[AskEvent]>();

  function createTable<Ask>(kind: AskKind, announce: (id: AskId, ask: Ask) => void) {
    const open = new Map<AskId, Ask>();
    const answered = new Map<AskId, { ask: Ask; result: Frame }>();
    function resolve(id: AskId): void {
      const wasOpen = open.delete(id);
      if (answered.delete(id) || wasOpen) events.emit({ type: `${kind}-resolved`, id });
    }
    return {
      resolve,
      receive(id: AskId, ask: Ask): void {
        const done = answered.get(id);
        const known = done?.ask ?? open.get(id);
        if (known !== undefined && isSame(known, ask)) {
          if (done) reply(id, done.result);
          return;
        }
        // A server that counts anew asks something else here: what was said to the old ask is no answer to it.
        resolve(id);
        open.set(id, ask);
        announce(id, ask);
      },
      /** An answer that could not be sent leaves the ask open. */
      answer(id: AskId, encode: (ask: Ask) => Frame): boolean {
        const ask = open.get(id);
        if (ask === undefined) return false;
        const result = encode(ask);
        if (!reply(id, result)) return false;
        open.delete(id);
        answered.set(id, { ask, result });
        events.emit({ type: `${kind}-answered`, id });
        return true;
      },
      replay: () => [...open].forEach(([id, ask]) => announce(id, ask)),
      clear(): void {
        const ids = [...open.keys()];
        open.clear();
        answered.clear();
        for (const id of ids) events.emit({ type: `${kind}-resolved`, id });
      },
    };
  }

  const userInputs = createTable<OpenUserInput>('user-input', (id, ask) =>
    events.emit({ type: 'user-input', id, ...ask }),
  );
  const approvals = createTable<OpenApproval>('approval', (id, ask) =>
    events.emit({ type: 'approval', id, ...ask }),
  );

  return {
    onAskEvent: events.subscribe,
    /** Tells every open question once more. */
    replayOpenUserInputs: userInputs.replay,
    replayOpenApprovals: approvals.replay,

    /** False when it is not open, or the answer could not be sent. */
    answerUserInput: (id: AskId, answers: UserInputAnswers): boolean =>
      userInputs.answer(id, () => encodeUserInputReply(answers)),
    answerApproval: (id: AskId, decision: unknown): boolean =>
      approvals.answer(id, ({ kind }) => encodeApprovalReply(kind, decision)),

    onServerRequest(id: AskId, method: string, given: unknown): void {
      const params = fieldsOf(given);
      if (method === USER_INPUT_METHOD) {
        const questions = decodeUserInputQuestions(params);
        if (!questions) return void reply(id, { answers: {} });
        const { itemId, turnId } = params;
        userInputs.receive(id, {
          itemId: textOrEmpty(itemId),
          turnId: textOrEmpty(turnId),
          questions,
        });
      } else if (isApprovalRequestMethod(method)) {
        approvals.receive(id, { method, ...decodeApprovalRequest(method, params) });
      }
    },
    onResolved(id: AskId): void {
      userInputs.resolve(id);
      approvals.resolve(id);
    },
    /** The server asks again for what is still open, once the thread is resumed. */
    clear(): void {
      userInputs.clear();
      approvals.clear();
    },
  };
}
