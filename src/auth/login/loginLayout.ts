/*
 * Turns a screen width into sizes for the login page, and those sizes into styles for the brand.
 * One threshold picks the tablet or the phone set, and the style builder takes the finished
 * metrics, so both agree on the kind of screen.
 */
import { StyleSheet } from 'react-native';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export interface LoginLayoutMetrics {
  screenWidth: number;
  isTablet: boolean;
  contentWidth: number;
  logoSize: number;
  titleFontSize: number;
  subtitleFontSize: number;
  topPadding: number;
}

export function getLoginLayoutMetrics(screenWidth: number): LoginLayoutMetrics {
  // A width equal to the threshold already counts as a tablet.
  const isTablet = screenWidth >= QUILLORA_TOKENS.layout.tablet;
  // The content stays 48 narrower than the screen until its cap holds: a width of 390 gives 342.
  return {
    screenWidth,
    isTablet,
    contentWidth: Math.min(screenWidth - 48, isTablet ? 520 : 420),
    logoSize: isTablet ? 88 : 72,
    titleFontSize: isTablet ? 40 : 34,
    subtitleFontSize: isTablet ? 20 : 17,
    topPadding: isTablet ? 72 : 56,
  };
}

/** The brand beside the form. */
export const createLoginResponsiveStyles = (metrics: LoginLayoutMetrics) =>
  StyleSheet.create({
    loginDescView: { alignItems: 'center' },
    loginLogoWrap: { marginBottom: 20 },
    loginDescTitleText: {
      fontSize: metrics.titleFontSize,
      fontWeight: '800',
      letterSpacing: -0.5,
      color: color.coloredTextColor,
    },
    loginDescContentText: {
      marginTop: 8,
      fontSize: metrics.subtitleFontSize,
      lineHeight: metrics.subtitleFontSize * 1.45,
      textAlign: 'center',
      color: QUILLORA_TOKENS.colors.secondary,
    },
  });
