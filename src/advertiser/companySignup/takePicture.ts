import { pickPictures } from '@/core/images/pickPictures';
import { preprocessAdvertiserLogoAsset, preprocessEventImageAsset } from '@/core/images/prepare';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import type { Picture, PictureSource } from '@/platform/pictures';
import { changeCompany } from './companyFields';

const TEXTS = {
  library: {
    refused: {
      title: '사진/미디어 권한 거부',
      message: '설정 > 애플리케이션 > 퀼로라에서 사진/미디어 권한을 허용해 주세요.',
    },
    failure: '사진을 자동으로 맞추는 중 문제가 발생했습니다. 다른 이미지로 시도해 주세요.',
  },
  camera: {
    refused: {
      title: '카메라 권한 거부',
      message: '설정 > 애플리케이션 > 퀼로라에서 카메라 권한을 허용해 주세요.',
    },
    failure: '사진을 자동으로 맞추는 중 문제가 발생했습니다. 다시 촬영해 주세요.',
  },
};

const PREPARATIONS = {
  logo: preprocessAdvertiserLogoAsset,
  product: async (picked: Picture) =>
    (await preprocessEventImageAsset(picked, { targetSize: 1080, compress: 0.82 }))?.uri,
};

/** Puts a picture of the member's into the registration, in the place of the one before it. */
export async function takePicture(kind: keyof typeof PREPARATIONS, source: PictureSource): Promise<void> {
  const { refused, failure } = TEXTS[source];
  const crop: [number, number] | undefined = source === 'camera' ? [1, 1] : undefined;
  const [picked] = await pickPictures(source, { crop, refused });
  if (!picked) return;
  try {
    const uri = await PREPARATIONS[kind](picked);
    if (uri) changeCompany({ [kind]: uri });
  } catch (error) {
    console.warn('[COMPANY_PICTURE]', messageOf(error));
    await tell('이미지', failure);
  }
}
