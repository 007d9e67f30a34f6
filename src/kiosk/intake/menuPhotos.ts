import { readAtom } from '@/core/atoms/store';
import { pickPictures } from '@/core/images/pickPictures';
import { preprocessEventImageAsset } from '@/core/images/prepare';
import type { KioskSourceMenu } from '@/core/wire/rest/kioskSource';
import { tellFailure } from './intakeFailure';
import { changeIntake, intakeState, sameBoard, tellMerchant } from './intakeState';
import { type SaveDraft, savePhoto } from './saveBoard';

/** The merchant has to look at a menu again whose photo is another one. */
const UNCONFIRMED = { reviewStep: 3, menuReviewConfirmed: false, representativeConfirmed: false } as const;

const REFUSED = { title: '사진 선택 권한이 필요합니다.', message: '기존 상품 사진은 유지됩니다.' };

async function keepPhoto(
  menuId: string,
  photoOf: () => Promise<Partial<KioskSourceMenu>>,
  save: SaveDraft,
  done: string,
): Promise<void> {
  const isKept = await savePhoto(menuId, photoOf, save, UNCONFIRMED);
  if (!isKept) return;
  changeIntake({ isChecked: false, step: UNCONFIRMED.reviewStep });
  tellMerchant(done);
}

/** Lets the merchant pick another photo of a menu, which is kept on the server at once. */
export async function changeMenuPhoto({ id }: KioskSourceMenu, save: SaveDraft): Promise<void> {
  const isWanted = sameBoard();
  const [picked] = await pickPictures('library', { crop: [1, 1], refused: REFUSED });
  if (!picked) return;
  if (!isWanted()) return tellMerchant('초안이 변경되어 사진 선택을 적용하지 않았습니다.');
  const photoOf = async () => {
    const photo = await preprocessEventImageAsset(picked, { compress: 0.9 });
    return { imageUrl: photo?.uri, imageSource: { type: 'advertiser_selected' } };
  };
  try {
    await keepPhoto(id, photoOf, save, '변경 사진 업로드와 서버 초안 저장·재조회를 확인했습니다.');
  } catch (error) {
    if (isWanted())
      tellMerchant(tellFailure(error, (code) => `사진 선택·저장 실패 (${code}).`, '기존 사진은 유지됩니다.'));
  }
}

/** Keeps the product photo of a web site on the server, so that the board no longer depends on that site. */
export async function storeSourcePhoto({ id }: KioskSourceMenu, shown: string, save: SaveDraft): Promise<void> {
  if (readAtom(intakeState).isBusy) return;
  const isWanted = sameBoard();
  changeIntake({ isBusy: true });
  const photoOf = async () => {
    const photo = await preprocessEventImageAsset({ uri: shown }, { compress: 0.9, preserveDocument: true });
    return { imageUrl: photo?.uri };
  };
  try {
    const done = '원본 상품 사진 업로드·동일 메뉴 연결·서버 저장·재조회 일치를 확인했습니다.';
    await keepPhoto(id, photoOf, save, done);
  } catch (error) {
    if (isWanted())
      tellMerchant(tellFailure(error, (code) => `상품 사진 서버 보관 실패 (${code}).`, '기존 사진은 유지합니다.'));
  } finally {
    if (isWanted()) changeIntake({ isBusy: false });
  }
}
