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

/** Whom a client names as running the service although no setting has said so. */
export const standInsIn = (environment: NodeJS.ProcessEnv): string[] =>
  Object.entries(STAND_INS)
    .map(([name, text]) => [`EXPO_PUBLIC_${name}`, text] as const)
    .filter(([name]) => !environment[name])
    .map(([name, text]) => `${name} (${text})`);
