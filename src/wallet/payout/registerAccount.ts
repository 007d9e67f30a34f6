import { reloadMember } from '@/auth/session/reloadMember';
import { bankInfoState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { endOfAccount } from '@/core/text/accountNumbers';

type Outcome = 'registered' | 'refused' | 'unanswered';

/** Has points paid out to this account from now on. */
export async function registerAccount(bank: string, number: string): Promise<Outcome> {
  const end = endOfAccount(number);
  /** Whether the server's account looks like this one; null where it doesn't tell. */
  const isKnown = async (): Promise<boolean | null> => {
    if (!(await reloadMember().catch(() => false))) return null;
    const account = readAtom(bankInfoState);
    return account.bank === bank && account.number === end;
  };
  // Two numbers may end alike: what looks like this one already proves nothing afterwards.
  const wasKnown = await isKnown();
  const reply = await callServer('registAccount', { bankInfo: { name: bank, number } });
  if (reply.is === 'refused') return 'refused';
  if (reply.is === 'done') {
    writeAtom(bankInfoState, { bank, number: end });
    return 'registered';
  }
  // The server may have taken it although its answer got lost: then points go there, and the wallet must say so.
  return (await isKnown()) && wasKnown === false ? 'registered' : 'unanswered';
}
