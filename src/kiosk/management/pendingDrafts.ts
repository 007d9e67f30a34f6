import { callServer } from '@/core/http/callServer';
import { type MemberId, sameMember } from '@/core/records/member';
import { loadText, parseOrForget, storedKeys } from '@/core/storage/keyValueStore';
import { isRow, readRows, readText, textOf } from '@/core/values/read';
import { type KioskRecord, readKioskRecord } from './kioskRecord';

const RUN_KEY = /^[\da-f]{8}-[\da-f]{4}-[1-5][\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/i;

/** An item of a menu is named by the reading that it came from and its place there. */
function runKeyOf(item: object): string | null {
  const id = readText(item, 'serverDraftId', 'id', 'menuId');
  return [id, id.replace(/-\d+$/, '')].find((key) => RUN_KEY.test(key)) ?? null;
}

/** Noted beside the app, by whatever reads the menus: the app itself stores none of them. */
export const PENDING_KIOSK_PREFIX = 'quillora:kiosk-pending:';

/** The readings of menus that were still under way for this member when the phone last heard of them. */
export async function observedOwnedPendingIds(ownerId: MemberId): Promise<string[]> {
  if (!Number.isSafeInteger(Number(ownerId)) || Number(ownerId) <= 0) return [];
  const keys = (await storedKeys()).filter((key) => key.startsWith(`${PENDING_KIOSK_PREFIX}${ownerId}:`));
  const noted = (await Promise.all(keys.map(loadText))).map((text) => parseOrForget(text));
  const own = noted.filter(
    (note) =>
      isRow(note) &&
      note.status === 'pending' &&
      (note.ownerUserId === undefined || textOf(note.ownerUserId) === textOf(ownerId)),
  );
  const runKeys = own.flatMap((note) => readRows(note, 'items').map(runKeyOf));
  return [...new Set(runKeys.filter((key) => key !== null))];
}

/** Those of them that the server has kept for the member. Fails when it won't say. */
export async function recoverOwnedPendingDrafts(myId: MemberId): Promise<KioskRecord[]> {
  const records: KioskRecord[] = [];
  for (const analysisRunKey of await observedOwnedPendingIds(myId)) {
    const asked = { myId, analysisRunKey };
    const reply = await callServer('merchant/kiosk-draft/load', asked);
    if (reply.is === 'unknown' && reply.lost) throw reply.failure;
    if (reply.is === 'refused' && reply.why === 'foreign') throw new Error('OWNER_READ_REQUIRED');
    const draft = reply.is === 'done' ? reply.said : null;
    const isOwn = sameMember(draft?.ownerId as MemberId, myId) && draft?.analysisRunKey === analysisRunKey;
    const record = isOwn ? readKioskRecord({ ...draft, draftId: analysisRunKey, kiosk: draft }) : null;
    if (record && record.menus.length > 0) records.push(record);
  }
  return records;
}
