/*
 * Lets the owner correct the menu by form or by sentence, then saves it and moves on. The list
 * itself belongs to the caller and changes through `changeMenus`; what is kept here is whether a
 * save runs and which item the sheet shows. Form, sentence and footer share the same functions, so
 * a spoken approval takes the same path as the button. Approval waits until there is an item and
 * none lacks a name or price, then leads home, back to the step that asked, or into a new
 * registration.
 */
import { useRef, useState } from 'react';
import { tell, toast } from '@/core/notice';
import { MAX_MENU_ITEMS, type MiniHomeMenuItem } from '@/menu/miniHome';
import { newMenuId } from '@/menu/typedMenu';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FloatingFooter } from '../components/FloatingFooter';
import { readEventAddParams, writeEventAddParams } from '../funnel/routeParams';
import { IntakeFrame } from '../intake/IntakeFrame';
import { approveMenu, missingOf, renewChosenMenu, startWithMenu, withMenu } from './approveMenu';
import { changeBySentence } from './changeBySentence';
import { EditBySentence } from './EditBySentence';
import { MenuItemForm } from './MenuItemForm';
import { ReviewedMenus } from './ReviewedMenus';

/**
 * A function rather than a constant, because each new item needs its own id. The empty name and
 * the price of 0 both count as missing until the owner fills them in.
 */
const blankItem = (): MiniHomeMenuItem => ({
  ...{ id: newMenuId(), name: '', unit: '개', unitPrice: 0 },
  ...{ qtyAvailable: null, imageUri: null, extra: {} },
});

interface MenuReviewProps extends ScreenProps<'EventAdd0_5Analyze'> {
  menus: MiniHomeMenuItem[];
  /**
   * Takes a function of the current menus, not a finished list, so a change that comes after an
   * await doesn't have to build on the list of an older render.
   */
  changeMenus: (change: (menus: MiniHomeMenuItem[]) => MiniHomeMenuItem[]) => void;
  onOtherPhotos: () => void;
}

/** The menu as it was read, which its owner puts right and approves. */
export function MenuReview({ route, menus, changeMenus, onOtherPhotos }: MenuReviewProps) {
  const navigation = useNavigation();
  const params = readEventAddParams(route.params);
  const [isSaving, setIsSaving] = useState(false);
  // Stays set after the sheet is dismissed; it is null just until the first item is opened.
  const [edited, setEdited] = useState<MiniHomeMenuItem | null>(null);
  const sheet = useRef<BottomSheetHandle>(null);
  // False for a blank item that hasn't been kept yet. `keep` then appends it instead of replacing,
  // and the form gets no way to remove it.
  const isKnown = menus.some(({ id }) => id === edited?.id);
  // The length has to be checked as well, since `every` is true for an empty list.
  const isReady = menus.length > 0 && menus.every((menu) => !missingOf(menu));
  const refusal = menus.length === 0 ? '메뉴를 한 개 이상 추가해 주세요' : '이름이나 가격이 빈 메뉴를 채워 주세요';

  const edit = (item: MiniHomeMenuItem) => {
    setEdited(item);
    sheet.current?.present();
  };
  const add = () => {
    if (menus.length < MAX_MENU_ITEMS) return edit(blankItem());
    void tell('메뉴 추가 제한', `메뉴는 최대 ${MAX_MENU_ITEMS}개까지 등록할 수 있습니다.`);
  };
  const change = (id: string, changes: Partial<MiniHomeMenuItem>) =>
    changeMenus((now) => now.map((menu) => (menu.id === id ? { ...menu, ...changes } : menu)));
  const keep = (item: MiniHomeMenuItem) => {
    if (isKnown) change(item.id, item);
    else changeMenus((now) => [...now, item]);
    sheet.current?.dismiss();
  };
  const remove = ({ id }: MiniHomeMenuItem) => {
    changeMenus((now) => now.filter((menu) => menu.id !== id));
    sheet.current?.dismiss();
  };

  // A null from `approveMenu` means the member has already been told, so nothing more is said
  // here. The saved menus replace the local ones before anything else, because items typed here
  // carry other ids on the kiosk; approving again with the old ids would send them as new.
  const approve = async () => {
    if (isSaving) return;
    setIsSaving(true);
    const kiosk = await approveMenu(menus, { draftId: params.draftId });
    setIsSaving(false);
    if (!kiosk) return;
    changeMenus(() => kiosk.menus);
    // Who has left meanwhile isn't called back: the menu is saved all the same.
    if (!navigation.isFocused()) return;
    const { returnTo, analysisRunKey } = route.params ?? {};
    if (returnTo === 'Home') {
      toast('주문판을 저장했어요.');
      return navigation.leave();
    }
    // The step to return to gets the menu in its params, but the event's chosen item lives in the
    // form, so that is renewed separately.
    if (returnTo) {
      renewChosenMenu(kiosk.menus);
      return navigation.popTo(returnTo, withMenu(route.params ?? {}, kiosk));
    }
    // The route to the next step carries no menu, just its origin, the run key and two flags. The
    // menu travels in the written params, so these must be written before navigating.
    writeEventAddParams(startWithMenu(params, kiosk));
    const control = { eventAddNavDirection: 'forward', resumeEventAddParams: true } as const;
    navigation.navigate('EventAdd1', { from: 'kiosk_approved', analysisRunKey, ...control });
  };

  const ask = (sentence: string) =>
    changeBySentence(sentence, menus, {
      storeName: params.businessName ?? '',
      refusal: isReady ? '' : refusal,
      approve,
      edit,
      change,
    });

  return (
    <>
      <IntakeFrame
        title="키오스크 메뉴 검수"
        error=""
        step={isReady ? 4 : 3}
        onCancel={() => navigation.leave()}
        footer={
          <FloatingFooter
            onBack={() => navigation.leave()}
            onNext={approve}
            refusal={isReady ? '' : refusal}
            isNextActive={isReady && !isSaving}
            nextText={isSaving ? '저장 중…' : '승인 후 다음'}
            showExecutivePreview={false}
          />
        }
      >
        <ReviewedMenus menus={menus} onEdit={edit} onAdd={add} onOtherPhotos={onOtherPhotos} />
        {menus.length > 0 && <EditBySentence onAsk={ask} />}
      </IntakeFrame>
      <BottomSheet ref={sheet}>
        {edited && <MenuItemForm item={edited} onKeep={keep} onRemove={isKnown ? remove : undefined} />}
      </BottomSheet>
    </>
  );
}
