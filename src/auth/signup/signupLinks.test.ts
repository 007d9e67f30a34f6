/*
 * Tries both link checks on real links and on near misses: other case, spaces, queries, longer
 * names and foreign hosts.
 */
import { WEB_DOMAIN } from '@/core/config/website';
import { isSignupCompleteDeepLinkUrl, isWebSignupDoneUrl } from './signupLinks';

// 'signup-completed' fails because only '/', '?', '#' or the end may follow the name.
test.each([
  ['quillora:signup-complete', true],
  [' Quillora://signup-complete?x=1', true],
  ['quillora://signup-completed', false],
  ['https://elsewhere.example/?to=quillora:signup-complete', false],
  [null, false],
])('%s ends a signup: %s', (url, expected) => expect(isSignupCompleteDeepLinkUrl(url)).toBe(expected));

test.each([
  [`https://${WEB_DOMAIN}/test/signup/done`, true],
  [`https://www.${WEB_DOMAIN}/TEST/SIGNUP/DONE/?from=app#top`, true],
  [`https://${WEB_DOMAIN}/test/signup/done/more`, false],
  ['https://elsewhere.example/test/signup/done', false],
  ['', false],
])('%s is the last page of a signup: %s', (url, expected) => expect(isWebSignupDoneUrl(url)).toBe(expected));
