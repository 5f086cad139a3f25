import { Component, createRef, Fragment } from 'react';
import { View } from 'react-native';

import type { ChatListProps } from './chatList';

/**
 * In a browser the order on the page is also that of the Tab key, so nothing can stand on its head. A class,
 * since only that can look at the page right before it changes.
 */
export class ChatList<Item> extends Component<ChatListProps<Item>> {
  private readonly scroller = createRef<HTMLDivElement>();

  override componentDidMount(): void {
    this.showFromEnd(0);
  }

  /** From the top of what is seen to the end. */
  override getSnapshotBeforeUpdate(): number {
    const { scrollHeight = 0, scrollTop = 0 } = this.scroller.current ?? {};
    return scrollHeight - scrollTop;
  }

  override componentDidUpdate(_props: unknown, _state: unknown, toEnd: number): void {
    this.showFromEnd(toEnd);
  }

  private showFromEnd(toEnd: number): void {
    const node = this.scroller.current;
    if (node) node.scrollTop = node.scrollHeight - toEnd;
  }

  override render() {
    const { items, keyOf, renderItem, header, footer, empty, contentStyle } = this.props;
    return (
      <div
        ref={this.scroller}
        style={{ flex: 1, minHeight: 0, overflowY: 'auto', scrollbarWidth: 'none' }}
      >
        <View style={contentStyle}>
          {header}
          {items.length === 0 && empty}
          {items.map((item, index) => (
            <Fragment key={keyOf(item, index)}>{renderItem(item)}</Fragment>
          ))}
          {footer}
        </View>
      </div>
    );
  }
}
