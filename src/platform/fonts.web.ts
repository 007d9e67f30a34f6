/** The page loads it by character range; the others stand in until a range has come. */
export const fontFamily = "'Noto Sans KR', 'Apple SD Gothic Neo', 'Malgun Gothic', sans-serif";

export const font = { fontFamily };
