/*
 * Walks once through the frames of a thread, gathers agent texts, steps and the latest plan in
 * local variables, and turns them into messages whenever something ends the stretch. A user
 * message ends only the stretch, while the start or end of a turn also releases the plan. Failure
 * notices are remembered by turn, so that a later error can refine a notice that is already in the
 * list. The order of frames therefore matters, and objects already pushed may still change until
 * the function returns.
 */
import { fieldsOf, filledText } from '@/data/http/jsonFields';
import { t } from '@/data/locale/agentCatalog';

import type {
  GuestAuthor,
  HistoryChatMessage,
  HistoryPlan,
  MachineItem,
  TurnNotice,
} from './chatMessage';
import type { HistoryFrame } from './conversation';
import { asText, keyOf, rawUserText, stampOf, timeOf, turnIdOf } from './frameFields';
import { itemToMachineItem, summarizeSteps } from './machineSummary';
import { mergeTurnNotice, tellsUsageLimit, turnFailureOf } from './turnNotice';
import {
  displayRemoteAttachmentText,
  displayTextForOversizeImagePlaceholder,
  isContextualUserText,
} from './userText';

/**
 * The frame is kept with the text because the message takes its key and time from whichever text
 * is chosen as the answer.
 */
type AgentText = { text: string; phase: string; frame: HistoryFrame };
type Step = { item: MachineItem; key: string };

/**
 * The frames of a thread as people read them. What the agent says and does between two turns or user
 * messages becomes one message: its answer, with the rest beside it.
 */
export function rcHistoryMessages(
  frames: readonly HistoryFrame[],
  locale = 'zh',
): HistoryChatMessage[] {
  const messages: HistoryChatMessage[] = [];
  // Holds the very objects that stand in the list, by turn id, so changing one here changes the
  // message in its place.
  const notices = new Map<string, HistoryChatMessage & { notice: TurnNotice }>();
  let agentTexts: AgentText[] = [];
  let steps: Step[] = [];
  let plan: { frame: HistoryFrame; content: HistoryPlan } | undefined;
  let turnStartMs: number | undefined;

  function endStretch(end?: HistoryFrame, isAborted = false): void {
    const answer = agentTexts.length > 0 ? answerOf(agentTexts) : undefined;
    // The answer is pushed before its steps are summed up; the machine is then set on the same
    // object. The early return below leaves the turn's start untouched when there were no steps,
    // so that steps after a user message in mid-turn are still timed from it.
    if (answer) messages.push(answer);
    agentTexts = [];
    if (steps.length === 0) return;
    const span = { startMs: turnStartMs, endMs: timeOf(end) };
    const items = steps.map(({ item }) => item);
    const machine = summarizeSteps(items, span, isAborted, locale);
    if (answer) answer.machine = machine;
    else {
      // Built from the first and last step, as in "rc:machine:rc:item:e:rc:item:m". A single step
      // appears as both.
      const mkey = `rc:machine:${steps[0]?.key}:${steps.at(-1)?.key}`;
      messages.push({ from: 'agent', kind: 'machine', dot: true, ...stampOf(end), mkey, machine });
    }
    steps = [];
    // Cleared once used, so a second run of steps in the same turn gets no elapsed label instead
    // of one that counts the first run again.
    turnStartMs = undefined;
  }

  function endTurn(end?: HistoryFrame, isAborted = false): void {
    // The stretch has to be closed first, so that the plan comes after the answer. The plan still
    // bears the time of its own frame, not that of the turn's end.
    endStretch(end, isAborted);
    if (plan) {
      const turnId = turnIdOf(plan.frame.params);
      const mkey = turnId ? `rc:plan:${turnId}` : keyOf(plan.frame);
      messages.push({
        from: 'agent',
        kind: 'plan',
        ...stampOf(plan.frame),
        mkey,
        plan: plan.content,
      });
    }
    plan = undefined;
  }

  function noteFailure(notice: TurnNotice | undefined, frame: HistoryFrame): void {
    if (!notice) return;
    const held = notices.get(notice.turnId);
    if (held) {
      // The text is renewed together with the notice, since the reason may have changed. When the
      // merge yields nothing, the notice that is held stays as it was.
      const merged = mergeTurnNotice(held.notice, notice);
      if (merged) Object.assign(held, { notice: merged, text: noticeText(merged, locale) });
      return;
    }
    const message = {
      from: 'agent',
      kind: 'notice',
      text: noticeText(notice, locale),
      at: stampOf(frame).at,
      mkey: `rc:notice:${notice.turnId}`,
      notice,
    } as const;
    notices.set(notice.turnId, message);
    messages.push(message);
  }

  function noteItem(frame: HistoryFrame): void {
    const item = fieldsOf(frame.params.item);
    if (asText(item.type).toLowerCase() === 'agentmessage') {
      const text = displayRemoteAttachmentText(asText(item.text)).trim();
      // A text that is blank after trimming is dropped, so it can neither become the answer nor
      // add an empty line to the reasoning.
      if (text) agentTexts.push({ text, phase: asText(item.phase), frame });
      return;
    }
    const step = itemToMachineItem(item);
    if (step) steps.push({ item: step, key: keyOf(frame) });
  }

  function notePlan(frame: HistoryFrame): void {
    const { plan: planned, explanation } = frame.params;
    // Anything but a filled array clears the plan gathered so far, which is how an empty update
    // withdraws it.
    const isPlan = Array.isArray(planned) && planned.length > 0;
    const content = isPlan && { steps: planned, explanation: filledText(explanation) };
    plan = content ? { frame, content } : undefined;
  }

  for (const frame of frames) {
    if (frame.kind === 'goal') continue;
    const { method, params } = frame;
    switch (method) {
      case 'turn/started':
        // What is left from before must be closed before the new start is set. The other way
        // round, old steps would be timed from the new turn, and closing them would wipe the
        // start.
        endTurn(frame);
        turnStartMs = timeOf(frame);
        break;
      case 'turn/completed':
      case 'turn/aborted':
        // The turn is closed before its failure is noted, so the notice follows the answer, the
        // steps and the plan.
        endTurn(frame, method === 'turn/aborted');
        noteFailure(turnFailureOf(params), frame);
        break;
      case 'error': {
        const isFinal = params.willRetry !== true && asText(params.turnId) !== '';
        // The reason comes after the spread and so replaces one that the frame may carry. Whether
        // the error really tells of the usage limit is checked next.
        const notice = isFinal && turnFailureOf({ ...params, reason: 'usage_limit_reached' });
        // Of other errors the end of the turn tells.
        if (notice && tellsUsageLimit(notice)) noteFailure(notice, frame);
        break;
      }
      case 'turn/plan/updated':
      case 'turn/plan':
        notePlan(frame);
        break;
      case 'item/completed':
        noteItem(frame);
        break;
      case 'turn/userMessage':
      case 'thread/userMessage': {
        const message = userMessageOf(frame, locale);
        // Leaving before the stretch is closed keeps injected context from splitting the agent's
        // work into two messages.
        if (!message) break;
        endStretch(frame);
        messages.push(message);
      }
    }
  }
  // The frames may stop in the middle of a turn; without this call the texts, steps and plan
  // gathered since the last end would be lost.
  endTurn();
  return messages;
}

