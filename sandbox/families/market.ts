/*
 * Answers the market: the home list, the open list of live events, the small shops nearby, a
 * member's favourites and the pictures of events. Stored events come from the records and are
 * turned into the row each list expects, by listRow, liveRow or shopRecord. The first two lists
 * add their sold-out menus through soldOutOf. Shops come from the fixed SHOPS list and are joined
 * with an event where one is found. Seeding must run before the endpoints, since favourites live
 * in a table made there.
 */
import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import type { LiveEventRow, RewardMarketEventRow } from '../../src/core/wire/rest/eventRow.ts';
import type { NearbyShopRow } from '../../src/core/wire/rest/shopRow.ts';
import { menuOf } from '../records/eventMenus.ts';
import { listRow } from '../records/eventRow.ts';
import { asPayable } from '../records/eventRules.ts';
import {
  eventFor,
  favourites,
  isRewarded,
  PICTURES,
  pictureByName,
  pictureUrls,
  type StoredEvent,
  seedEvents,
} from '../records/events.ts';
import { eventsAround, findShopEvents, marketEvents } from '../records/marketEvents.ts';
import { metresBetween, type Point, pointOf } from '../records/places.ts';
import { commissionPromotion } from '../records/promotions.ts';
import { type Family, ok, openFile, openGet, post, refuse, sentText } from '../server/family.ts';
import { BUSINESSES } from '../town/businesses.ts';
import { SHOPS } from '../town/shops.ts';

const REGISTER_DATE = '2026-06-30';

/**
 * Made to be spread into a row: with nothing sold out it gives an empty object, so the row has no
 * menuItems at all rather than an empty list. Only a quantity of exactly 0 counts; a menu without
 * a quantity is not sold out.
 */
function soldOutOf(db: DatabaseSync, event: StoredEvent): Pick<RewardMarketEventRow, 'menuItems'> {
  const menuItems = menuOf(db, event).filter(({ qtyAvailable }) => qtyAvailable === 0);
  return menuItems.length > 0 ? { menuItems } : {};
}

/** The same event as the open list names its fields. */
function liveRow(db: DatabaseSync, event: StoredEvent, origin: string): LiveEventRow {
  // The first picture also serves as the thumbnail, which stays undefined for an event without
  // pictures.
  const imageUrls = pictureUrls(event, origin);
  return {
    rmId: event.rmId,
    title: event.title,
    brand: event.businessName,
    productName: event.productName,
    originPrice: event.originPrice,
    salePrice: event.salePrice,
    rm_promotion_label: event.promotionLabel,
    benefitAudienceLimit: event.audienceLimit,
    isExceptProduct: event.isExceptProduct,
    period: `${event.startDate} ~ ${event.endDate}`,
    incentive: event.rewardPoint > 0 ? `+${event.rewardPoint}P` : '',
    eventKind: event.communityType ? 'community' : 'commerce',
    communityType: event.communityType,
    imageUrls,
    imageDisclosures: event.imageDisclosures,
    thumbnailUrl: imageUrls[0],
    address: event.adress,
    latitude: event.latitude,
    longitude: event.longitude,
    locationShowRange: event.locationShowRange,
    radiusKm: event.radiusKm,
    ...soldOutOf(db, event),
    isDbApproved: true,
    isLive: true,
    approvalStatus: 'approved',
    approvedAt: event.approvedAt,
    createdAt: event.registeredAt,
    ...(event.candidate && { election_mode: 1, rm_submit_source: event.candidate.source }),
  };
}

