import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { MIN_EVENT_AMOUNT } from '@/core/constants/adPackages';
import { callServer } from '@/core/http/callServer';
import { thousandsSeparator } from '@/core/values/money';

/**
 * What the server says to a member who wants to register an event. `guide`: become an advertiser first.
 * `package` and `balance`: buy advertising first. `late`: it said nothing.
 */
type Verdict =
  | { is: 'allowed' | 'guide' | 'package' | 'late' }
  /** With the text that the member reads. `failed`: the next try may go better. */
  | { is: 'balance' | 'refused' | 'failed'; message: string };

export async function askForEntry(): Promise<Verdict> {
  const options = { timeoutMs: 8000 };
  const reply = await callServer('isPossibleEventAdd', { myId: readAtom(idState) }, options);
  if (reply.is === 'done') return { is: 'allowed' };
  if (reply.is === 'unknown') return reply.lost ? { is: 'late' } : { is: 'failed', message: reply.told || '서버 오류' };
  if (reply.why === 'other') return { is: 'refused', message: reply.told || '서버 오류' };
  if (reply.why !== 'balance') return { is: reply.why };
  const missing = `광고 잔액이 최소 ${thousandsSeparator(MIN_EVENT_AMOUNT)}원 미만입니다.`;
  return { is: 'balance', message: reply.told || missing };
}
