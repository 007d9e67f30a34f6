import { readFileSync } from 'node:fs';

/** Without these no member can log in, or chat. */
const SERVERS = ['EXPO_PUBLIC_PRODUCTION_API_URL', 'EXPO_PUBLIC_PRODUCTION_CHAT_URL'];

/** What a client lacks to reach its servers. Test builds name theirs by other settings. */
export function missingServers(environment: NodeJS.ProcessEnv): string[] {
  const isTest =
    environment.EXPO_PUBLIC_ENV_E2E_ISOLATION === 'true' ||
    /^(aws-)?test$/.test(environment.EXPO_PUBLIC_ENV_E2E_TARGET_ENV ?? '');
  return isTest ? [] : SERVERS.filter((name) => !environment[name]?.trim());
}

/** Whom a client names as running the service although no setting has said so. */
export const standInsIn = (environment: NodeJS.ProcessEnv): string[] =>
  ['company', 'website'].flatMap((file) =>
    [...readFileSync(`src/core/config/${file}.ts`, 'utf8').matchAll(/process\.env\.(\w+) \|\|\s+'(.+)'/g)]
      .filter(([, name = '']) => !environment[name])
      .map(([, name, text]) => `${name} (${text})`),
  );
