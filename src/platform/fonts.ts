/** Packed into the app with all its weights by the font plugin in app.config.ts. */
export const fontFamily = 'Noto Sans KR';

/** Android would leave room for the tallest letter that a font holds. In this one it stands as high as two lines. */
export const font = { fontFamily, includeFontPadding: false };
