/*
 * Keeps two login tokens as separate secrets, through a shared saver and a shared loader that log
 * under the caller's message. Saving throws a failure again after logging it; loading and removing
 * only log it.
 */
import { KEYS, SECRETS } from './keys';
import { removeItem } from './keyValueStore';
import { loadSecret, saveSecret } from './secrets';

async function save(name: string, token: string | null | undefined, failure: string): Promise<void> {
  try {
    await saveSecret(name, token);
  } catch (error) {
    console.log(failure, error);
    throw error;
  }
}

async function load(name: string, failure: string): Promise<string | undefined> {
  try {
    // Null and an empty text both become undefined, the same answer as after a failure.
    return (await loadSecret(name)) || undefined;
  } catch (error) {
    console.log(failure, error);
    return undefined;
  }
}

/** Both savers pass a failure on: a login whose tokens were not kept must not look finished. */
export async function saveToken(token: string | null | undefined): Promise<true> {
  await save(SECRETS.token, token, 'save Token Error');
  // Comes after the save: when that throws, the outdated entries are still there.
  await Promise.all(KEYS.outdatedTokens.map(removeItem));
  return true;
}

export const saveRefreshToken = (token: string | null | undefined) =>
  save(SECRETS.refreshToken, token, 'save RefreshToken Error');

export const loadToken = () => load(SECRETS.token, 'load Token Error');

export const loadRefreshToken = () => load(SECRETS.refreshToken, 'load refreshToken Error');

export async function removeToken(): Promise<void> {
  try {
    // An empty text deletes the item; the refresh token stays.
    await saveSecret(SECRETS.token, '');
  } catch (error) {
    console.log('Remove Token Error', error);
  }
}
