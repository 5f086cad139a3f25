/*
 * Plays the desk that runs a user's agent: it takes control requests for threads and turns, and
 * tells later what became of a send. The POST route finds the user, checks the desk and looks for
 * an earlier success of the same message before `actOn` touches any thread. The resulting status
 * then goes into `outcomes`, which both the next POST and the GET route read. That order is what
 * keeps a repeated send from acting twice.
 */
import { userOf } from './accounts.ts';
import type { AccountWorld, User } from './accounts.ts';
import { fieldsOf, invalidRequest, json, textOf, unauthorized } from './http.ts';
import type { Reply } from './http.ts';
import type { Route } from './router.ts';
import { addThread, endTurn, findThread, startTurn, steerTurn } from './threads.ts';
import type { ThreadWorld } from './threads.ts';

/**
 * The desk on which every user's agent runs: always awake, and quick. What a sleeping or a failing one
 * says is a matter of the faults.
 */
const DESK_ID = 'desk-1';

/** What became of each send that named itself: the user's id, then the message's. */
type Outcomes = Map<string, { status: number; phase: string; atMs: number }>;

type DeskWorld = AccountWorld & ThreadWorld & { outcomes: Outcomes };

export function createOutcomes(): Outcomes {
  return new Map();
}

/**
 * The app passes `reason` and `phase` on in the error it throws, so these words are part of the
 * contract with it.
 */
const refuse = (reason: string, phase: string) => json(409, { reason, phase });

/**
 * The checks follow what each intent needs: `wake` needs nothing, `new` a text but no thread,
 * `interrupt` a thread but no text, and the rest both. Moving the text check up would refuse
 * interrupts.
 */
function actOn(world: DeskWorld, user: User, fields: Record<string, unknown>): Reply {
  const { intent, thread_id: threadId, client_msg_id: clientMsgId } = fields;
  const text = textOf(fields.text, 100_000);
  const messageId = textOf(clientMsgId);
  if (intent === 'wake') return json(200, {});
  if (intent === 'new') {
    if (text === undefined) return invalidRequest();
    const thread = addThread(world, user);
    const turnId = startTurn(world, thread, text, messageId);
    const { cwd = '/root', sandbox } = fields;
    return json(200, { thread_id: thread.id, turn_id: turnId, cwd, sandbox, cwd_fallback: false });
  }

  const thread = findThread(world, user, threadId);
  if (!thread) return refuse('thread_rollout_missing', 'thread/resume');
  if (intent === 'interrupt') {
    // An interrupt for a turn that has already ended comes out as a 409, not as a quiet success.
    return endTurn(world, thread, fields.turn_id)
      ? json(200, {})
      : refuse('control_error', 'unknown');
  }
  if (text === undefined) return invalidRequest();
  if (intent === 'steer') {
    // Steering needs a running turn and starting needs none, so a start never replaces a turn
    // under way. The app relies on this refusal to turn a late steer into a start.
    if (!thread.turn) return refuse('control_steer_error', 'turn/steer');
    steerTurn(world, thread, text, messageId);
  } else {
    // Any intent not named above ends up here, a missing one included, and counts as a start.
    if (thread.turn) return refuse('send_in_flight', 'turn/start');
    startTurn(world, thread, text, messageId);
  }
  return json(200, { deduped: false, queued: false });
}

export const deskRoutes: Route<DeskWorld>[] = [
  {
    method: 'POST',
    path: '/rt/desks/:desk/control',
    answer: (world, request, desk) => {
      const user = userOf(world, request);
      if (!user) return unauthorized();
      if (desk !== DESK_ID) return refuse('no_control_candidate', 'candidate-selection');
      const fields = fieldsOf(request.body);
      const messageId = textOf(fields.client_msg_id);
      // The user's id is part of the key, so two users who happen to choose the same message id do
      // not get each other's outcome.
      const key = `${user.id} ${messageId}`;
      // Only a success counts as done. A send refused with 409 may come again under the same id
      // and is then carried out, for instance once the running turn has ended.
      if (messageId && world.outcomes.get(key)?.status === 200) {
        return json(200, { deduped: true, queued: false });
      }
      const reply = actOn(world, user, fields);
      // Recorded before the answer leaves, so a send whose answer gets lost is still known here. A
      // retry after a refusal overwrites the older status.
      if (messageId) {
        world.outcomes.set(key, { status: reply.status, phase: 'settled', atMs: Date.now() });
      }
      return reply;
    },
  },
  {
    method: 'GET',
    path: '/rt/zelk/remote/control/send-outcome',
    answer: (world, request) => {
      const user = userOf(world, request);
      if (!user) return unauthorized();
      // A refused send is `found` too, with its 409, so the caller has to look at the status and
      // not only at `found`.
      const outcome = world.outcomes.get(`${user.id} ${request.query.get('client_msg_id')}`);
      return json(200, outcome ? { found: true, ...outcome } : { found: false });
    },
  },
];
