import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { firstPresent, isRow, readNumber, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

/** How an advertiser's paid participations stand. What the server didn't tell is null, which is not the same as none. */
export interface AdvertiserRewardStatus {
  freeTrialEligible: boolean;
  remainingReward: number | null;
  /** Participations so far. */
  usedReward: number | null;
  totalReward: number | null;
  /** In won, as are the next two. */
  adBalance: number | null;
  usedAmountKrw: number | null;
  totalPayment: number | null;
  starterPurchaseCount: number;
  /** Whether another starter package may be bought now. */
  starterRepurchaseEligible: boolean;
  /** Whether the former 1,000-won package was bought, to which its own rules apply. */
  legacyBasic1000: boolean;
  funnelCurrent: string;
  funnelNext: string;
  funnelHint: string;
  upsellParticipationMessage: string;
}

const FIGURES = ['remainingReward', 'adBalance', 'balance', 'totalPayment', 'usedReward', 'totalParticipation'];
const PURCHASES = ['starterPurchaseCount', 'starterRepurchaseEligible', 'legacyBasic1000'];

/** Null for an answer that says nothing: it is no advice to buy anything. */
export function readRewardStatus(answer: unknown): AdvertiserRewardStatus | null {
  if (!isRow(answer) || answer.ok !== true) return null;
  if (firstPresent(answer, 'freeTrialEligible', ...FIGURES, ...PURCHASES) === undefined) return null;
  return {
    freeTrialEligible: answer.freeTrialEligible === true,
    remainingReward: readNumber(answer, 'remainingReward'),
    usedReward: readNumber(answer, 'usedReward', 'totalParticipation'),
    totalReward: readNumber(answer, 'totalReward'),
    adBalance: readNumber(answer, 'adBalance', 'balance'),
    usedAmountKrw: readNumber(answer, 'usedAmountKrw'),
    totalPayment: readNumber(answer, 'totalPayment'),
    starterPurchaseCount: readNumber(answer, 'starterPurchaseCount') ?? 0,
    starterRepurchaseEligible: answer.starterRepurchaseEligible === true,
    legacyBasic1000: answer.legacyBasic1000 === true,
    funnelCurrent: readText(answer, 'funnelCurrent'),
    funnelNext: readText(answer, 'funnelNext'),
    funnelHint: readText(answer, 'funnelHint'),
    upsellParticipationMessage: readText(answer, 'upsellParticipationMessage'),
  };
}

/** Null when the server doesn't say. */
export async function loadRewardStatus(alertContext: string): Promise<AdvertiserRewardStatus | null> {
  const myId = readAtom(idState);
  const token = readAtom(tokenState);
  if (!myId || !token) return null;
  const options = { silentNetworkAlert: true, alertContext, timeoutMs: 8000 };
  try {
    const { status, data } = await APIfetch('advertiser/reward-status', { myId }, options);
    return status === httpStatusCode.SUCCESS ? readRewardStatus(data) : null;
  } catch {
    return null;
  }
}
