import { useMemo, type ReactNode } from 'react';
import { ScrollView, Text, View, type TextStyle, type ViewStyle } from 'react-native';
import { MarkedTokenizer, Renderer, useMarkdown, type MarkedStyles } from 'react-native-marked';

import { openInSystemBrowser } from './links';

export type MarkdownStyles = MarkedStyles;

const READABLE_ADDRESS = /^(https?:\/\/|mailto:)/i;

const COLUMN_WIDTH = 104;

/**
 * Whoever wrote the text may be anybody. Links lead to web pages and mail only; a picture is a link too,
 * since loading it would tell its host who reads.
 */
class StrangersRenderer extends Renderer {
  constructor(private readonly styles: MarkdownStyles) {
    super();
  }

  override link(
    children: string | ReactNode[],
    href: string,
    style: TextStyle | undefined = this.styles.link,
  ): ReactNode {
    if (!READABLE_ADDRESS.test(href)) return this.text(children, this.styles.text);
    return (
      <Text
        key={this.getKey()}
        selectable
        accessibilityRole="link"
        onPress={() => void openInSystemBrowser(href).catch(() => {})}
        style={style}
      >
        {children}
      </Text>
    );
  }

  override heading(text: string | ReactNode[], style?: TextStyle, depth?: number): ReactNode {
    return (
      <Text
        key={this.getKey()}
        selectable
        accessibilityRole="header"
        aria-level={depth}
        style={style}
      >
        {text}
      </Text>
    );
  }

  override list(...list: Parameters<Renderer['list']>): ReactNode {
    return <View key={this.getKey()}>{super.list(...list)}</View>;
  }

  /** Its box keeps its edges while the lines scroll. */
  override code(text: string, _language?: string, box?: ViewStyle, style?: TextStyle): ReactNode {
    return (
      <ScrollView key={this.getKey()} horizontal style={box}>
        <Text selectable style={style}>
          {text}
        </Text>
      </ScrollView>
    );
  }

  /** As wide as the text; with more columns than fit, the last one in sight is cut, which tells of the rest. */
  override table(
    header: ReactNode[][],
    rows: ReactNode[][][],
    { borderWidth, borderColor }: ViewStyle = {},
    _row?: ViewStyle,
    cellStyle?: ViewStyle,
  ): ReactNode {
    const startLines = { borderTopWidth: borderWidth, borderLeftWidth: borderWidth, borderColor };
    const endLines = { borderBottomWidth: borderWidth, borderRightWidth: borderWidth, borderColor };
    const width = header.length * COLUMN_WIDTH;
    return (
      <ScrollView key={this.getKey()} horizontal contentContainerStyle={{ minWidth: '100%' }}>
        <View style={[startLines, { width, flexGrow: 1 }]}>
          {[header, ...rows].map((row, index) => (
            <View key={index} style={{ flexDirection: 'row' }}>
              {row.map((cell, column) => (
                <View key={column} style={[cellStyle, endLines, { flex: 1 }]}>
                  {/* Alone it keeps the column's alignment; several would stand below each other. */}
                  {cell.length > 1 ? this.text(cell, {}) : cell}
                </View>
              ))}
            </View>
          ))}
        </View>
      </ScrollView>
    );
  }

  override image(uri: string, alt?: string): ReactNode {
    return this.link(alt || uri, uri);
  }

  override linkImage(href: string, imageUrl: string, alt?: string): ReactNode {
    return this.link(alt || imageUrl, href);
  }
}

const QUOTED_LINES = /^(?: {0,3}>.*(?:\n|$))+/;

const MAX_DEPTH = 12;
/** In characters looked at. A long legal document takes eighty thousand. */
const MAX_EFFORT = 500_000;
/** What stands for drawing it. */
const EFFORT_PER_PIECE = 250;

/**
 * Marks may be there to freeze or end the app: by the thousand they nest as deep, and each is looked for up
 * to the end of its paragraph. What goes too far is text as it is written.
 */
class BoundedTokenizer extends MarkedTokenizer {
  private depth = 0;
  private effort = 0;
  private lastLexer?: MarkedTokenizer['lexer'];

  /** The first to be asked about each block. */
  override space(src: string) {
    // Each reading of a text has a lexer of its own.
    if (this.lexer !== this.lastLexer) this.effort = 0;
    this.lastLexer = this.lexer;
    return super.space(src);
  }

  /** The first to be asked about each piece of a paragraph. */
  override escape(src: string) {
    this.effort += src.length + EFFORT_PER_PIECE;
    if (this.effort <= MAX_EFFORT) return super.escape(src);
    return { type: 'escape' as const, raw: src, text: src };
  }

  /** Its rows are filled up to the width of the first. */
  override table(src: string) {
    const [lines = ''] = src.split('\n\n', 1);
    const [head = ''] = lines.split('\n', 1);
    const effort = head.split('|').length * lines.split('\n').length * EFFORT_PER_PIECE;
    if (this.effort + effort > MAX_EFFORT) return undefined;
    const table = super.table(src);
    if (table) this.effort += effort;
    return table;
  }

  private nest<Token>(read: () => Token): Token | undefined {
    if (this.depth === MAX_DEPTH || this.effort > MAX_EFFORT) return undefined;
    this.depth += 1;
    try {
      const token = read();
      if (token) this.effort += EFFORT_PER_PIECE;
      return token;
    } finally {
      this.depth -= 1;
    }
  }

  /** Ends with its last marked line: whoever answers a quote often leaves no empty line before the answer. */
  override blockquote(src: string) {
    const quote = QUOTED_LINES.exec(src)?.[0];
    return quote === undefined ? undefined : this.nest(() => super.blockquote(quote));
  }

  override list(src: string) {
    return this.nest(() => super.list(src));
  }

  override link(src: string) {
    return this.nest(() => super.link(src));
  }

  override emStrong(...source: Parameters<MarkedTokenizer['emStrong']>) {
    return this.nest(() => super.emStrong(...source));
  }

  override del(...source: Parameters<MarkedTokenizer['del']>) {
    return this.nest(() => super.del(...source));
  }
}

const MAX_LINES = 1000;
const MAX_LENGTH = 50_000;

/** How much of a text, in whole lines, is read as Markdown. */
function readableLength(text: string): number {
  let length = 0;
  for (let line = 0; line < MAX_LINES && length < text.length; line += 1) {
    const end = text.indexOf('\n', length) + 1 || text.length;
    if (end > MAX_LENGTH) break;
    length = end;
  }
  return length;
}

type MarkdownProps = {
  text: string;
  /** Keep their identity: a new one draws the text anew. */
  styles: MarkdownStyles;
  /** Between paragraphs, lists and the like. */
  gap: number;
  colorScheme: 'light' | 'dark';
};

/** A text in Markdown. HTML in it shows as it is written, and so does what follows a very long beginning. */
export function Markdown({ text, styles, gap, colorScheme }: MarkdownProps) {
  const length = readableLength(text);
  const markdown = text.slice(0, length);
  const rest = text.slice(length);
  const reading = useMemo(
    () => ({ renderer: new StrangersRenderer(styles), tokenizer: new BoundedTokenizer() }),
    [styles],
  );
  return (
    <View style={{ gap }}>
      {useMarkdown(markdown, { ...reading, styles, colorScheme })}
      {rest !== '' && (
        <Text selectable style={styles.text}>
          {rest}
        </Text>
      )}
    </View>
  );
}
