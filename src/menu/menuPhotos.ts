import { PICK_FAILED, pickPictures } from '@/core/images/pickPictures';
import { canScanDocuments, takeDocument } from '@/core/images/takeDocument';
import { ask, tell } from '@/core/notice';
import { files } from '@/platform/files';
import type { PictureSource } from '@/platform/pictures';
import { t } from '@/ui/copy/t';

const REFUSED = {
  library: { title: '갤러리 권한 필요', message: '메뉴판 이미지를 선택하려면 갤러리 권한이 필요합니다.' },
  camera: { title: '카메라 권한 필요', message: '메뉴판을 촬영하려면 카메라 권한이 필요합니다.' },
};

/** What the reading of menus takes; a picture without a type may be one of them. */
const READABLE = ['image/jpeg', 'image/png', 'image/webp', 'image/heic', 'image/heif'];

/** Photos of what a shop sells, from its advertiser. None when they change their mind, or were told why not. */
export async function pickMenuPhotos(source: PictureSource, limit = 1): Promise<string[]> {
  const texts = { refused: REFUSED[source], failed: PICK_FAILED, most: limit };
  const picked = await pickPictures(source, { limit, quality: 0.85, ...texts });
  if (picked.some(({ mimeType }) => mimeType && !READABLE.includes(mimeType.toLowerCase()))) {
    await tell('읽을 수 없는 사진이 있어요', 'JPG, PNG, WebP, HEIC 사진을 선택해 주세요.');
    return [];
  }
  return picked.map(({ uri }) => uri);
}

const SOURCES = [null, 'library', 'camera'] as const;

/** One photo of a board, from where its advertiser says; null without one. */
export async function pickMenuBoardImageUri(): Promise<string | null> {
  const buttons = [
    { text: t('COMMON_CANCEL'), style: 'cancel' as const },
    { text: t('RM_MINIHOMEPAGE_753C3085') },
    { text: t('RM_MINIHOMEPAGE_015D849E') },
  ];
  const question = '메뉴판 사진을 촬영하거나 갤러리에서 선택해 주세요.';
  const source = SOURCES[await ask('메뉴판 스캔', question, buttons)];
  const [photo] = source ? await pickMenuPhotos(source) : [];
  return photo ?? null;
}

/** One board, straightened where the phone can do that. */
export async function pickMenuBoardFromCamera(): Promise<string[]> {
  // Browsers open their camera only right after a press, so they wait for nothing.
  const scan = canScanDocuments ? await takeDocument() : null;
  return scan?.uri ? [scan.uri] : pickMenuPhotos('camera');
}

export const MOST_MENU_PHOTOS = 20;

/** Tells whether two photos are the same, as 64 hexadecimal digits; empty when the photo can't be read. */
export async function sha256ImageUri(uri: string): Promise<string> {
  try {
    const digest = new Uint8Array(await files.sha256(uri));
    return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('');
  } catch {
    return '';
  }
}

/** Each photo once, in the given order. Fails when more than `most` are left. */
export async function mergeGalleryAssets(uris: readonly string[], most = MOST_MENU_PHOTOS): Promise<string[]> {
  const photos = new Map<string, string>();
  for (const uri of uris) {
    const key = (await sha256ImageUri(uri)) || uri;
    if (!photos.has(key)) photos.set(key, uri);
  }
  if (photos.size > most) throw new Error('MAX_IMAGE_COUNT_EXCEEDED');
  return [...photos.values()];
}
