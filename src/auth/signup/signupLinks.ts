import { ownPage } from '@/core/eventLinks';

const isText = (value: unknown): value is string => typeof value === 'string';

/** The link with which a signup on the web site leads back into the app. */
export const isSignupCompleteDeepLinkUrl = (url: unknown): boolean =>
  isText(url) && /^quillora:(\/\/)?signup-complete([/?#]|$)/i.test(url.trim());

/** The last page of a signup on the web site. Another site may have one of that name. */
export const isWebSignupDoneUrl = (url: unknown): boolean =>
  isText(url) && /\/test\/signup\/done\/?$/i.test(ownPage(url.trim())?.pathname ?? '');
