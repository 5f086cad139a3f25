/*
 * Reads one thread's conversation for the current session and lets it grow backwards page by page.
 * useSessionRead owns the state: readNewest supplies the first ready one, and loadOlder swaps in
 * later ones through replace, which acts only while the state it is given is still in place.
 */
import { useCallback } from 'react';

import {
  CONV_BODY_MIN,
  fetchHistoryConversation,
  fetchOlderConversation,
  type ConversationPage,
} from '@/data/history/conversation';
import { readSessionToken } from '@/data/session/sessionStore';

import { useSessionRead, type SessionRead } from './useSessionRead';

const PAGE_SIZE = 240;

export type Shown = {
  conversation: ConversationPage;
  /** The last try to read older messages failed. */
  olderError: boolean;
  isLoadingOlder: boolean;
};

type TaskViewState = SessionRead<Shown>;

/** One task's conversation: the newest page, and older ones before it on request. */
export function useTaskView(threadId: string) {
  // Keeps its identity for one threadId, as useSessionRead needs; another threadId makes a new
  // function and so a new read.
  const readNewest = useCallback(
    async (token: string): Promise<Shown> => {
      const conversation = await fetchHistoryConversation(
        token,
        threadId,
        PAGE_SIZE,
        undefined,
        CONV_BODY_MIN,
      );
      return { conversation, olderError: false, isLoadingOlder: false };
    },
    [threadId],
  );
  const { state, replace, load } = useSessionRead(readNewest);

  async function loadOlder(): Promise<void> {
    if (state.kind !== 'ready' || state.isLoadingOlder) return;
    const { conversation } = state;
    // This very object marks the request. If a refresh has replaced it by the time the page comes,
    // the last replace below finds no match and does nothing.
    const waiting: TaskViewState = { ...state, isLoadingOlder: true };
    replace(state, waiting);
    const next = await fetchOlderConversation(
      readSessionToken(),
      threadId,
      conversation.base_seq,
      PAGE_SIZE,
      CONV_BODY_MIN,
    ).then(
      (page) => ({ conversation: withOlder(conversation, page), olderError: false }),
      () => ({ olderError: true }),
    );
    // After a failure next holds just olderError, so the conversation and its base_seq stay and
    // another try asks for the same page.
    replace(waiting, { ...waiting, ...next, isLoadingOlder: false });
  }

  return { state, load, loadOlder };
}

/**
 * Older frames go in front, and base_seq moves back to where the next request ends: 20 joined
 * before 50 gives 20. Null gives 0 and adds no frames.
 */
const withOlder = (
  conversation: ConversationPage,
  older: ConversationPage | null,
): ConversationPage => ({
  ...conversation,
  base_seq: older?.base_seq ?? 0,
  frames: [...(older?.frames ?? []), ...conversation.frames],
});
