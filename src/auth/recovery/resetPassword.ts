import type { ResetProof } from '@/auth/verification/phoneProof';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import { isValidPassword } from '@/core/values/validate';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

export type ResetOutcome = 'changed' | 'expired' | 'sameAsBefore' | 'refused' | 'offline';

/** Whatever fits here fits at a signup too. Some servers cut blanks off the ends, and the login doesn't. */
export const isNewPassword = (text: string): boolean => isValidPassword(text) && text === text.trim();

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

function outcomeOf(status: number, data: Record<string, unknown> | null): ResetOutcome {
  if (status === httpStatusCode.SUCCESS && data?.ok === true) return 'changed';
  if (status === httpStatusCode.NOTFOUND) return 'expired';
  return data?.message === 'same_as_current_password' ? 'sameAsBefore' : 'refused';
}
