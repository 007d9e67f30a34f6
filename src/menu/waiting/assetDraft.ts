/*
 * Sorts the text of a photo by its words and turns raw rows into a draft with a fixed shape.
 * `buildAssetDraft` sends each row through one of the two normalizers, which share `common`, and
 * then decides from the classification whether the draft can go on. It doesn't call
 * `classifyAssetText`; the classification comes from the caller.
 */
import { firstPresent, isMissing, numberOf, type Row, readText } from '@/core/values/read';
import { readMenuPrice } from '../menuPrice';

/** A first draft of what one photo shows, with no more than its reader said of it. */
export interface SalesAssetDraft {
  assetType: string;
  menuItems: ReturnType<typeof normalizeSaleItem>[];
  incentivePackages: ReturnType<typeof normalizeIncentivePackage>[];
  requiresManualReview: boolean;
  /** Whether the photo holds what it was taken for. */
  canContinue: boolean;
}

/**
 * A digit right after a Latin letter, a digit or an underscore starts no number: "A4" has none,
 * while "4,500원" has one.
 */
const NUMBER = /(?<![A-Za-z\d_])\d[\d,]*|[₩￦]\s*\d/;
const PACKAGE = /최대\s*[\d,]+\s*[회명건]|참여|조건|보상|패키지|베이직|스탠다드|프리미엄|스타터/;
const SALE = /메뉴|상품|서비스|가격|요금|단위|원|개|회|시간|kg|ml/i;

/** What a whole text is about, by its words alone. `parseSalesAsset` looks closer. */
export function classifyAssetText(text: string): 'incentive_package' | 'menu' | 'promotion' {
  const hasNumber = NUMBER.test(text);
  // Comes before the sale test because package texts often pass both: "베이직 5,000원" has a price
  // too. Without a number, only the three words named here are enough.
  if (PACKAGE.test(text) && (hasNumber || /패키지|보상|참여/.test(text))) return 'incentive_package';
  // Lets a list without prices count as a menu: "커트 요금 · 펌 요금" has no number, but two parts that
  // aren't blank.
  const parts = text.split(/[·|]/).filter((part) => part.trim());
  return SALE.test(text) && (hasNumber || parts.length >= 2) ? 'menu' : 'promotion';
}

/**
 * The photo named by the caller wins over the one named in the row.
 */
const common = (row: Row, sourceImageId: string) => ({
  price: readMenuPrice(row.price),
  currency: readText(row, 'currency') || 'KRW',
  sourceImageId: sourceImageId || readText(row, 'sourceImageId'),
  confidence: numberOf(row.confidence),
});

/**
 * `priceInputRequired` depends on the raw price being missing, not on what `readMenuPrice` made of
 * it.
 */
export const normalizeSaleItem = (row: Row, sourceImageId = '') => ({
  ...common(row, sourceImageId),
  itemName: readText(row, 'itemName', 'name', 'menuName'),
  category: readText(row, 'category') || '기타',
  unit: readText(row, 'unit'),
  option: readText(row, 'option'),
  description: readText(row, 'description'),
  priceInputRequired: isMissing(row.price),
});

/**
 * Each package is marked for review, however sure its reader was.
 */
export const normalizeIncentivePackage = (row: Row, sourceImageId = '') => ({
  ...common(row, sourceImageId),
  packageName: readText(row, 'packageName', 'name'),
  participationLimit: numberOf(firstPresent(row, 'participationLimit')),
  condition: readText(row, 'condition'),
  badge: readText(row, 'badge'),
  requiresReview: true as const,
});

export function buildAssetDraft({
  classification,
  menuItems = [],
  packages = [],
  sourceImageId = '',
}: {
  classification?: string;
  menuItems?: Row[];
  packages?: Row[];
  sourceImageId?: string;
}): SalesAssetDraft {
  // Without a classification the draft is typed as a promotion but still asks for a manual review;
  // only an explicit "promotion" doesn't. A promotion can't go on in either case.
  return {
    assetType: classification || 'promotion',
    menuItems: menuItems.map((row) => normalizeSaleItem(row, sourceImageId)),
    incentivePackages: packages.map((row) => normalizeIncentivePackage(row, sourceImageId)),
    requiresManualReview: classification !== 'promotion',
    canContinue:
      (classification === 'menu' && menuItems.length > 0) ||
      (classification === 'incentive_package' && packages.length > 0),
  };
}
