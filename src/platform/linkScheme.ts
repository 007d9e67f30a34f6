/** "kakaomap://route?x" gives "kakaomap"; a text without a scheme gives the empty text. */
export const schemeOf = (url: string): string => /^\s*([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase() ?? '';
