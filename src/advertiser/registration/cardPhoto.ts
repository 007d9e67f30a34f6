import { pickPictures } from '@/core/images/pickPictures';
import type { PictureSource } from '@/platform/pictures';

const REFUSED = {
  library: { title: '갤러리 권한 필요', message: '사진을 선택하려면 갤러리 권한이 필요합니다.' },
  camera: { title: '카메라 권한', message: '사진을 촬영하려면 카메라 권한이 필요합니다.' },
};

/** A photo of a card, a certificate or a memo. Null when the member changes their mind, or was told why not. */
export async function pickCardPhoto(source: PictureSource): Promise<string | null> {
  // Small print has to stay readable.
  const [picture] = await pickPictures(source, { quality: 1, refused: REFUSED[source] });
  return picture?.uri ?? null;
}
