import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readRecord, readRows, readText } from '@/core/values/read';
import { withoutHeadings } from './boardText/headings';
import { isShopName } from './boardText/shopName';
import { isUnnamed, normalizeMenuForDisplay } from './menuName';
import { OWNERS_PRICE } from './menuPrice';
import { PACKAGE_CATEGORY, type PackageItem, packageItem } from './packages/packageItem';
import { type AssetType, parseSalesAsset } from './parseSalesAsset';
import { type SaleItem, saleItem } from './saleItem';

/** What one photo of several had to offer. */
export interface SalesImageResult {
  sourceImageId: string;
  /** "menu", "incentive_package", "mixed", "promotion", or "error". */
  classification: string;
  menuItems: SaleItem[];
  incentivePackages: PackageItem[];
  /** Nothing was found on the photo, or it couldn't be read. */
  error: 'OCR_EMPTY' | 'OCR_REQUEST_FAILED' | null;
  /** "user_confirmed_json" where the owner gave a list instead of a photo, with what it says of all its packages. */
  provenance?: string;
  packageMetadata?: Row;
}

/** How many photos have been read. */
export interface ReadingProgress {
  current: number;
  total: number;
}

interface ReadingOptions {
  assetType?: AssetType;
  /** What the shop is called, which may stand on its board as well. */
  shopName?: string;
}

function resultOf(answer: Row, sourceImageId: string, { assetType, shopName = '' }: ReadingOptions): SalesImageResult {
  const shopNames = [shopName, readText(readRecord(answer, 'homepageData'), 'businessName')];
  const parse = parseSalesAsset(answer.rawText, { sourceImageId, assetType, shopNames });
  const ofServer = {
    classification: readText(answer, 'classification', 'assetType') || parse.classification,
    menuItems: withoutHeadings(
      readRows(answer, 'menuItems')
        .map((row) => saleItem(row, sourceImageId))
        .filter(({ name, price }) => price !== null || !isShopName(name, shopNames)),
      ({ name, price }) => ({ name, isPriced: price !== null }),
    ),
    incentivePackages: readRows(answer, 'incentivePackages').map((row) => packageItem(row, sourceImageId)),
  };
  const { classification, menuItems, incentivePackages } = parse.canContinue
    ? { ...parse, menuItems: [...parse.menuItems, ...parse.setAside] }
    : ofServer;
  const isEmpty = menuItems.length + incentivePackages.length === 0 && classification !== 'promotion';
  return { sourceImageId, classification, menuItems, incentivePackages, error: isEmpty ? 'OCR_EMPTY' : null };
}

/** Reads photos one after the other. One that fails is told apart in its own result and costs none of the others. */
export async function analyzeSalesImages<Image extends { sourceImageId: string }>(
  images: readonly Image[],
  analyzeOne: (image: Image) => Promise<Row>,
  onProgress?: (progress: ReadingProgress) => void,
  options: ReadingOptions = {},
): Promise<SalesImageResult[]> {
  const results: SalesImageResult[] = [];
  for (const image of images) {
    const { sourceImageId } = image;
    try {
      results.push(resultOf(await analyzeOne(image), sourceImageId, options));
    } catch (error) {
      console.warn('[MENU_PHOTO_UNREAD]', messageOf(error));
      const nothing = { menuItems: [], incentivePackages: [] };
      results.push({ sourceImageId, classification: 'error', ...nothing, error: 'OCR_REQUEST_FAILED' });
    }
    onProgress?.({ current: results.length, total: images.length });
  }
  return results;
}

/** The menu that several photos make together, as it goes to its owner for review. */
export const buildKioskMenuItemsFromSalesResults = (results: readonly SalesImageResult[] = []): KioskMenuItem[] =>
  results.flatMap(({ sourceImageId, menuItems, incentivePackages }, place) => {
    const photo = { sourceImageId: sourceImageId || `sales-image-${place}`, requiresReview: true };
    const dishes = menuItems.map((item, index) => ({
      ...photo,
      id: `ocr-menu-${photo.sourceImageId}-${index}`,
      ...(item.isNote ? { name: item.name, isNote: true } : readName(item)),
      unitPrice: item.price,
      ...(item.price === 0 && { priceSource: OWNERS_PRICE }),
      category: item.category,
      description: item.description,
    }));
    const packages = incentivePackages.map((item, index) => ({
      ...photo,
      id: `ocr-package-${photo.sourceImageId}-${index}`,
      name: item.name,
      unitPrice: item.price,
      category: PACKAGE_CATEGORY,
      description: item.condition,
      participationLimit: item.participationLimit,
    }));
    return [...dishes, ...packages].filter(({ name, rawOcrName }: KioskMenuItem) => name || rawOcrName);
  });

/** Its owner writes a name or a price that can't be made out, and finds what was read. */
function readName(item: SaleItem): Pick<KioskMenuItem, 'name' | 'rawOcrName'> {
  const name = readText(normalizeMenuForDisplay(item), 'name');
  if (isUnnamed(name)) return { name: '', rawOcrName: item.written || item.name };
  return item.written ? { name, rawOcrName: item.written } : { name };
}
