import { checkAdvertiser } from '@/advertiser/access/advertiserAccess';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { readAtom } from '@/core/atoms/store';
import { managesKiosks } from '@/core/config/abilities';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { MOST_MENU_PHOTOS, pickMenuBoardFromCamera, pickMenuPhotos } from '@/menu/menuPhotos';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';

/** Begins a new menu with photos of the shop's board. What the merchant has so far stays until they approve another. */
export async function openKioskPhotoIntake(
  navigation: Navigation,
  from: 'gallery' | 'camera',
  extra: Pick<EventAddRouteParams, 'workflowMode' | 'autoSubmit'> = {},
): Promise<undefined> {
  if (!managesKiosks) {
    await tell(
      '운영 주문판 생성 연결이 필요해요',
      '현재 자동 생성은 테스트 환경에만 연결되어 있어요. 사진이나 로그인 문제가 아닙니다. 운영 기록은 유지하며 테스트 서버로 자동 전환하지 않아요.',
    );
    return;
  }
  try {
    // What was answered in this session is enough: browsers open a camera only right after a press.
    await checkAdvertiser({}, { once: true });
    if (readAtom(isAdvertiserState) !== true) {
      await tell('가게 정보를 확인해 주세요', '현재 계정의 등록 정보를 조회하지 못했어요. 기존 주문판은 유지됩니다.');
      return;
    }
    const imageUris = await (from === 'camera'
      ? pickMenuBoardFromCamera()
      : pickMenuPhotos('library', MOST_MENU_PHOTOS));
    if (imageUris.length === 0 || !navigation.isFocused()) return;
    navigation.push('EventAdd0_5', {
      ...{ source: 'advertiser_kiosk_management', manageKiosk: true, returnTo: 'Home', ...extra },
      resumeKioskSelection: true,
      ...{ imageUri: imageUris[0], imageUris, sourceType: from === 'camera' ? 'camera' : 'gallery_multi' },
    });
  } catch (error) {
    console.warn('[KIOSK_PHOTOS]', messageOf(error));
    await tell('사진을 선택하지 못했어요', '다시 선택해 주세요. 기존 판매판은 변경되지 않았어요.');
  }
}
