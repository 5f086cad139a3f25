import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { Markdown, type MarkdownStyles } from '@/platform/markdown';
import { Text } from '@/ui/controls/Text';
import { NightWash } from '@/ui/page/NightWash';
import { makeArcadeShellStyles } from '@/ui/page/shellStyles';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { textColors } from '@/ui/theme/textTone';

type TaskMessageProps = { text: string; from: 'user' | 'agent' };

/** What one side said. Both write Markdown. */
export const TaskMessage = memo(function TaskMessage({ text, from }: TaskMessageProps) {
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

function makeMarkdownStyles(theme: ArcadeTheme): MarkdownStyles {
  const { c, m, type } = theme;
  const body = { ...type.body, color: c.text };
  const strong = { ...type.bodyStrong, color: c.text };
  const heading = { borderBottomWidth: 0, paddingBottom: 0, marginVertical: 0, color: c.text };
  const mono = { ...type.label, fontFamily: 'monospace', color: c.text };
  return {
    text: body,
    em: body,
    strikethrough: body,
    strong,
    // Also the box around several paragraphs of one item.
    li: { ...body, gap: m.space2 },
    link: { ...type.body, color: textColors(theme).positive, fontStyle: 'normal' },
    paragraph: { paddingVertical: 0 },
    h1: { ...type.titleMd, ...heading },
    h2: { ...type.titleSm, ...heading },
    h3: { ...strong, marginVertical: 0 },
    h4: strong,
    h5: strong,
    h6: strong,
    codespan: { ...mono, fontStyle: 'normal', backgroundColor: c.surfaceSubtle },
    code: {
      padding: m.space3,
      backgroundColor: c.surfaceSubtle,
      borderRadius: m.radiusXs,
    },
    codeText: mono,
    blockquote: {
      gap: m.space2,
      borderLeftWidth: 3,
      borderLeftColor: c.borderStrong,
      paddingLeft: m.space3,
    },
    hr: { borderBottomColor: c.border },
    table: { borderWidth: StyleSheet.hairlineWidth, borderColor: c.borderStrong },
    tableCell: { padding: m.space2 },
  };
}
