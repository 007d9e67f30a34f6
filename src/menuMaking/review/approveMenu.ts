import { loadAdvertiserProfile, noteKioskApproved } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { serverEnvironment, sharesKioskMenus } from '@/core/config/abilities';
import { callServer } from '@/core/http/callServer';
import { whileOpen } from '@/core/http/session';
import { tell } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { messageOf } from '@/core/values/messageOf';
import { normalizeText, type Row, readRows, readText } from '@/core/values/read';
import type { CSKioskPreview, KioskConfirmMenuItem } from '@/core/wire/rest/kiosk';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { withAgreement } from '@/kiosk/kioskMenu';
import { type KioskReview, withoutBytes } from '@/kiosk/kioskReview';
import { readKioskId } from '@/kiosk/ownedKioskBoard';
import { isSameBoard, readKioskItem, readKioskItems, readKioskRows } from '@/kiosk/readKioskItem';
import { findOwnedKioskMenu, keepSoldMenu, knownKioskMenu, renewOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { readConfirmedIndustry } from '@/menu/miniHome';
import { forgetTypedMenu } from '../keepTypedMenu';
import { orderModesOf } from './itemForm';
import { sentPicture } from './itemPicture';
import { findMerchant, tradeOfShop } from './merchant';
import { representativeOf } from './reviewedMenu';

/** What the approval says anew, or what only the review needed: sent along, it would speak against the new menu. */
const OUTDATED = [
  ...['id', 'unitPrice', 'amount', 'cost', 'displayPrice', 'priceSource'],
  ...['advertiserConfirmedPrice', 'priceConfirmedByAdvertiser', 'confirmedAt'],
  ...['imageUri', 'imageKey', 'photoUrl', 'imageReviewStatus', 'sourceImageId'],
  ...['rawOcrName', 'isNote', 'requiresReview', 'isNeedsReview', 'serverDraftId'],
];

/** An item as the kiosk gets it, with all that the kiosk knew of it: where it comes from, what it can do to whom. */
export async function sentItem(
  item: KioskMenuItem,
  { isRepresentative, industryKey }: { isRepresentative: boolean; industryKey: string },
): Promise<KioskConfirmMenuItem> {
  const { menuId = null, name, unitPrice, description = '', detailDescription = '' } = item;
  return {
    ...Object.fromEntries(Object.entries(item).filter(([field]) => !OUTDATED.includes(field))),
    menuId,
    name: name.trim(),
    price: unitPrice ?? 0,
    advertiserPriceConfirmed: true,
    priceUnit: 'KRW',
    description: description || detailDescription,
    options: item.options ?? [],
    image: await sentPicture(item.imageUri),
    isRepresentative: isRepresentative || undefined,
    participationLimit: item.participationLimit ?? undefined,
    // Customers can have it only in the ways that the kiosk names.
    ...orderModesOf(item, industryKey),
  };
}

/** A menu that was begun on the test server goes on there with its own draft. */
function draftIdOf(items: readonly KioskMenuItem[], draftId: SourceDraftId | undefined): SourceDraftId | null {
  const [own, ...others] = new Set(items.flatMap(({ serverDraftId }) => serverDraftId || []));
  return (serverEnvironment === 'test' && others.length === 0 && own) || draftId || null;
}

const isOf = (item: KioskMenuItem) => (row: Row) =>
  item.menuId ? readText(row, 'menuId', 'id') === item.menuId : normalizeText(row.name) === normalizeText(item.name);

/**
 * The menu as the kiosk has it now: each item keeps its place in the review, and gets the id and the picture that it
 * has there. Null when the answer lacks one of them. A server that sends no list has taken the menu as it was sent.
 */
export function confirmedItems(items: readonly KioskMenuItem[], kiosk: Row | null): KioskMenuItem[] | null {
  if (!Array.isArray(kiosk?.items)) return [...items];
  const rows = readRows(kiosk, 'items').filter((row) => readText(row, 'name') !== '');
  if (rows.length !== items.length) return null;
  return items.map((item, place) => {
    const row = rows.find(isOf(item)) ?? (rows[place] as Row);
    rows.splice(rows.indexOf(row), 1, {});
    const { name, unitPrice, imageUri } = readKioskItem(row, place, true);
    const menuId = readText(row, 'menuId', 'id') || item.menuId;
    return {
      ...item,
      menuId,
      name,
      unitPrice,
      imageUri: imageUri ?? item.imageUri,
      priceSource: 'advertiser_confirmed',
    };
  });
}

/** What the owner has called their trade since the server was told last. */
const unsentIndustry = async () => (await loadAdvertiserProfile(readAtom(idState)))?.confirmedIndustryKey || undefined;

/** The kiosk with the menu that it was sent, as far as the server says it. */
async function tellKiosk(body: CSKioskPreview): Promise<Row | null | 'refused' | 'unsure'> {
  const reply = await callServer('merchant/kiosk-preview', body, { timeoutMs: 20_000 });
  // A server that stumbles over its answer, or whose answer gets lost, may have taken the menu.
  if (reply.is === 'unknown') return 'unsure';
  return reply.is === 'done' && reply.said.isConfirmed ? reply.said.kiosk : 'refused';
}

const UNKNOWN = 'KIOSK_APPROVAL_UNKNOWN';

/** Where only the answer got lost, the kiosk sells the new menu by now. Fails when that can't be found out. */
async function findLostApproval({ kioskJson, editableMenuItems }: KioskReview): Promise<Row | 'refused'> {
  if (!sharesKioskMenus) throw new Error(UNKNOWN);
  const before = kioskJson ?? knownKioskMenu();
  const kiosk = await findOwnedKioskMenu().catch(() => {
    throw new Error(UNKNOWN);
  });
  const sold = readKioskItems(kiosk);
  const isSold = ({ name, unitPrice }: KioskMenuItem) =>
    sold.some((item) => normalizeText(item.name) === normalizeText(name) && item.unitPrice === (unitPrice ?? 0));
  const isTaken = !isSameBoard(kiosk, before) && editableMenuItems.every(isSold);
  return isTaken ? { ...kiosk, items: readKioskRows(kiosk) } : 'refused';
}

async function confirmMenu(
  review: KioskReview,
  draftId: SourceDraftId | undefined,
  confirmedIndustryKey: string | undefined,
  pictures: ReadonlyMap<string, string | null>,
): Promise<KioskReview | 'refused' | null> {
  const { editableMenuItems: items, kioskJson } = review;
  const representative = representativeOf(review);
  const { confirmedIndustryKey: industryKey } = tradeOfShop(review, await whileOpen(findMerchant(kioskJson)));
  const send = (item: KioskMenuItem) => {
    const imageUri = pictures.get(item.imageUri ?? '') ?? item.imageUri;
    return sentItem({ ...item, imageUri }, { isRepresentative: item === representative, industryKey });
  };
  const body = {
    draftId: draftIdOf(items, draftId),
    kioskId: readKioskId(kioskJson) || null,
    confirmationRequested: true,
    confirmedIndustryKey,
    menu_items: await whileOpen(Promise.all(items.map(send))),
  } as const;
  const told = await tellKiosk(body);
  const kiosk = told === 'unsure' ? await findLostApproval(review) : told;
  if (kiosk === 'refused') return kiosk;
  const confirmed = confirmedItems(items, kiosk);
  if (!confirmed) return null;
  const editableMenuItems = confirmed.map((item, place) => ({
    ...item,
    description: item.description || item.detailDescription,
    // As the kiosk has them now: the board that its owner looks through next would refuse every order.
    ...orderModesOf(item, industryKey),
    isRepresentative: items[place] === representative,
    // The board that its owner has approved names them as examples.
    imageReviewStatus: undefined,
  }));
  // However little the server says of them, only what is changed from here on differs.
  const own = {
    items: editableMenuItems.map(withoutBytes),
    representativeMenuId: editableMenuItems.find(({ isRepresentative }) => isRepresentative)?.menuId,
  };
  const sold = { ...kioskJson, ...kiosk, ...own, menuItems: own.items };
  await keepSoldMenu(sold);
  const approved = { ...sold, ...(await renewOwnedKioskMenu().catch(() => null)), ...own };
  return withAgreement({ ...review, editableMenuItems, kioskJson: approved, unreadPlaces: [], sentItems: [] });
}

export function tellUnsaved(): void {
  void tell(
    '저장하지 못했어요',
    '네트워크 또는 로그인 세션을 확인한 뒤 다시 시도해 주세요. 입력한 메뉴 내용은 화면에 남아 있습니다.',
  );
}

/**
 * Makes this the menu of the member's kiosk. When that failed, the member has been told: "refused" where the kiosk surely
 * doesn't sell it, null where it may. `pictures`: those that are ready to be sent, by where this device keeps them.
 */
export async function approveMenu(
  review: KioskReview,
  draftId: SourceDraftId | undefined,
  pictures: ReadonlyMap<string, string | null> = new Map(),
): Promise<KioskReview | 'refused' | null> {
  try {
    const industry = await unsentIndustry();
    const approved = await confirmMenu(review, draftId, industry, pictures);
    if (!approved || approved === 'refused') {
      void tell('키오스크를 저장하지 못했어요', '메뉴는 화면에 그대로 남아 있어요. 잠시 후 다시 시도해 주세요.');
      return approved;
    }
    // Typed again, it would undo what was put right since.
    void forgetTypedMenu();
    // From here on the server says what the owner calls their trade, to every phone of theirs.
    const isTold = readConfirmedIndustry(approved.kioskJson) === industry;
    await noteKioskApproved({ userId: readAtom(idState) }, (kept) => ({
      ...kept,
      ...(isTold && { confirmedIndustryKey: '' }),
    }));
    return approved;
  } catch (error) {
    console.log('[KIOSK_APPROVE_SAVE_FAILED]', messageOf(error));
    if (messageOf(error) === UNKNOWN) {
      const text =
        '손님에게 이미 새 메뉴가 보일 수도 있어요. 입력한 메뉴는 화면에 남아 있으니 연결을 확인하고 다시 저장해 주세요.';
      void tell('저장됐는지 확인하지 못했어요', text);
      return null;
    }
    tellUnsaved();
    return null;
  }
}
