/**
 * Holds five numbers in rising order as a readonly literal tuple.
 */
export const V207_NAV_VIEWPORTS = [360, 390, 412, 768, 1440] as const;
