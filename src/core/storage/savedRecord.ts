import { type EntryKey, ownKey } from './entryKey';
import { loadText, saveText } from './keyValueStore';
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

const entryAt = (keyNow: () => EntryKey): TextEntry => ({
  load: () => loadText(keyNow()),
  save: (text) => saveText(keyNow(), text),
});

/** A JSON value that may be lost without harm: failures are logged, never passed on. */
export function recordAt<T, Absent>(
  entry: TextEntry,
  read: Reader<T>,
  absent: Absent,
  failed: { save: string; load: string },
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

type Rest<T, Absent> = [read: Reader<T>, absent: Absent, failed: { save: string; load: string }];

/** A record of the member who is logged in. */
export const savedRecord = <T, Absent>(name: string, ...rest: Rest<T, Absent>) =>
  recordAt(
    entryAt(() => ownKey(name)),
    ...rest,
  );

/** A record of this device, whoever is logged in. */
export const deviceRecord = <T, Absent>(key: EntryKey, ...rest: Rest<T, Absent>) =>
  recordAt(
    entryAt(() => key),
    ...rest,
  );
