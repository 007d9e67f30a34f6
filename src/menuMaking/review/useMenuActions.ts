import { managesKiosks } from '@/core/config/abilities';
import { getIndustryCategoryDef } from '@/core/industries/industryCategories';
import { tell } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { readEventAddParams } from '@/eventForm/routeParams';
import { type KioskReview, ownMenuKey } from '@/kiosk/kioskReview';
import { openKioskEvent } from '@/kiosk/management/beginKioskEvent';
import { knownKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { type Navigation, useNavigation } from '@/ui/navigation/useNavigation';
import { type EditReply, runAiEditCommand } from './changeBySentence';
import { changesDearerEvent } from './dearerEvent';
import type { SpokenChanges } from './editCommand';
import { goOnWithMenu } from './goOnWithMenu';
import { keepAsOwn } from './keepAsOwn';
import type { OpenReview } from './keepReview';
import type { MenuTask } from './menuTask';
import { findMerchant, type shopUnderReview, withIndustry } from './merchant';
import { renewMiniHome } from './renewMiniHome';
import { newMenuItem, representativeOf, withChanges, withShown } from './reviewedMenu';
import type { TextField } from './spokenFields';
import { useApproval } from './useApproval';
import { useItemPhotos } from './useItemPhotos';
import type { useItemSheets } from './useItemSheets';
import { usePhotoRepair } from './usePhotoRepair';

interface MenuWork {
  task: MenuTask;
  params: EventAddRouteParams;
  /** A photo of the menu is being read: approved now, the menu would lack its dishes. */
  isReading: boolean;
  menu: OpenReview;
}

/** What follows on the approval; false when an event was wanted and can't begin. */
async function followApproval(
  navigation: Navigation,
  { task, params }: MenuWork,
  approved: KioskReview,
  { before, startsEvent }: { before: KioskReview; startsEvent: boolean },
): Promise<boolean> {
  if (task.runKey !== ownMenuKey()) await keepAsOwn(approved);
  // Where the kiosk couldn't be loaded since, the answer to the approval says little of the shop itself.
  const merchant = await findMerchant({ ...knownKioskMenu(), ...approved.kioskJson });
  // Its page may be what they come back to.
  await renewMiniHome(approved, merchant);
  // Who has left meanwhile isn't called back: the menu is saved all the same.
  if (!navigation.isFocused()) return true;
  if (startsEvent && task.purpose === 'shop') return openKioskEvent(navigation);
  if (task.purpose === 'shop' && (await changesDearerEvent(navigation, before, approved))) return true;
  const given = task.purpose === 'event' ? readEventAddParams(params) : params;
  // An event is about the menu that was made for it, though its shop may be known for another dish.
  const subject = representativeOf(before);
  const approvedIds = [...(subject ? [subject.id] : []), ...approved.approvedIds];
  goOnWithMenu(navigation, task, given, { review: { ...approved, approvedIds }, merchant });
  return true;
}

/** What an owner can do with the menu under review. */
export function useMenuActions(
  work: MenuWork,
  { review, merchant, findShop, imageContext }: ReturnType<typeof shopUnderReview>,
  sheets: ReturnType<typeof useItemSheets>,
) {
  const { task, params, isReading, menu } = work;
  const { change } = menu;
  const navigation = useNavigation();
  const photos = useItemPhotos(change, imageContext);
  const repaired = usePhotoRepair(review, change, imageContext);
  const { approve, progress } = useApproval({
    menu: { ...menu, latest: () => withIndustry(menu.latest(), merchant) },
    ...{ imageContext, repaired },
    draftId: params.draftId,
    onApproved: (approved, startsEvent) => followApproval(navigation, work, approved, { before: review, startsEvent }),
  });

  const findPhotos = async (item: KioskMenuItem) => {
    if (!item.name.trim()) return tell('메뉴명 확인', '메뉴명을 먼저 입력하면 어울리는 사진을 찾을 수 있어요.');
    sheets.show({ is: 'candidates', id: item.id, candidates: null });
    sheets.showFound(item.id, await photos.findPhotos(item));
  };

  const add = (dish: Partial<KioskMenuItem> = {}) => {
    if (review.editableMenuItems.length < MAX_MENU_ITEMS) {
      return sheets.show({ is: 'new', item: { ...newMenuItem(), ...dish } });
    }
    void tell('메뉴 추가 제한', `메뉴는 최대 ${MAX_MENU_ITEMS}개까지 등록할 수 있습니다.`);
  };

  return {
    photos,
    approve,
    /** How far the approval has come; null while none is under way. */
    progress,
    findPhotos,
    add: () => add(),
    showAgain: ({ id, unitPrice }: KioskMenuItem) => {
      change((now) => withShown(now, id));
      if (unitPrice === null) sheets.show({ is: 'edit', id, field: 'price' });
    },
    /** Does what the owner says in a sentence. */
    ask: async (sentence: string, chosen?: KioskMenuItem): Promise<EditReply> => {
      if (progress !== null) return { ok: false, message: '저장이 끝난 뒤 다시 말씀해 주세요.' };
      if (isReading) return { ok: false, message: '사진을 다 읽은 뒤 다시 말씀해 주세요.' };
      const actions = {
        startEvent: task.purpose === 'shop' && !managesKiosks ? null : () => approve({ startsEvent: true }),
        findPhotos: (item: KioskMenuItem) => void findPhotos(item),
        add,
        change: (id: string, changes: Partial<KioskMenuItem>) => change((now) => withChanges(now, id, changes)),
        look: async ({ id }: KioskMenuItem, changes: SpokenChanges, field?: TextField | 'price') => {
          await sheets.showUntilGone({ is: 'edit', id, changes, field });
          return menu.latest().editableMenuItems.find((item) => item.id === id);
        },
        about: async () => ({
          category: getIndustryCategoryDef(review.confirmedIndustryKey)?.label ?? '',
          storeName: (await findShop()).storeName,
        }),
      };
      return runAiEditCommand(sentence, review, actions, chosen);
    },
  };
}
