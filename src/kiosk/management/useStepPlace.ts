import { type ComponentRef, useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** Where the page of a board stands while its steps come and go beneath one heading. */
export function useStepPlace(step: number) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const scrolledTo = useRef(0);
  /** Where the merchant began something that takes the board away: there they stand again when nothing came of it. */
  const left = useRef({ step: 0, at: 0 });
  const scrollTo = (y: number, animated: boolean) => {
    // Browsers report it so late that what is measured meanwhile would count from the former place.
    scrolledTo.current = y;
    scroller.current?.scrollTo({ y, animated });
  };

  // Each step begins at its top, wherever the last one was left.
  useEffect(() => {
    scrollTo(step === left.current.step ? left.current.at : 0, false);
    if (step !== 2) left.current = { step: 0, at: 0 };
  }, [step]);

  return {
    scrollProps: {
      ref: scroller,
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        scrolledTo.current = nativeEvent.contentOffset.y;
      },
    },
    scrollToTop: () => scrollTo(0, false),
    scrollBy: (distance: number) => scrollTo(scrolledTo.current + distance, true),
    noteLeft: () => {
      left.current = { step, at: scrolledTo.current };
    },
  };
}