/** A shop as the public register answers, measured from where the member asks. */
function shopRecord(
  shop: (typeof SHOPS)[number],
  found: StoredEvent | undefined,
  from: Point | null,
  db: DatabaseSync,
  memberId = 0,
): NearbyShopRow {
  const { trade } = shop;
  // Everything about the event below is read from what asPayable gives for this member, not from
  // the stored event. A visitor who isn't signed in counts as member 0.
  const event = found && asPayable(db, memberId, found);
  // False without an event too, since undefined never equals a member's number.
  const isOwn = event?.ownerId === memberId;
  // Null when the asker's point is unknown. The checks below compare with null because 0 metres is
  // a real distance. A shop 1000 metres away gets a route of 1300 metres, walked at 1.1 metres a
  // second in about 1182 seconds; from 1500 metres on, no route is given.
  const metres = from && metresBetween(from, shop);
  return {
    shopId: shop.id,
    source: 'semas_api',
    sourceBusinessId: shop.id,
    sourceName: '소상공인시장진흥공단 상가(상권)정보',
    sourceUpdatedAt: REGISTER_DATE,
    businessName: shop.name,
    canonicalCategory: trade.category,
    industryMajorCode: trade.major[0],
    industryMajorName: trade.major[1],
    industryMiddleCode: trade.middle[0],
    industryMiddleName: trade.middle[1],
    industryMinorCode: trade.minor[0],
    industryMinorName: trade.minor[1],
    roadAddress: shop.roadAddress,
    cityName: shop.province,
    districtName: shop.district,
    legalDongName: shop.town,
    phone: shop.phone,
    createdAt: shop.listedOn,
    viewCount: shop.views,
    localCurrencyRate: shop.localCurrencyRate,
    hasLocalCurrency: shop.localCurrencyRate > 0,
    latitude: shop.latitude,
    longitude: shop.longitude,
    ...(metres !== null && { airDistanceMeters: metres }),
    // Streets are about a third longer than the way through the air.
    ...(metres !== null && metres < 1500 && { routeDistanceM: metres * 1.3, routeDurationSec: (metres * 1.3) / 1.1 }),
    ...(shop.hours && { openHour: shop.hours[0], closeHour: shop.hours[1] }),
    ...(event && {
      isRegistered: true,
      registeredRmId: event.rmId,
      originPrice: event.originPrice,
      salePrice: event.salePrice,
      endDate: event.endDate,
      menus: menuOf(db, event).map(({ name }) => name),
      rm_state: event.state,
      // Owners aren't paid for their own.
      reward_enabled: !isOwn && event.rewardPoint > 0,
      reward_type: event.rewardType,
      reward_point: event.rewardPoint,
      isRecvPoint: isRewarded(db, memberId, event.rmId),
      isMyAd: isOwn,
      takesChat: !isOwn && (event.isInquireChat || event.aiChatbotPaid === true),
    }),
  };
}

/**
 * Searches in one of two ways. Nationwide goes by the words of the region hint and ignores the
 * radius; otherwise only the distance counts, and without a point no shop is found.
 */
function findShops(from: Point | null, radiusKm: number, nationwide: boolean, regionHint: string) {
  // 전국 means the whole country and narrows nothing, so it is dropped. With no words left every
  // shop matches, because a check over an empty list holds.
  const words = regionHint.split(/\s+/).filter((word) => word && word !== '전국');
  const near = SHOPS.filter((shop) =>
    nationwide
      ? words.every((word) => shop.roadAddress.includes(word) || shop.town === word)
      : from !== null && metresBetween(from, shop) <= radiusKm * 1000,
  );
  // Nearest first if there is a point to measure from, else in the order of SHOPS. The order
  // matters because the caller cuts the list at its limit, and the farthest shops should be the
  // ones to go.
  return from ? near.toSorted((a, b) => metresBetween(from, a) - metresBetween(from, b)) : near;
}

/** The other owners can be written to, but nobody knows their passwords. */
function seedOwners(db: DatabaseSync): void {
  // A member who already has this mb_id is left as is, name and password included.
  const add = db.prepare(
    'INSERT OR IGNORE INTO member (mb_id, mb_phonenumber, mb_name, mb_nick, password) VALUES (?, ?, ?, ?, ?)',
  );
  for (const { ownerId, owner, name } of Object.values(BUSINESSES)) {
    // The phone number ends in the owner's id, so no two owners share one.
    add.run(ownerId, `0102000${ownerId}`, owner, name, randomUUID());
  }
}

