import type { ReactElement } from 'react';
import { FlatList, type ViewStyle } from 'react-native';

export type ChatListProps<Item> = {
  /** The newest comes last. */
  items: readonly Item[];
  keyOf: (item: Item, index: number) => string;
  renderItem: (item: Item) => ReactElement;
  header: ReactElement;
  footer: ReactElement;
  /** In place of items. */
  empty: ReactElement;
  contentStyle: ViewStyle;
};

/**
 * A conversation: it opens at its end, and what comes in above moves nothing that is being read. The list
 * stands on its head, so that its beginning is the newest item.
 */
export function ChatList<Item>(props: ChatListProps<Item>) {
  const { items, keyOf, renderItem } = props;
  const last = items.length - 1;
  return (
    <FlatList
      inverted
      data={items.slice().reverse()}
      keyExtractor={(item, index) => keyOf(item, last - index)}
      renderItem={({ item }) => renderItem(item)}
      ListHeaderComponent={props.footer}
      ListFooterComponent={props.header}
      ListEmptyComponent={props.empty}
      showsVerticalScrollIndicator={false}
      // A short one still begins at the top.
      contentContainerStyle={[props.contentStyle, { flexGrow: 1, justifyContent: 'flex-end' }]}
    />
  );
}
