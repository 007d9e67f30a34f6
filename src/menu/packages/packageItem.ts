import { firstPresent, isRow, numberOf, type Row, readText } from '@/core/values/read';
import { readMenuPrice } from '../menuPrice';
import { cleanAssetText, displayPriceOf } from '../saleItem';

/** The category by which an item of a menu says that it is one. */
export const PACKAGE_CATEGORY = '인센티브 패키지';

const REVIEWED = ['packageName', 'price', 'participationLimit'] as const;

/** An advertising package as a photo or a list offers it: it buys a number of participations in an event. */
export type PackageItem = {
  packageName: string;
  /** The same; kiosk items call it so. */
  name: string;
  /** Whole won; null where the owner has to write it. */
  price: number | null;
  displayPrice: string;
  currency: string;
  /** The most participations that it buys. */
  participationLimit: number | null;
  maxParticipations: number | null;
  /** What has to be met for `conditionalMax` participations. */
  condition: string;
  conditionalMax: number | null;
  conditionalMaxParticipations: number | null;
  badge: string;
  /** Points to a member, and won from the advertiser, for each participation. */
  rewardPerParticipation: number | null;
  advertiserChargePerParticipation: number | null;
  sourceImageId: string;
  confidence: unknown;
  /** "ocr", or who else it comes from. */
  provenance: string;
  selected: boolean;
  requiresReview: true;
  /** What couldn't be read. */
  manualReviewFields: (typeof REVIEWED)[number][];
};

export const MAX_PARTICIPATION = /최대\s*([\d,]+)\s*회/;

export const participationsIn = (text: string): number | null => numberOf(MAX_PARTICIPATION.exec(text)?.[1]);

const CONDITION = /조건\s*충족.*/s;

const positive = (value: number | null) => (value !== null && value >= 0 ? value : null);

export function packageItem(raw?: unknown, sourceImageId = ''): PackageItem {
  const row: Row = isRow(raw) ? raw : {};
  const count = (...names: string[]) => positive(numberOf(firstPresent(row, ...names)));
  const packageName = cleanAssetText(firstPresent(row, 'packageName', 'name'));
  const price = readMenuPrice(row.price);
  const participationLimit = count('participationLimit', 'maxParticipations');
  const condition = cleanAssetText(row.condition);
  const conditionalMax =
    count('conditionalMaxParticipations', 'conditionalMax') ?? participationsIn(CONDITION.exec(condition)?.[0] ?? '');
  const read = { packageName, price, participationLimit };
  return {
    ...read,
    name: packageName,
    displayPrice: displayPriceOf(price),
    currency: readText(row, 'currency') || 'KRW',
    maxParticipations: participationLimit,
    condition,
    conditionalMax,
    conditionalMaxParticipations: conditionalMax,
    badge: cleanAssetText(row.badge),
    rewardPerParticipation: count('rewardPerParticipation'),
    advertiserChargePerParticipation: count('advertiserChargePerParticipation'),
    sourceImageId: sourceImageId || readText(row, 'sourceImageId'),
    confidence: row.confidence ?? null,
    provenance: readText(row, 'provenance') || 'ocr',
    selected: row.selected === true,
    requiresReview: true,
    manualReviewFields: REVIEWED.filter((field) => read[field] === null || read[field] === ''),
  };
}
