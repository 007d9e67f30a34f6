import { inOrder } from '@/core/inOrder';
import { canonicalText } from '@/core/values/canonicalText';
import { isRow, type Row, readRecord } from '@/core/values/read';
import { draftDatabase } from '@/platform/draftDatabase';
import { type KeptPicture, keptPictures } from '@/platform/keptPictures';
import { lockAcrossTabs } from '@/platform/otherTabs';
import type { EntryKey } from './entryKey';
import { loadText, parseOrForget, removeKeys, saveJson, storedKeys } from './keyValueStore';

type Pictures = Record<string, KeptPicture>;

interface Version {
  draft: Row;
  /** By the address that stands for each of them in the draft. */
  pictures: Pictures;
}

/** Unfinished work with its pictures, whose addresses die with the page or the phone's cache. */
export interface DraftRecord extends Version {
  /** As its member has expressly saved it. The draft itself goes on with each pause in the typing. */
  asSaved?: Version;
}

const store = draftDatabase ?? {
  get: async (key: EntryKey) => parseOrForget(await loadText(key)),
  put: saveJson,
  remove: (key: EntryKey) => removeKeys([key]),
  keys: storedKeys,
};

function versionOf(stored: unknown): Version | null {
  const draft = readRecord(stored, 'draft');
  return draft && { draft, pictures: (readRecord(stored, 'pictures') ?? {}) as Pictures };
}

/** Null when there is none, or nothing that can be read. */
export async function getDraftRecord(key: EntryKey): Promise<DraftRecord | null> {
  const stored = await store.get(key);
  const asSaved = versionOf(readRecord(stored, 'asSaved'));
  const version = versionOf(stored);
  return version && { ...version, ...(asSaved && { asSaved }) };
}

const DIES = /^(blob|file|content|ph):/i;

/** A copy of plain data in which every text has gone through `change`. */
function mapTexts(value: unknown, change: (text: string) => string): unknown {
  if (typeof value === 'string') return change(value);
  if (Array.isArray(value)) return value.map((part) => mapTexts(part, change));
  if (!isRow(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, mapTexts(part, change)]));
}

/** The addresses in the value that the next start can't open. */
export function passingAddresses(value: unknown): Set<string> {
  const found = new Set<string>();
  mapTexts(value, (text) => {
    if (DIES.test(text)) found.add(text);
    return text;
  });
  return found;
}

const keep = async (uri: string) => [uri, await keptPictures.keep(uri)] as const;

/** Fails when one of them can't be read any more. */
export const keepPictures = async (uris: Iterable<string>): Promise<Pictures> =>
  Object.fromEntries(await Promise.all([...uris].map(keep)));

/** The same for pictures that may be gone by now. */
export async function keepReadablePictures(uris: Iterable<string>): Promise<Pictures> {
  const kept = await Promise.allSettled([...uris].map(keep));
  return Object.fromEntries(kept.flatMap((one) => (one.status === 'fulfilled' ? [one.value] : [])));
}

const mapPictures = <T>(pictures: Pictures, change: (kept: KeptPicture) => T) =>
  Object.fromEntries(Object.entries(pictures).map(([uri, kept]) => [uri, change(kept)]));

const textOfRecord = ({ draft, pictures }: DraftRecord) =>
  canonicalText([draft, mapPictures(pictures, (kept) => (typeof kept === 'string' ? kept : kept.size))]);

/**
 * Deletes the pictures that nothing stored speaks of. A draft that goes leaves its own: another draft or an open page may
 * show the same ones. So this is for the start, when no page holds any yet, and for a member who leaves the service.
 */
export async function clearPictures(): Promise<void> {
  const names = keptPictures.names();
  if (names.length === 0) return;
  const texts = await Promise.all((await storedKeys()).map(loadText));
  for (const name of names) if (!texts.some((text) => text?.includes(name))) keptPictures.remove(name);
}

