import { reloadMember } from '@/auth/session/reloadMember';
import { bankInfoState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { endOfAccount } from '@/core/text/accountNumbers';

type Outcome = 'registered' | 'refused' | 'unanswered';

/** Has points paid out to this account from now on. */
export async function registerAccount(bank: string, number: string): Promise<Outcome> {
  const reply = await callServer('registAccount', { bankInfo: { name: bank, number } });
  if (reply.is === 'done') {
    writeAtom(bankInfoState, { bank, number: endOfAccount(number) });
    return 'registered';
  }
  // The server may have taken it although its answer got lost: then points go there, and the wallet must say so.
  const isKnown = await reloadMember().catch(() => false);
  const account = readAtom(bankInfoState);
  if (isKnown && account.bank === bank && account.number === endOfAccount(number)) return 'registered';
  return reply.is === 'refused' ? 'refused' : 'unanswered';
}
