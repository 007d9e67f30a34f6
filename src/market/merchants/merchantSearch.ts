import { uniqueBy } from '@/core/values/uniqueBy';
import { categoryName } from './merchantCategories';
import type { MerchantDiscoveryRow } from './merchantRow';

/** Only letters and digits count, so that "김밥 천국!" finds 김밥천국. */
export const normalizeMerchantSearchValue = (text: string): string =>
  text
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[\p{P}\p{S}\p{Z}\s]+/gu, '');

export const isSameMerchantName = (one: string, other: string): boolean =>
  normalizeMerchantSearchValue(one) === normalizeMerchantSearchValue(other);

/** Shops don't change while they are listed, but members type letter by letter. */
const searchTexts = new WeakMap<MerchantDiscoveryRow, string>();

function searchTextOf(shop: MerchantDiscoveryRow): string {
  const known = searchTexts.get(shop);
  if (known !== undefined) return known;
  const text = normalizeMerchantSearchValue(
    [
      shop.businessName,
      shop.industryMajorName,
      shop.industryMiddleName,
      shop.industryMinorName,
      shop.industryMajorCode,
      shop.industryMiddleCode,
      shop.industryMinorCode,
      shop.businessCategoryLabel,
      shop.canonicalCategory,
      // What the member reads on the chip.
      categoryName(shop.canonicalCategory),
      shop.address,
      shop.jibunAddress,
      shop.legalDongName,
      shop.districtName,
      shop.cityName,
    ].join(' '),
  );
  searchTexts.set(shop, text);
  return text;
}

/** What a text must hold to be found, in any order. */
export const searchWordsOf = (search: string): string[] =>
  search.split(/\s+/).map(normalizeMerchantSearchValue).filter(Boolean);

/** The shops that hold every word, wherever it stands. */
export function filterMerchantInventorySearch(
  shops: readonly MerchantDiscoveryRow[],
  search: string,
): readonly MerchantDiscoveryRow[] {
  const words = searchWordsOf(search);
  return words.length > 0 ? shops.filter((shop) => words.every((word) => searchTextOf(shop).includes(word))) : shops;
}

const collator = new Intl.Collator('ko', { numeric: true, sensitivity: 'base' });

/** Nearest first; the id and the name keep equally near shops in place from load to load. */
export function compareMerchantDeterministic(a: MerchantDiscoveryRow, b: MerchantDiscoveryRow): number {
  const [near, far] = [a.airDistanceMeters ?? Number.MAX_VALUE, b.airDistanceMeters ?? Number.MAX_VALUE];
  return near - far || collator.compare(a.shopId, b.shopId) || collator.compare(a.businessName, b.businessName);
}

/** The register lists some shops twice, written a little differently. */
export const dedupeMerchantShops = (shops: readonly MerchantDiscoveryRow[]): MerchantDiscoveryRow[] =>
  uniqueBy(shops, ({ businessName, address }) => [businessName, address].map(normalizeMerchantSearchValue).join('|'));
