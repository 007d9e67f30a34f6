import { advertiserRewardStatusTickState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { perSession } from '@/core/http/session';
import type { MemberId } from '@/core/records/member';
import { type Row, readAnswer, readFlag, readNumber, readText } from '@/core/values/read';
import { tellsShop } from '@/core/wire/rest/advertiserStanding';

/** How an advertiser's paid participations stand. What the server didn't tell is null, which is not the same as none. */
export interface AdvertiserRewardStatus {
  /** Whether the member has registered a shop: without one nothing that is paid for would reach anybody. */
  hasShop: boolean | null;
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

export function readRewardStatus(answer: Row): AdvertiserRewardStatus {
  const starterPurchaseCount = readNumber(answer, 'starterPurchaseCount') ?? 0;
  return {
    hasShop: tellsShop(answer),
    freeTrialEligible: readFlag(answer, 'freeTrialEligible'),
    remainingReward: readNumber(answer, 'remainingReward'),
    usedReward: readNumber(answer, 'usedReward', 'totalParticipation'),
    totalReward: readNumber(answer, 'totalReward'),
    adBalance: readNumber(answer, 'adBalance', 'balance'),
    usedAmountKrw: readNumber(answer, 'usedAmountKrw'),
    totalPayment: readNumber(answer, 'totalPayment'),
    starterPurchaseCount,
    // A first one is open to everybody of whom nothing else is said.
    starterRepurchaseEligible: readAnswer(answer, 'starterRepurchaseEligible') ?? starterPurchaseCount === 0,
    legacyBasic1000: readFlag(answer, 'legacyBasic1000'),
    funnelCurrent: readText(answer, 'funnelCurrent'),
    funnelNext: readText(answer, 'funnelNext'),
    funnelHint: readText(answer, 'funnelHint'),
    upsellParticipationMessage: readText(answer, 'upsellParticipationMessage'),
  };
}

/** The last answer, and after which purchase it came; null when the server didn't say. */
export const lastRewardStatusState = atom<{ tick: number; status: AdvertiserRewardStatus } | null>({
  lasts: 'session',
  default: null,
});

interface Asked {
  question: string;
  at: number;
  answer: Promise<AdvertiserRewardStatus | null>;
}
const asked = perSession(() => ({ latest: null as Asked | null }));

/** Null when the server doesn't say. */
export async function loadRewardStatus(): Promise<AdvertiserRewardStatus | null> {
  const myId = readAtom(idState);
  if (!myId || !readAtom(tokenState)) return null;
  const answer = askForStatus(myId);
  asked().latest = { question: questionOf(myId), at: Date.now(), answer };
  const tick = readAtom(advertiserRewardStatusTickState);
  const status = await answer;
  writeAtom(lastRewardStatusState, status && { tick, status });
  return status;
}

/** After a purchase the question is another one. */
const questionOf = (myId: MemberId) => `${myId} ${readAtom(advertiserRewardStatusTickState)}`;

const RECENT_MS = 3000;

/** For a screen that opens right after the start has asked: what was told a moment ago is good enough. */
export async function loadRecentRewardStatus(): Promise<AdvertiserRewardStatus | null> {
  const { latest } = asked();
  const isRecent = latest?.question === questionOf(readAtom(idState)) && Date.now() - latest.at < RECENT_MS;
  return (isRecent && (await latest?.answer)) || loadRewardStatus();
}

async function askForStatus(myId: MemberId): Promise<AdvertiserRewardStatus | null> {
  const options = { timeoutMs: 8000 };
  const reply = await callServer('advertiser/reward-status', { myId }, options);
  const told = reply.is === 'done' ? readRewardStatus(reply.said) : null;
  if (!told || told.hasShop !== null) return told;
  const standing = await callServer('isSignAdvertiser', { myId }, options);
  return standing.is === 'done' ? { ...told, hasShop: standing.said.session.isAdvertiser } : null;
}
