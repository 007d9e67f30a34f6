import type { Coordinate } from '@/core/records/place';
import { toValidDate } from '@/core/values/dates';
import { type Row, readFlag, readNumber, readText } from '@/core/values/read';
import { haversineMeters, readCoordinate } from '@/location/coordinate';
import { type MerchantCategory, normalizeRewardChipTag, resolveRewardChipKeyFromIndustry } from './merchantCategories';

/** Where the shops were looked for. */
export interface SearchArea {
  /** May be missing in a search of the whole country. */
  origin: Coordinate | null;
  /** Null for the whole country, where no distance is too great. */
  radiusKm: number | null;
}

/** What the check finds out about a shop; the distance is measured here, whatever the server says. */
export interface TrustedPlace {
  coordinate: Coordinate;
  airDistanceMeters: number | null;
  canonicalCategory: MerchantCategory;
}

export type MistrustReason =
  | 'MISSING_TRUST_FIELDS'
  | 'INVALID_UPDATED_AT'
  | 'SYNTHETIC_SOURCE'
  | 'UNKNOWN_SOURCE'
  | 'MISSING_COORD'
  | 'OUT_OF_RADIUS'
  | 'MISSING_AIR_DISTANCE'
  | 'DISTANCE_INVALID';

export const readBusinessName = (record: Row): string =>
  readText(record, 'merchantName', 'shopName', 'storeName', 'bizesNm', 'businessName', 'title');

export const readAddress = (record: Row): string =>
  readText(record, 'roadAddress', 'rdnmAdr', 'address', 'rawAddress', 'lnoAdr');

/** What a record of the public register always carries, with the other names under which it may. */
const TRUST_FIELDS = [
  ['sourceBusinessId', 'sourceId'],
  ['roadAddress'],
  ['industryMajorCode'],
  ['industryMiddleCode'],
  ['industryMinorCode', 'sourceIndustryCode'],
  ['industryMajorName'],
  ['industryMiddleName'],
  ['industryMinorName', 'sourceIndustryName'],
  ['sourceUpdatedAt', 'dataUpdatedAt'],
  ['sourceName', 'sourceLabel'],
];

/** The registers whose records count as shops, by the names that the server gives them. */
const PUBLIC_REGISTERS = ['semas_api', 'nec_api'];

const ROUNDING_M = 1;

/** Two sides that measure the same way differ by little, and by a metre where both round. */
function agrees(reported: number, measured: number): boolean {
  const apart = Math.abs(reported - measured);
  return apart <= ROUNDING_M || (apart < 100 && apart < 0.15 * measured);
}

/** The way to a shop. One that isn't where the server says it is can't be trusted either. */
function measure(
  record: Row,
  coordinate: Coordinate,
  { origin, radiusKm }: SearchArea,
): number | null | MistrustReason {
  const metres = Math.round(haversineMeters(origin, coordinate));
  if (radiusKm === null) return origin && metres;
  if (metres > radiusKm * 1000) return 'OUT_OF_RADIUS';
  const air = readNumber(record, 'airDistanceMeters');
  if (air === null || air < 0) return 'MISSING_AIR_DISTANCE';
  const kilometres = readNumber(record, 'distanceKm', 'distance');
  const reported =
    readNumber(record, 'computedDistanceM', 'distanceM', 'distanceMeters') ?? (kilometres ?? air / 1000) * 1000;
  return agrees(air, metres) && agrees(reported, metres) ? metres : 'DISTANCE_INVALID';
}

/** The category that the server has found, by any of its keys that is known here. */
const categoryIn = (record: Row): MerchantCategory | null =>
  (['canonicalCategory', 'normalizedCategory', 'categoryKey', 'rewardChipKey'] as const)
    .map((name) => normalizeRewardChipTag(readText(record, name)))
    .find((category) => category !== null) ?? null;

const isMadeUp = (record: Row): boolean =>
  readFlag(record, 'isSynthetic') ||
  /fixture|synthetic|generated/i.test(readText(record, 'source', 'sourceSystem', 'sourceName'));

const isOfRegister = (record: Row): boolean =>
  PUBLIC_REGISTERS.includes(readText(record, 'source', 'shopSource').toLowerCase());

/** Checks that a record really comes from the public register of stores; the answer is the first thing that is wrong. */
export function validateTrustedMerchantContract(record: Row, area: SearchArea): TrustedPlace | MistrustReason {
  const canonicalCategory = categoryIn(record);
  const complete = readBusinessName(record) && TRUST_FIELDS.every((names) => readText(record, ...names));
  if (!complete || !canonicalCategory) return 'MISSING_TRUST_FIELDS';
  if (!toValidDate(readText(record, 'sourceUpdatedAt', 'dataUpdatedAt'))) return 'INVALID_UPDATED_AT';
  if (isMadeUp(record)) return 'SYNTHETIC_SOURCE';
  if (!isOfRegister(record)) return 'UNKNOWN_SOURCE';
  const coordinate = readCoordinate(record);
  if (!coordinate) return 'MISSING_COORD';
  const measured = measure(record, coordinate, area);
  return typeof measured === 'string' ? measured : { coordinate, airDistanceMeters: measured, canonicalCategory };
}

/** What a shop's trade is called, by the server's fields of any age. */
const industryIn = (record: Row): string =>
  readText(
    record,
    ...['industryMinorName', 'sourceIndustryName', 'industrySmallName', 'industrySmall', 'indsSclsNm'],
    ...['industryMediumName', 'industryMedium', 'indsMclsNm', 'categoryName'],
  );

/**
 * A record of a register that proves less of itself than it should. Where a server proves none of its shops, these are
 * all that there is; null for what still can't be shown as a shop of this place.
 */
export function placeOfUnproven(record: Row, { origin, radiusKm }: SearchArea): TrustedPlace | null {
  const coordinate = readCoordinate(record);
  const industry = industryIn(record);
  const isShop = readBusinessName(record) && readAddress(record) && industry && isOfRegister(record);
  if (!coordinate || !isShop || isMadeUp(record)) return null;
  const metres = Math.round(haversineMeters(origin, coordinate));
  if (radiusKm !== null && metres > radiusKm * 1000) return null;
  const canonicalCategory = categoryIn(record) ?? resolveRewardChipKeyFromIndustry(industry);
  return { coordinate, airDistanceMeters: origin && metres, canonicalCategory };
}
