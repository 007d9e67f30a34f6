import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { MIN_EVENT_AMOUNT } from '@/core/constants/adPackages';
import { askQuietly } from '@/core/http/askQuietly';
import { toldReason } from '@/core/http/toldReason';
import { thousandsSeparator } from '@/core/values/money';
import { isRow, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

/**
 * What the server says to a member who wants to register an event. `guide`: become an advertiser first.
 * `package` and `balance`: buy advertising first. `late`: it said nothing.
 */
export type Verdict =
  | { is: 'allowed' | 'guide' | 'package' | 'late' }
  /** With the text that the member reads. `failed`: the next try may go better. */
  | { is: 'balance' | 'refused' | 'failed'; message: string };

const PAY_FIRST: number[] = [204, 402];

export function readVerdict(status: number, body: unknown): Verdict {
  const message = toldReason(body);
  const said = isRow(body) ? [body.allow, body.ok, body.success] : [];
  const mayEnter = said.includes(true);
  if (status === httpStatusCode.SUCCESS && mayEnter) return { is: 'allowed' };
  if (status === httpStatusCode.NOTFOUND) return { is: 'guide' };
  if (!PAY_FIRST.includes(status)) {
    const saysNothing = !said.includes(false) && !message;
    const hasFailed = status >= 500 || (status === httpStatusCode.SUCCESS && saysNothing);
    return { is: hasFailed ? 'failed' : 'refused', message: message || '서버 오류' };
  }
  const code = readText(body, 'code');
  if (code === 'INSUFFICIENT_INCENTIVE') return { is: 'allowed' };
  if (code !== 'INSUFFICIENT_AD_BALANCE') return { is: 'package' };
  return {
    is: 'balance',
    message: message || `광고 잔액이 최소 ${thousandsSeparator(MIN_EVENT_AMOUNT)}원 미만입니다.`,
  };
}

export async function askForEntry(): Promise<Verdict> {
  try {
    const { status, data } = await askQuietly('isPossibleEventAdd', { myId: readAtom(idState) }, 8000);
    return readVerdict(status, data);
  } catch {
    console.warn('[EVENT_FLOW] precheck failed (no response)');
    return { is: 'late' };
  }
}
