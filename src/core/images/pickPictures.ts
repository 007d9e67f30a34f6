import { tell } from '@/core/notice';
import { passLockDuring } from '@/core/passLockDuring';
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

interface Telling {
  title: string;
  message: string;
}

interface PickTexts {
  refused?: Telling;
  /** For a member whose library let them mark more than the limit. */
  tooMany?: Telling;
}

/** Lets the member pick or take pictures. None come back when they refuse, and are told so, or change their mind. */
export async function pickPictures(
  source: PictureSource,
  { refused = REFUSED[source], tooMany, ...options }: PickOptions & PickTexts = {},
): Promise<Picture[]> {
  if (!(await pictures.mayUse(source))) {
    await tell(refused.title, refused.message);
    return [];
  }
  const { limit = 1 } = options;
  const picked = await passLockDuring(() => pictures.pick(source, options));
  if (tooMany && picked.length > limit) void tell(tooMany.title, tooMany.message);
  return picked.slice(0, limit);
}
