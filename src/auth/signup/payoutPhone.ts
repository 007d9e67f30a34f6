import { callServer } from '@/core/http/callServer';
import { normalizePhone } from '@/core/text/phoneNumbers';
import type { Reply } from '@/core/wire/reply';
import type { PayoutRefusal } from '@/core/wire/rest/onboarding';

const TEXTS: Record<PayoutRefusal, string> = {
  cooldown: '잠시 후 다시 문자 받기를 눌러 주세요. (60초 제한)',
  daily_limit: '오늘 이 번호로 발송 횟수를 초과했습니다.',
  phone_mismatch: '가입 시 입력한 휴대폰 번호와 같아야 합니다.',
  otp_mismatch: '인증번호가 올바르지 않습니다.',
  otp_expired_or_missing: '인증번호가 만료되었거나 먼저 문자 받기를 해 주세요.',
  locked: '인증 시도 횟수 초과로 잠금되었습니다. 24시간 후 다시 시도해 주세요.',
  redis_unavailable: '서버 설정을 확인해 주세요.',
  sms_not_configured: '문자 발송 설정이 되어 있지 않습니다.',
};

type PayoutReply = Reply<null, PayoutRefusal>;
type Refusal = [title: string, text: string];

/** Null where nothing was refused. */
function mapServerMessage(reply: PayoutReply): Refusal | null {
  if (reply.is === 'done') return null;
  if (reply.is === 'unknown' && reply.lost) return ['오류', '인터넷 연결을 확인해주세요.'];
  const known = reply.is === 'refused' && reply.why !== 'other' ? TEXTS[reply.why] : reply.told;
  return ['안내', known || '처리할 수 없습니다.'];
}

/** Null when the code is on its way, else what to tell the member. */
export const sendPayoutCode = async (phone: string) =>
  mapServerMessage(await callServer('api/auth/send-otp', { phone: normalizePhone(phone) }));

/** Null when the number is the one to pay out to. */
export const checkPayoutCode = async (phone: string, code: string) =>
  mapServerMessage(await callServer('api/auth/verify-otp', { phone: normalizePhone(phone), code }));
