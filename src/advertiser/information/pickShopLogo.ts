/*
 * Lets the advertiser choose a logo from the album or the camera, checks its file type and shrinks
 * it when it is too large. Each way that yields no usable picture ends in null, so the caller only
 * has to handle a finished logo or none.
 */
import { pickPictures } from '@/core/images/pickPictures';
import { extensionOf } from '@/core/images/pictureFile';
import { ADVERTISER_LOGO_MAX_BYTES, imageManipulate } from '@/core/images/prepare';
import { ask, tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { checkValidExtension } from '@/core/values/validate';
import type { PickedLogo } from './shopInformation';

/**
 * The order has to match `BUTTONS`, since the answer is used as an index. Cancel is at 2, where
 * this list has nothing, so `source` becomes undefined.
 */
const SOURCES = ['library', 'camera'] as const;
const BUTTONS = [
  { text: '앨범에서 로고 선택' },
  { text: '촬영 후 업로드' },
  { text: '취소', style: 'cancel' as const },
];

const TEXTS = {
  library: { wrongType: '허용되지 않은 파일 형식입니다.', tooLarge: '5MB가 초과된 이미지입니다.' },
  camera: {
    wrongType: '허용되지 않은 파일 형식입니다. PNG 파일인지 확인해 주세요.',
    tooLarge: '5MB가 초과된 이미지입니다. 자동으로 이미지가 압축됩니다.',
  },
};

/** Asks the advertiser for a logo. Null when there is none, or it can't be used. */
export async function pickShopLogo(): Promise<PickedLogo | null> {
  const source = SOURCES[await ask('로고 변경', undefined, BUTTONS)];
  const [picked] = source ? await pickPictures(source, source === 'camera' ? { crop: [1, 1] } : {}) : [];
  if (!source || !picked) return null;
  const { uri, fileName = uri, fileSize = 0, width = 0, height = 0 } = picked;
  const texts = TEXTS[source];
  if (!checkValidExtension(fileName)) {
    await tell('이미지 규격 오류', texts.wrongType);
    return null;
  }
  if (fileSize <= ADVERTISER_LOGO_MAX_BYTES) {
    // Takes the letters after the last dot: 'logo.final.PNG' gives 'png'.
    return { uri, extension: fileName.replace(/^.*\.(\w+).*$/, '$1').toLowerCase() };
  }
  // Not awaited, so the shrinking goes on while the notice is open.
  void tell('이미지 규격 오류', texts.tooLarge);
  try {
    const small = await imageManipulate(uri, Math.min(width, height));
    // Read from the new file, whose format may differ from that of the picked one.
    return { uri: small, extension: extensionOf(small) };
  } catch (error) {
    console.warn('[SHOP_LOGO]', messageOf(error));
    await tell('로고 변경', '이 사진은 읽을 수 없어요. 다른 사진을 선택해 주세요.');
    return null;
  }
}
