import { changeAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { tell } from '@/core/notice';
import { TYPED_MENU_KEY } from '@/core/storage/keys';
import { removeItem } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';
import { readRecord, readRows, readText } from '@/core/values/read';
import type { KioskConfirmMenuItem } from '@/core/wire/rest/kiosk';
import { MENU_REVIEW_LABEL } from '@/menu/menuName';
import { type MiniHomeMenuItem, readMenuItem } from '@/menu/miniHome';
import { isNewMenu } from '@/menu/typedMenu';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { FROM_MARKET } from '../entry/firstStep';
import { injectEventKindToNavParams } from '../form/detectEventKind';
import { readForm } from '../form/formFields';
import { chooseKioskMenu } from '../offer/chooseKioskMenu';

/** What an item still lacks to be sold. Nobody sells for 0 won: that is a price which wasn't read. */
export function missingOf({ name, unitPrice }: Pick<MiniHomeMenuItem, 'name' | 'unitPrice'>): string {
  if (!name.trim() || name === MENU_REVIEW_LABEL) return '메뉴명을 입력해 주세요';
  return unitPrice > 0 ? '' : '가격을 입력해 주세요';
}

export interface ApprovedKiosk {
  kioskId: string;
  /** As the kiosk shows them: each with the id and the picture that it has there. */
  menus: MiniHomeMenuItem[];
}

const confirmed = (item: MiniHomeMenuItem): KioskConfirmMenuItem => ({
  menuId: isNewMenu(item) ? null : item.id,
  name: item.name,
  price: item.unitPrice,
  advertiserPriceConfirmed: true,
  priceUnit: 'KRW',
  description: item.description ?? '',
  options: [],
  image: item.imageUri,
});

type Draft = Pick<EventAddRouteParams, 'draftId'>;

/** Makes this the menu of the member's kiosk. Null when that failed, which the member has been told. */
export async function approveMenu(items: readonly MiniHomeMenuItem[], draft: Draft): Promise<ApprovedKiosk | null> {
  try {
    const kiosk = await confirmMenu(items, draft);
    if (!kiosk)
      await tell('키오스크를 저장하지 못했어요', '메뉴는 화면에 그대로 남아 있어요. 잠시 후 다시 시도해 주세요.');
    return kiosk;
  } catch (error) {
    console.log('[KIOSK_APPROVE_SAVE_FAILED]', messageOf(error));
    await tell(
      '저장하지 못했어요',
      '네트워크 또는 로그인 세션을 확인한 뒤 다시 시도해 주세요. 입력한 메뉴 내용은 화면에 남아 있습니다.',
    );
    return null;
  }
}

async function confirmMenu(items: readonly MiniHomeMenuItem[], { draftId }: Draft): Promise<ApprovedKiosk | null> {
  const body = {
    draftId: draftId ?? null,
    kioskId: null,
    confirmationRequested: true,
    menu_items: items.map(confirmed),
  } as const;
  const options = { timeoutMs: 20_000, silentNetworkAlert: true };
  const { ok, data } = await APIfetch('merchant/kiosk-preview', body, options);
  const isConfirmed = ok && data?.ok === true && data.confirmationStatus === 'advertiser_confirmed';
  const kiosk = isConfirmed ? readRecord(data, 'kiosk_json') : null;
  const menus = readRows(kiosk, 'items').map((row) => readMenuItem({ ...row, id: row.menuId ?? row.id }));
  if (!kiosk || menus.length !== items.length) return null;
  // Typed again, it would undo what was put right since.
  void removeItem(TYPED_MENU_KEY);
  await changeAdvertiserProfile(
    {
      ...{ kioskApproved: true, kioskSourceReady: true, kioskDeferred: false, lastSource: 'kiosk_approved' },
      kioskApprovedAt: new Date().toISOString(),
    },
    { userId: readAtom(idState) },
  );
  return { kioskId: readText(kiosk, 'kioskId'), menus };
}

/** The event's own menu may have got another name or price. */
export function renewChosenMenu(menus: readonly MiniHomeMenuItem[]): void {
  const chosen = menus.find(({ id }) => id === readForm().canonicalSubject?.subjectId);
  if (chosen) chooseKioskMenu(chosen);
}

/** What the registration's steps find of the approved menu. */
export function withMenu(params: EventAddRouteParams, { kioskId, menus }: ApprovedKiosk): EventAddRouteParams {
  const { manualMenuMode, manualMenuText, imageUri, imageUris, returnTo, ...others } = params;
  const storeInfo = { businessName: params.businessName, address: params.address };
  const kioskDraft = { kioskId, ...storeInfo, menuItems: menus };
  return { ...others, kioskId, kioskDraft, storeInfo, menus, selectedMainItem: menus[0] && { ...menus[0] } };
}

/** What a registration begins with that follows on the menu. */
export const startWithMenu = (params: EventAddRouteParams, kiosk: ApprovedKiosk): EventAddRouteParams =>
  injectEventKindToNavParams(
    { ...withMenu(params, kiosk), ...FROM_MARKET, from: 'kiosk_approved', fromEventAdd05Analyze: true },
    { menuItems: kiosk.menus },
  );
