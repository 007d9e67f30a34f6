/*
 * Works out the sizes of controls, text and gaps from the width and pixel density of a screen.
 * `metricsFor` is a pure function: it scales designed sizes, or takes shares of the width, and
 * keeps nearly all of them between a lower and an upper limit. At the bottom it is called once for
 * the window found when the module loads, and the results are exported one by one. They therefore
 * stay fixed for the whole run, whatever happens to the window later.
 */
import { Dimensions, PixelRatio } from 'react-native';
import { clamp } from '@/core/values/clamp';
import { width as legacyFactor } from './legacy';
import { QUILLORA_TOKENS } from './tokens';

interface ScreenStart {
  width: number;
  /** Physical pixels to a layout unit. */
  density: number;
  /**
   * Layout units to one unit of the older screens' 360 wide canvas. The caller decides whether it
   * has an upper limit.
   */
  legacyFactor: number;
}

export const QUILLORA_ICON_PINK = QUILLORA_TOKENS.colors.accent;

/** The sizes of the registration, market and dashboard screens on the screen that the app started on. */
export function metricsFor({ width, density, legacyFactor }: ScreenStart) {
  // From 600 on, sizes are measured against a canvas of 768 instead of 390. A window of 600 thus
  // scales by 0.78, less than a phone of 390 does, and there the lower limits often decide.
  const isTablet = width >= 600;
  // Not rounded, unlike `scaleSize`: 0.045 of 390 stays 17.55.
  const share = (part: number, low: number, high: number) => clamp(part * width, low, high);

  const scaleSize = (size: number) => {
    const scaled = (width / (isTablet ? 768 : 390)) * size;
    // Rounds to a physical pixel first and to a whole unit after that. The first step can tip the
    // second: 8 on a width of 360 is 7.38, which at density 2 becomes 7.5 and then 8, not 7.
    return Math.round(Math.round(scaled * density) / density);
  };
  // The limits apply after the rounding. A title of 22 with limits 20 and 26 comes to 29 on a
  // width of 1024 and is held at 26.
  const responsiveFont = (size: number, low = size - 2, high = size + 4) => clamp(scaleSize(size), low, high);
  // The default limits may be fractions, and so may the result: 12 is kept between 9.6 and 16.8.
  const responsiveSpace = (size: number, low = size * 0.8, high = size * 1.4) => clamp(scaleSize(size), low, high);

  const responsiveTab = {
    height: clamp(scaleSize(76), 74, 78),
    iconSize: clamp(scaleSize(23), 22, 24),
    labelFontSize: 12,
    labelMarginTop: responsiveSpace(3, 2, 4),
  };

  // Only the width limits follow the screen, 88 to 98 on a width of 360. The radius is half the
  // height, which makes the ends round, so change the two together.
  const responsiveFab = {
    height: 54,
    paddingHorizontal: 24,
    paddingVertical: 0,
    borderRadius: 27,
    fontSize: 12,
    iconSize: 12,
    shadowOpacity: 0.08,
    shadowRadius: 4,
    elevation: 4,
    minWidth: legacyFactor * 88,
    maxWidth: legacyFactor * 98,
  };

  const fabHintBadgeMetrics = {
    fontSize: responsiveFont(11, 10, 11),
    minHeight: clamp(scaleSize(21), 20, 22),
    lineHeight: responsiveFont(14, 13, 15),
  };

  // The list padding and the button's own layout both start from this offset. Whoever raises the
  // button by `extra` has to pass the same amount for the list.
  const getFabBottomOffset = (extra = 0) => legacyFactor * 22 + extra + (isTablet ? responsiveSpace(10, 8, 14) : 0);
  // On tablets 0.038 of the width: 600 gives 22.8 and is lifted to 24, 948 gives 36.02 and is held
  // at 36.
  const getFabRightOffset = () => (isTablet ? share(0.038, 24, 36) : legacyFactor * 12);

  /** What a list leaves free at its end, so that its last row can be scrolled out from under the button. */
  const getListFabScrollPadding = (extra = 0, fabHeight = responsiveFab.height) =>
    clamp(getFabBottomOffset(extra) + fabHeight + responsiveSpace(12, 8, 16) + responsiveSpace(90, 80, 100), 110, 165);

  const getAgenticFabLayout = (extraBottom = 0) => ({
    right: responsiveSpace(12, 10, 16),
    bottom: getFabBottomOffset(extraBottom),
    capsule: {
      height: responsiveFab.height,
      paddingHorizontal: responsiveFab.paddingHorizontal,
      borderRadius: responsiveFab.borderRadius,
      minWidth: responsiveFab.minWidth,
      maxWidth: responsiveFab.maxWidth,
    },
    plusFontSize: responsiveFab.iconSize,
    labelFontSize: 12,
    expandedWidth: clamp(scaleSize(228), 220, 236),
    expandedPadding: responsiveSpace(12, 10, 14),
    expandedRadius: responsiveSpace(16, 14, 18),
    startBtnHeight: responsiveFab.height,
    startBtnFontSize: responsiveFont(14, 13, 15),
    badgeGap: responsiveSpace(6, 5, 8),
    badgeMaxWidth: responsiveSpace(188, 160, 200),
    shadowOpacity: responsiveFab.shadowOpacity,
    shadowRadius: responsiveFab.shadowRadius,
    elevation: responsiveFab.elevation,
    hintBadge: fabHintBadgeMetrics,
  });

  // Reaches its upper limit of 32 at a width of about 711, and its lower one of 16 below about
  // 356.
  const horizontalPadding = share(0.045, 16, 32);

  const eventRegistrationUi = {
    titleFontSize: responsiveFont(22, 20, 26),
    titleMarginH: horizontalPadding,
    titleMarginTop: responsiveSpace(24, 18, 28),
    titleMarginBottom: responsiveSpace(16, 12, 20),
    descFontSize: responsiveFont(14, 13, 15),
    inputWidth: share(0.86, 280, isTablet ? 520 : 340),
    inputHeight: clamp(scaleSize(48), 44, 52),
    inputBorderRadius: responsiveSpace(8, 6, 10),
    contentPaddingH: horizontalPadding,
    contentPaddingV: responsiveSpace(16, 14, 18),
    bottomButtonHeight: clamp(scaleSize(46), 44, 48),
    bottomButtonRadius: responsiveSpace(15, 14, 16),
    bottomBarMinHeight: clamp(scaleSize(64), 56, 72),
    imageSquareMax: clamp(scaleSize(280), 200, 312),
    imageCardMaxHeight: clamp(scaleSize(220), 160, 280),
  };

  // `as const` keeps the font weights as literal types, which React Native's text styles ask for;
  // a plain `string` wouldn't fit.
  const pageHeaderUi = {
    fontSize: responsiveFont(26, 24, 28),
    fontWeight: '900',
    color: '#222222',
    letterSpacing: -0.4,
    lineHeight: responsiveFont(32, 30, 34),
    subtitleFontSize: responsiveFont(14, 13, 15),
    subtitleColor: QUILLORA_TOKENS.colors.muted,
    subtitleLineHeight: responsiveFont(21, 20, 22),
    subtitleFontWeight: '400',
    marginBottom: responsiveSpace(8, 6, 10),
    subtitleMarginTop: responsiveSpace(4, 3, 6),
  } as const;

  return {
    isTablet,
    isSmallPhone: width < 360,
    scaleSize,
    responsiveFont,
    responsiveSpace,
    responsiveTab,
    responsiveFab,
    fabHintBadgeMetrics,
    getFabBottomOffset,
    getFabRightOffset,
    getListFabScrollPadding,
    getAgenticFabLayout,
    // A function, yet it answers for the width given to `metricsFor`: 480 for 600, where the share
    // would be 432, and 540 for 768.
    getTabletContentMaxWidth: () => share(0.72, 480, 540),
    horizontalPadding,
    sectionGap: share(0.05, 18, 36),
    cardImageSize: share(0.16, 96, 136),
    ctaButtonHeight: share(0.12, 48, 58),
    eventRegistrationUi,
    pageHeaderUi,
    searchInputMetrics: {
      maxWidth: isTablet ? 420 : undefined,
      height: share(0.11, 44, 54),
      fontSize: responsiveFont(16, 15, 18),
    },
    chipMetrics: { minHeight: 44, borderRadius: responsiveSpace(20, 18, 22), fontSize: responsiveFont(16, 14, 18) },
    typography: {
      titleLarge: responsiveFont(28, 24, 34),
      titleSection: responsiveFont(22, 20, 28),
      body: responsiveFont(16, 15, 18),
      button: responsiveFont(16, 15, 17),
    },
  };
}

export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = Dimensions.get('window');

/**
 * The functions among these keep the starting width too. A layout that has to follow rotation or
 * resizing needs `useResponsive` instead.
 */
export const {
  isTablet,
  isSmallPhone,
  scaleSize,
  responsiveFont,
  responsiveSpace,
  responsiveTab,
  responsiveFab,
  fabHintBadgeMetrics,
  getFabBottomOffset,
  getFabRightOffset,
  getListFabScrollPadding,
  getAgenticFabLayout,
  getTabletContentMaxWidth,
  horizontalPadding,
  sectionGap,
  cardImageSize,
  ctaButtonHeight,
  eventRegistrationUi,
  pageHeaderUi,
  searchInputMetrics,
  chipMetrics,
  typography,
} = metricsFor({ width: SCREEN_WIDTH, density: PixelRatio.get(), legacyFactor });
