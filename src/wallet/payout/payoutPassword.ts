import { callServer } from '@/core/http/callServer';

/** Whether the member has a password that opens the payout account; undefined when the server is in trouble. */
export async function hasPayoutPassword(): Promise<boolean | undefined> {
  const reply = await callServer('isExistAccountPwd', {});
  return reply.is === 'unknown' ? undefined : reply.is === 'done' && reply.said;
}

/** "known": there is one already, which may be this one. */
type Outcome = 'registered' | 'known' | 'different' | 'refused' | 'unanswered';

export async function registerPayoutPassword(password: string, passwordCheck: string): Promise<Outcome> {
  const reply = await callServer('snsLoginPasswordRegist', { password, passwordCheck });
  if (reply.is === 'done') return 'registered';
  if (reply.is === 'refused' && reply.why === 'different') return 'different';
  // The server may have taken it although its answer got lost, this time or before.
  if (await hasPayoutPassword()) return 'known';
  return reply.is === 'refused' ? 'refused' : 'unanswered';
}
