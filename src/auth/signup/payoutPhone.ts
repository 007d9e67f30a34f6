import type { ApiResult } from '@/core/http/answer';
import { askQuietly } from '@/core/http/askQuietly';
import { toldReason } from '@/core/http/toldReason';
import { normalizePhone } from '@/core/text/phoneNumbers';
import type { Verdict } from '@/core/wire/payload';

const TEXTS: Record<string, string> = {
  cooldown: '잠시 후 다시 문자 받기를 눌러 주세요. (60초 제한)',
  daily_limit: '오늘 이 번호로 발송 횟수를 초과했습니다.',
  phone_mismatch: '가입 시 입력한 휴대폰 번호와 같아야 합니다.',
  otp_mismatch: '인증번호가 올바르지 않습니다.',
  otp_expired_or_missing: '인증번호가 만료되었거나 먼저 문자 받기를 해 주세요.',
  locked: '인증 시도 횟수 초과로 잠금되었습니다. 24시간 후 다시 시도해 주세요.',
  redis_unavailable: '서버 설정을 확인해 주세요.',
  sms_not_configured: '문자 발송 설정이 되어 있지 않습니다.',
};

/** What a member is told of a refusal: the server's own words only where they are words. */
export function mapServerMessage(code: unknown): string {
  const text = typeof code === 'string' ? code.trim() : '';
  return TEXTS[text] ?? (toldReason({ message: text }) || '처리할 수 없습니다.');
}

type Refusal = [title: string, text: string];

const OFFLINE: Refusal = ['오류', '인터넷 연결을 확인해주세요.'];

async function ask(call: Promise<ApiResult<Verdict>>): Promise<Refusal | null> {
  const answer = await call.catch(() => null);
  if (!answer) return OFFLINE;
  const isDone = answer.status >= 200 && answer.status < 300 && answer.data?.ok !== false;
  return isDone ? null : ['안내', mapServerMessage(answer.data?.message)];
}

/** Null when the code is on its way, else what to tell the member. */
export const sendPayoutCode = (phone: string) => ask(askQuietly('api/auth/send-otp', { phone: normalizePhone(phone) }));

/** Null when the number is the one to pay out to. */
export const checkPayoutCode = (phone: string, code: string) =>
  ask(askQuietly('api/auth/verify-otp', { phone: normalizePhone(phone), code }));
