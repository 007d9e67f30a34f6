import { reloadMember } from '@/auth/session/reloadMember';
import { bankInfoState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import { isDone, isRefused } from '@/core/http/isDone';

type Outcome = 'registered' | 'refused' | 'unanswered';

/** Has points paid out to this account from now on. */
export async function registerAccount(bank: string, number: string): Promise<Outcome> {
  const answer = await askQuietly('registAccount', { bankInfo: { name: bank, number } }).catch(() => null);
  if (answer && isDone(answer)) {
    writeAtom(bankInfoState, { bank, number });
    return 'registered';
  }
  // The server may have taken it although its answer got lost: then points go there, and the wallet must say so.
  const isKnown = await reloadMember().catch(() => false);
  const account = readAtom(bankInfoState);
  if (isKnown && account.bank === bank && account.number === number) return 'registered';
  return answer && isRefused(answer) ? 'refused' : 'unanswered';
}
