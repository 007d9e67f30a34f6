import { isPageAddress, PAGE_SCHEMES, schemeOf } from './linkScheme';

/** The browser hands these to the computer; any other app scheme may lead nowhere without a word. */
const HANDED_OVER = ['tel', 'sms', 'mailto'];

export const startLink = async (): Promise<string | null> => window.location.href;

/** The stack follows the address bar by itself. */
export const watchLinks = (_listener: (url: string) => void) => () => {};

export const canOpenLink = async (url: string): Promise<boolean> =>
  [...PAGE_SCHEMES, ...HANDED_OVER].includes(schemeOf(url));

/**
 * Browsers refuse a new page whose press lies seconds back. With "noopener" they wouldn't tell. They throw at what looks
 * like an address and is none. Some messengers' web views know no second page at all: there it opens in the app's place.
 */
function openPage(url: string): boolean {
  const isPressed = navigator.userActivation?.isActive ?? false;
  try {
    const page = window.open?.(url, '_blank');
    if (page) page.opener = null;
    else if (isPressed) window.location.href = url;
    return Boolean(page) || isPressed;
  } catch {
    return false;
  }
}

export async function openLink(url: string, schemes: readonly string[]): Promise<boolean> {
  const scheme = schemeOf(url);
  if (!schemes.includes(scheme) || !(await canOpenLink(url))) return false;
  if (isPageAddress(url)) return openPage(url);
  window.location.href = url;
  return true;
}
