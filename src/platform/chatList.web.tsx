import { Fragment, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import type { ChatListProps } from './chatList';

/** In a browser the order on the page is also that of the Tab key, so nothing can stand on its head. */
export function ChatList<Item>(props: ChatListProps<Item>) {
  const { items, keyOf, renderItem } = props;
  const scroller = useRef<HTMLDivElement>(null);
  /** From the top of what is seen to the end. */
  const toEnd = useRef(0);
  useLayoutEffect(() => {
    const node = scroller.current;
    if (node) node.scrollTop = node.scrollHeight - toEnd.current;
  });
  return (
    <div
      ref={scroller}
      onScroll={({ currentTarget: { scrollHeight, scrollTop } }) => {
        toEnd.current = scrollHeight - scrollTop;
      }}
      style={{ flex: 1, minHeight: 0, overflowY: 'auto', scrollbarWidth: 'none' }}
    >
      <View style={props.contentStyle}>
        {props.header}
        {items.length === 0 && props.empty}
        {items.map((item, index) => (
          <Fragment key={keyOf(item, index)}>{renderItem(item)}</Fragment>
        ))}
        {props.footer}
      </View>
    </div>
  );
}
