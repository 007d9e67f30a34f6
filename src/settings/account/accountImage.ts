import { pickPictures } from '@/core/images/pickPictures';
import { embeddedPicture } from '@/core/images/pictureFile';
import { imageManipulate } from '@/core/images/prepare';
import { saveAccountProfileImage } from '@/core/storage/signupProfile';

const REFUSED = {
  title: '사진 권한 필요',
  message: '프로필 이미지를 선택하려면 사진 접근 권한을 허용해 주세요.',
};

/** In pixels: enough for the sharpest screen. */
const SIDE = 368;

/**
 * Lets the member choose a picture for their account page. It is kept as text, which outlives the page of a browser and
 * is gone with its entry. Null when there is no new one.
 */
export async function chooseAccountImage(): Promise<string | null> {
  const [picture] = await pickPictures('library', { crop: [1, 1], refused: REFUSED });
  if (!picture) return null;
  const address = await embeddedPicture(await imageManipulate(picture.uri, SIDE));
  await saveAccountProfileImage(address).catch(() => {});
  return address;
}
