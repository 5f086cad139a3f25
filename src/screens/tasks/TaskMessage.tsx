/*
 * Draws one message of a task's conversation as a card with a heading and a Markdown body. The
 * side it came from picks the heading, the test id and the look: accent colours laid over the
 * shared card style for the user, a NightWash for the agent.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { Markdown } from '@/platform/markdown';
import { Text } from '@/ui/controls/Text';
import { NightWash } from '@/ui/page/NightWash';
import { makeArcadeShellStyles } from '@/ui/page/shellStyles';
import { useArcadeStyles, useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { makeMarkdownStyles } from '@/ui/theme/markdownStyles';

type TaskMessageProps = { text: string; from: 'user' | 'agent' };

/** What one side said. Both write Markdown. */
export const TaskMessage = memo(function TaskMessage({ text, from }: TaskMessageProps) {
  // memo skips the render while text and from stay the same, so a change of language reaches the
  // heading through this subscription.
  useLocale();
  const { c, m, scheme } = useArcadeTheme();
  const styles = useArcadeStyles(makeMarkdownStyles);
  const { card } = useArcadeStyles(makeArcadeShellStyles);
  const isUser = from === 'user';
  return (
    <View
      testID={`arcade-task-${from}`}
      style={[card, isUser && { backgroundColor: c.accentWash, borderColor: c.accentLine }]}
    >
      {!isUser && <NightWash />}
      <Text type="bodyStrong" heading>
        {at(isUser ? 'arcade.task.you' : 'arcade.task.reply')}
      </Text>
      <Markdown text={text} styles={styles} gap={m.space2} colorScheme={scheme} />
    </View>
  );
});
