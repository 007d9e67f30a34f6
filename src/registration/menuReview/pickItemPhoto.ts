import { preprocessEventImageAsset } from '@/core/images/prepare';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { pickMenuPhotos } from '@/menu/menuPhotos';
import { files } from '@/platform/files';
import type { PictureSource } from '@/platform/pictures';

/**
 * A photo of one item, small enough to travel with the menu: thirty of them are kept on the phone until the menu is
 * approved. Null when the owner changes their mind, or was told what went wrong.
 */
export async function pickItemPhoto(source: PictureSource): Promise<string | null> {
  const [uri] = await pickMenuPhotos(source);
  if (!uri) return null;
  try {
    const photo = await preprocessEventImageAsset({ uri }, { targetSize: 640, compress: 0.65 });
    return photo && `data:image/jpeg;base64,${await files.readBase64(photo.uri)}`;
  } catch (error) {
    console.warn('[KIOSK_PRODUCT_IMAGE_PICK]', messageOf(error));
    await tell('사진을 넣지 못했어요', '다른 사진으로 다시 시도해 주세요.');
    return null;
  }
}