export const family: Family = {
  // The favourite table is created without a check for an older one, so this runs once for a
  // database. Its key over both columns allows a member one row for each event.
  seed(db) {
    seedEvents(db);
    seedOwners(db);
    db.exec('CREATE TABLE favourite (mb_id INTEGER, rm_id INTEGER, PRIMARY KEY (mb_id, rm_id))');
  },
  endpoints: [
    post('loadHomeEventList', ({ body, db, member, origin }) => {
      // A missing or zero radius is passed on as undefined, which leaves the choice to
      // eventsAround. Visitors who aren't signed in get an empty list of favourites.
      return ok({
        eventList: eventsAround(db, body, Number(body.radiusKm) || undefined).map((event) => ({
          ...listRow(event, origin),
          ...soldOutOf(db, event),
        })),
        favorEventIDList: member ? favourites(db, member.mb_id) : [],
        hotEventList: [],
      });
    }),
    openGet('reward-market/live-events', ({ query, db, origin }) => {
      // Only the kind community narrows the list; any other value, or none, lets all events
      // through. The limit, 10 by default, is applied after this, so it counts matching events
      // only.
      const events = marketEvents(db).filter((event) => query.kind !== 'community' || event.communityType);
      return ok({
        ok: true,
        events: events.slice(0, Number(query.limit) || 10).map((event) => liveRow(db, event, origin)),
      });
    }),
    post('loadNearbySmallShops', ({ body, db, member }) => {
      const from = pointOf(body.coordinate);
      const radiusKm = Number(body.radiusKm) || 3;
      const nationwide = body.isNationwide === true;
      const found = findShops(from, radiusKm, nationwide, sentText(body.regionHint));
      const categoryCounts: Record<string, number> = {};
      // Called once for the request; the function it returns is then asked for each shop that is
      // shown.
      const eventOf = findShopEvents(db);
      // Counts all shops found, not just those within the limit. With 700 found and the default
      // limit of 500, the counts and totalWithinRadius still speak of 700.
      for (const { trade } of found) categoryCounts[trade.category] = (categoryCounts[trade.category] ?? 0) + 1;
      return ok({
        ok: true,
        searchItems: found
          .slice(0, Number(body.limit) || 500)
          .map((shop) => shopRecord(shop, eventOf(shop), from, db, member?.mb_id)),
        radiusKm,
        appliedRadiusKm: radiusKm,
        totalWithinRadius: found.length,
        totalIsCapped: false,
        categoryCounts,
        dataTrustStatus: found.length > 0 ? 'trusted_source' : 'trusted_source_empty',
      });
    }),
    post('changeEventFavor', ({ body, db, member }) => {
      // Promotions are not among the events eventFor looks through, so they are tried second.
      const event = eventFor(db, body.rmId, member?.mb_id) ?? commissionPromotion(body.rmId);
      if (!event || !member) return refuse(404, { ok: false });
      // Works as a switch without reading first: if the delete removed a row, the event was a
      // favourite and now isn't; if it removed none, the row is added. Calling it twice therefore
      // restores the first state.
      const removed = db.prepare('DELETE FROM favourite WHERE mb_id = ? AND rm_id = ?').run(member.mb_id, event.rmId);
      if (removed.changes === 0) db.prepare('INSERT INTO favourite VALUES (?, ?)').run(member.mb_id, event.rmId);
      return ok({ isFavor: removed.changes === 0 });
    }),
    openFile(`${PICTURES}/:name`, ({ db, params }) => {
      const picture = pictureByName(db, params.name ?? '');
      return picture ? { status: 200, type: picture.type, body: picture.bytes } : refuse(404, 'no such picture');
    }),
  ],
};
