import { STAND_INS } from '../src/core/config/standIns.ts';

/** Without these no member can log in, or chat. */
const SERVERS = ['EXPO_PUBLIC_PRODUCTION_API_URL', 'EXPO_PUBLIC_PRODUCTION_CHAT_URL'];

/** Without these the client looks for pictures at its own address. */
const PICTURES = [
  ...['PROFILE', 'BACKGROUND', 'INCHAT_IMAGE'].map((name) => `EXPO_PUBLIC_PRODUCTION_S3_URL_${name}`),
  'EXPO_PUBLIC_ENV_S3_URL_MIRVO',
  'EXPO_PUBLIC_ENV_REWARD_S3_BASE',
  'EXPO_PUBLIC_PARTY_LOGO_BASE_URL',
];

/** What a release can be built without, and what comes of that. */
const LACKS = {
  QUILLORA_KEYSTORE: 'the release stays unsigned, and no store takes it',
  QUILLORA_GOOGLE_SERVICES_FILE: 'no push will reach this build (chat, events, codes)',
  EXPO_PUBLIC_PUSH_PROJECT_ID: 'no push reaches a phone on which somebody is signing up',
  EXPO_PUBLIC_PAYMENT_MERCHANT_CODE: 'no advertiser can pay',
  EXPO_PUBLIC_KEEPS_DRAFTS: 'merchants lose what they have typed of an event when Android closes the app',
};

/** Test builds name their addresses by other settings. */
function missingIn(environment: NodeJS.ProcessEnv, names: string[]): string[] {
  const isTest =
    environment.EXPO_PUBLIC_ENV_E2E_ISOLATION === 'true' ||
    /^(aws-)?test$/.test(environment.EXPO_PUBLIC_ENV_E2E_TARGET_ENV ?? '');
  return isTest ? [] : names.filter((name) => !environment[name]?.trim());
}

/** What a client lacks to reach its servers. */
export const missingServers = (environment: NodeJS.ProcessEnv): string[] => missingIn(environment, SERVERS);

/** What a client lacks to show all pictures. */
export const missingPictures = (environment: NodeJS.ProcessEnv): string[] =>
  missingIn(environment, PICTURES).filter((name) => !environment[name.replace('PRODUCTION', 'ENV')]?.trim());

/** What an Android release lacks beside that, by setting. */
export const lacksOfRelease = (environment: NodeJS.ProcessEnv): [setting: string, lack: string][] => {
  const missing = missingIn(environment, Object.keys(LACKS));
  return Object.entries(LACKS).filter(([name]) => missing.includes(name));
};

/** Whom a client names as running the service although no setting has said so. */
export const standInsIn = (environment: NodeJS.ProcessEnv): string[] =>
  Object.entries(STAND_INS)
    .map(([name, text]) => [`EXPO_PUBLIC_${name}`, text] as const)
    .filter(([name]) => !environment[name])
    .map(([name, text]) => `${name} (${text})`);
