/*
 * Works out text sizes, colours and the panel of a caption from the size of the picture and the
 * name of a layout. One base size follows the width, and title, price and feature are fixed
 * multiples of it. The layout then picks the panel and the room between the texts.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { clamp } from '@/core/values/clamp';

export interface CaptionStyles {
  titleSize: number;
  priceSize: number;
  featureSize: number;
  titleColor: string;
  priceColor: string;
  featureColor: string;
  shadowRadius: number;
  shadowColor: string;
  /** The panel beneath the texts, and the room below each; only for a known layout. */
  containerStyle?: ViewStyle;
  titleMarginBottom?: number;
  priceMarginBottom?: number;
  featureMarginBottom?: number;
}

/**
 * Shared by all layouts, so that a caption keeps its colours wherever it lies.
 */
const COLOURS = {
  titleColor: '#FFFFFF',
  priceColor: '#FFD700',
  featureColor: 'rgba(255, 255, 255, 0.9)',
  shadowRadius: 4,
  shadowColor: 'rgba(0, 0, 0, 0.8)',
} as const satisfies Record<string, TextStyle['color'] | number>;

/** How the texts of a caption lie on a picture of this size. */
export function calculateCaptionStyles(
  { width = 400, height = 300 }: { width?: number; height?: number },
  layout = 'bottom',
): CaptionStyles {
  // Six hundredths of the width, held between 16 and 32: a width of 400 gives 24 and so a title of
  // 28.8, while 1000 would give 60 and is cut to 32.
  const base = clamp(width * 0.06, 16, 32);
  const sizes = {
    titleSize: Math.max(base * 1.2, 20),
    priceSize: Math.max(base * 1.1, 18),
    featureSize: Math.max(base * 0.8, 14),
  };
  // Grows with the picture only above a width of 400; up to there it stays 16.
  const inset = Math.max(width * 0.04, 16);
  if (layout === 'bottom') {
    return {
      ...sizes,
      ...COLOURS,
      containerStyle: {
        position: 'absolute',
        right: 0,
        bottom: 0,
        left: 0,
        paddingHorizontal: inset,
        paddingVertical: Math.max(height * 0.08, 20),
        borderTopLeftRadius: 12,
        borderTopRightRadius: 12,
        backgroundColor: 'rgba(0, 0, 0, 0.7)',
      },
      titleMarginBottom: 4,
      priceMarginBottom: 8,
      featureMarginBottom: 0,
    };
  }
  // Starts at six tenths of the height but never above 180: a height of 640 gives 384, and 300
  // gives just 180.
  if (layout === 'overlay') {
    return {
      ...sizes,
      ...COLOURS,
      containerStyle: {
        position: 'absolute',
        top: Math.max(height * 0.6, 180),
        right: inset,
        left: inset,
        paddingHorizontal: 16,
        paddingVertical: 12,
        borderRadius: 12,
        backgroundColor: 'rgba(0, 0, 0, 0.6)',
      },
      titleMarginBottom: 4,
      priceMarginBottom: 6,
      featureMarginBottom: 0,
    };
  }
  // An unknown layout still gets sizes and colours, but no panel and no margins, so callers must
  // cope without `containerStyle`.
  if (layout !== 'corner') return { ...sizes, ...COLOURS };
  // The tenth is taken off after the minima apply, so texts in a corner can be smaller than those:
  // a title of 20 becomes 18.
  return {
    titleSize: sizes.titleSize * 0.9,
    priceSize: sizes.priceSize * 0.9,
    featureSize: sizes.featureSize * 0.9,
    ...COLOURS,
    containerStyle: {
      position: 'absolute',
      top: 16,
      left: 16,
      maxWidth: width * 0.7,
      paddingHorizontal: 12,
      paddingVertical: 10,
      borderRadius: 8,
      backgroundColor: 'rgba(0, 0, 0, 0.8)',
    },
    titleMarginBottom: 2,
    priceMarginBottom: 4,
    featureMarginBottom: 0,
  };
}
