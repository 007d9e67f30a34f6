import { callServer } from '@/core/http/callServer';
import { unixTimeToAppUseTime } from '@/core/values/dates';
import type { SaidBy } from '@/core/wire/rules';
import { findEnd } from './paymentHistory';

/** Where the member pays in, and until when. */
export interface VbankAccountInfo {
  holder: string;
  bankName: string;
  bankNum: string;
  /** In won. */
  amount: number;
  deadline: string;
}

/** Null unless all is there that a safe deposit needs; "over" once the time for it has passed. */
export function wholeAccount(said: SaidBy<'checkVbank'>, now = Date.now()): VbankAccountInfo | 'over' | null {
  const { holder, bankName, bankNum, amount, endDate } = said;
  if (!holder || !bankName || !bankNum || amount === null || endDate === null) return null;
  const deadline = unixTimeToAppUseTime(endDate);
  if (amount <= 0 || !deadline) return null;
  return endDate > Math.floor(now / 1000) ? { holder, bankName, bankNum, amount, deadline } : 'over';
}

/** Why there is no account to pay into. */
export interface NoAccount {
  title: string;
  message: string;
}

const failed = (message: string): NoAccount => ({ title: '가상계좌 정보 확인 실패', message });

const ARRIVED: NoAccount = { title: '입금 확인', message: '입금이 확인되어 패키지가 충전되었습니다.' };

export async function loadVirtualAccount(impUid: string): Promise<VbankAccountInfo | NoAccount> {
  if (!impUid) return failed('가상계좌 식별정보가 없습니다. 결제를 다시 시작해 주세요.');
  const reply = await callServer('checkVbank', { impUid }, { timeoutMs: 12_000 });
  if (reply.is === 'unknown' && reply.lost)
    return failed('가상계좌 정보를 불러오지 못했습니다. 잠시 후 다시 시도해 주세요.');
  const account = reply.is === 'done' ? wholeAccount(reply.said) : null;
  if (account && account !== 'over') return account;
  // Once the money has come, the server knows of no account any more: the history tells whether that is why.
  if ((await findEnd(impUid)) === 'paid') return ARRIVED;
  if (account) return failed('입금기한이 지난 가상계좌입니다. 입금하지 말고 결제를 다시 시작해 주세요.');
  return failed(
    reply.is === 'done'
      ? '가상계좌 발급 정보가 불완전합니다. 입금하지 말고 다시 시도해 주세요.'
      : '유효한 계좌번호와 입금기한을 확인하지 못했습니다. 계좌번호가 없는 상태에서는 입금하지 말고 다시 시도해 주세요.',
  );
}
