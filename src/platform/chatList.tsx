import { type ReactElement, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { AccessibilityInfo, FlatList } from 'react-native';

export interface ChatListHandle {
  /** Brings an item into view: at its lower edge with 0, at the upper one with 1. */
  show(index: number, viewPosition: number): void;
  showNewest(): void;
}

export interface ChatListProps<Item> {
  ref: Ref<ChatListHandle>;
  /** The newest first. */
  items: Item[];
  /** Those with which the list begins have come: what is added from then on is read aloud. */
  isBegun: boolean;
  /**
   * How a phone's screen reader tells a new item, empty for one that is no news; left out where the items are spoken
   * anyway. A browser's reads it as it stands there.
   */
  sayNew?: (item: Item) => string;
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
  onReachOldest: () => void;
  /** Left free around the items. */
  padding: number;
}

/** Reads aloud what comes to a list's lower end. */
function useSpokenNews<Item>({ items, isBegun, keyOf, sayNew = () => '' }: ChatListProps<Item>): void {
  const heard = useRef<string | null>(null);
  const newest = items[0] ? keyOf(items[0]) : '';
  const hear = useEffectEvent(() => {
    const last = heard.current;
    heard.current = isBegun ? newest : null;
    if (!isBegun || last === null) return;
    const known = last === '' ? items.length : items.findIndex((item) => keyOf(item) === last);
    // The one that was heard last may be gone: then the newest alone is sure to be news.
    const news = items.slice(0, known < 0 ? 1 : known).reverse();
    const text = news.map(sayNew).filter(Boolean).join(', ');
    if (text) AccessibilityInfo.announceForAccessibility(text);
  });
  useEffect(() => hear(), [newest, isBegun]);
}

/** A list of any length that begins at its lower end and grows upwards. */
export function ChatList<Item>(props: ChatListProps<Item>) {
  const { ref, items, keyOf, renderItem, onReachOldest, padding } = props;
  useSpokenNews(props);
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
