import { normalizeApiPath } from '../http/publicPaths';

/** For the log: how an answer is built, without what it says. */
export function debugResponseShape(value: unknown): { type: string; keys: string[] } {
  if (value == null) return { type: String(value), keys: [] };
  if (Array.isArray(value)) return { type: 'array', keys: [] };
  return { type: typeof value, keys: typeof value === 'object' ? Object.keys(value) : [] };
}
/** What can be asked without being logged in. */
export const PUBLIC_API_ENDPOINTS = [
  'login',
  'loginAi',
  'loginUuid',
  'loginKakao',
  'isKaKaoMember',
  'loginPhone',
  'phoneRelogin',
  'signup',
  'signupPhone',
  'signupKakao',
  'auth/signup',
  'auth/send-verification',
  'auth/find-id',
  'auth/refresh',
  'refresh',
  'verifyLoginInfo',
  'verifyPhoneAuth',
  'sendSignUpPhoneAuth',
  'sendFindIDPhoneAuth',
  'sendResetPasswordPhoneAuth',
  'verifyFindIdPhoneAuth',
  'verifyResetPasswordPhoneAuth',
  'resetPassword',
  'verifyLoginKakao',
  'signupQuick',
  'ai/menu-item/image-candidates',
  'ai/image/menu-item',
];

export const isPublicApiEndpoint = (path: string): boolean => PUBLIC_API_ENDPOINTS.includes(normalizeApiPath(path));
