import type { RouteParams } from '@/ui/navigation/useNavigation';

const isText = (value: unknown): value is string => typeof value === 'string';

/** Sign-up pages and mails spell the way to the login in many forms. */
export const isLoginDeepLinkUrl = (url: unknown): boolean => isText(url) && /open\/login/i.test(url);

export const isSignupCompleteDeepLinkUrl = (url: unknown): boolean =>
  isText(url) && /quillora:(\/\/)?signup-complete([/?#]|$)/i.test(url.trim());

/** How the login screen opens. It finds the stored session by itself, unless the member came for another login. */
export const loginParams = (came: { byLoginLink: boolean; hasSession: boolean }): RouteParams | undefined =>
  came.byLoginLink && came.hasSession ? { forceLoginScreen: true } : undefined;
