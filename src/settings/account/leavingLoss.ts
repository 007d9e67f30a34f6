import { loadAdBudget } from '@/advertiser/loadAdBudget';
import { INQUIRY_MAIL } from '@/core/config/company';
import { REFUND_DAYS } from '@/core/constants/adPackages';
import { callServer } from '@/core/http/callServer';
import { DAY_MS, toValidDate } from '@/core/values/dates';
import { thousandsSeparator, wonText } from '@/core/values/money';
import { numberOf } from '@/core/values/read';
import { awaitsDeposit, isUnderWay } from '@/wallet/ledger/ledgerRows';
import { paidOut } from '@/wallet/payout/payoutAmount';

/** What a member who leaves the service would still have had of its money. */
export interface MoneyLeft {
  /** In won, what is left of the advertising that they have paid for; null where that isn't known. */
  prepaid: number | null;
  /** Whether some of it was paid so lately that it can be paid back, as far as anybody knows. */
  isRefundable: boolean;
  /** In won, what is on its way to the member's bank. */
  payout: number;
  /** In won, what a virtual account still waits for. */
  deposit: number;
  /** Whether the server has told all of it. */
  isWhole: boolean;
}

export const UNKNOWN_MONEY: MoneyLeft = { prepaid: null, isRefundable: true, payout: 0, deposit: 0, isWhole: false };

const sum = (amounts: unknown[]) => amounts.reduce<number>((total, amount) => total + (numberOf(amount) ?? 0), 0);

export async function loadMoneyLeft(): Promise<MoneyLeft> {
  const [budget, payouts, payments] = await Promise.all([
    loadAdBudget().catch(() => null),
    callServer('loadWithdrawLog', {}),
    callServer('loadPaymentHistory', {}),
  ]);
  const paid = payments.is === 'done' ? payments.said : null;
  const since = Date.now() - REFUND_DAYS * DAY_MS;
  const isLate = (updatedAt: string) => (toValidDate(updatedAt)?.getTime() ?? 0) < since;
  return {
    prepaid: budget?.isIsolated ? 0 : (budget?.remain ?? null),
    isRefundable: !paid || paid.some(({ status, updatedAt }) => status === 'paid' && !isLate(updatedAt)),
    payout:
      payouts.is === 'done'
        ? sum(payouts.said.filter(isUnderWay).map(({ point }) => paidOut(numberOf(point) ?? 0)))
        : 0,
    deposit: sum((paid ?? []).filter(awaitsDeposit).map(({ money }) => money)),
    isWhole: budget !== null && payouts.is === 'done' && paid !== null,
  };
}

/**
 * What the member reads before they decide: what they have earned goes as well, and what they have paid for, even where
 * nobody knows how much that is.
 */
export function warningOf(points: number, { prepaid, isRefundable, payout, deposit }: MoneyLeft): string {
  const budget = prepaid === null ? '남은 광고 잔액' : prepaid > 0 && `남은 광고 잔액 ${wonText(prepaid)}`;
  const lost = [points > 0 && `남은 포인트 ${thousandsSeparator(points)} P`, budget && !isRefundable && budget].filter(
    Boolean,
  );
  return [
    budget &&
      isRefundable &&
      `${budget}도 사라집니다. 결제한 지 ${REFUND_DAYS}일이 안 됐다면 먼저 ${INQUIRY_MAIL}로 환불을 요청해 주세요.`,
    lost.length > 0 && `${lost.join(', ')}도 사라지며 돌려받을 수 없습니다.`,
    payout > 0 && `인출 신청한 포인트는 탈퇴해도 수수료를 뺀 ${wonText(payout)}이 등록한 계좌로 입금됩니다.`,
    deposit > 0 && `가상계좌에 아직 입금하지 않은 ${wonText(deposit)}은 탈퇴한 뒤에 보내지 마세요.`,
    '탈퇴하면 가입정보와 광고주 정보가 모두 삭제되며 다시 가입해야 합니다. 계속하시겠습니까?',
  ]
    .filter(Boolean)
    .join('\n\n');
}
