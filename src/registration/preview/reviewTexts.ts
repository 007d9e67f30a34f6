import type { RegistrationKind } from '@/eventForm/routeParams';

// A registration is an application: members see the event once it was approved.

export const PREVIEW_SHEET_TITLE = '미리보기로 확인해 주세요';
export const PREVIEW_SHEET_DESC = '선거홍보 목록에 보일 카드입니다. 확인 후 등록 신청이 접수됩니다.';
export const EVENTADD9_NEXT_PREVIEW = '홍보 페이지 보기';

const REGIST_ALERT_MSG_COMMUNITY =
  '공지·모임 이벤트를 등록 신청하시겠습니까?\n초안 작성·미리보기와 신청 접수는 별도이며, 심사 후 승인 시 공개됩니다.';
const REGIST_ALERT_MSG_ELECTION = [
  '선거홍보 이벤트를 등록 신청하시겠습니까?',
  '신청하면 후보자 본인이거나 후보자의 대리인임을 확인하신 것입니다.',
  '심사 후 승인 시 노출됩니다.',
].join('\n');

/** Where members will find an event: the market lists none that sells nothing, whatever its registration was called. */
export const placeOfEvent = (isCommunity: boolean, kind?: RegistrationKind) =>
  kind === 'region' ? '지역소통' : isCommunity ? '홈' : '보상마켓';

/** What the advertiser is asked before the registration goes out. */
export function questionBeforeSending(kind: RegistrationKind, place: string): string {
  if (kind === 'election') return REGIST_ALERT_MSG_ELECTION;
  if (kind !== 'reward') return REGIST_ALERT_MSG_COMMUNITY;
  return `이벤트를 등록 신청하시겠습니까?\n심사 후 ${place}에 노출됩니다.`;
}

export const COMPLETE_TITLE_PENDING = '신청이 접수되었습니다.';
/** `place` is where members will find the event. */
export const completeBodyPending = (place: string) => `운영 심사 후\n${place}에 노출됩니다.\n예상 심사시간 1~2영업일`;
export const COMPLETE_REVIEW_ETA = '1~2 영업일';
