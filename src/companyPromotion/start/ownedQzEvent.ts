import { serverEnvironment } from '@/core/config/abilities';
import type { MemberId } from '@/core/records/member';
import { firstPresent, isRow, type Row, readRecord, readRows, readText, textOf } from '@/core/values/read';
import { eventManagementStatus, readEventReview } from '@/event/reviewStatus';
import { QZ_COMPANY_TITLE_OPTIONS } from '../company/companyTitles';
import { QZ_PC_DIRECT_TRADE } from '../company/directTrade';

/** "QZ" as a word of its own; Korean may follow at once. */
const NAMES_FIRM = /(?<![a-z\d_])qz(?![a-z\d_])/i;

const PREPARED_TITLES: readonly string[] = [
  QZ_PC_DIRECT_TRADE.title,
  ...QZ_COMPANY_TITLE_OPTIONS.map(({ title }) => title),
];

/** None of the prepared titles names the firm, and the advertiser may write another: the topic tells it then. */
function isFirmPromotion(row: Row): boolean {
  const title = readText(row, 'rm_title', 'title', 'rm_name');
  return (
    NAMES_FIRM.test(title) ||
    PREPARED_TITLES.includes(title.trim()) ||
    readText(row, 'rm_name').trim() === QZ_PC_DIRECT_TRADE.topic
  );
}

const isApproved = (row: Row) => eventManagementStatus(readEventReview(row)).key === 'approved';

/** The number of the computer firm's one approved event among the member's own. Fails with a code. */
export function selectOwnedQzApprovedEvent(rows: unknown, ownerId: MemberId | null | undefined): string {
  if (!ownerId || !Array.isArray(rows)) throw new Error('OWNED_EVENT_LIST_INVALID');
  const [event, another] = rows.filter(isRow).filter((row) => isApproved(row) && isFirmPromotion(row));
  if (!event) throw new Error('QZ_APPROVED_EVENT_NOT_FOUND');
  if (another) throw new Error('QZ_APPROVED_EVENT_AMBIGUOUS');
  const id = textOf(firstPresent(event, 'rm_id', 'rmId'));
  if (!/^[1-9]\d*$/.test(id)) throw new Error('QZ_APPROVED_EVENT_ID_REQUIRED');
  const owner = textOf(firstPresent(event, 'ownerId', 'mb_id', 'userId'));
  if (owner && owner !== textOf(ownerId)) throw new Error('QZ_EVENT_OWNER_MISMATCH');
  return id;
}

const MOST_MENUS = 30;

/** The order board that the server restored for that event. Fails with a code unless it is this member's, and whole. */
export function verifiedQzApprovedBoard(restored: Row | null, ownerId: MemberId, eventId: string): Row {
  const board = readRecord(restored, 'kiosk');
  const isProven = restored?.environment === serverEnvironment;
  if (!isProven || !board || textOf(board.ownerId) !== textOf(ownerId) || !board.draftId) {
    throw new Error('QZ_APPROVED_BOARD_UNVERIFIED');
  }
  if (board.recoveryEventId && textOf(board.recoveryEventId) !== eventId) {
    throw new Error('QZ_APPROVED_BOARD_EVENT_MISMATCH');
  }
  const ids = readRows(board, 'items').map((item) => textOf(firstPresent(item, 'menuId', 'id')));
  if (ids.length < 1 || ids.length > MOST_MENUS) throw new Error('QZ_APPROVED_BOARD_MENU_REQUIRED');
  const areDistinct = ids.every(Boolean) && new Set(ids).size === ids.length;
  if (!areDistinct || !ids.includes(textOf(board.representativeMenuId))) {
    throw new Error('QZ_APPROVED_BOARD_MENU_IDS_INVALID');
  }
  return board;
}
