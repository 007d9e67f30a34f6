import { embeddedPicture } from '@/core/images/pictureFile';
import { preprocessEventImageAsset } from '@/core/images/prepare';
import { tell } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { messageOf } from '@/core/values/messageOf';
import type { MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { pickMenuPhotos } from '@/menu/menuPhotos';
import { generateSingleMenuItemImage } from '@/menu/pictures/generateMenuImage';
import type { PictureSource } from '@/platform/pictures';

/** Small enough for thirty of them to travel with the menu. */
const small = async (uri: string) =>
  (await preprocessEventImageAsset({ uri }, { targetSize: 640, compress: 0.65 }))?.uri ?? null;

/** A square photo of one item. Null when the owner changes their mind, or was told what went wrong. */
export async function pickItemPhoto(source: PictureSource): Promise<string | null> {
  const [uri] = await pickMenuPhotos(source);
  if (!uri) return null;
  try {
    return await small(uri);
  } catch (error) {
    console.warn('[KIOSK_PRODUCT_IMAGE_PICK]', messageOf(error));
    await tell('사진을 넣지 못했어요', '다른 사진으로 다시 시도해 주세요.');
    return null;
  }
}

/** A picture that came as its bytes is kept as a file: texts of that size slow down every save. */
export const pictureFileOf = async (uri: string): Promise<string> =>
  /^data:image\/(?!svg)/.test(uri) ? ((await small(uri).catch(() => null)) ?? uri) : uri;

/** A picture that is drawn for an item; null when none can be made. Fails where no answer came in time. */
export async function drawItemPicture(name: string, merchantContext: MerchantImageContext): Promise<string | null> {
  const quietly = { failsInSilence: true };
  const square = { requireGeneratedSquare: true, timeoutMs: 90_000 };
  const picture = await generateSingleMenuItemImage(name, { ...quietly, ...square, merchantContext });
  return picture && pictureFileOf(picture);
}

/** The bytes of a picture that only this device could show; all others go by their address. */
export async function sentPicture(uri: string | null | undefined): Promise<string | null> {
  if (!uri || /^(?:https?|data):/i.test(uri)) return uri || null;
  try {
    return await embeddedPicture(uri);
  } catch (error) {
    console.warn('[KIOSK_PHOTO_GONE]', messageOf(error));
    return null;
  }
}

/** The same for a whole menu, by where this device keeps each picture. */
export async function sentPictures(items: readonly KioskMenuItem[]): Promise<Map<string, string | null>> {
  const places = [...new Set(items.flatMap(({ imageUri }) => imageUri || []))];
  return new Map(await Promise.all(places.map(async (place) => [place, await sentPicture(place)] as const)));
}
