import type { ResetProof } from '@/auth/verification/phoneProof';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import { isValidPassword } from '@/core/values/validate';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { AnswerOf } from '@/core/wire/payload';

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
  const answer = await APIfetchNotAuthorization('resetPassword', {
    email,
    phoneNumber: phone,
    verificationProof: value,
    changedPassword: password,
    changedPasswordCheck: passwordCheck,
  }).catch(() => null);
  const outcome = answer ? outcomeOf(answer.status, answer.data) : 'offline';
  console.log('[RESET_PASSWORD]', { outcome });
  return outcome;
}

function outcomeOf(status: number, data: AnswerOf<'resetPassword'> | null): ResetOutcome {
  if (status === httpStatusCode.SUCCESS && data?.ok === true) return 'changed';
  if (status === httpStatusCode.NOTFOUND) return 'expired';
  if (data?.message === 'same_as_current_password') return 'sameAsBefore';
  const isUnreadable = status === httpStatusCode.SUCCESS && data?.ok !== false;
  return isUnreadable || status >= httpStatusCode.SERVERERROR ? 'unclear' : 'refused';
}
