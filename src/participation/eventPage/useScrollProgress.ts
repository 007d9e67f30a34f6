import { useEffect, useRef, useState } from 'react';
import {
  Dimensions,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewInstance,
} from 'react-native';

const PICTURE_LEFT_BEHIND = 300;
const TOP_BAR = 60;
/** How far below the screen a part is when it has to get ready. */
const NEAR = 200;

/** Whether the member has seen the whole page, up to a margin. A new `reading` begins at nothing seen. */
export function useScrollProgress(reading: number, pictureHeight: number, endMargin = 24) {
  const [isScrollEnd, setScrollEnd] = useState(false);
  const [isPastPicture, setPastPicture] = useState(false);
  const costlyPart = useRef<ViewInstance>(null);
  const [isCostlyPartNear, setCostlyPartNear] = useState(false);
  const size = useRef({ offset: 0, viewport: 0, content: 0 });

  const look = (change: Partial<typeof size.current>) => {
    Object.assign(size.current, change);
    const { offset, viewport, content } = size.current;
    if (viewport > 0 && content > 0 && viewport + offset >= content - endMargin) setScrollEnd(true);
    if (isCostlyPartNear) return;
    costlyPart.current?.measureInWindow((_x, top, _width, height) => {
      // Without a height the page lies hidden beneath another.
      if (height > 0 && top < Dimensions.get('window').height + NEAR) setCostlyPartNear(true);
    });
  };

  useEffect(() => {
    setScrollEnd(false);
    // Nothing moves for a member who is at the end already, or whose screen holds the whole page.
    const frame = requestAnimationFrame(() => look({}));
    return () => cancelAnimationFrame(frame);
  }, [reading]);

  return {
    isScrollEnd,
    isPastPicture,
    /** Goes to what is better started only when the member comes near it. */
    costlyPart,
    isCostlyPartNear,
    scroll: {
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        look({ offset: nativeEvent.contentOffset.y });
        setPastPicture(nativeEvent.contentOffset.y > Math.min(PICTURE_LEFT_BEHIND, pictureHeight - TOP_BAR));
      },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => look({ viewport: nativeEvent.layout.height }),
      onContentSizeChange: (_width: number, content: number) => look({ content }),
    },
  };
}
