import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import { tell } from '@/core/notice';
import { passLockDuring } from '@/core/passLockDuring';
import { messageOf } from '@/core/values/messageOf';
import { type PickOptions, type Picture, type PictureSource, pictures } from '@/platform/pictures';
import { runtime } from '@/platform/runtime';
import { offerLeftPictures, whileAwaited } from './leftPictures';
import { lightenEach } from './lighten';
import { forgetPlaces } from './notedPlace';

/** As the pages that begin a menu tell it. */
export const PICK_FAILED = { title: '사진 선택 오류', message: '사진을 선택하지 못했습니다. 다시 시도해 주세요.' };

/** As chat, profiles and shared events tell it. */
export const MEDIA_REFUSED = {
  title: '파일 및 미디어 권한 거부됨',
  message: '휴대폰 설정 -> 애플리케이션에서 파일 및 미디어 권한을 허용해 주세요.',
};

const REFUSED = {
  library: {
    title: MEDIA_REFUSED.title,
    message: '휴대폰 설정 -> 애플리케이션 -> 퀼로라에서 파일 및 미디어 권한을 허용해 주세요.',
  },
  camera: {
    title: '카메라 권한 거부됨',
    message: '휴대폰 설정 -> 애플리케이션 -> 퀼로라에서 카메라 권한을 허용해 주세요.',
  },
};

const FAILED = { title: '사진을 가져오지 못했어요', message: '잠시 후 다시 시도해 주세요.' };

const tellLimit = (most: number) => tell('업로드 이미지 수 제한', `최대 ${most}개의 이미지까지 등록 가능합니다.`);

export interface Telling {
  title: string;
  message: string;
}

export interface PickTexts {
  refused?: Telling;
  /** Told when the phone's own picker or camera fails. */
  failed?: Telling;
  /** How many pictures there may be in all, with those that are there already. */
  most?: number;
}

interface Lightening {
  /** Of the JPEG that a phone makes of a photo, from 0 to 1. For who sends it as it comes: all others prepare it. */
  quality?: number;
}

/**
 * Lets the member pick or take pictures. None come back when they change their mind; when they refuse, or no more
 * pictures fit, they are told so.
 */
export async function pickPictures(
  source: PictureSource,
  {
    refused = REFUSED[source],
    failed = FAILED,
    most = MAX_UPLOADABLE_IMAGE,
    quality,
    ...options
  }: PickOptions & PickTexts & Lightening = {},
): Promise<Picture[]> {
  const { limit = 1 } = options;
  const asAsked = (picked: Picture[]) => {
    const taken = picked.slice(0, limit);
    return quality && runtime.native ? lightenEach(taken, quality) : taken;
  };
  if (limit < 1) {
    await tellLimit(most);
    return [];
  }
  // A browser closes no page behind its picker, and opens one only right after a press.
  const left = runtime.native ? await offerLeftPictures(options) : [];
  if (left.length > 0) return asAsked(left);
  if (!(await pictures.mayUse(source))) {
    await tell(refused.title, refused.message);
    return [];
  }
  const pick = async () => forgetPlaces(await pictures.pick(source, options));
  const picked = await passLockDuring(() => (runtime.native ? whileAwaited(pick) : pick())).catch((error) => {
    console.warn('[PICK_PICTURES]', messageOf(error));
    void tell(failed.title, failed.message);
    return [];
  });
  // Browsers let more be marked.
  if (picked.length > limit) void tellLimit(most);
  return asAsked(picked);
}
