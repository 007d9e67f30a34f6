/*
 * Writes the sizes in use to the console, so that they can be compared between devices. Three of
 * the logs run once per start and are chained: `initResponsiveUi` sets off
 * `applyGlobalUiStandard`, which sets off the page header's log. The layout check stands apart and
 * writes on each call.
 */
import {
  eventRegistrationUi,
  getFabBottomOffset,
  getListFabScrollPadding,
  isTablet,
  pageHeaderUi,
  responsiveFab,
  responsiveTab,
  SCREEN_HEIGHT,
  SCREEN_WIDTH,
} from './metrics';

function once(log: () => void): () => void {
  let done = false;
  return () => {
    if (done) return;
    // Set before the log runs, so one that throws isn't tried again by a later call.
    done = true;
    log();
  };
}

export const logPageHeaderStandardized = once(() => {
  const { fontSize, fontWeight, letterSpacing, lineHeight, subtitleFontSize } = pageHeaderUi;
  console.log('[PAGE_HEADER_STANDARDIZED]', {
    reference: 'reward-market-main-title',
    PAGE_HEADER_FONT_SIZE: fontSize,
    fontWeight,
    letterSpacing,
    lineHeight,
    subtitleFontSize,
  });
});

export const applyGlobalUiStandard = once(() => {
  console.log('[GLOBAL_UI_STANDARD_APPLIED]', {
    reference: 'election-promo-main-v2',
    TAB_BAR_HEIGHT: responsiveTab.height,
    TAB_ICON_SIZE: responsiveTab.iconSize,
    TAB_LABEL_SIZE: responsiveTab.labelFontSize,
    FAB_HEIGHT: responsiveFab.height,
    FAB_RADIUS: responsiveFab.borderRadius,
    FAB_FONT_SIZE: responsiveFab.fontSize,
    eventRegistrationUi,
    pageHeaderUi,
  });
  // Writes nothing if the header's log was already called on its own.
  logPageHeaderStandardized();
});

export const initResponsiveUi = once(() => {
  applyGlobalUiStandard();
  console.log('[RESPONSIVE_UI_INIT]', {
    SCREEN_WIDTH,
    SCREEN_HEIGHT,
    isTablet,
    listFabScrollPadding: getListFabScrollPadding(),
  });
});

/**
 * `extra` is spread last, so a key such as `width` in it replaces the value measured at the start.
 */
export function logResponsiveLayoutCheck(screenTag: string, extra: Record<string, unknown> = {}): void {
  console.log('[RESPONSIVE_LAYOUT_CHECK]', {
    screenTag,
    isTablet,
    width: SCREEN_WIDTH,
    tabBarHeight: responsiveTab.height,
    fabHeight: responsiveFab.height,
    fabBottom: getFabBottomOffset(),
    listPadding: getListFabScrollPadding(),
    ...extra,
  });
}
