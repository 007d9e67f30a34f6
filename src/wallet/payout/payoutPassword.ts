import { askQuietly } from '@/core/http/askQuietly';
import { isDone, isRefused } from '@/core/http/isDone';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

/** Whether the member has a password that opens the payout account; undefined when the server doesn't say. */
export async function hasPayoutPassword(): Promise<boolean | undefined> {
  const answer = await askQuietly('isExistAccountPwd', {}).catch(() => null);
  const isKnown = answer?.status === httpStatusCode.SUCCESS ? answer.data?.isExistPwd : undefined;
  return typeof isKnown === 'boolean' ? isKnown : undefined;
}

/** "known": there is one already, which may be this one. */
type Outcome = 'registered' | 'known' | 'different' | 'refused' | 'unanswered';

export async function registerPayoutPassword(password: string, passwordCheck: string): Promise<Outcome> {
  const answer = await askQuietly('snsLoginPasswordRegist', { password, passwordCheck }).catch(() => null);
  if (answer && isDone(answer)) return 'registered';
  if (answer?.status === httpStatusCode.CONFLICT) return 'different';
  // The server may have taken it although its answer got lost, this time or before.
  if (await hasPayoutPassword()) return 'known';
  return answer && isRefused(answer) ? 'refused' : 'unanswered';
}
