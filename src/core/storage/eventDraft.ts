import type { Row } from '@/core/values/read';
import { draftDatabase } from '@/platform/draftDatabase';
import { KEYS } from './keys';
import { inOrder, loadJson, removeKeys, saveJson } from './keyValueStore';

const KEY = KEYS.eventDraft;
const QUEUE = `draft:${KEY}`;

/**
 * Keeps the registration that the advertiser put aside, one per phone.
 * A failure is passed on: the advertiser must hear that the draft wasn't kept.
 */
export async function saveTempRewardMarketInfo(draft: object): Promise<true> {
  const database = draftDatabase;
  if (database) await inOrder(QUEUE, () => database.put(KEY, draft));
  else await saveJson(KEY, draft);
  return true;
}

export async function loadTempRewardMarketInfo(): Promise<Row | null> {
  const database = draftDatabase;
  try {
    const draft = database && (await inOrder(QUEUE, () => database.get<Row>(KEY)));
    return draft ?? (await loadJson<Row>(KEY));
  } catch {
    console.log('Load TempRewardMarketInfo Error');
    return null;
  }
}

/** Both places: a copy left in one of them would come back as the member's draft. */
export async function removeTempRewardMarketInfo(): Promise<void> {
  const database = draftDatabase;
  await Promise.all([database && inOrder(QUEUE, () => database.remove(KEY)), removeKeys([KEY])]);
}
