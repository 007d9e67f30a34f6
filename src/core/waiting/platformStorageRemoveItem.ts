import type { EntryKey } from '../storage/entryKey';
import { removeKeys } from '../storage/keyValueStore';

export const platformStorageRemoveItem = (key: EntryKey): Promise<boolean> =>
  removeKeys([key]).then(
    () => true,
    () => false,
  );
