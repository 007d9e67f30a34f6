import { useEffect, useState } from 'react';
import { reloadMember } from '@/auth/session/reloadMember';
import { useAtomValue } from '@/core/atoms/hooks';
import { bankInfoState, pointState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { PAYOUT_FEE } from '@/core/constants/payout';
import { inOrderOfTabs } from '@/core/inOrder';
import { ask, tell } from '@/core/notice';
import type { BankInfo } from '@/core/records/member';
import { thousandsSeparator, wonText } from '@/core/values/money';
import { useOnce, useOnceAtATime } from '@/ui/useOnce';
import { loadPointBalance } from '../pointBalance';
import { amountText, isAllowedAmount, missingForPayout, paidOut, payoutProblem, wonOfAmount } from './payoutAmount';
import { loadPayoutRecord, type PayoutRecord } from './payoutRecord';
import { loadUnanswered, type OpenWithdrawal, sendWithdrawal, settleWithdrawal } from './sendWithdrawal';

const accountText = ({ bank, number }: BankInfo): string => `${bank ?? ''} ${number ?? ''}`.trim();

/** One withdrawal, from its amount to the server's word on it. `onMade` is told once the server has taken it. */
export function useWithdrawal(onMade: () => void) {
  const points = useAtomValue(pointState);
  const account = accountText(useAtomValue(bankInfoState));
  const [amount, setAmount] = useState('');
  const [isAgreed, setIsAgreed] = useState(false);
  const [unanswered, setUnanswered] = useState<OpenWithdrawal | null>(null);
  const [isMade, setIsMade] = useState(false);
  const won = wonOfAmount(amount);

  const showUnanswered = async (): Promise<boolean> => {
    const open = await loadUnanswered();
    setUnanswered(open);
    if (open) setAmount(thousandsSeparator(open.point));
    return open !== null;
  };
  useEffect(() => {
    void showUnanswered();
  }, []);

  const sendInTurn = async (asked: PayoutRecord | null) => {
    // Another tab may have sent one meanwhile.
    if (!unanswered && (await showUnanswered())) return;
    const outcome = await (unanswered ? settleWithdrawal(unanswered) : sendWithdrawal(won ?? 0, asked));
    // As long as nobody knows how it ended, the form must not offer the same payout anew.
    if (!unanswered || outcome.made !== 'unknown') await showUnanswered();
    setIsMade(outcome.made === true);
    if (outcome.made === true) onMade();
    else if (outcome.made === false) void tell('인출 신청 실패', outcome.message);
    else if (outcome.made === 'elsewhere') {
      void tell('방금 신청한 인출이 있어요', '다른 창이나 기기에서 신청했습니다. 더 인출하려면 다시 신청해 주세요.');
    } else if (outcome.made === 'untold') {
      void tell(
        '인출 결과를 확인하지 못했습니다',
        '신청한 포인트가 인출되었는지 알 수 없습니다. 인출 내역과 계좌를 확인하고, 인출되지 않았으면 다시 신청해 주세요.',
      );
    } else void tell('인출 결과 확인 중', '아직 결과를 받지 못했습니다. 잠시 후 다시 확인해 주세요.');
    await loadPointBalance();
  };
  const [send, isSending] = useOnceAtATime((asked: PayoutRecord | null) =>
    inOrderOfTabs('withdrawal', () => sendInTurn(asked)),
  );

  const { run, isWaiting: isReloading } = useOnce();
  const submit = () =>
    run(async (wait) => {
      if (unanswered) return send(null);
      // The server pays to the account that it knows by now: another device may have changed it.
      const [asked] = await wait(Promise.all([loadPayoutRecord(won ?? 0), reloadMember().catch(() => false)]));
      const present = accountText(readAtom(bankInfoState));
      if (present !== account) {
        return tell('출금 계좌가 바뀌었어요', `${present}\n이 계좌가 맞으면 다시 신청해 주세요.`);
      }
      const question = [
        `정말 ${amount} 포인트를 인출하시겠습니까? `,
        `수수료 ${wonText(PAYOUT_FEE)}을 빼고 ${wonText(paidOut(won ?? 0))}이 입금됩니다.`,
        '부정한 방법으로 획득한 포인트는 인출 거부될 수 있습니다.',
      ].join('\n');
      const buttons = [{ text: '인출' }, { text: '취소', style: 'cancel' as const }];
      if ((await ask('포인트 인출', question, buttons)) === 0) send(asked);
    });

  const isChoosing = !unanswered && !isMade && !isSending;
  const problem = isChoosing ? payoutProblem(won, points, isAgreed) : '';
  return {
    points,
    account,
    amount,
    changeAmount: (typed: string) => setAmount(amountText(typed)),
    won: won ?? 0,
    isAgreed,
    setIsAgreed,
    /** An earlier one has had no answer yet: until that is settled there is no other. */
    isUnanswered: unanswered !== null,
    /** Why this amount can't be paid out; empty where nothing is wrong. */
    problem,
    /** What is left to do, where nothing is wrong. */
    missing: isChoosing && problem === '' ? missingForPayout(won, isAgreed) : '',
    isReady: unanswered !== null || (isAgreed && isAllowedAmount(won, points)),
    isBusy: isSending || isReloading,
    submit,
  };
}
