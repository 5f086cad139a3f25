import { useMemo, type ReactNode } from 'react';
import { ScrollView, Text, View, type TextStyle, type ViewStyle } from 'react-native';
import { MarkedTokenizer, Renderer, useMarkdown, type MarkedStyles } from 'react-native-marked';

import { openInSystemBrowser } from './links';

export type MarkdownStyles = MarkedStyles;

const READABLE_ADDRESS = /^(https?:\/\/|mailto:)/i;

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

  override table(...table: Parameters<Renderer['table']>): ReactNode {
    return <View key={this.getKey()}>{super.table(...table)}</View>;
  }

  override image(uri: string, alt?: string): ReactNode {
    return this.link(alt || uri, uri);
  }

  override linkImage(href: string, imageUrl: string, alt?: string): ReactNode {
    return this.link(alt || imageUrl, href);
  }
}

const MAX_DEPTH = 12;

/** Thousands of marks in a row nest as deep, and would end the app. From some depth on they are text. */
class ShallowTokenizer extends MarkedTokenizer {
  private depth = 0;

  private nest<Token>(read: () => Token): Token | undefined {
    if (this.depth === MAX_DEPTH) return undefined;
    this.depth += 1;
    try {
      return read();
    } finally {
      this.depth -= 1;
    }
  }

  override blockquote(src: string) {
    return this.nest(() => super.blockquote(src));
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

type MarkdownProps = {
  text: string;
  /** Keep their identity: a new one draws the text anew. */
  styles: MarkdownStyles;
  /** Between paragraphs, lists and the like. */
  gap: number;
  colorScheme: 'light' | 'dark';
};

/** A text in Markdown. HTML in it shows as it is written. */
export function Markdown({ text, styles, gap, colorScheme }: MarkdownProps) {
  const reading = useMemo(
    () => ({ renderer: new StrangersRenderer(styles), tokenizer: new ShallowTokenizer() }),
    [styles],
  );
  return <View style={{ gap }}>{useMarkdown(text, { ...reading, styles, colorScheme })}</View>;
}
