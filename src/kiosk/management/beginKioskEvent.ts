import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { managesKiosks, serverEnvironment } from '@/core/config/abilities';
import { callServer } from '@/core/http/callServer';
import { confirm, tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readRecord } from '@/core/values/read';
import { wayToFirstStep } from '@/eventForm/wayToFirstStep';
import { isConfirmedKiosk, MAX_MENU_ITEMS } from '@/menu/miniHome';
import type { EventAddRouteParams, RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { loadEventPart } from '../eventPart';
import { beginMiniHomeDraft } from '../miniHome/miniHomeDraft';
import { readOwnedKioskBoard } from '../ownedKioskBoard';
import { buildOwnedKioskEventInput, type OwnedKioskEventInput } from '../ownedKioskEvent';

/** An event may have brought its new dish to a menu that was full. */
class TooManyDishes extends Error {
  surplus: number;
  constructor(surplus: number) {
    super('KIOSK_EVENT_MENU_REQUIRED');
    this.surplus = surplus;
  }
}

/** The board that the merchant has confirmed, as the server has it now. Fails with a code. */
async function loadConfirmedBoard() {
  const myId = readAtom(idState);
  if (!myId || !readAtom(tokenState) || !managesKiosks) throw new Error('KIOSK_EVENT_NOT_AVAILABLE');
  const reply = await callServer('merchant/kiosk-menu/load', { myId });
  const isRead = reply.is === 'done' && reply.said.environment === serverEnvironment;
  if (!isRead) throw new Error('KIOSK_EVENT_READ_FAILED');
  const { kiosk } = reply.said;
  const board = readOwnedKioskBoard(kiosk);
  if (!isConfirmedKiosk(board) || !Number.isSafeInteger(board.version) || Number(board.version) < 1) {
    throw new Error('KIOSK_EVENT_NOT_CONFIRMED');
  }
  const surplus = board.items.length - MAX_MENU_ITEMS;
  if (surplus > 0) throw new TooManyDishes(surplus);
  return { myId, kiosk, board, input: buildOwnedKioskEventInput(board, myId) };
}

/** Lets the server's AI write the event; empty where it can't, and the merchant writes it themself. */
async function draftTexts({ items, representative, homepageData }: OwnedKioskEventInput): Promise<Row> {
  const body = {
    myId: readAtom(idState),
    advertiser: { businessName: homepageData.businessName },
    ...({ menu_items: items, hero_item: representative, tone: 'friendly' } as const),
  };
  const reply = await callServer('event/auto-draft', body, { tellsLoss: true, timeoutMs: 30_000 });
  return (reply.is === 'done' && readRecord(reply.said, 'eventad_prefill')) || {};
}

/**
 * Prepares an event about the confirmed menu, and answers what its first step is opened with once the merchant is still
 * there. Fails before anything of an earlier registration is touched.
 */
async function prefillEventFromConfirmedKiosk(isWanted: () => boolean): Promise<EventAddRouteParams | null> {
  console.log('[ONECLICK_SUBMIT]', { step: 'prefill_event' });
  const { myId, kiosk, board, input } = await loadConfirmedBoard();
  const { items, representative, homepageData } = input;
  const [eventAdPrefill, form] = await Promise.all([draftTexts(input), loadEventPart()]);
  if (!isWanted()) return null;

  const { businessName, address } = homepageData;
  const advertiserInfo = board.advertiserInfo ?? { businessName, address };
  const page = { ...kiosk, ...homepageData, ownerId: myId, representativeMenuId: representative.id, advertiserInfo };
  await beginMiniHomeDraft(myId, page);
  const params: RegistrationStart = {
    registrationKind: 'shop',
    ...{ source: 'ai_onboarding', submitSource: 'reward_market', rm_submit_source: 'reward_market' },
    ...{ from: 'kiosk_approved', eventAddNavDirection: 'start', autoSubmit: false, workflowMode: '' },
    ...{ eventKind: 'commerce', communityType: '', myId, draftId: board.draftId ?? undefined },
    advertiserPrefill: { ...homepageData },
    kioskPrefill: kiosk,
    kioskDraft: page,
    menus: items,
    selectedMainItem: { ...representative },
    eventAdPrefill,
    kiosk_id: board.kioskId,
    advertiser_info: advertiserInfo,
  };
  return form.beginKioskEvent(params);
}

/** Leads from the kiosk to a new event about its menu. False when there can't be one, which the merchant is told. */
export async function openKioskEvent(navigation: Navigation): Promise<boolean> {
  try {
    const start = await prefillEventFromConfirmedKiosk(navigation.isFocused);
    if (start) navigation.push(...wayToFirstStep(start));
    return true;
  } catch (error) {
    console.warn('[KIOSK_EVENT]', messageOf(error));
    if (error instanceof TooManyDishes) {
      const text = `이벤트는 메뉴가 ${MAX_MENU_ITEMS}개까지 있을 때 시작할 수 있어요. ${error.surplus}개를 숨기고 저장해 주세요.`;
      const isWilling = await confirm('메뉴가 너무 많아요', text, { yes: '메뉴 고치기' });
      if (isWilling) navigation.push('EventAdd0_5Analyze', { returnTo: 'Home' });
      return false;
    }
    await tell(
      '주문판을 확인해 주세요',
      '현재 계정의 저장된 메뉴와 대표 메뉴를 확인하지 못했어요. 메뉴 검수에서 확인한 후 다시 진행해 주세요. 다른 이벤트 내용으로 대체하지 않습니다.',
    );
    return false;
  }
}
