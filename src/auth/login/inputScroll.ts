import { useEffect, useRef } from 'react';
import {
  Keyboard,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
  type TextInputInstance,
} from 'react-native';
import { runtime } from '@/platform/runtime';

/** Window coordinates, all of them. */
interface InputPlace {
  inputY: number;
  inputHeight: number;
  viewportY: number;
  viewportHeight: number;
  /** How far the view is scrolled now. */
  offsetY: number;
  /** Absent while no keyboard is up. */
  keyboardTop?: number;
}

const MARGIN_ABOVE = 8;
/** Room for the line beneath a field, which says what is wrong with it. */
const MARGIN_BELOW = 40;

/** Where to scroll so that the input stands in what the keyboard leaves of the view; null when that is nothing. */
export function signupInputScrollTarget(place: InputPlace): number | null {
  const { inputY, inputHeight, viewportY, viewportHeight, offsetY, keyboardTop = Number.POSITIVE_INFINITY } = place;
  const isMeasured = [inputY, inputHeight, viewportY, viewportHeight, offsetY].every(Number.isFinite);
  const top = viewportY + MARGIN_ABOVE;
  const bottom = Math.min(viewportY + viewportHeight, keyboardTop) - MARGIN_BELOW;
  if (!isMeasured || inputHeight <= 0 || viewportHeight <= 0 || bottom <= top) return null;

  const below = inputY + inputHeight - bottom;
  const fits = inputHeight <= bottom - top;
  const shift = fits && below > 0 ? below : fits ? Math.min(0, inputY - top) : inputY - top;
  return Math.max(0, offsetY + shift);
}

/** Keeps the input that is being filled in above the keyboard. */
export function useInputScroll() {
  const view = useRef<ScrollViewInstance>(null);
  const input = useRef<TextInputInstance>(null);
  const offsetY = useRef(0);
  const keyboardTop = useRef<number>(undefined);
  const frame = useRef(0);

  function measure(): void {
    const target = input.current;
    target?.measureInWindow((_x, inputY, _width, inputHeight) => {
      if (input.current !== target) return;
      view.current?.getNativeScrollRef()?.measureInWindow((_left, viewportY, _across, viewportHeight) => {
        if (input.current !== target) return;
        const place = { inputY, inputHeight, viewportY, viewportHeight };
        const y = signupInputScrollTarget({ ...place, offsetY: offsetY.current, keyboardTop: keyboardTop.current });
        if (y !== null && Math.abs(y - offsetY.current) > 1) view.current?.scrollTo({ y, animated: false });
      });
    });
  }

  function schedule(): void {
    cancelAnimationFrame(frame.current);
    frame.current = requestAnimationFrame(measure);
  }

  useEffect(() => {
    // It may have been up for the field of the page before.
    keyboardTop.current = Keyboard.isVisible() ? Keyboard.metrics()?.screenY : undefined;
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      keyboardTop.current = endCoordinates.screenY;
      schedule();
    });
    const hidden = Keyboard.addListener('keyboardDidHide', () => {
      keyboardTop.current = undefined;
    });
    return () => {
      shown.remove();
      hidden.remove();
      cancelAnimationFrame(frame.current);
    };
  }, []);

  return {
    /** For the scroll view that holds the inputs. */
    scrollProps: {
      ref: view,
      onLayout: schedule,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        offsetY.current = nativeEvent.contentOffset.y;
      },
      scrollEventThrottle: 16,
      keyboardShouldPersistTaps: 'handled' as const,
      // To a browser every scroll is a drag, also the one that brings the input above its keyboard.
      keyboardDismissMode: runtime.native ? ('on-drag' as const) : ('none' as const),
      bounces: false,
    },
    /** To be called when an input gains focus. */
    follow(focused: TextInputInstance | null) {
      input.current = focused;
      schedule();
    },
  };
}
