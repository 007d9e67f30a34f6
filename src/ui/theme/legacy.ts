import { Dimensions, Platform } from 'react-native';
import { QUILLORA_TOKENS } from './tokens';

const { accent, brandPrimary, brandSurface, brandTint, danger, muted } = QUILLORA_TOKENS.colors;

/** The colours of the older screens. */
export const color = {
  backgroundColor: brandSurface,
  coloredBackgroundColor: accent,
  whiteBackgroundColor: '#FFFFFF',
  defaultButtonBorderColor: 'rgba(0, 0, 0, 0.1)',
  defaultButtonTextColor: '#CDCDCD',
  defaultButtonBackgroundColor: '#FFFFFF',
  colorButtonTextColor: '#FFFFFF',
  colorButtonBackgroundColor: accent,
  colorButtonBorderColor: accent,
  selectedButtonBorderColor: '#181818',
  selectedButtonTextColor: '#181818',
  colorBorderColor: brandPrimary,
  notBackgroundButtonBorderColor: '#D9D9DB',
  placeholderTextColor: muted,
  errorColor: 'red',
  coloredTextBackgroundColor: accent,
  defaultTextColor: '#181818',
  subTextColor: muted,
  subTextColor2: muted,
  coloredTextColor: accent,
  whiteTextColor: '#FFFFFF',
  faintTextColor: '#C9C9C9',
  errorTextColor: danger,
  moreTextColor: accent,
  thumbColor: '#FFFFFF',
  onBackgroundColor: brandPrimary,
  offBackgroundColor: '#E8E8E8',
  boxBackgroundColor: brandPrimary,
  boxBorderColor: brandTint,
  radioOnColor: brandPrimary,
  radioBorderColor: '#E6E6E6',
  progressOutBarColor: '#EDEBEC',
  progressInBarColor: brandPrimary,
  offButtonBackgroundColor: '#F5F5F5',
} as const;

interface Size {
  width: number;
  height: number;
}

/** No wider window than a phone's makes anything larger: a foldable may be closed, and a browser made narrower. */
export function legacyLayoutScale(window: Size, platform: string): Size {
  return {
    width: Math.min(window.width, 480) / 360,
    height: (platform === 'web' ? Math.min(window.height, 900) : window.height) / 800,
  };
}

/**
 * Factors, not window sizes: the older screens were drawn on a canvas of 360 × 800,
 * and `width * 24` is 24 units of it. They keep the window the app started in, so nothing may count on them
 * to fill the one that there is.
 */
export const { width, height } = legacyLayoutScale(Dimensions.get('window'), Platform.OS);