// --- users

const IS_GUEST_MESSAGE_ID = /^share-[A-Za-z0-9]+-\d+$/;

/** Undefined for what the user neither wrote nor sent. */
function userMessageOf(frame: HistoryFrame, locale: string): HistoryChatMessage | undefined {
  const { params } = frame;
  const text = displayTextForOversizeImagePlaceholder(
    displayRemoteAttachmentText(rawUserText(params)),
    t(locale, 'desks.live.imageTooLarge'),
  ).trim();
  const given: unknown[] = Array.isArray(params.images) ? params.images : [];
  const images = given.filter(
    (image): image is string => typeof image === 'string' && image.startsWith('data:'),
  );
  // An image is enough to keep a message, even if its text is empty or mere context. Images count
  // only as data URLs, so a message with nothing but a web address for an image is dropped.
  if (images.length === 0 && (!text || isContextualUserText(text))) return undefined;

  const cid = filledText(params.client_msg_id ?? params.clientMsgId);
  // A client id such as "share-Ab1-22" marks a guest even when no author is given. The name is
  // then empty, and a named author found in the frame takes precedence.
  const unnamedGuest: GuestAuthor | undefined = IS_GUEST_MESSAGE_ID.test(cid ?? '')
    ? { kind: 'guest', name: '' }
    : undefined;
  return {
    from: 'user',
    text,
    ...stampOf(frame),
    mkey: keyOf(frame),
    cid,
    images: images.length > 0 ? images : undefined,
    author: guestAuthorOf(params, params.item) ?? unnamedGuest,
  };
}

/** The first of them that was written by a guest tells who. */
export function guestAuthorOf(...candidates: unknown[]): GuestAuthor | undefined {
  const author = candidates
    .map((candidate) => fieldsOf(fieldsOf(candidate).author))
    .find(({ kind }) => asText(kind).toLowerCase() === 'guest');
  if (!author) return undefined;
  // Anything but a string becomes empty, and strings are trimmed: " Ann " gives "Ann". A blank
  // user id is left out of the result altogether.
  const [name = '', userId = ''] = [author.name, author.userId].map((text) =>
    typeof text === 'string' ? text.trim() : '',
  );
  return { kind: 'guest', name, ...(userId && { userId }) };
}

// --- the agent

function answerOf(texts: AgentText[]): HistoryChatMessage {
  // The last final answer wins, then the last text that is not commentary, which includes texts
  // without a phase. If there is only commentary, nothing is chosen and all of it becomes
  // reasoning under an empty text.
  const chosen =
    texts.findLast(({ phase }) => phase === 'final_answer') ??
    texts.findLast(({ phase }) => phase !== 'commentary');
  const others = texts.filter((text) => text !== chosen).map(({ text }) => text);
  // A chosen answer lends its own key. Without one, several commentary texts are keyed by the
  // first and the last, and a single one by its own key.
  const keys = (chosen ? [chosen] : texts).map(({ frame }) => keyOf(frame));
  return {
    from: 'agent',
    text: chosen?.text ?? '',
    reasoning: others.length > 0 ? others.join('\n') : undefined,
    dot: true,
    ...stampOf((chosen ?? texts.at(-1))?.frame),
    mkey: keys.length > 1 ? `rc:agent:${keys[0]}:${keys.at(-1)}` : (keys[0] ?? ''),
  };
}

const noticeText = ({ reason }: TurnNotice, locale: string): string =>
  t(
    locale,
    reason === 'usage_limit_reached'
      ? 'turnError.usageLimit.title.generic'
      : 'misc.chat.err.aiServiceTitle',
  );
