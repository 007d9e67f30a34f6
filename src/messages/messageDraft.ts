import { LONGEST_MESSAGE } from '@/core/chat/messageContent';
import { QUILLORA_PUBLIC_HOME } from '@/core/config/website';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { isEmptyString } from '@/core/values/read';
import { webAddressOf } from '@/core/webAddress';
import { buildFriendInvite } from './invitation';

export const MESSAGE_PURPOSES = [
  { id: 'invite', label: '친구 초대', headline: '함께 퀼로라를 만나요' },
  { id: 'event', label: '이벤트 알림', headline: '새 이벤트를 알려드려요' },
  { id: 'notice', label: '매장 공지', headline: '매장 소식을 전해드려요' },
  { id: 'live', label: '지금 소식', headline: '지금 확인할 새로운 소식이에요' },
] as const;

export type MessagePurpose = (typeof MESSAGE_PURPOSES)[number]['id'];

export const INVITE_TONES = [
  { id: 'friendly', label: '친근하게', headline: '같이 퀼로라를 만나봐요!' },
  { id: 'short', label: '짧게', headline: '퀼로라 초대장' },
  { id: 'event', label: '혜택 중심', headline: '함께 살펴볼 새로운 소식' },
] as const;

export type InviteTone = (typeof INVITE_TONES)[number]['id'];

/** Of what the sender wants to say; the whole message holds more. */
export const LONGEST_DETAILS = 1200;

/** The law wants every advertisement to begin with it. */
const ADVERTISEMENT = '(광고)';

export interface MessageDraftOptions {
  purpose?: MessagePurpose;
  details?: string;
  link?: string;
  /** Only invitations have one. */
  tone?: InviteTone;
}

/** What an invitation says by itself. */
const INVITATIONS: Record<InviteTone, () => string> = {
  friendly: buildFriendInvite,
  short: () => `퀼로라에서 우리 동네 할인과 새로운 소식을 같이 찾아봐요!\n${QUILLORA_PUBLIC_HOME}`,
  event: () =>
    [
      '마음에 드는 우리 동네 이벤트를 친구와 함께!',
      `${POINT_PER_PARTICIPANT}포인트 참여 이벤트는 안내된 참여·지급 조건을 완료하면 적립돼요.`,
      QUILLORA_PUBLIC_HOME,
    ].join('\n'),
};

/**
 * The address as browsers write it, whether or not its sender wrote "https://". A Korean one stays as it was written:
 * browsers make letters of it that no customer would trust.
 */
function readLink(link: string): string {
  const written = webAddressOf(link) ?? link.trim();
  const url = new URL(written);
  if (url.protocol !== 'https:' || url.username || url.password) throw new Error('MESSAGE_LINK_INVALID');
  return /[가-힣]/.test(written) ? written : url.href;
}

/** Why customers can't be led there; empty where they can, or where there is no link. */
export function faultOfLink(link: string): string {
  if (isEmptyString(link)) return '';
  try {
    readLink(link);
    return '';
  } catch {
    return /^http:/i.test(link.trim())
      ? '안전한 주소만 보낼 수 있어요. https://로 시작하는 주소를 넣어 주세요.'
      : '링크 주소를 확인해 주세요. 예: https://example.com';
  }
}

/** Writes the message; fails with a code where something is missing, never with half a text. */
export function buildMessageDraft(options: MessageDraftOptions = {}): string {
  const { purpose = 'invite', details = '', link = '', tone = 'friendly' } = options;
  const chosen = MESSAGE_PURPOSES.find(({ id }) => id === purpose);
  if (!chosen) throw new Error('MESSAGE_PURPOSE_INVALID');
  const isInvitation = chosen.id === 'invite';
  const inTone = INVITE_TONES.find(({ id }) => id === tone);
  if (isInvitation) {
    if (!inTone) throw new Error('INVITE_TONE_INVALID');
    if (isEmptyString(details) && isEmptyString(link)) return INVITATIONS[inTone.id]();
  }
  if (isEmptyString(details)) throw new Error('MESSAGE_DETAILS_REQUIRED');
  if (details.length > LONGEST_DETAILS) throw new Error('MESSAGE_TOO_LONG');
  const headline = isInvitation ? inTone?.headline : `${ADVERTISEMENT} ${chosen.headline}`;
  const more = isEmptyString(link) ? [] : [`자세히 보기: ${readLink(link)}`];
  return [headline, details.trim(), ...more].join('\n\n');
}

/**
 * What an advertiser's message is sent as; null for an invitation. A saved advertisement stays one, whatever purpose it
 * is loaded under: otherwise it would reach people who never agreed to get any.
 */
export function campaignTypeOf(purpose: MessagePurpose, body: string): Exclude<MessagePurpose, 'invite'> | null {
  if (purpose !== 'invite') return purpose;
  if (!body.trimStart().startsWith(ADVERTISEMENT)) return null;
  const known = MESSAGE_PURPOSES.find(({ id, headline }) => id !== 'invite' && body.includes(headline));
  return known && known.id !== 'invite' ? known.id : 'notice';
}

/** What an e-mail is headed by. */
export function subjectOf(purpose: MessagePurpose, body: string): string {
  if (!campaignTypeOf(purpose, body)) return '퀼로라에 초대해요';
  const [headline = ''] = body.trim().split('\n');
  return headline.startsWith(ADVERTISEMENT) ? headline : `${ADVERTISEMENT} ${headline}`;
}

/** How a message leaves. */
export type MessageSendMode = 'member' | 'sms' | 'share' | 'email';

interface StepFacts {
  body: string;
  mode: MessageSendMode;
  selectedCount: number;
  busy?: boolean;
}

/** Whether one of the composer's three steps may be left for the next one. */
export function canAdvanceMessageStep(step: number, { body, mode, selectedCount, busy = false }: StepFacts): boolean {
  if (busy) return false;
  if (step === 1) return !isEmptyString(body) && body.length <= LONGEST_MESSAGE;
  return step === 2 && (mode === 'share' || mode === 'email' || selectedCount > 0);
}

/** Android doesn't tell what became of a shared text. */
export function shareOutcomeText(platform: string, action: string, dismissedAction: string): string {
  if (platform === 'android') return '공유창을 닫았어요. 실제 전송 여부는 여기서 확인할 수 없어요.';
  return action === dismissedAction
    ? '공유를 취소했어요. 메시지는 보내지 않았어요.'
    : '공유 앱에서 실제 전송 결과를 확인해 주세요.';
}
