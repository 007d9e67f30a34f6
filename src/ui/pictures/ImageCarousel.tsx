/*
 * Shows a row of pictures that can be swiped and that moves on by itself after a pause. The scroll
 * position is the source of truth: a timer scrolls, the scroll event sets the place, and the new
 * place both lights a dot and starts the next wait. Each picture keeps its own loading state, so
 * one that fails falls back to the icon without touching its neighbours.
 */
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';
import { PictureNote } from './PictureNote';

const APP_ICON = require('@/assets/smallIcon.webp');
const TURN_MS = 3500;

interface EventDetailImageProps {
  source: string;
  width: number;
  height: number;
  changedAt?: number | null;
}

/** The whole picture on a blurred copy of itself; the app's icon where it can't be had. */
export function EventDetailImage({ source, width, height, changedAt }: EventDetailImageProps) {
  // Only undefined leaves out the cache key: null still makes one, which ends in "null". A later
  // time gives another key, so the old copy isn't found under it.
  const picture =
    changedAt === undefined
      ? { source }
      : { source: { uri: source, cacheKey: `${source} ${changedAt}` }, cachePolicy: 'memory-disk' as const };
  // A failure is final for this instance: the icon that takes the picture's place fires onLoad
  // too, and going to 'shown' then would draw the failed picture as the backdrop. In the carousel
  // another address means another key, and so a fresh start at 'loading'.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const isFailed = state === 'failed';
  return (
    <View style={[styles.image, { width, height }]}>
      {state === 'shown' && <Picture {...picture} contentFit="cover" blurRadius={24} style={styles.backdrop} />}
      <Picture
        {...(isFailed ? { source: APP_ICON } : picture)}
        contentFit="contain"
        style={isFailed ? styles.icon : StyleSheet.absoluteFill}
        onLoad={() => setState((before) => (before === 'failed' ? before : 'shown'))}
        onError={() => {
          console.log('[RM_IMAGE][ERROR]', source);
          setState('failed');
        }}
      />
      {state === 'loading' && <ActivityIndicator color="#9AA1B2" />}
    </View>
  );
}

interface SimpleImageCarouselProps {
  /**
   * The addresses must differ from each other, since they are the list keys of both the pictures
   * and the dots.
   */
  images: string[];
  /** What lies over the foot of some, by their address. */
  notes?: Readonly<Record<string, string>>;
  /** Of each picture, and so of the carousel. */
  width: number;
  height: number;
  /** When they were changed last: with it the phone keeps them, and knows new ones that have the old address. */
  changedAt?: number | null;
  /** Where a pressed picture leads. */
  link?: { label: string; open: () => void };
}

/** Pictures to leaf through, which also turn by themselves. */
export function SimpleImageCarousel({ images, notes, width, height, changedAt, link }: SimpleImageCarouselProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // The scroll offset rounded to the nearest picture: at a width of 390 an offset of 190 gives 0,
  // one of 200 gives 1.
  const [place, setPlace] = useState(0);
  const isStill = useReducedMotion();
  const count = images.length;

  // Place is among the dependencies, so a swipe by hand clears the running timer too, and the new
  // picture gets its full time.
  useEffect(() => {
    if (count < 2 || isStill) return;
    // Wraps to the start: of 3 pictures, the one at place 2 is followed by (2 + 1) % 3 = 0.
    const next = (place + 1) % count;
    const timer = setTimeout(() => scroller.current?.scrollTo({ x: next * width, animated: true }), TURN_MS);
    return () => clearTimeout(timer);
  }, [count, width, place, isStill]);

  // Placed last in each box, so that it lies over the picture and its note and takes the press;
  // without a link nothing is laid there.
  const surface = link && (
    <HighlightPressable
      accessibilityLabel={link.label}
      highlightColor="rgba(255,255,255,0.3)"
      style={StyleSheet.absoluteFill}
      onPress={link.open}
    />
  );

  // Has to stay below the hooks, which must run in the same order whether or not there are
  // pictures. The icon still leads to the link.
  if (count === 0) {
    return (
      <View style={[styles.image, styles.empty, { width, height }]}>
        <Picture source={APP_ICON} contentFit="contain" style={styles.icon} />
        {surface}
      </View>
    );
  }
  return (
    <View style={{ width, height }}>
      <ScrollView
        ref={scroller}
        role="group"
        aria-label={`사진 ${count}장`}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setPlace(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {images.map((source) => (
          <View key={source}>
            <EventDetailImage source={source} width={width} height={height} changedAt={changedAt} />
            <PictureNote text={notes?.[source]} isAboveDots={count > 1} />
            {surface}
          </View>
        ))}
      </ScrollView>
      {count > 1 && (
        <View style={styles.dots}>
          {images.map((source, index) => (
            <View key={source} style={[styles.dot, index === place && styles.here]} />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The backdrop reaches 60 beyond each side and the box clips it, which keeps the soft rim of the
 * blur out of sight.
 */
const styles = StyleSheet.create({
  image: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: QUILLORA_TOKENS.colors.disabledSurface,
    overflow: 'hidden',
  },
  empty: { backgroundColor: QUILLORA_TOKENS.colors.brandSurface },
  backdrop: { position: 'absolute', top: -60, right: -60, bottom: -60, left: -60, opacity: 0.7 },
  icon: { width: 112, height: 112, borderRadius: 26 },
  dots: {
    position: 'absolute',
    bottom: 16,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 6,
    padding: 5,
    borderRadius: 10,
    backgroundColor: 'rgba(23,26,43,0.28)',
    pointerEvents: 'none',
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.45)' },
  here: { backgroundColor: '#FFFFFF' },
});
