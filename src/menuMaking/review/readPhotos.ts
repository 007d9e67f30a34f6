import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { readKioskItem } from '@/kiosk/readKioskItem';
import { analyzeMenuBoardImage } from '@/menu/analyzeMenuBoard';
import {
  analyzeSalesImages,
  buildKioskMenuItemsFromSalesResults,
  type ReadingProgress,
  type SalesImageResult,
} from '@/menu/analyzeSalesImages';
import { knownKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { sha256ImageUri } from '@/menu/menuPhotos';
import type { AssetType } from '@/menu/parseSalesAsset';
import { findMerchant } from './merchant';
import type { OcrFailureCode } from './ocrFailure';
import { eachOnce } from './reviewedMenu';

export interface PhotoReading {
  items: KioskMenuItem[];
  /** The places of those that gave nothing. */
  unreadPlaces: number[];
  failure?: OcrFailureCode;
}

/** The menu on these photos, one after the other. A photo that can't be read costs none of the others. */
export async function readPhotos(
  uris: readonly string[],
  assetType: AssetType,
  onRead: (done: number) => void,
): Promise<PhotoReading> {
  const images = await Promise.all(
    uris.map(async (uri, place) => {
      const digest = await sha256ImageUri(uri);
      return { uri, sourceImageId: digest ? `image-${digest}` : `unreadable-${place}` };
    }),
  );
  const { storeName: shopName } = await findMerchant(knownKioskMenu());
  const onProgress = ({ current }: ReadingProgress) => onRead(current);
  const options = { assetType, shopName };
  const results = await analyzeSalesImages(images, analyzeMenuBoardImage, onProgress, options);
  const rows = buildKioskMenuItemsFromSalesResults(results).map((row, place) => readKioskItem({ ...row }, place));
  const items = eachOnce(rows);
  const gaveNothing = ({ menuItems, incentivePackages }: SalesImageResult) =>
    menuItems.length + incentivePackages.length === 0;
  const isLost = results.some(({ error }) => error === 'OCR_REQUEST_FAILED');
  const failure = items.length > 0 ? undefined : isLost ? 'API_CONNECTION_FAILED' : 'OCR_RESULT_EMPTY';
  return { items, unreadPlaces: results.flatMap((result, place) => (gaveNothing(result) ? place : [])), failure };
}
