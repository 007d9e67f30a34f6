const isText = (value: unknown): value is string => typeof value === 'string';

/** Sign-up pages and mails spell the way to the login in many forms. */
export const isLoginDeepLinkUrl = (url: unknown): boolean => isText(url) && /open\/login/i.test(url);

export const isSignupCompleteDeepLinkUrl = (url: unknown): boolean =>
  isText(url) && /quillora:(\/\/)?signup-complete([/?#]|$)/i.test(url.trim());
