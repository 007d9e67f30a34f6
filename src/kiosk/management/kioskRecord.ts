import { formatCreatedRecordTime } from '@/core/values/createdTime';
import { firstPresent, isRow, readNumber, readRecord, readRows, readText, textOf } from '@/core/values/read';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { readMenuPrice } from '@/menu/menuPrice';

export interface RecordedMenu {
  id: string;
  name: string;
  /** Whole won; 0 while it isn't known. */
  unitPrice: number;
  /** Where its photo is kept; empty without one. */
  photo: string;
}

/** One state of the merchant's order board, as the server has kept it. */
export interface KioskRecord {
  draftId: SourceDraftId;
  version: number;
  businessName: string;
  /** When it was made, and what became of it. */
  about: string;
  createdAt: string;
  menus: RecordedMenu[];
}

const STATUS: Record<string, string | undefined> = {
  pending: '검수 대기',
  pending_review: '검수 대기',
  confirmed: '확인 완료',
  advertiser_confirmed: '확인 완료',
};

export const readRecordedMenus = (board: unknown): RecordedMenu[] =>
  readRows(board, 'menuItems', 'items').map((row) => ({
    id: readText(row, 'id', 'menuId'),
    name: readText(row, 'name'),
    unitPrice: readMenuPrice(firstPresent(row, 'unitPrice', 'price')) ?? 0,
    photo: readText(row, 'imageKey', 'imageUrl', 'imageUri'),
  }));

/** Null for a row by which no record could be opened. */
export function readKioskRecord(row: unknown): KioskRecord | null {
  if (!isRow(row) || !textOf(row.draftId)) return null;
  const board = readRecord(row, 'kiosk');
  const status = readText(row, 'status');
  const createdAt = formatCreatedRecordTime(row);
  return {
    draftId: row.draftId as SourceDraftId,
    version: readNumber(row, 'version') ?? 0,
    businessName: readText(board, 'businessName') || '주문판 초안',
    about: [createdAt, STATUS[status] ?? status].filter(Boolean).join(' · '),
    createdAt,
    menus: readRecordedMenus(board),
  };
}
