/*
 * Shows a shop's pictures as one fading band, with press zones and dots when there are several and
 * a placeholder when there are none. A single index in state decides which picture stands, and it
 * is limited to the present list on each render. The timer and the presses both go through moveTo,
 * which fades out, changes the index and fades in again on one shared opacity value. Poster texts
 * come from the caller and are looked up by picture address.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PosterPanel } from '@/menu/studio/PosterPanel';
import type { StudioResult } from '@/menu/studio/studioResult';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { getSlideInterval, heroHeight, MOST_HERO_IMAGES } from './heroImages';

/** What is written across the foot of pictures, by their addresses. */
export type Posters = Readonly<Record<string, StudioResult['menuOverlay']>>;

interface HeroImageSliderProps {
  images: readonly string[];
  posters?: Posters;
  storeName: string;
}

/**
 * React Native's native animation driver doesn't exist on the web, so fades run in JavaScript
 * there.
 */
const useNativeDriver = Platform.OS !== 'web';

/** A shop's own pictures, one after the other. */
export function HeroImageSlider({ images, posters = {}, storeName }: HeroImageSliderProps) {
  // Empty addresses go before the cut, so they use up none of the places, and count, dots and
  // index all refer to the same list.
  const shown = images.filter(Boolean).slice(0, MOST_HERO_IMAGES);
  const count = shown.length;
  const { width } = useWindowDimensions();
  const [wanted, setWanted] = useState(0);
  // The lazy initial state keeps one Animated.Value for the component's whole life; a new one on
  // each render would cut off a running fade.
  const [opacity] = useState(() => new Animated.Value(1));
  // The list may have become shorter.
  const place = Math.min(wanted, Math.max(0, count - 1));

  const fade = (toValue: number, duration: number) => Animated.timing(opacity, { toValue, duration, useNativeDriver });
  const moveTo = (target: number) =>
    fade(0, 180).start(({ finished }) => {
      // A new fade on the same value stops the one before it, which then reports finished as
      // false. Leaving here lets the latest press win instead of both changing the index.
      if (!finished) return;
      // Adding count first keeps the remainder from going negative. With 4 pictures, back from
      // place 0 gives (-1 + 4) % 4 = 3, and on from place 3 gives 8 % 4 = 0.
      setWanted((target + count) % count);
      fade(1, 220).start();
    });
  // As an effect event it reads the place and count of the latest render, so the timer below
  // needn't restart whenever the parent renders.
  const moveOn = useEffectEvent(() => moveTo(place + 1));
  const interval = getSlideInterval(count, place);
  useEffect(() => {
    // A picture that stands alone has no interval, so no timer is set.
    if (interval === null) return;
    // One timeout serves one picture. The changed place starts the next, and the cleanup drops the
    // old one when somebody moves by hand or the band goes away.
    const timer = setTimeout(() => moveOn(), interval);
    return () => clearTimeout(timer);
  }, [interval, place]);

  const height = heroHeight(width);
  const poster = posters[shown[place] ?? ''];
  if (count === 0) {
    return (
      <View style={[styles.band, styles.empty, { height }]}>
        <Text style={styles.emoji}>🏪</Text>
        <Text style={styles.name}>{storeName || '매장 대표 이미지'}</Text>
        <Text style={styles.text}>이미지를 등록하면 광고 효과가 높아집니다</Text>
      </View>
    );
  }
  return (
    <View style={[styles.band, { height }]}>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        <Picture
          accessibilityLabel={`${storeName} 대표 이미지 ${place + 1}`}
          source={shown[place]}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
        {poster && (
          <View style={[StyleSheet.absoluteFill, count > 1 && styles.aboveDots]}>
            <PosterPanel
              caption={null}
              menuItem={{ name: poster.title, price: poster.price || 0, menuFeature: poster.feature }}
            />
          </View>
        )}
      </Animated.View>
      {count > 1 && (
        <>
          <HighlightPressable
            accessibilityLabel="이전 이미지"
            style={[styles.zone, styles.left]}
            onPress={() => moveTo(place - 1)}
          />
          <HighlightPressable
            accessibilityLabel="다음 이미지"
            style={[styles.zone, styles.right]}
            onPress={() => moveTo(place + 1)}
          />
          <Text style={styles.counter}>{`${place + 1} / ${count}`}</Text>
          <View style={styles.dots}>
            {shown.map((image, number) => (
              <HighlightPressable
                // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand there twice
                key={`${number} ${image.slice(-40)}`}
                accessibilityLabel={`이미지 ${number + 1} 보기`}
                hitSlop={8}
                style={[styles.dot, number === place && styles.current]}
                onPress={() => moveTo(number)}
              />
            ))}
          </View>
        </>
      )}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  band: { borderRadius: radius.card, overflow: 'hidden', backgroundColor: colors.darkSurface },
  empty: { alignItems: 'center', justifyContent: 'center', padding: spacing.lg },
  emoji: { fontSize: 36, lineHeight: 48 },
  name: { fontSize: 20, lineHeight: 28, fontWeight: '800', textAlign: 'center', color: '#fff' },
  text: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: '#fff' },
  aboveDots: { bottom: 32 },
  zone: { position: 'absolute', top: 0, bottom: 0, width: '40%' },
  left: { left: 0 },
  right: { right: 0 },
  counter: {
    position: 'absolute',
    top: spacing.md,
    right: spacing.md,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 13,
    fontWeight: '700',
    color: '#fff',
    backgroundColor: 'rgba(23,26,43,0.62)',
  },
  dots: {
    position: 'absolute',
    bottom: spacing.md,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.6)' },
  current: { width: 22, backgroundColor: '#fff' },
});
