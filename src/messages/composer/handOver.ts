import { shareText } from '@/platform/share';
import { openMailApp, openMessagingApp } from '../leave';
import { type MessagePurpose, type MessageSendMode, shareOutcomeText, subjectOf } from '../messageDraft';

/** Why an advertiser's news never go out by text message: customers agree to get them in the app alone. */
export const NO_SMS = {
  chosen: '광고주 문자 발송은 수신 동의 확인 연결 후 사용할 수 있어요. 퀼로라 친구 또는 다른 앱을 선택해 주세요.',
  sent: '광고주 문자 발송은 수신 동의 확인 전에는 진행하지 않아요.',
};

interface HandedOver {
  purpose: MessagePurpose;
  message: string;
  recipientIds: string[];
  isCampaign: boolean;
}

/** Leaves the message to another app, and answers what its writer is told of that. */
export async function handOver(
  mode: Exclude<MessageSendMode, 'member'>,
  { purpose, message, recipientIds, isCampaign }: HandedOver,
): Promise<string> {
  if (mode === 'share') {
    const shared = await shareText(message.trim());
    if (shared === 'copied') return '문장을 복사했어요.';
    return shared === 'failed' ? '공유창을 열지 못했어요.' : shareOutcomeText('android', shared, 'cancelled');
  }
  if (mode === 'email') {
    return (await openMailApp(subjectOf(purpose, message), message))
      ? '이메일 앱을 열었어요. 받을 주소를 넣고 전송해 주세요. 실제 전송 여부는 여기서 확인할 수 없어요.'
      : '이메일 앱을 열지 못했어요. 문장 복사 또는 다른 앱 공유를 이용해 주세요.';
  }
  if (isCampaign) return NO_SMS.sent;
  if (recipientIds.length === 0) return '';
  return (await openMessagingApp(recipientIds, message))
    ? '문자 앱을 열었어요. 수신자를 확인하고 전송해 주세요. 실제 발송 완료는 여기서 확인할 수 없어요.'
    : '문자 앱을 열지 못했어요. 문장 복사 또는 다른 앱 공유를 이용해 주세요.';
}
