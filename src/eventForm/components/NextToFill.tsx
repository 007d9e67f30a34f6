import { createContext, type ReactNode, type RefObject, use, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
  View,
  type ViewInstance,
} from 'react-native';
import { signupInputScrollTarget } from '@/auth/login/inputScroll';
import { useIsTyping } from '@/core/useIsTyping';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';

/** Long enough for a second press on the same place: a page that moved under the finger would take it elsewhere. */
const PAUSE_MS = 500;

type Place = ViewInstance | null;
export const NextPlaceContext = createContext<(change: (place: Place) => Place) => void>(() => {});

/** Lets a step lead to what is filled in next: once, when the advertiser neither types nor presses. */
export function useNextInView(scroller: RefObject<ScrollViewInstance | null>) {
  const [place, setPlace] = useState<Place>(null);
  const isTyping = useIsTyping();
  const isReduced = useReducedMotion();
  const offsetY = useRef(0);
  const wait = useRef(() => {});

  useEffect(() => {
    if (!place || isTyping) return;
    const lead = () => {
      setPlace(null);
      place.measureInWindow((_x, inputY, _width, inputHeight) =>
        scroller.current?.getNativeScrollRef()?.measureInWindow((_left, viewportY, _across, viewportHeight) => {
          const rows = { inputY, inputHeight, viewportY, viewportHeight, offsetY: offsetY.current };
          const y = signupInputScrollTarget(rows);
          if (y !== null && Math.abs(y - offsetY.current) > 1) scroller.current?.scrollTo({ y, animated: !isReduced });
        }),
      );
    };
    let pause = setTimeout(lead, PAUSE_MS);
    wait.current = () => {
      clearTimeout(pause);
      pause = setTimeout(lead, PAUSE_MS);
    };
    return () => {
      clearTimeout(pause);
      wait.current = () => {};
    };
  }, [place, isTyping, isReduced, scroller]);

  return {
    setPlace,
    scrollProps: {
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        offsetY.current = nativeEvent.contentOffset.y;
      },
      onTouchStart: () => wait.current(),
    },
  };
}

interface NextToFillProps {
  /** One part of a step at a time. */
  isNext: boolean;
  children: ReactNode;
}

/** A part of a step that comes into view when it is its turn. */
export function NextToFill({ isNext, children }: NextToFillProps) {
  const setPlace = use(NextPlaceContext);
  const view = useRef<ViewInstance>(null);
  // What is still loading grows out of view again.
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const own = view.current;
    if (!isNext || height === 0) return;
    setPlace(() => own);
    return () => setPlace((place) => (place === own ? null : place));
  }, [isNext, height, setPlace]);
  return (
    <View ref={view} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {children}
    </View>
  );
}
