import { messageOf } from '@/core/values/messageOf';
import { gotNoAnswer } from './request';

// What every call can fail with. The sentence around it has its own end, and says what failed and what stays.
export const LOGIN_NEEDED = '로그인이 필요합니다';
export const LOGIN_EXPIRED = '로그인 세션이 만료되었습니다. 다시 로그인해 주세요';
export const CHECK_CONNECTION = '인터넷 연결을 확인한 뒤 다시 시도해 주세요';
const TRY_LATER = '잠시 후 다시 시도해 주세요';

/** Why something failed, for the member. `known` holds what only its feature can fail with, by its codes. */
export function failureReason(failure: unknown, known: Partial<Record<string, string>> = {}): string {
  const code = typeof failure === 'string' ? failure : messageOf(failure);
  const told = known[code];
  if (told) return told;
  if (/(?:LOGIN|AUTH)_REQUIRED$/.test(code)) return LOGIN_NEEDED;
  return gotNoAnswer(failure) ? CHECK_CONNECTION : TRY_LATER;
}

/** What a member can pass on to whoever helps them: the code of a known failure, or `other`. */
export function failureCode(failure: unknown, known: readonly string[], other: string): string {
  const code = messageOf(failure);
  return known.includes(code) ? code : other;
}
