import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { sameMember } from '@/core/records/member';
import { keyValue } from '@/platform/keyValue';
import { runtime } from '@/platform/runtime';
import { KEYS } from './keys';
import { inOrder, loadText } from './keyValueStore';
import type { Reader } from './storedShapes';

interface TextEntry {
  load(): Promise<string | null>;
  save(text: string): Promise<unknown>;
}

export interface SavedRecord<T, Absent> {
  save(value: T): Promise<void>;
  /** The stored value, `absent` when there is none, nothing when it can't be read. */
  load(): Promise<T | Absent | undefined>;
}

/** Another tab of the browser may have logged somebody else in, whose records these are by now. */
function saveOwnText(key: string, text: string): Promise<void> {
  // By its turn the member may have left.
  const memberId = readAtom(idState);
  return inOrder(key, async () => {
    const owner = runtime.native ? null : await loadText(KEYS.recordsOwner);
    if (owner === null || sameMember(owner, memberId)) await keyValue.set(key, text);
  });
}

/** A JSON value that may be lost without harm: failures are logged, never passed on. */
export function savedRecord<T, Absent>(
  key: string,
  read: Reader<T>,
  absent: Absent,
  failed: { save: string; load: string },
  entry: TextEntry = { load: () => loadText(key), save: (text) => saveOwnText(key, text) },
): SavedRecord<T, Absent> {
  return {
    async save(value) {
      try {
        await entry.save(JSON.stringify(value ?? null));
      } catch (error) {
        console.log(failed.save, error);
      }
    },
    async load() {
      try {
        const stored: unknown = JSON.parse((await entry.load()) ?? 'null');
        if (stored === null) return absent;
        const value = read(stored);
        if (value === null) console.log(failed.load, 'damaged');
        return value ?? undefined;
      } catch (error) {
        console.log(failed.load, error);
        return undefined;
      }
    },
  };
}
