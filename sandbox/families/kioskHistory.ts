/*
 * Keeps the confirmed boards of each shop's kiosk and lets a merchant page through them, send a
 * revision and load one record as a draft. Seeding writes the past boards; after that the history,
 * revision and load endpoints work on what kioskRecordsOf gives for the asking member. A revision
 * adds a pending record and leaves the one it starts from as it is. The auto-draft endpoint stands
 * apart: it only fills texts for an event from the body it is sent and reads no records.
 */
import { isRow } from '../../src/core/values/read.ts';
import type { RevisedMenu } from '../../src/core/wire/rest/kioskHistory.ts';
import { createKioskRecords, type KeptRecord, keepKioskRecord, kioskRecordsOf } from '../records/kioskRecords.ts';
import { isPrice } from '../records/prices.ts';
import { type Family, ok, post, refuse, sentText } from '../server/family.ts';
import { BUSINESSES, type Business, menusOf } from '../town/businesses.ts';

const PAGE = 10;
const MONTH_MS = 30 * 86_400_000;

/** The bakery has been raising its prices every month for a year, the others have made one board. */
const MONTHS = { [BUSINESSES.bakery.ownerId]: 12 };

/**
 * Every month back takes 100 off today's price. At monthsAgo 11 a menu of 4500 stands at 3400, and
 * at 0 it has its present price. price and unitPrice are set together so that they agree.
 */
const boardIn = (shop: Business, monthsAgo: number) => ({
  businessName: shop.name,
  menuItems: menusOf(shop).map((menu) => {
    const price = menu.price - monthsAgo * 100;
    return { ...menu, menuId: menu.id, price, unitPrice: price };
  }),
});

/**
 * A revision may change names and prices only. The list must have the same length and the same ids
 * in the same places, because the endpoint later merges it by place; a reordered list would put
 * names and prices on the wrong menus.
 */
const isRevision = (sent: unknown, { kiosk }: KeptRecord): sent is RevisedMenu[] =>
  Array.isArray(sent) &&
  sent.length === kiosk.menuItems.length &&
  sent.every(
    (item, place) =>
      isRow(item) &&
      sentText(kiosk.menuItems[place]?.id) === sentText(item.id) &&
      sentText(item.name).trim() !== '' &&
      isPrice(item.unitPrice),
  );

export const family: Family = {
  seed(db) {
    createKioskRecords(db);
    for (const shop of Object.values<Business>(BUSINESSES)) {
      // Counts down so that the oldest board is kept first. The bakery runs from 11 to 0 and gets
      // twelve records; a shop not in MONTHS runs once, with 0.
      for (let monthsAgo = (MONTHS[shop.ownerId] ?? 1) - 1; monthsAgo >= 0; monthsAgo -= 1) {
        // The newest board is dated 30 days back rather than now, and the bakery's oldest 360 days
        // back.
        const createdAt = new Date(Date.now() - (monthsAgo + 1) * MONTH_MS).toISOString();
        keepKioskRecord(db, { ownerId: shop.ownerId, status: 'confirmed', kiosk: boardIn(shop, monthsAgo), createdAt });
      }
    }
  },
  endpoints: [
    post('merchant/kiosk-menu/history', ({ db, member, body }) => {
      // A missing, unreadable or negative offset starts at the first record.
      const offset = Math.max(0, Number(body.offset) || 0);
      const all = kioskRecordsOf(db, member?.mb_id);
      // With twelve records the first page answers nextOffset 10 and hasMore true, the second
      // holds two records and answers hasMore false.
      const nextOffset = offset + PAGE;
      const page = { nextOffset, hasMore: nextOffset < all.length, completeHistory: true };
      return ok({ ok: true, records: all.slice(offset, nextOffset), ...page });
    }),
    post('merchant/kiosk-menu/revision', ({ db, member, body }) => {
      const requestId = sentText(body.requestId);
      const records = kioskRecordsOf(db, member?.mb_id);
      // A request sent twice gets the draft of its first time. This comes before the other checks,
      // so a repeat adds no second record. Without a requestId nothing is looked up.
      const kept = requestId && records.find((one) => one.requestId === requestId);
      if (kept) return ok({ ok: true, record: { draftId: kept.draftId } });
      const record = records.find(({ draftId }) => draftId === body.draftId);
      if (!record) return refuse(404, { ok: false, code: 'NOT_FOUND' });
      if (record.version !== body.expectedVersion) return refuse(409, { ok: false, code: 'VERSION_CONFLICT' });
      if (!isRevision(body.menuItems, record)) return refuse(400, { ok: false, code: 'INVALID_LIST' });
      // Only these fields are taken from what was sent. Whatever else the rows carry is dropped,
      // and the kept menu supplies the rest.
      const revised = body.menuItems.map(({ name, unitPrice }) => ({ name: name.trim(), unitPrice, price: unitPrice }));
      const menuItems = record.kiosk.menuItems.map((menu, place) => ({ ...menu, ...revised[place] }));
      const kiosk = { ...record.kiosk, menuItems };
      const { draftId } = keepKioskRecord(db, { ownerId: record.ownerId, status: 'pending', kiosk, requestId });
      return ok({ ok: true, record: { draftId } });
    }),
    post('merchant/kiosk-draft/load', ({ db, member, body }) => {
      const asked = 'draftId' in body ? body.draftId : undefined;
      const record = kioskRecordsOf(db, member?.mb_id).find(({ draftId }) => draftId === asked);
      if (!record) return refuse(404, { ok: false, code: 'NOT_FOUND' });
      // The board's fields are lifted up beside the record's own; where both have a name, the
      // board's value wins.
      const { kiosk, ...draft } = record;
      return ok({ ok: true, draft: { ...draft, ...kiosk, analysisRunKey: '' } });
    }),
    post('event/auto-draft', ({ body }) => {
      const { name = '', unitPrice } = (body.hero_item ?? {}) as { name?: string; unitPrice?: number };
      const { businessName = '' } = (body.advertiser ?? {}) as { businessName?: string };
      // A price of 4500 reads as 4,500원; a missing or zero price leaves the text empty.
      const price = unitPrice ? `${unitPrice.toLocaleString('ko')}원` : '';
      const eventad_prefill = {
        title: `${businessName} ${name} 맛보기`,
        short_copy: `오늘은 ${name} 어떠세요?`,
        summary: `${businessName}의 대표 메뉴 ${name}, ${price}에 만나 보세요.`,
        benefit_text: '방문하시면 한 조각 더 드려요',
      };
      return ok({ ok: true, eventad_prefill });
    }),
  ],
};
