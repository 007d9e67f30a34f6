import { useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** Scrolls to the end of the page during a visit: there stands the button that proves it, all that is needed then. */
export function useVisitInView(isOnVisit: boolean) {
  const scroller = useRef<ScrollViewInstance>(null);
  useEffect(() => {
    if (isOnVisit) scroller.current?.scrollToEnd({ animated: true });
  }, [isOnVisit]);
  return scroller;
}
