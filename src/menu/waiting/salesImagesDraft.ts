/*
 * Joins what was read from several photos into one pending draft and stores it. Each result is
 * first rebuilt by cleaned, which passes its items on with their photo's id and drops those
 * without a usable name. The lists, the selected package, the sales and reward parts and the asset
 * type are then derived from these cleaned results. Saving builds the draft first, so bad photo
 * ids throw before anything is written.
 */
import { ownKey } from '@/core/storage/entryKey';
import { type DraftStore, saveReadBack } from '@/core/storage/saveReadBack';
import type { Row } from '@/core/values/read';
import type { SalesImageResult } from '../analyzeSalesImages';
import { type PackageItem, packageItem } from '../packages/packageItem';
import { isInvalidAssetLabel, type SaleItem, saleItem } from '../saleItem';

/** What several photos make together, until their owner has looked it through. */
export type SalesImagesDraft = Row & {
  /** "user_confirmed_json" where no photo had a part in it. */
  provenance: string;
  packages: PackageItem[];
  /**
   * The same array as packages, so a change made in place to one shows in the other.
   */
  incentivePackages: PackageItem[];
  selectedPackage: PackageItem | null;
  images: SalesImageResult[];
  menuItems: SaleItem[];
  promotionImages: { sourceImageId: string }[];
  salesDraft: { items: SaleItem[] } | null;
  rewardDraft: (Row & { packages: PackageItem[]; selectedPackage: PackageItem | null }) | null;
  assetType: 'mixed' | 'incentive_package' | 'menu' | 'promotion';
  status: 'pending';
};

/**
 * Applied after saleItem or packageItem has run, so it judges the name they settled on and not the
 * one first read.
 */
const isOffer = (name: string) => name !== '' && !isInvalidAssetLabel(name);

function cleaned(result: SalesImageResult): SalesImageResult {
  const { sourceImageId, menuItems, incentivePackages } = result;
  return {
    ...result,
    menuItems: menuItems.map((item) => saleItem(item, sourceImageId)).filter(({ name }) => isOffer(name)),
    incentivePackages: incentivePackages
      .map((item) => packageItem(item, sourceImageId))
      .filter(({ name }) => isOffer(name)),
  };
}

function assetTypeOf(hasItems: boolean, hasPackages: boolean): SalesImagesDraft['assetType'] {
  if (hasItems) return hasPackages ? 'mixed' : 'menu';
  // With neither items nor packages left, the draft is a promotion, whatever its photos were
  // classified as.
  return hasPackages ? 'incentive_package' : 'promotion';
}

/** Joins the results of several photos, each of which has to be told from the others. */
export function buildSalesImagesDraft(results: readonly SalesImageResult[]): SalesImagesDraft {
  const ids = new Set(results.map(({ sourceImageId }) => sourceImageId));
  // Ids a, a and b make a set of two for three results, so the sizes differ and it throws. An
  // empty id is refused even when it is the only one.
  if (ids.size !== results.length || ids.has('')) throw new Error('INVALID_SOURCE_IMAGE_IDS');
  const isConfirmed = ({ provenance }: SalesImageResult) => provenance === 'user_confirmed_json';
  // Only a confirmed result lends its metadata, and the first one found wins. Its spread comes
  // first below, so the fields named after it override any of the same name.
  const metadata = results.find(isConfirmed)?.packageMetadata;
  const images = results.map(cleaned);
  const menuItems = images.flatMap((image) => image.menuItems);
  const packages = images.flatMap((image) => image.incentivePackages);
  // If several packages are marked as selected, the first in photo order is taken.
  const selectedPackage = packages.find(({ selected }) => selected) ?? null;
  return {
    ...metadata,
    provenance: results.every(isConfirmed) ? 'user_confirmed_json' : 'ocr',
    packages,
    incentivePackages: packages,
    selectedPackage,
    images,
    menuItems,
    promotionImages: images
      .filter(({ classification }) => classification === 'promotion')
      .map(({ sourceImageId }) => ({ sourceImageId })),
    salesDraft: menuItems.length > 0 ? { items: menuItems } : null,
    rewardDraft: packages.length > 0 ? { ...metadata, packages, selectedPackage } : null,
    assetType: assetTypeOf(menuItems.length > 0, packages.length > 0),
    status: 'pending',
  };
}

/** Keeps what the photos gave, in place of what others gave before. */
export async function saveResultsReadback(
  store: DraftStore,
  results: readonly SalesImageResult[],
): Promise<SalesImagesDraft> {
  const draft = buildSalesImagesDraft(results);
  // Waits for the read-back, so a caller gets the draft only once it is known to be stored;
  // otherwise this rejects with the code given here.
  await saveReadBack(store, ownKey('quillora:ocr-images-review:v2'), draft, 'IMAGE_RESULTS_READBACK_FAILED');
  return draft;
}
