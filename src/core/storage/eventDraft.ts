import type { MemberId } from '@/core/records/member';
import { canonicalText } from '@/core/values/canonicalText';
import { isRow, type Row, readText } from '@/core/values/read';
import { draftDatabase } from '@/platform/draftDatabase';
import { type KeptPicture, keptPictures } from '@/platform/keptPictures';
import { EVENT_DRAFT_PREFIX } from './keys';
import { inOrder, loadJson, removeKeys, saveJson, storedKeys } from './keyValueStore';

/** A registration that isn't finished. Addresses of pictures die with the page or the phone's cache. */
interface StoredDraft {
  draft: Row;
  /** By the address that stands for each of them in the draft. */
  pictures: Record<string, KeptPicture>;
}

const store = draftDatabase ?? {
  get: <T>(key: string) => loadJson<T>(key),
  put: saveJson,
  remove: (key: string) => removeKeys([key]),
  keys: storedKeys,
};

/** Each registration has a place of its own: what is written in one tab never replaces what another one holds. */
const keyOf = (owner: MemberId, draftId = '') => `${EVENT_DRAFT_PREFIX}${owner}:${draftId}`;
const alone = <T>(owner: MemberId, work: () => Promise<T>) => inOrder(`draft:${owner}`, work);

async function keysOf(owner: MemberId): Promise<string[]> {
  // A draft whose first save is still under way counts too.
  await alone(owner, async () => {});
  return (await store.keys()).filter((key) => key.startsWith(keyOf(owner)));
}

const DIES = /^(blob|file|content|ph):/i;

/** A copy of plain data in which every text has gone through `change`. */
function mapTexts(value: unknown, change: (text: string) => string): unknown {
  if (typeof value === 'string') return change(value);
  if (Array.isArray(value)) return value.map((part) => mapTexts(part, change));
  if (!isRow(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, mapTexts(part, change)]));
}

function passingAddresses(value: unknown): Set<string> {
  const found = new Set<string>();
  mapTexts(value, (text) => {
    if (DIES.test(text)) found.add(text);
    return text;
  });
  return found;
}

/** Whether the value holds an address that the next start can't open. */
export const hasPassingAddress = (value: unknown): boolean => passingAddresses(value).size > 0;

/** Fails when a picture of the form can't be read; what else the parameters mention may be gone by now. */
async function keepPictures({ flowParams, ...form }: Row): Promise<StoredDraft['pictures']> {
  const needed = passingAddresses(form);
  const mentioned = passingAddresses(flowParams);
  const keep = async (uri: string) => [uri, await keptPictures.keep(uri)] as const;
  const own = await Promise.all([...needed].map(keep));
  const others = await Promise.allSettled([...mentioned].filter((uri) => !needed.has(uri)).map(keep));
  return Object.fromEntries([...own, ...others.flatMap((one) => (one.status === 'fulfilled' ? [one.value] : []))]);
}

const textOfRecord = ({ draft, pictures }: StoredDraft) =>
  canonicalText([draft, mapPictures(pictures, (kept) => (typeof kept === 'string' ? kept : kept.size))]);

const mapPictures = <T>(pictures: StoredDraft['pictures'], change: (kept: KeptPicture) => T) =>
  Object.fromEntries(Object.entries(pictures).map(([uri, kept]) => [uri, change(kept)]));

function removePictures(former: StoredDraft | null | undefined, now: StoredDraft['pictures'] = {}): void {
  const needed = new Set(Object.values(now));
  for (const kept of Object.values(former?.pictures ?? {})) if (!needed.has(kept)) keptPictures.remove(kept);
}

/**
 * Keeps the draft in the place of the registration's former one, with its pictures. It has been read back when this
 * ends; otherwise it fails, and the former one is still there.
 */
export const saveTempRewardMarketInfo = (owner: MemberId, draftId: string, given: object): Promise<void> =>
  alone(owner, async () => {
    const key = keyOf(owner, draftId);
    const draft = JSON.parse(JSON.stringify(given)) as Row;
    const record: StoredDraft = { draft, pictures: await keepPictures(draft) };
    const former = await store.get<StoredDraft>(key);
    try {
      await store.put(key, record);
      const kept = await store.get<StoredDraft>(key);
      if (!kept || textOfRecord(kept) !== textOfRecord(record)) throw new Error('DRAFT_READBACK_MISMATCH');
    } catch (error) {
      await (former ? store.put(key, former) : store.remove(key)).catch(() => {});
      throw error;
    }
    removePictures(former, record.pictures);
  });

const savedAt = ({ draft }: StoredDraft) => readText(draft, 'savedAt');

/**
 * The named draft of the member, or else the one that they saved last, with pictures that can be shown now; null when
 * there is none, it can't be read, or it was saved no later than `since`.
 */
export async function loadTempRewardMarketInfo(owner: MemberId, draftId?: string, since = ''): Promise<Row | null> {
  try {
    const keys = draftId ? [keyOf(owner, draftId)] : await keysOf(owner);
    const found = await alone(owner, () => Promise.all(keys.map((key) => store.get<StoredDraft>(key))));
    const [latest] = found.filter((one) => one != null).sort((one, other) => (savedAt(one) < savedAt(other) ? 1 : -1));
    if (!latest || (since && savedAt(latest) <= since)) return null;
    const { draft, pictures } = latest;
    const show = (text: string) => {
      const kept = pictures[text];
      return kept === undefined ? text : keptPictures.show(text, kept);
    };
    return mapTexts(draft, show) as Row;
  } catch {
    console.log('Load TempRewardMarketInfo Error');
    return null;
  }
}

const removeAt = (owner: MemberId, key: string): Promise<void> =>
  alone(owner, async () => {
    const former = await store.get<StoredDraft>(key).catch(() => null);
    await store.remove(key);
    removePictures(former);
  });

export const removeTempRewardMarketInfo = (owner: MemberId, draftId: string): Promise<void> =>
  removeAt(owner, keyOf(owner, draftId));

export async function removeAllDrafts(owner: MemberId): Promise<void> {
  await Promise.all((await keysOf(owner)).map((key) => removeAt(owner, key)));
}
