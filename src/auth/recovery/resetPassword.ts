import type { ResetProof } from '@/auth/verification/phoneProof';
import { callAsGuest } from '@/core/http/callServer';
import { isValidPassword } from '@/core/values/validate';
import type { ReplyOf } from '@/core/wire/rules';

export type ResetOutcome =
  | 'changed'
  | 'expired'
  | 'sameAsBefore'
  | 'refused'
  /** The server failed, or its answer can't be read: the password may have changed all the same. */
  | 'unclear'
  | 'offline';

export const PASSWORD_RULE = '8~15자 영문 대 소문자, 숫자, 특수문자를 사용하세요.';

/** What keeps a text from being a new password. Whatever fits here fits at a signup too. */
export function newPasswordProblem(text: string): string {
  if (!isValidPassword(text)) return PASSWORD_RULE;
  // Some servers cut them off, and the login doesn't.
  return text === text.trim() ? '' : '비밀번호 앞뒤의 빈칸을 지워주세요.';
}

/** Never fails. Only the server's plain yes means that the password has changed. */
export async function resetPassword(
  { phone, value, email }: ResetProof,
  password: string,
  passwordCheck: string,
): Promise<ResetOutcome> {
  const reply = await callAsGuest('resetPassword', {
    email,
    phoneNumber: phone,
    verificationProof: value,
    changedPassword: password,
    changedPasswordCheck: passwordCheck,
  });
  const outcome = outcomeOf(reply);
  console.log('[RESET_PASSWORD]', { outcome });
  return outcome;
}

function outcomeOf(reply: ReplyOf<'resetPassword'>): ResetOutcome {
  if (reply.is === 'done') return 'changed';
  if (reply.is === 'unknown') return reply.lost ? 'offline' : 'unclear';
  if (reply.why === 'same_as_current_password') return 'sameAsBefore';
  return reply.why === 'expired' ? 'expired' : 'refused';
}
