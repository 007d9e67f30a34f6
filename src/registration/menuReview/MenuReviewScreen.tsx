import { useEffect, useRef, useState } from 'react';
import { tell } from '@/core/notice';
import { READING_FAILURES } from '@/menu/menuReading';
import { MAX_MENU_ITEMS, type MiniHomeMenuItem } from '@/menu/miniHome';
import { newMenuId } from '@/menu/typedMenu';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FloatingFooter } from '../components/FloatingFooter';
import { readEventAddParams, writeEventAddParams } from '../funnel/routeParams';
import { IntakeFrame } from '../intake/IntakeFrame';
import { approveMenu, missingOf, renewChosenMenu, startWithMenu, withMenu } from './approveMenu';
import { MenuItemForm } from './MenuItemForm';
import { MenuReading, MenuUnread } from './MenuReading';
import { ReviewedMenus } from './ReviewedMenus';
import { useMenuReview } from './useMenuReview';

const blankItem = (): MiniHomeMenuItem => ({
  ...{ id: newMenuId(), name: '', unit: '개', unitPrice: 0 },
  ...{ qtyAvailable: null, imageUri: null, extra: {} },
});

/** Turns photos of a menu, or what its owner typed, into the kiosk's menu once they have looked it through. */
export default function MenuReviewScreen({ route }: ScreenProps<'EventAdd0_5Analyze'>) {
  const navigation = useNavigation();
  const params = readEventAddParams(route.params);
  const { imageUris = [], analysisRunKey } = params;
  const { menus, setMenus, failure, photosRead, readAgain } = useMenuReview(route.params ?? {});
  const [isSaving, setIsSaving] = useState(false);
  const [edited, setEdited] = useState<MiniHomeMenuItem | null>(null);
  const sheet = useRef<BottomSheetHandle>(null);

  const pickPhotos = () => navigation.replace('EventAdd0_5', withoutPhotos(route.params ?? {}));
  useEffect(() => {
    if (failure === 'nothing') pickPhotos();
  }, [failure]);

  const leave = () => navigation.leave();
  if (!menus) {
    const isLost = failure === 'API_CONNECTION_FAILED';
    const isUnread = failure !== null && failure !== 'nothing';
    return (
      <IntakeFrame title="AI 키오스크 생성" error="" step={isUnread ? 3 : 2} onCancel={leave}>
        {isUnread ? (
          <MenuUnread
            {...READING_FAILURES[failure]}
            photo={imageUris[0]}
            onReadAgain={isLost || imageUris.length > 0 ? readAgain : undefined}
            onOtherPhotos={pickPhotos}
            onType={isLost && imageUris.length === 0 ? undefined : () => setMenus([])}
          />
        ) : (
          <MenuReading done={photosRead} total={imageUris.length} />
        )}
      </IntakeFrame>
    );
  }

  const edit = (item: MiniHomeMenuItem) => {
    setEdited(item);
    sheet.current?.present();
  };
  const add = () => {
    if (menus.length < MAX_MENU_ITEMS) return edit(blankItem());
    void tell('메뉴 추가 제한', `메뉴는 최대 ${MAX_MENU_ITEMS}개까지 등록할 수 있습니다.`);
  };
  const keep = (item: MiniHomeMenuItem) => {
    const isKnown = menus.some(({ id }) => id === item.id);
    setMenus(isKnown ? menus.map((menu) => (menu.id === item.id ? item : menu)) : [...menus, item]);
    sheet.current?.dismiss();
  };
  const remove = ({ id }: MiniHomeMenuItem) => {
    setMenus(menus.filter((menu) => menu.id !== id));
    sheet.current?.dismiss();
  };

  const approve = async () => {
    if (isSaving) return;
    setIsSaving(true);
    const kiosk = await approveMenu(menus, { draftId: params.draftId });
    setIsSaving(false);
    if (!kiosk) return;
    setMenus(kiosk.menus);
    const { returnTo } = route.params ?? {};
    if (returnTo) {
      renewChosenMenu(kiosk.menus);
      return navigation.popTo(returnTo, withMenu(route.params ?? {}, kiosk));
    }
    writeEventAddParams(startWithMenu(params, kiosk));
    const control = { eventAddNavDirection: 'forward', resumeEventAddParams: true } as const;
    navigation.navigate('EventAdd1', { from: 'kiosk_approved', analysisRunKey, ...control });
  };

  const isReady = menus.length > 0 && menus.every((menu) => !missingOf(menu));
  const refusal = menus.length === 0 ? '메뉴를 한 개 이상 추가해 주세요' : '이름이나 가격이 빈 메뉴를 채워 주세요';
  return (
    <>
      <IntakeFrame
        title="키오스크 메뉴 검수"
        error=""
        step={isReady ? 4 : 3}
        onCancel={leave}
        footer={
          <FloatingFooter
            onBack={leave}
            onNext={approve}
            refusal={isReady ? '' : refusal}
            isNextActive={isReady && !isSaving}
            nextText={isSaving ? '저장 중…' : '승인 후 다음'}
            showExecutivePreview={false}
          />
        }
      >
        <ReviewedMenus menus={menus} onEdit={edit} onAdd={add} onOtherPhotos={pickPhotos} />
      </IntakeFrame>
      <BottomSheet ref={sheet}>
        {edited && (
          <MenuItemForm
            item={edited}
            onKeep={keep}
            onRemove={menus.some(({ id }) => id === edited.id) ? remove : undefined}
          />
        )}
      </BottomSheet>
    </>
  );
}

/** What the intake opens with to take photos anew. */
function withoutPhotos<Params extends { imageUris?: string[]; manualMenuText?: string }>(params: Params) {
  const { imageUris, manualMenuText, ...others } = params;
  return others;
}
