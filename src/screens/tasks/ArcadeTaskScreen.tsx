/*
 * Shows the messages of one task as a list without any way to reply. The route gives the thread,
 * `useTaskView` loads it, and `Task` picks what to draw from `state.kind`: the conversation, an
 * error card with a retry, or a notice while loading or without a session. `Conversation` turns
 * the raw frames into readable messages and adds the buttons for older messages and for a refresh.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { HistoryFrame } from '@/data/history/conversation';
import { rcHistoryMessages } from '@/data/history/historyMessages';
import { at } from '@/data/locale/arcadeCatalog';
import { useLocale, type Locale } from '@/data/locale/locale';
import { listKeysOf } from '@/screens/arcade/gameLists';
import type { RootRoutes } from '@/screens/openRoute';
import { ChatList } from '@/platform/chatList';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { InfoCard } from '@/ui/page/InfoCard';
import { CONTENT_MAX_WIDTH } from '@/ui/theme/arcadeConstants';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { SessionNotice } from './SessionNotice';
import { TaskMessage } from './TaskMessage';
import { useTaskView, type Shown } from './useTaskView';

/** What was said in one task, to be read only. */
export function ArcadeTaskScreen() {
  const { threadId, title } = useRoute<RouteProp<RootRoutes, 'ArcadeTask'>>().params;
  // The key makes React build a new `Task` for another thread, so no state of the previous
  // conversation is carried over.
  return <Task key={threadId} threadId={threadId} title={title} />;
}

function Task({ threadId, title }: RootRoutes['ArcadeTask']) {
  // The value isn't needed here; the call lets a change of locale redraw the texts, which `at`
  // looks up during the render.
  useLocale();
  const { state, load, loadOlder } = useTaskView(threadId);
  return (
    <ArcadeShellPage title={at('arcade.task.title')} isList={state.kind === 'ready'}>
      {state.kind === 'ready' && (
        <Conversation
          title={title}
          shown={state}
          onOlder={() => void loadOlder()}
          onRefresh={load}
        />
      )}
      {state.kind === 'error' && (
        <InfoCard icon="warning" title={at('arcade.task.error')} body={at('arcade.tasks.errBody')}>
          <Button testID="arcade-task-refresh" label={at('arcade.tasks.retry')} onPress={load} />
        </InfoCard>
      )}
      {(state.kind === 'loading' || state.kind === 'no-session') && (
        <SessionNotice kind={state.kind} testIDPrefix="arcade-task" />
      )}
    </ArcadeShellPage>
  );
}

type ConversationProps = {
  /**
   * Absent or empty, it is replaced by the text for an untitled task.
   */
  title?: string;
  shown: Shown;
  onOlder: () => void;
  onRefresh: () => void;
};

function Conversation({ title, shown, onOlder, onRefresh }: ConversationProps) {
  const locale = useLocale();
  const styles = useArcadeStyles(makeStyles);
  const { bottom } = useSafeAreaInsets();
  // A `base_seq` above 0 brings up the button for older messages; at 0 the button is gone.
  const { frames, base_seq } = shown.conversation;
  // Both memos hang on `frames` and `locale`, so a render that only changes `isLoadingOlder` or
  // `olderError` reuses messages and keys as long as the frames are the same array.
  const messages = useMemo(() => messagesToRead(frames, locale), [frames, locale]);
  // The same words said twice have the same key.
  const keys = useMemo(() => listKeysOf(messages), [messages]);
  return (
    <ChatList
      items={messages}
      keyOf={(_, index) => keys[index] ?? ''}
      renderItem={({ text, from }) => <TaskMessage text={text} from={from} />}
      contentStyle={{ ...styles.list, paddingBottom: bottom + styles.list.paddingTop }}
      header={
        <View style={styles.header}>
          <Text type="label" tone="secondary">
            {at('arcade.task.readOnly')}
          </Text>
          <Text testID="arcade-task-title" type="titleMd" heading>
            {title || at('arcade.tasks.untitled')}
          </Text>
          {base_seq > 0 && (
            <Button
              testID="arcade-task-older"
              kind="secondary"
              label={at(shown.isLoadingOlder ? 'arcade.tasks.loading' : 'arcade.task.older')}
              busy={shown.isLoadingOlder}
              onPress={onOlder}
            />
          )}
          {shown.olderError && <Text tone="negative">{at('arcade.task.error')}</Text>}
        </View>
      }
      empty={
        <InfoCard
          icon="comment"
          title={at('arcade.task.empty')}
          body={at('arcade.task.readOnly')}
        />
      }
      footer={
        <Button
          testID="arcade-task-refresh"
          kind="secondary"
          label={at('arcade.task.refresh')}
          onPress={onRefresh}
        />
      }
    />
  );
}

/**
 * A message without text counts as empty, and whatever is blank after trimming is dropped: of
 * "Hi", "  " and no text, only "Hi" remains. If nothing remains, the list has no items, even
 * though there were frames.
 */
const messagesToRead = (frames: readonly HistoryFrame[], locale: Locale) =>
  rcHistoryMessages(frames, locale)
    .map(({ from, text = '', mkey }) => ({ from, text, key: mkey }))
    .filter(({ text }) => text.trim());

/**
 * `paddingTop` is also added to the bottom inset for the end of the list, so it has to stay a
 * number. With a padding of 16 and an inset of 34, the list would end 50 above the edge.
 */
const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    list: {
      marginHorizontal: 'auto',
      gap: m.space4,
      width: '100%',
      maxWidth: CONTENT_MAX_WIDTH,
      paddingHorizontal: m.gutter,
      paddingTop: m.space4,
    },
    header: { gap: m.space3 },
  });
