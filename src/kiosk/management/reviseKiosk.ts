import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { type MemberId, sameMember } from '@/core/records/member';
import { textOf } from '@/core/values/read';
import type { RevisedMenu } from '@/core/wire/rest/kioskHistory';
import { type KioskRecord, type RecordedMenu, readRecordedMenus } from './kioskRecord';

/** A menu while its name and its price are being corrected. */
export interface MenuRow {
  id: string;
  name: string;
  /** Whole won; null once it was emptied. */
  price: number | null;
}

export const rowsOf = ({ menus }: KioskRecord): MenuRow[] =>
  menus.map(({ id, name, unitPrice }) => ({ id, name, price: unitPrice }));

/** The corrected menus once all of them can be sold; until then what is missing, as the merchant is told. */
export function revisedMenus(rows: readonly MenuRow[]): RevisedMenu[] | string {
  const menus: RevisedMenu[] = [];
  for (const { id, name, price } of rows) {
    if (!name.trim()) return '메뉴명을 모두 적어 주세요.';
    if (price === null) return '가격을 모두 적어 주세요. 무료라면 0을 적어 주세요.';
    menus.push({ id, name: name.trim(), unitPrice: price });
  }
  return menus;
}

/** The same text for menus that are sold alike, whatever they look like. */
export const saleTextOf = (menus: readonly Pick<KioskMenuItem, 'id' | 'name' | 'unitPrice'>[]) =>
  JSON.stringify(menus.map(({ id, name, unitPrice }) => [id, name, unitPrice]));

const photoTextOf = (menus: readonly RecordedMenu[]) => JSON.stringify(menus.map(({ id, photo }) => [id, photo]));

/**
 * Keeps the corrected menus as a new record beside the old one, and makes sure that it can be read again. Whoever tries
 * once more gives the same `requestId`: the server may have kept them, and only its answer got lost. Answers the new
 * record's number.
 */
export async function reviseKiosk(record: KioskRecord, menuItems: RevisedMenu[], requestId: string): Promise<string> {
  const myId = readAtom(idState);
  const { draftId, version: expectedVersion } = record;
  const revision = { myId, requestId, draftId, expectedVersion, menuItems };
  const newId = saidOrFail(await callServer('merchant/kiosk-menu/revision', revision), 'SAVE_FAILED');

  const readBack = await callServer('merchant/kiosk-draft/load', { myId, draftId: newId });
  const draft = saidOrFail(readBack, 'SAVE_READBACK_FAILED');
  const kept = readRecordedMenus(draft);
  const isSame =
    sameMember(draft.ownerId as MemberId, myId) &&
    textOf(draft.draftId) === textOf(newId) &&
    saleTextOf(kept) === saleTextOf(menuItems);
  if (!isSame) throw new Error('SAVE_READBACK_FAILED');
  if (photoTextOf(kept) !== photoTextOf(record.menus)) throw new Error('PHOTO_PRESERVATION_FAILED');
  return textOf(newId);
}
