/*
 * Asks the server for the shops around a place or in the whole country, and turns its loosely
 * named records into typed rows. The records that come back are checked against the area that was
 * really searched, mapped, freed of duplicates and cut to the limit. Whether an empty list is a
 * true answer or a failure is decided after that, because it takes both the raw records and the
 * rows that were kept. Nothing is held here between two searches.
 */
import { callServer } from '@/core/http/callServer';
import { sessionToken } from '@/core/http/session';
import type { EventId } from '@/core/records/event';
import type { Coordinate } from '@/core/records/place';
import {
  type FieldNames,
  firstPresent,
  type Row,
  readAnswer,
  readFlag,
  readList,
  readNumber,
  readRecord,
  readRows,
  readText,
  textOf,
} from '@/core/values/read';
import { saysNo } from '@/core/wire/reply';
import { parseRewardConfig } from '@/event/rewardConfig';
import { readFeedFacts } from '../feedFacts';
import { buildMerchantCategoryCountByChip } from './merchantCategories';
import { MERCHANT_DISCOVERY_KIND, type MerchantDiscoveryRow } from './merchantRow';
import { dedupeMerchantShops } from './merchantSearch';
import { inferSmallMerchantSubcategory } from './merchantSubcategory';
import {
  placeOfUnproven,
  readAddress,
  readBusinessName,
  type SearchArea,
  type TrustedPlace,
  validateTrustedMerchantContract,
} from './merchantTrust';

export const SMALL_MERCHANT_DEFAULT_RADIUS_KM = 3;
/**
 * Used twice: as the limit sent to the server and as the cut on the rows kept from its answer.
 */
export const MERCHANT_DISCOVERY_FETCH_LIMIT = 500;
const TIMEOUT_MS = 20_000;
/** The server hands this on to the public register, which knows only pages. */
const ONE_BIG_PAGE = { page: 1, pageNo: 1, offset: 0, start: 0, pageSize: 50, numOfRows: 100 };

export interface NearbyShopsQuery {
  /** Where to look; a search of the whole country can do without. */
  coordinate: Coordinate | null;
  /**
   * Lets the search go out without a coordinate, and takes the radius out of the check on the
   * records.
   */
  isNationwide: boolean;
  /** The place in words. */
  regionHint: string;
  /**
   * Left out, it becomes SMALL_MERCHANT_DEFAULT_RADIUS_KM. The result may name another radius, if
   * the server says it applied one.
   */
  radiusKm?: number;
}

export interface NearbyShops {
  shops: MerchantDiscoveryRow[];
  /** What the server really searched. */
  radiusKm: number;
  /** How many shops there are; `shops` may be only the nearest of them. */
  total: number;
  /** Set where the server stopped counting at `total`. */
  totalIsCapped: boolean;
  /**
   * The server's counts where it sent them, otherwise counted from `shops` alone.
   */
  categoryCounts: Record<string, number>;
}

export type NearbyShopsResult =
  | ({ ok: true } & NearbyShops)
  /** No answer, or an answer in which nothing can be trusted. */
  | { ok: false; source: 'shop_unavailable' | 'source_unavailable' };

/**
 * Category, coordinate and distance come from the place that the check settled on, not from the
 * record a second time. The distance is also laid over the record before the feed facts are read,
 * so that both are built on the same figure.
 */
function toMerchantRow(record: Row, place: TrustedPlace): MerchantDiscoveryRow {
  const text = <Name extends string>(...names: FieldNames<Name>) => readText<string>(record, ...names);
  return {
    kind: MERCHANT_DISCOVERY_KIND,
    shopId: text('shopId', 'sourceStoreId', 'sourceBusinessId', 'sourceId', 'bizesId', 'id'),
    businessName: readBusinessName(record),
    canonicalCategory: place.canonicalCategory,
    businessCategoryLabel: inferSmallMerchantSubcategory(record, place.canonicalCategory),
    industryMajorCode: text('industryMajorCode'),
    industryMiddleCode: text('industryMiddleCode'),
    industryMinorCode: text('industryMinorCode', 'sourceIndustryCode'),
    industryMajorName: text('industryMajorName'),
    industryMiddleName: text('industryMiddleName'),
    industryMinorName: text('industryMinorName', 'sourceIndustryName'),
    address: readAddress(record),
    jibunAddress: text('jibunAddress', 'lnoAdr', 'lotAddress'),
    cityName: text('cityName', 'ctprvnNm', 'sidoName'),
    districtName: text('districtName', 'signguNm', 'sggName'),
    legalDongName: text('legalDongName', 'ldongNm', 'adongNm'),
    ...place.coordinate,
    airDistanceMeters: place.airDistanceMeters,
    routeDistanceM: readNumber(record, 'routeDistanceM', 'routeDistanceMeters'),
    routeDurationSec: readNumber(record, 'routeDurationSec', 'routeDurationSeconds'),
    phone: text('phone', 'tel', 'telNo', 'telephone', 'phoneNumber'),
    openHour: text('openHour'),
    closeHour: text('closeHour'),
    menus: readList(record, 'menus').map(textOf).filter(Boolean),
    benefitText: text('benefitText', 'localCurrencyBenefitText'),
    hasLocalCurrency: readFlag(record, 'hasLocalCurrency', 'localCurrencyAvailable'),
    categoryIcon: text('categoryIcon', 'icon'),
    imageUrl: text('imageUrl', 'logoUrl', 'photoUrl'),
    facts: readFeedFacts({ ...record, airDistanceMeters: place.airDistanceMeters }),
    source: text('source', 'shopSource'),
    sourceName: text('sourceName', 'sourceLabel'),
    sourceUpdatedAt: text('sourceUpdatedAt', 'dataUpdatedAt'),
    createdAt: text('createdAt', 'updatedAt'),
    isRegistered: readFlag(record, 'isRegistered') || Boolean(text('registeredRmId', 'registered_rm_id')),
    registeredRmId: (firstPresent(record, 'registeredRmId', 'registered_rm_id', 'rmId', 'rm_id') as EventId) ?? null,
    rm_state: text('rm_state', 'rmState'),
    ...parseRewardConfig(record),
    isRecvPoint: readFlag(record, 'isRecvPoint'),
    isOwn: readFlag(record, 'isMyAd'),
    takesChat: readAnswer(record, 'takesChat') !== false,
  };
}

