/** Address of the style with which maps are drawn; without one they show coasts and markers only. */
export const MAP_STYLE_URL = (process.env.EXPO_PUBLIC_MAP_STYLE_URL ?? '').trim();
