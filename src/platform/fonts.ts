/** Packed into the app with all its weights by the font plugin in app.config.ts. */
export const fontFamily = 'Noto Sans KR';
