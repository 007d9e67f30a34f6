import { type MemberId, sameMember } from '@/core/records/member';
import type { KioskSourceDraft, KioskSourceMenu, SourceDraftId } from '@/core/wire/rest/kioskSource';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import type { RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import { findKioskRepresentative } from '../ownedKioskBoard';

/** The beginning of an event about an order board. Nothing has been applied for. */
export interface PhotoOrderboardEventDraft {
  title: string;
  introduction: string;
  representative: KioskSourceMenu;
  /** The menus are the board's own yet: the kiosk gives them other numbers. */
  routeParams: Omit<RegistrationStart, 'menus'> & { menus: KioskSourceMenu[] };
  /** What the merchant still has to settle. */
  needsReview: string[];
  applicationSubmitted: false;
}

const isPriced = ({ name, price }: KioskSourceMenu) =>
  Boolean(name?.trim()) && typeof price === 'number' && Number.isFinite(price) && price >= 0;

/** The event is about the menu that stands for the board. */
export const titleOfBoard = ({ name }: { name: string }): string => `${name} 메뉴 소개`;

/** Customers read this, unless the merchant writes something else. */
export const introductionOfBoard = (menuCount: number) => `주문판의 전체 메뉴 ${menuCount}개를 확인해 주세요.`;

/** Makes an event of a finished board that the server has just given back. Fails with a code. */
export function preparePhotoOrderboardEventDraft(
  draft: KioskSourceDraft,
  { ownerId, expectedDraftId }: { ownerId: MemberId | null; expectedDraftId: SourceDraftId },
): PhotoOrderboardEventDraft {
  const { menus, serverDraftId, serverVersion } = draft;
  if (!sameMember(draft.ownerId, ownerId)) throw new Error('OWNER_MISMATCH');
  const isKept =
    serverDraftId === expectedDraftId && Number.isSafeInteger(serverDraftId) && Number.isSafeInteger(serverVersion);
  if (!isKept) throw new Error('SERVER_DRAFT_READBACK_REQUIRED');
  const isFinished = draft.reviewStep === 5 && draft.menuReviewConfirmed === true;
  if (!isFinished || draft.representativeConfirmed !== true) throw new Error('MENU_REVIEW_REQUIRED');
  const isSellable = menus.length > 0 && menus.length <= MAX_MENU_ITEMS && menus.every(isPriced);
  if (!isSellable) throw new Error('MENU_PRICE_REVIEW_REQUIRED');
  const representative = findKioskRepresentative(menus, draft.representativeMenuId);
  if (!representative) throw new Error('REPRESENTATIVE_REVIEW_REQUIRED');
  return {
    title: titleOfBoard(representative),
    introduction: introductionOfBoard(menus.length),
    representative,
    routeParams: {
      registrationKind: 'shop',
      source: 'photo_orderboard',
      fromEventAdd05: true,
      sourceDraftId: expectedDraftId,
      sourceDraftVersion: serverVersion ?? undefined,
      menus,
      selectedMainItem: representative,
      autoSubmit: false,
    },
    needsReview: ['category', 'period', 'conditions', 'eventMedia', 'cost'],
    applicationSubmitted: false,
  };
}
