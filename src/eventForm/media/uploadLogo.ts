/*
 * Gets a logo from the gallery or the camera and puts it where it belongs. Picking, writing into
 * the form and sending build on each other: each hands on the address of the prepared picture, and
 * null ends the chain before anything is written. The form has the logo before the server is
 * asked, so a failed request doesn't lose it.
 */
import { sendShopChange } from '@/advertiser/information/sendShopChange';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { PICK_FAILED, type PickTexts, pickPictures } from '@/core/images/pickPictures';
import { extensionOf } from '@/core/images/pictureFile';
import { preprocessAdvertiserLogoAsset } from '@/core/images/prepare';
import { ask, tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import type { PictureSource } from '@/platform/pictures';
import { t } from '@/ui/copy/t';
import { writeForm } from '../formFields';

/**
 * Read by the place of the pressed button, so the order must match `buttons` in `chooseLogo`: 0
 * cancels and gives no source, 1 is the gallery, 2 the camera.
 */
const SOURCES = [undefined, 'library', 'camera'] as const;

const REFUSED = {
  library: { title: '갤러리 권한 필요', message: '로고를 선택하려면 갤러리 권한이 필요합니다.' },
  camera: { title: '카메라 권한 필요', message: '로고를 촬영하려면 카메라 권한이 필요합니다.' },
};

const FAILED = {
  library: { title: '이미지 업로드', message: '갤러리 이미지를 불러오는 중 오류가 발생했습니다.' },
  camera: { title: '이미지 업로드', message: '카메라 촬영 중 오류가 발생했습니다.' },
};

/** A picture of the member's, made fit for a logo. Null when there is none, or it can't be read. */
export async function pickLogo(source: PictureSource, texts: PickTexts = {}): Promise<string | null> {
  // `texts` comes last, so a caller's own `failed` replaces the one chosen here by source, as
  // `chooseLogo` does with `PICK_FAILED`.
  const [picked] = await pickPictures(source, { crop: [1, 1], failed: FAILED[source], ...texts });
  if (!picked) return null;
  try {
    return await preprocessAdvertiserLogoAsset(picked);
  } catch (error) {
    console.warn('[LOGO_PREPARE]', messageOf(error));
    await tell('이미지 업로드', t('RM_ELECTIONCANDIDATEEDIT2_489EF395'));
    return null;
  }
}

/** The same, put into the registration. */
export async function takeLogo(source: PictureSource, texts?: PickTexts): Promise<string | null> {
  const uri = await pickLogo(source, texts);
  // Without a new picture the form keeps the logo it had.
  if (uri) writeForm({ logo: uri });
  return uri;
}

/**
 * A new logo changes none of these. Even `logo` is null, since the picture travels beside the
 * change, as the second argument of `sendShopChange`.
 */
const UNCHANGED = {
  businessName: null,
  adress: null,
  detailAdress: null,
  coordinate: null,
  logo: null,
  homepageUrl: null,
  youtubeUrl1: null,
  youtubeUrl2: null,
  youtubeUrl3: null,
};

async function sendLogo(uri: string): Promise<void> {
  const change = { myId: readAtom(idState), ...UNCHANGED };
  const reply = await sendShopChange(change, { uri, extension: extensionOf(uri) }, { timeoutMs: 30_000 });
  // A reply other than "done" doesn't throw by itself. Turned into an error, it reaches the same
  // `catch` in `chooseLogo` as a request that throws.
  if (reply.is !== 'done') throw new Error(`editAdvertiserInfo ${reply.is}`);
}

/**
 * Lets the member choose the logo of the registration. An advertiser's goes to the server at once, everybody else's
 * with the registration. False when none was chosen.
 */
export async function chooseLogo(): Promise<boolean> {
  const buttons = [{ text: '취소', style: 'cancel' as const }, { text: '갤러리' }, { text: '카메라' }];
  const source = SOURCES[await ask('브랜드 로고', '로고 이미지를 선택해 주세요.', buttons)];
  const uri = source && (await takeLogo(source, { refused: REFUSED[source], failed: PICK_FAILED }));
  if (!uri) return false;
  // For everybody else the work ends here: the address waits in the form.
  if (!readAtom(isAdvertiserState)) return true;
  try {
    await sendLogo(uri);
  } catch (error) {
    console.warn('[LOGO_UPLOAD]', messageOf(error));
    await tell('로고 저장', '서버 저장에 실패했습니다. 등록 완료 시 다시 업로드됩니다.');
  }
  // True after a failed request too, because the answer tells whether a logo was chosen, not
  // whether the server has it.
  return true;
}
