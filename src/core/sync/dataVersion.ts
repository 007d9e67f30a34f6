import { deviceKey } from '@/core/storage/entryKey';
import { SYNC_KEYS } from '@/core/storage/keys';
import { platformStorageGetItem, platformStorageSetItem, platformStorageSetJson } from '@/core/storage/platformStorage';
import { messageOf } from '@/core/values/messageOf';
import { watchOtherTabs } from '@/platform/otherTabs';

/** A change of the events or of a registration, as it is announced. */
export interface DataVersionMeta {
  version: string;
  at: string;
  type?: 'registration_progress' | 'election_draft' | 'event_registered';
  screen?: string;
  reason?: string;
  rmId?: string | number;
  election?: boolean;
}

/** What a browser says of a change that another tab has made. */
export interface TabNotice {
  version: string | null;
  source: 'web_storage';
  key: string;
}

type Listener = (notice: DataVersionMeta | TabNotice) => void;

const listeners = new Set<Listener>();

export function subscribeRewardMarketSync(listener: Listener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function notify(notice: DataVersionMeta | TabNotice): void {
  for (const listener of listeners) {
    try {
      listener(notice);
    } catch (error) {
      console.warn('[WEB_APP_SYNC][emit]', messageOf(error));
    }
  }
}

export const readRewardMarketDataVersion = async () => (await platformStorageGetItem(SYNC_KEYS.dataVersion)) || '0';

/** Makes the reward-market lists load again, here and in other tabs. */
export async function publishRewardMarketDataChange(fields: Partial<DataVersionMeta> = {}): Promise<DataVersionMeta> {
  const now = Date.now();
  const version = String(now);
  const meta: DataVersionMeta = { version, at: new Date(now).toISOString(), ...fields };
  await platformStorageSetItem(SYNC_KEYS.dataVersion, version);
  await platformStorageSetJson(deviceKey(`${SYNC_KEYS.dataVersion}:meta`), meta);
  console.log('[WEB_APP_SYNC][publish]', meta);
  notify(meta);
  return meta;
}

/** Another tab may run an older or newer build, whose keys carry another version. */
const ANY_SYNC_KEY = 'quillora:sync:';

export const attachWebStorageSyncListener = () =>
  watchOtherTabs((key, version) => {
    if (key.startsWith(ANY_SYNC_KEY)) notify({ version, source: 'web_storage', key });
  });
