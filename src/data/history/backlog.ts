// Nothing calls this yet: agent screens that keep conversations on the phone will.
import { isRecord } from '@/data/http/jsonFields';

import type { ConversationPage, HistoryFrame } from './conversation';

// --- what people read

const isUserMessage = ({ method }: HistoryFrame): boolean =>
  method === 'turn/userMessage' || method === 'thread/userMessage';

function agentItemBodyText({ text, content }: Record<string, unknown>): string {
  if (typeof text === 'string' && text.trim()) return text.trim();
  const parts: unknown[] = Array.isArray(content) ? content : [];
  const texts = parts.map((part) => isRecord(part) && part.text);
  return texts
    .filter((part) => typeof part === 'string')
    .join('')
    .trim();
}

/** How many messages of users and agents there are. An agent's text counts once. */
export function countBodyFrames(frames: readonly HistoryFrame[]): number {
  const agentTexts = new Set<string>();
  let userMessages = 0;
  for (const frame of frames) {
    if (isUserMessage(frame)) userMessages += 1;
    const { item } = frame.params;
    if (!isRecord(item) || !/^item\/(started|completed)$/.test(frame.method ?? '')) continue;
    if (item.type === 'userMessage') userMessages += 1;
    if (item.type === 'agentMessage') agentTexts.add(agentItemBodyText(item));
  }
  agentTexts.delete('');
  return userMessages + agentTexts.size;
}

/** The last frames; more of them when otherwise no message would be left. */
export function trimFramesKeepBody(
  frames: readonly HistoryFrame[],
  keptCount: number,
): readonly HistoryFrame[] {
  if (frames.length <= keptCount) return frames;
  const start = frames.length - keptCount;
  const tail = frames.slice(start);
  if (countBodyFrames(tail) > 0) return tail;
  const lastBody = frames.slice(0, start).findLastIndex((frame) => countBodyFrames([frame]) > 0);
  return lastBody < 0 ? tail : frames.slice(lastBody);
}

// --- catching up

export type DrainResult = {
  appended: HistoryFrame[];
  hiSeq: number;
  /** The gateway's history doesn't go on where the caller's ends. */
  invalidated: boolean;
};

/** Reads everything that came after `fromSeq`. */
export async function drainDurableBacklog(
  readPageAfter: (seq: number) => Promise<ConversationPage>,
  fromSeq: number,
  pageSize = 240,
  goesOn: () => boolean = () => true,
  onProgress?: (appended: number, total: number) => void,
): Promise<DrainResult> {
  const appended: HistoryFrame[] = [];
  let hiSeq = fromSeq;
  for (;;) {
    const { frames, total, base_seq } = await readPageAfter(hiSeq);
    const [first] = frames;
    if (!first) return { appended, hiSeq, invalidated: total > 0 && total <= hiSeq };
    const lastSeq = frames.at(-1)?.seq ?? hiSeq + frames.length;
    const follows = first.seq !== undefined && first.seq > hiSeq && base_seq <= hiSeq + 1;
    // A page that ends no further than the last would be asked for again and again.
    if (!follows || lastSeq <= hiSeq) return { appended, hiSeq, invalidated: true };
    appended.push(...frames);
    onProgress?.(appended.length, total);
    hiSeq = lastSeq;
    if (frames.length < pageSize || !goesOn()) return { appended, hiSeq, invalidated: false };
  }
}
