/** "kakaomap://route?x" gives "kakaomap"; a text without a scheme gives the empty text. */
export const schemeOf = (url: string): string => /^\s*([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase() ?? '';

/** The schemes under which web pages are found. */
export const PAGE_SCHEMES: readonly string[] = ['https', 'http'];

export const isPageAddress = (url: string): boolean => PAGE_SCHEMES.includes(schemeOf(url));

/** For an address that anybody may have written: whatever isn't a page of the web could run something. */
export const pageAddressOf = (url: string): string | null => (isPageAddress(url) ? url : null);

/** Neither this machine nor one by its number, and at the ordinary port. */
const OPEN_SITE = /^http:\/\/(?!localhost\b|[\d.]+(?:[/?#]|$))[^/?#:]+(?:[/?#]|$)/i;

/** Released apps load nothing that comes unprotected, and browsers little. Nearly every site can be had protected. */
export const protectedAddress = (url: string): string =>
  OPEN_SITE.test(url) ? `https${url.slice('http'.length)}` : url;

/** By its name: what a page of the web turns out to be shows only when it's there. */
export const isPdfAddress = (url: string): boolean => /\.pdf($|[?#])/i.test(url);
