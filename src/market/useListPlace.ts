import { useLayoutEffect, useRef, useState } from 'react';
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, ViewInstance } from 'react-native';
import { useRewardMarketListScrollY } from './listScroll';
import { left } from './marketChoice';

interface ShownList {
  /** What is listed, as a text: another choice begins at its own start. */
  listed: string;
  /** Its further pages begin with their shops. */
  isFurtherPage: boolean;
  /** What the cards are ordered by. */
  order: string;
  /** The events lack what is compared: only the shops show the order. */
  isSeenInShops: boolean;
  hasRoom?: boolean;
}

/** How far down a list counts as browsed: further than the room it is given then, or it would come and go. */
const BROWSED = 120;

/** Opens the market's list where the member left it, and holds the cards still while the room above them changes. */
export function useListPlace({ listed, isFurtherPage, order, isSeenInShops, hasRoom }: ShownList) {
  const list = useRef<FlatList>(null);
  const scrollY = useRewardMarketListScrollY();
  const [isScrollDown, setIsScrollDown] = useState(false);
  const eventsHeight = useRef(0);
  const [returnedTo] = useState(() => (left.listed === listed && left.offset > 0 ? listed : null));
  const [isBrowsed, setIsBrowsed] = useState(returnedTo !== null);
  const isBrowsedAt = (offset: number) => offset > (isBrowsed ? 8 : BROWSED);
  /** Where the list stands. */
  const at = useRef(0);
  const page = useRef<ViewInstance>(null);
  /** Whether the list was to move while another page covered it: a browser scrolls nothing that isn't laid out. */
  const isLate = useRef(false);
  const scrollTo = (offset: number) => {
    setIsBrowsed(isBrowsedAt(offset));
    // A list that was built anew stands at its start without having been scrolled there.
    setIsScrollDown(offset > 8);
    scrollY?.setValue(offset);
    // Before a new list was ever drawn, a browser would lay it out once more for this.
    if (offset > 0 || at.current > 0) {
      isLate.current = page.current?.getBoundingClientRect().height === 0;
      list.current?.scrollToOffset({ offset, animated: false });
    }
    at.current = offset;
  };
  const isReordered = useRef(false);
  useLayoutEffect(() => {
    // Not when the order comes from the phone's storage.
    if (isReordered.current) left.offset = isSeenInShops ? eventsHeight.current : 0;
    // Home's list may lie below this one, and hears of a new choice first.
    else if (left.listed !== listed) left.offset = isFurtherPage ? eventsHeight.current : 0;
    isReordered.current = false;
    left.listed = listed;
    scrollTo(left.offset);
  }, [order, listed]);

  const topOfPage = () => page.current?.getBoundingClientRect().top ?? 0;
  /** Where the page stood when scrolling asked for room, or gave it back. */
  const topBefore = useRef<number | null>(null);
  useLayoutEffect(() => {
    // The page moves under the thumb, the cards don't.
    if (topBefore.current !== null)
      list.current?.scrollToOffset({ offset: left.offset + topOfPage() - topBefore.current, animated: false });
    topBefore.current = null;
  }, [hasRoom]);

  return {
    list,
    page,
    isScrollDown,
    isBrowsed,
    /** All its cards have to stand at once, or it couldn't be scrolled to where it was. */
    isReturn: returnedTo === listed,
    noteEventsHeight: (height: number) => {
      eventsHeight.current = height;
    },
    noteLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      if (!isLate.current || nativeEvent.layout.height === 0) return;
      isLate.current = false;
      list.current?.scrollToOffset({ offset: left.offset, animated: false });
    },
    noteOrder: (chosen: string) => {
      isReordered.current = chosen !== order;
    },
    noteScroll: ({ layoutMeasurement, contentOffset: { y } }: NativeScrollEvent) => {
      // A browser sets a list back to its start while another tab's code takes its place: that isn't the member's
      // scrolling.
      if (layoutMeasurement.height === 0 || isLate.current) return;
      left.offset = y;
      at.current = y;
      scrollY?.setValue(y);
      setIsScrollDown(y > 8);
      if (isBrowsedAt(y) === isBrowsed) return;
      topBefore.current = topOfPage();
      setIsBrowsed(!isBrowsed);
    },
  };
}
