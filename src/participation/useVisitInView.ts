import { useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** Whoever has started a visit comes back for one button, which stands at the end of the page: it scrolls there. */
export function useVisitInView(isOnVisit: boolean) {
  const scroller = useRef<ScrollViewInstance>(null);
  useEffect(() => {
    if (isOnVisit) scroller.current?.scrollToEnd({ animated: true });
  }, [isOnVisit]);
  return scroller;
}
