import { ownKey } from '@/core/storage/entryKey';
import { loadJson, removeKeys, saveJson } from '@/core/storage/keyValueStore';
import { type AdvertiserSession, normalizeAdvertiserSession } from '@/core/wire/rest/advertiserStanding';

const entry = () => ownKey('QUILLORA_ADVERTISER_SESSION_V1');

export async function saveAdvertiserSession(answer: unknown): Promise<AdvertiserSession> {
  const session = normalizeAdvertiserSession(answer);
  await saveJson(entry(), session);
  return session;
}

/** What the server said last; null when it never did. */
export async function loadAdvertiserSession(): Promise<AdvertiserSession | null> {
  const stored = await loadJson(entry()).catch(() => null);
  return stored === null ? null : normalizeAdvertiserSession(stored);
}

export const clearAdvertiserSession = () => removeKeys([entry()]);