/**
 * Puts the record in the place of the former one. It has been read back when this ends; otherwise it fails, with
 * `mismatch` where something else came back, and the former one is still there.
 */
export async function putDraftRecord(key: EntryKey, version: Version, mismatch: string): Promise<void> {
  const former = await getDraftRecord(key);
  const record: DraftRecord = { ...(former?.asSaved && { asSaved: former.asSaved }), ...version };
  try {
    await store.put(key, record);
    const kept = await getDraftRecord(key);
    if (!kept || textOfRecord(kept) !== textOfRecord(record)) throw new Error(mismatch);
  } catch (error) {
    await (former ? store.put(key, former) : store.remove(key)).catch(() => {});
    throw error;
  }
}

/** Keeps the draft as it is now, whatever becomes of it later. */
export async function markDraftSaved(key: EntryKey): Promise<void> {
  const former = await getDraftRecord(key);
  if (!former) return;
  const { draft, pictures } = former;
  await store.put(key, { draft, pictures, asSaved: { draft, pictures } });
}

/**
 * Throws away what came after the member's own save, and adds `changes` to what is left. Without such a save nothing is.
 */
export async function giveUpDraftRecord(key: EntryKey, changes: Row = {}): Promise<void> {
  const former = await getDraftRecord(key);
  // Older drafts only say that they were saved.
  const saved = former?.asSaved ?? (former?.draft.isPutAside === true ? former : null);
  if (!saved) return removeDraftRecord(key);
  await store.put(key, { draft: { ...saved.draft, ...changes }, pictures: saved.pictures, asSaved: saved });
}

export const removeDraftRecord = (key: EntryKey): Promise<void> => store.remove(key);

export const draftRecordKeys = async (prefix: EntryKey): Promise<EntryKey[]> =>
  ((await store.keys()) as EntryKey[]).filter((key) => key.startsWith(prefix));

/** The draft with pictures that can be shown now. */
export function shownDraft({ draft, pictures }: DraftRecord): Row {
  const show = (text: string) => {
    const kept = pictures[text];
    return kept === undefined ? text : keptPictures.show(text, kept);
  };
  return mapTexts(draft, show) as Row;
}

/**
 * Also among the tabs of a browser: what another one keeps between a write and its reading back would pass for a failure,
 * and both would be lost. Not in the line of the key itself: on a phone the entry waits there for its own turn.
 */
export const alone = <T>(key: string | number, work: () => Promise<T>) =>
  inOrder(`draft:${key}`, () => lockAcrossTabs(`draft-${key}`, work));

async function putDraft(key: EntryKey, draft: object, mismatch: string): Promise<void> {
  const plain = JSON.parse(JSON.stringify(draft)) as Row;
  const pictures = await keepReadablePictures(passingAddresses(plain));
  await putDraftRecord(key, { draft: plain, pictures }, mismatch);
}

/** Puts the draft in the place of the former one, with those of its pictures that can still be read. */
export const keepDraftRecord = (key: EntryKey, draft: object, mismatch: string): Promise<void> =>
  alone(key, () => putDraft(key, draft, mismatch));

/** The same for what `change` makes of the former one, in one step, so that two changes at once both count. */
export const changeDraft = <Draft extends object>(
  key: EntryKey,
  change: (former: Row | null) => Draft,
  mismatch: string,
): Promise<Draft> =>
  alone(key, async () => {
    const former = await getDraftRecord(key).catch(() => null);
    const draft = change(former && shownDraft(former));
    await putDraft(key, draft, mismatch);
    return draft;
  });

/** With pictures that can be shown now; null when there is none. */
export async function findDraft(key: EntryKey): Promise<Row | null> {
  const record = await alone(key, () => getDraftRecord(key));
  return record ? shownDraft(record) : null;
}

export const dropDraft = (key: EntryKey): Promise<void> => alone(key, () => removeDraftRecord(key));
