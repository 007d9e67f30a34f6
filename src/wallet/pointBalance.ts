import { idState, pointState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { numberOf } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

/** A balance as a server sends it; null for anything that is none. */
export function parseRewardWalletBalance(value: unknown): number | null {
  const balance = numberOf(value);
  return balance !== null && balance >= 0 ? balance : null;
}

/** Asks for the member's points, and every screen that shows them follows. Null when they can't be told. */
export async function loadQuizPointBalance(label: '[POINT_BEFORE]' | '[POINT_AFTER]'): Promise<number | null> {
  try {
    const options = { silentNetworkAlert: true, alertContext: 'quiz_point' };
    const { status, data } = await APIfetch('loadMyPoint', { myId: readAtom(idState) }, options);
    const balance = status === httpStatusCode.SUCCESS ? parseRewardWalletBalance(data?.myPoint) : null;
    console.log(label, { status, balance });
    if (balance !== null) writeAtom(pointState, balance);
    return balance;
  } catch {
    return null;
  }
}
