/** Sign-up pages and mails spell the way to the login in many forms. */
export const isLoginDeepLinkUrl = (url: unknown): boolean => typeof url === 'string' && /open\/login/i.test(url);
