import { StyleSheet } from 'react-native';

import type { MarkdownStyles } from '@/platform/markdown';

import type { ArcadeTheme } from './arcadeTheme';
import { textColors } from './textTone';

/** The arcade's types and colours for a text in Markdown. The space between its parts is the caller's. */
export function makeMarkdownStyles(theme: ArcadeTheme): MarkdownStyles {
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
      // Otherwise each quote in a quote is paler, down to nothing.
      opacity: 1,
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
