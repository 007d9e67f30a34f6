import { runtime } from '@/platform/runtime';
import { type BuildVariables, environmentOf, namesHost, resolveConfig } from './build';

const text = (value: string | undefined) => (value ?? '').trim();

// The bundler writes each value in where its full name stands, so none may be looked up by a computed name.
export const buildVariables: BuildVariables = {
  ENV_API_BASE_URL: text(process.env.EXPO_PUBLIC_ENV_API_BASE_URL),
  ENV_ANDROID_API_BASE_URL: text(process.env.EXPO_PUBLIC_ENV_ANDROID_API_BASE_URL),
  ENV_CHAT_URL: text(process.env.EXPO_PUBLIC_ENV_CHAT_URL),
  ENV_STT_URL: text(process.env.EXPO_PUBLIC_ENV_STT_URL),
  ENV_BUSINESS_CARD_OCR_BASE_URL: text(process.env.EXPO_PUBLIC_ENV_BUSINESS_CARD_OCR_BASE_URL),
  ENV_S3_URL_PROFILE: text(process.env.EXPO_PUBLIC_ENV_S3_URL_PROFILE),
  ENV_S3_URL_BACKGROUND: text(process.env.EXPO_PUBLIC_ENV_S3_URL_BACKGROUND),
  ENV_S3_URL_INCHAT_IMAGE: text(process.env.EXPO_PUBLIC_ENV_S3_URL_INCHAT_IMAGE),
  ENV_S3_URL_MIRVO: text(process.env.EXPO_PUBLIC_ENV_S3_URL_MIRVO),
  ENV_REWARD_S3_BASE: text(process.env.EXPO_PUBLIC_ENV_REWARD_S3_BASE),
  ENV_COMPANY_MEDIA_BASE: text(process.env.EXPO_PUBLIC_ENV_COMPANY_MEDIA_BASE),
  ENV_AWS_TEST_API_BASE_URL: text(process.env.EXPO_PUBLIC_ENV_AWS_TEST_API_BASE_URL),
  ENV_E2E_ISOLATION: text(process.env.EXPO_PUBLIC_ENV_E2E_ISOLATION),
  ENV_E2E_TARGET_ENV: text(process.env.EXPO_PUBLIC_ENV_E2E_TARGET_ENV),
  ENV_PLATFORM: text(process.env.EXPO_PUBLIC_ENV_PLATFORM),
  ENV_RUNTIME_SAFE_MODE: text(process.env.EXPO_PUBLIC_ENV_RUNTIME_SAFE_MODE),
  FEATURE_F1_F5_LOGGING: text(process.env.EXPO_PUBLIC_FEATURE_F1_F5_LOGGING),
  PRODUCTION_API_URL: text(process.env.EXPO_PUBLIC_PRODUCTION_API_URL),
  PRODUCTION_CHAT_URL: text(process.env.EXPO_PUBLIC_PRODUCTION_CHAT_URL),
  TEST_API_URL: text(process.env.EXPO_PUBLIC_TEST_API_URL),
  TEST_ACCESS_MARKER: text(process.env.EXPO_PUBLIC_TEST_ACCESS_MARKER),
  PRODUCTION_S3_URL_PROFILE: text(process.env.EXPO_PUBLIC_PRODUCTION_S3_URL_PROFILE),
  PRODUCTION_S3_URL_BACKGROUND: text(process.env.EXPO_PUBLIC_PRODUCTION_S3_URL_BACKGROUND),
  PRODUCTION_S3_URL_INCHAT_IMAGE: text(process.env.EXPO_PUBLIC_PRODUCTION_S3_URL_INCHAT_IMAGE),
  NEC_SERVICE_URL: text(process.env.EXPO_PUBLIC_NEC_SERVICE_URL),
  NEC_API_KEY: text(process.env.EXPO_PUBLIC_NEC_API_KEY),
};

const addresses = resolveConfig(buildVariables, runtime);

export const {
  API_URL,
  PRODUCTION_API_URL,
  TEST_API_URL,
  BUSINESS_CARD_OCR_URL,
  CHAT_URL,
  STT_URL,
  S3_URL_PROFILE,
  S3_URL_BACKGROUND,
  S3_URL_INCHAT_IMAGE,
  S3_URL_MIRVO,
  S3_URL_EVENT_IMAGE,
  REWARD_S3_BASE,
  COMPANY_MEDIA_BASE,
  PUBLIC_PHOTO_BASE,
  NEC_SERVICE_URL,
} = addresses;

/** Where the logos of the parties lie, without a slash at its end. */
export const PARTY_LOGO_BASE_URL =
  text(process.env.EXPO_PUBLIC_PARTY_LOGO_BASE_URL).replace(/\/$/, '') || `${S3_URL_EVENT_IMAGE}party`;

export const ownedEventEnvironment = (base: string | null | undefined) => environmentOf(base, addresses);

const environment = ownedEventEnvironment(API_URL);

// What these mean for a feature stands in abilities.ts.
export const isTestServer = environment === 'test';
/** Whether the build names its server as the real one or as the test server. */
export const isKnownServer = environment !== null;
/** The real one, or a server beneath its name. */
export const isOnRealHost = namesHost(API_URL, PRODUCTION_API_URL);
