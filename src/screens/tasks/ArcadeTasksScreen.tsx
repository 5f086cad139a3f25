/*
 * Draws the signed-in user's task threads as cards that can be pressed. useSessionRead calls
 * readTasks with the session token and hands back one state, and the screen picks its body by that
 * state's kind: a notice, an error card with a retry, an empty card or the rows. The rows travel
 * together with the time they arrived, and TaskCard turns both into a title and a meta line. A
 * press opens the ArcadeTask route with the thread's id and the title shown here.
 */
import { brandFeatures } from '@/data/build/brands';
import { clock } from '@/data/clock';
import { taskMetaLine, taskTitleOf } from '@/data/history/taskRow';
import { fetchHistoryThreadWires } from '@/data/history/threadList';
import type { HistoryThreadWire } from '@/data/history/threadWire';
import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { ArcadePushSettings } from '@/screens/account/ArcadePushSettings';
import { useOpenRoute } from '@/screens/openRoute';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { Card } from '@/ui/page/Card';
import { InfoCard } from '@/ui/page/InfoCard';

import { SessionNotice } from './SessionNotice';
import { useSessionRead } from './useSessionRead';

/**
 * Goes into the one fetch below; nothing on this screen asks for a further page.
 */
const MAX_ROWS = 20;

/** Ages count from the moment the rows came. */
const readTasks = async (token: string) => ({
  rows: await fetchHistoryThreadWires(token, MAX_ROWS),
  atMs: clock.now(),
});

/** What the user's agents have done. */
export function ArcadeTasksScreen() {
  // Called for its subscription: at() looks the words up during render, so a change of language
  // has to render the screen again.
  useLocale();
  // readTasks stands outside the component because useSessionRead's effect depends on its
  // identity. A function made anew on every render would start another read after every answer.
  const { state, load } = useSessionRead(readTasks);
  return (
    <ArcadeShellPage title={at('arcade.tasks.title')}>
      {(state.kind === 'loading' || state.kind === 'no-session') && (
        <SessionNotice kind={state.kind} testIDPrefix="arcade-tasks" />
      )}
      {state.kind === 'error' && (
        <InfoCard
          icon="warning"
          title={at('arcade.tasks.errTitle')}
          body={at('arcade.tasks.errBody')}
        >
          <Button testID="arcade-tasks-retry" label={at('arcade.tasks.retry')} onPress={load} />
        </InfoCard>
      )}
      {state.kind === 'ready' && state.rows.length === 0 && (
        <InfoCard
          icon="comment"
          title={at('arcade.tasks.emptyTitle')}
          body={at('arcade.tasks.emptyBody')}
        />
      )}
      {state.kind === 'ready' && brandFeatures.arcadePushSettings && (
        <ArcadePushSettings idPrefix="arcade-push" />
      )}
      {state.kind === 'ready' &&
        state.rows.map((row) => <TaskCard key={row.thread_id} row={row} nowMs={state.atMs} />)}
    </ArcadeShellPage>
  );
}

function TaskCard({ row, nowMs }: { row: HistoryThreadWire; nowMs: number }) {
  const openRoute = useOpenRoute();
  const title = taskTitleOf(row);
  // Can be empty, for instance when the row has no status and its time can't be read; the second
  // line is then left out.
  const meta = taskMetaLine(row, nowMs);
  return (
    <SpringPressable
      testID="arcade-tasks-row"
      accessibilityLabel={title}
      onPress={() => openRoute('ArcadeTask', { threadId: row.thread_id, title })}
      pressedScale={1}
      pressedOpacity={0.7}
    >
      <Card>
        <Text type="bodyStrong">{title}</Text>
        {meta !== '' && (
          <Text type="label" tone="secondary">
            {meta}
          </Text>
        )}
        <Text type="label" tone="positive">
          {at('arcade.task.open')}
        </Text>
      </Card>
    </SpringPressable>
  );
}
