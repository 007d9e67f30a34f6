import { tell } from '@/core/notice';
import { passLockDuring } from '@/core/passLock';
import { type PickOptions, type Picture, type PictureSource, pictures } from '@/platform/pictures';

const REFUSED = {
  library: {
    title: '파일 및 미디어 권한 거부됨',
    message: '휴대폰 설정 -> 애플리케이션 -> 퀼로라에서 파일 및 미디어 권한을 허용해 주세요.',
  },
  camera: {
    title: '카메라 권한 거부됨',
    message: '휴대폰 설정 -> 애플리케이션 -> 퀼로라에서 카메라 권한을 허용해 주세요.',
  },
};

/** Lets the member pick or take pictures. None come back when they refuse, and are told so, or change their mind. */
export async function pickPictures(
  source: PictureSource,
  { refused = REFUSED[source], ...options }: PickOptions & { refused?: { title: string; message: string } } = {},
): Promise<Picture[]> {
  if (await pictures.mayUse(source)) return passLockDuring(() => pictures.pick(source, options));
  await tell(refused.title, refused.message);
  return [];
}
