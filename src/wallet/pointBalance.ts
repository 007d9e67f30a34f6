import { idState, pointState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import { numberOf } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

/** A balance as a server sends it; null for anything that is none. */
export function parseRewardWalletBalance(value: unknown): number | null {
  const balance = numberOf(value);
  return balance !== null && balance >= 0 ? balance : null;
}

/**
 * Asks for the member's points, and every screen that shows them follows. The balance is null when the server doesn't
 * tell it; the call fails when no answer comes.
 */
export async function loadPointBalance(): Promise<{ status: number; balance: number | null }> {
  const { status, data } = await askQuietly('loadMyPoint', { myId: readAtom(idState) });
  const balance = status === httpStatusCode.SUCCESS ? parseRewardWalletBalance(data?.myPoint) : null;
  if (balance !== null) writeAtom(pointState, balance);
  return { status, balance };
}

export async function loadQuizPointBalance(label: '[POINT_BEFORE]' | '[POINT_AFTER]'): Promise<number | null> {
  try {
    const answer = await loadPointBalance();
    console.log(label, answer);
    return answer.balance;
  } catch {
    return null;
  }
}
