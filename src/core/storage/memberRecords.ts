import type { MemberId } from '@/core/records/member';
import { tabMemory } from '@/platform/tabMemory';
import { clearPictures, draftRecordKeys, removeDraftRecord } from './draftRecords';
import { ownKey } from './entryKey';
import { removeKeys, storedKeys } from './keyValueStore';
import { forgetLogin } from './lastLogin';
import { removeOwnSecrets } from './secrets';

/** Removes all that this device holds of a member, whoever is logged in by now. Fails when something is left. */
export async function removeAllItem(memberId: MemberId): Promise<void> {
  const prefix = ownKey('', memberId);
  const isTheirs = (key: string) => key.startsWith(prefix);
  // What is still being saved counts too.
  await storedKeys();
  // In a browser they lie apart from the other entries.
  await Promise.all((await draftRecordKeys(prefix)).map(removeDraftRecord));
  await removeKeys((await storedKeys()).filter(isTheirs));
  for (const key of tabMemory.keys().filter(isTheirs)) tabMemory.forget(key);
  await removeOwnSecrets(memberId);
  await forgetLogin(memberId);
  // Last, for a file that can't be deleted must keep no secret alive.
  await clearPictures();
}
