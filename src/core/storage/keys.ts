/** Every name under which the app keeps something on the phone. */
export const SECRETS = {
  token: 'token',
  refreshToken: 'refreshToken',
  loginPassword: 'quillora_login_password_v1',
  quickStart: 'quillora_phone_quick_start_v1',
  lockPassword: 'lockPassword',
  /** Older versions kept the password here. */
  outdatedPasswords: ['password', 'mb_password'],
} as const;

export const KEYS = {
  loginInfo: 'loginInfo',
  loginMeta: 'quillora_login_meta_v1',
  quickStartMeta: 'quillora_phone_quick_start_meta_v1',
  quickStartMarker: 'quillora_phone_signup_registered_v1',
  signupProfile: 'quillora_signup_profile_v1',
  signupProfileWeb: 'quillora_signup_profile_web_v1',
  accountImage: 'quillora_account_profile_image_v1',
  aiGuideDone: 'QUILLORA_AI_GUIDE_DONE',
  eventDraft: 'tempRewardMarketInfo',
  advertiserProfile: 'QUILLORA_ADVERTISER_PROFILE_V1',
  advertiserDraft: '@quillora:advertiserDraft:v1',
  advertiserProfileOld: 'quillora_advertiser_profile',
  advertiserApproval: 'quillora_advertiser_approval_completed',
  userId: 'userId',
  /** Plain tokens that older web builds left behind; deleted when found. */
  outdatedTokens: ['authToken', 'authRefreshToken', 'ACCESS_TOKEN'],
} as const;
