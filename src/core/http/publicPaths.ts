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

export const normalizeApiPath = (path: string): string => path.replace(/^\/+|\/+$/g, '');

export const isPublicApiEndpoint = (path: string): boolean => PUBLIC_API_ENDPOINTS.includes(normalizeApiPath(path));
