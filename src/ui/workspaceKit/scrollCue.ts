import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** For a tab's scroller: Home draws a line above the content while it is scrolled down. */
export const scrollCue = (setIsScrollDown?: (isDown: boolean) => void) => ({
  scrollEventThrottle: 16,
  onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setIsScrollDown?.(nativeEvent.contentOffset.y > 10),
});
