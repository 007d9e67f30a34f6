import { draftDatabase } from '@/platform/draftDatabase';
import { KEYS } from './keys';
import { inOrder, loadJson, removeKeys, saveJson } from './keyValueStore';

/** The registration that the advertiser put aside; its fields are the funnel's. One per phone. */
export interface TempRewardMarketInfo {
  flowParams?: Record<string, unknown> | null;
  [field: string]: unknown;
}

const KEY = KEYS.eventDraft;
const QUEUE = `draft:${KEY}`;

/** A failure is passed on: the advertiser must hear that the draft wasn't kept. */
export async function saveTempRewardMarketInfo(draft: TempRewardMarketInfo): Promise<true> {
  const database = draftDatabase;
  if (database) await inOrder(QUEUE, () => database.put(KEY, draft));
  else await saveJson(KEY, draft);
  return true;
}

export async function loadTempRewardMarketInfo(): Promise<TempRewardMarketInfo | null> {
  const database = draftDatabase;
  try {
    const draft = database && (await inOrder(QUEUE, () => database.get<TempRewardMarketInfo>(KEY)));
    return draft ?? (await loadJson<TempRewardMarketInfo>(KEY));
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
