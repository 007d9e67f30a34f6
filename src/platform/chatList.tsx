import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { FlatList } from 'react-native';

export interface ChatListHandle {
  /** Brings an item into view: at its lower edge with 0, at the upper one with 1. */
  show(index: number, viewPosition: number): void;
  showNewest(): void;
}

export interface ChatListProps<Item> {
  ref: Ref<ChatListHandle>;
  /** The newest first. */
  items: Item[];
  /** Those with which the list begins have come: a browser reads aloud what is added from then on. */
  isBegun: boolean;
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
  onReachOldest: () => void;
  /** Left free around the items. */
  padding: number;
}

/** A list of any length that begins at its lower end and grows upwards. */
export function ChatList<Item>({ ref, items, keyOf, renderItem, onReachOldest, padding }: ChatListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const position = useRef(0);
  const show = (index: number) =>
    list.current?.scrollToIndex({ index, viewPosition: position.current, animated: false });
  useImperativeHandle(ref, () => ({
    show(index, viewPosition) {
      position.current = viewPosition;
      show(index);
    },
    showNewest: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
  }));
  return (
    <FlatList
      ref={list}
      inverted
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderItem(item)}
      onEndReached={onReachOldest}
      // Far items have no known place yet: near them they get one.
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
        setTimeout(() => show(index), 100);
      }}
      // A new message doesn't move a member away from the older ones that they are reading.
      maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 100 }}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ padding }}
    />
  );
}
