import { ENABLE_BUSINESS_CARD_AUTO_CAMERA } from '@/core/config/flags';
import { takeLeftOver } from '@/core/images/leftPictures';
import { lighten } from '@/core/images/lighten';
import { pickPictures } from '@/core/images/pickPictures';
import { canScanDocuments, takeDocument } from '@/core/images/takeDocument';
import { ownKey } from '@/core/storage/entryKey';
import { loadText, removeItem, saveText } from '@/core/storage/keyValueStore';
import type { Picture, PictureSource } from '@/platform/pictures';

const REFUSED = {
  library: { title: '갤러리 권한 필요', message: '사진을 선택하려면 갤러리 권한이 필요합니다.' },
  camera: { title: '카메라 권한', message: '사진을 촬영하려면 카메라 권한이 필요합니다.' },
};

/** That a photo of their card is awaited from the member. */
const entry = () => ownKey('quillora_awaited_card_photo_v1');

/** A photo of a card, a certificate or a memo. Null when the member changes their mind, or was told why not. */
export async function pickCardPhoto(source: PictureSource): Promise<Picture | null> {
  const isScanned = source === 'camera' && ENABLE_BUSINESS_CARD_AUTO_CAMERA && canScanDocuments;
  const scan = isScanned ? await takeDocument() : null;
  if (scan) return scan.uri ? { uri: scan.uri } : null;
  // Browsers open the picker only right after a press, so nothing is waited for.
  const awaited = entry();
  saveText(awaited, 'true').catch(() => {});
  const [picture] = await pickPictures(source, { refused: REFUSED[source] });
  await removeItem(awaited);
  return picture ?? null;
}

/** The photo for which the phone had to close the app. No other picture of the member is ever taken for one. */
export async function takeLeftCardPhoto(): Promise<Picture | null> {
  const isAwaited = (await loadText(entry()).catch(() => null)) !== null;
  if (!isAwaited) return null;
  await removeItem(entry());
  const [picture] = await takeLeftOver();
  return picture ?? null;
}

/** Small print has to stay readable. */
const QUALITY = 0.92;

/** The photo for its reader: whole, one of 50 megapixels is more than that takes. */
export const lightCardPhoto = async (photo: Picture): Promise<string> => (await lighten(photo, QUALITY)).uri;