/**
 * The records that keep the contract, or where none does, those that can be shown all the same. What is wrong with the
 * others is worth knowing, but not shop by shop.
 */
function readTrustedShops(records: readonly Row[], area: SearchArea): MerchantDiscoveryRow[] {
  const excluded: Record<string, number> = {};
  const shops = records.flatMap((record) => {
    // A text is the reason for turning the record down; anything else is the place to build the
    // row from.
    const found = validateTrustedMerchantContract(record, area);
    if (typeof found !== 'string') return toMerchantRow(record, found);
    excluded[found] = (excluded[found] ?? 0) + 1;
    return [];
  });
  // Logged before duplicates go and before the unproven records get their turn, so returnedCount
  // can be 0 while shops are still returned.
  console.log('[SMALL_MERCHANT_AUDIT_RES]', { itemsLength: records.length, returnedCount: shops.length, excluded });
  // A function, so that this second pass runs only when no record kept the contract. One proven
  // shop among 200 records is enough to leave the other 199 out.
  const unproven = () =>
    records.flatMap((record) => {
      const place = placeOfUnproven(record, area);
      return place ? toMerchantRow(record, place) : [];
    });
  // Duplicates go before the cut; the other way round they would use up places within the limit.
  return dedupeMerchantShops(shops.length > 0 ? shops : unproven()).slice(0, MERCHANT_DISCOVERY_FETCH_LIMIT);
}

/** Null where the server didn't count; what isn't a number counts nothing. */
function readCounts(answer: Row): Record<string, number> | null {
  const counts = readRecord(answer, 'categoryCounts');
  // Null makes the caller count the shops itself, while a record without any tags gives an empty
  // object, which the caller keeps.
  return counts && Object.fromEntries(Object.keys(counts).map((tag) => [tag, readNumber(counts, tag) ?? 0]));
}

async function ask(query: NearbyShopsQuery & { radiusKm: number }): Promise<Row | null> {
  const body = { ...query, ...ONE_BIG_PAGE, limit: MERCHANT_DISCOVERY_FETCH_LIMIT, categoryName: '', adongCd: '' };
  const reply = await callServer('loadNearbySmallShops', body, { timeoutMs: TIMEOUT_MS });
  // A reply that isn't done becomes null, so the caller reports it just like a search that was
  // never sent.
  return reply.is === 'done' ? reply.said : null;
}

/** Looks for shops around a place or in the whole country. Never fails: every failure is a result. */
export async function loadNearbySmallShops(query: NearbyShopsQuery): Promise<NearbyShopsResult> {
  const { coordinate, isNationwide, radiusKm = SMALL_MERCHANT_DEFAULT_RADIUS_KM } = query;
  // Without a session, or without a coordinate in a search that isn't nationwide, nothing is sent.
  // The radius is put in after the spread because the query may lack it, and the default has to
  // reach the server too.
  const answer = sessionToken() && (coordinate || isNationwide) ? await ask({ ...query, radiusKm }) : null;
  if (!answer) return { ok: false, source: 'shop_unavailable' };

  // With `||` an applied radius of 0 counts as none, and the radius that was asked for stands in.
  const searchedKm = readNumber(answer, 'appliedRadiusKm', 'radiusKm') || radiusKm;
  const records = readRows(answer, 'searchItems', 'shops');
  const shops = readTrustedShops(records, { origin: coordinate, radiusKm: isNationwide ? null : searchedKm });
  const unavailable = saysNo(answer) || answer.dataTrustStatus === 'no_trusted_source_connected';
  // Records of which none could be shown make the source unavailable, even if the answer itself
  // raised no objection. Once a single shop is left, it is shown whatever the answer says about
  // its source.
  if (shops.length === 0 && (unavailable || records.length > 0)) return { ok: false, source: 'source_unavailable' };
  // An empty list passes for a real result only where the answer says ok; otherwise "no shops
  // here" would be claimed without grounds.
  if (shops.length === 0 && !readFlag(answer, 'ok')) return { ok: false, source: 'shop_unavailable' };

  // The flag alone isn't enough: with a missing cap or one of 0, the total comes from the plain
  // counts and totalIsCapped is false.
  const cap = readFlag(answer, 'totalIsCapped') ? readNumber(answer, 'totalCap') : null;
  const total = cap || readNumber(answer, 'totalWithinRadius', 'apiTotalCount', 'totalCount') || 0;
  // The total never falls below the rows in hand: a count of 3 beside 5 shops gives 5.
  return {
    ok: true,
    shops,
    radiusKm: searchedKm,
    total: Math.max(total, shops.length),
    totalIsCapped: Boolean(cap),
    categoryCounts: readCounts(answer) ?? buildMerchantCategoryCountByChip(shops),
  };
}
