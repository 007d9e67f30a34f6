/**
 * What paid advertising costs and brings. Every screen takes these figures from here; money is whole won. Texts write
 * prices out, so look for "5,000원" too when a price changes.
 */

/** Participations that an advertiser is guaranteed before any purchase. */
export const FREE_TRIAL_PARTICIPANTS = 10;
/** With fewer guaranteed participations left the advertiser is told to buy more. */
export const MIN_EVENT_PARTICIPANTS = 10;
/** What a member earns by taking part, in points. The sentences that promise it take it from here, too. */
export const POINT_PER_PARTICIPANT = 40;
/** What the same participation takes from the advertiser's balance. */
export const ADVERTISER_COST_PER_PARTICIPANT = 100;
/** What the agency that sold a package gets of its price. */
export const AGENCY_COMMISSION_PERCENT = 20;
/** The smallest advertising balance with which an event may be registered. */
export const MIN_EVENT_AMOUNT = 400;

/** A package of which nothing has been used is paid back within so many days. */
export const REFUND_DAYS = 7;

export const BILLING_MODE_TOPUP = 'topup';
/** Each month is paid by hand: nothing is charged by itself. */
export const BILLING_MODE_MONTHLY = 'monthly-manual';
export type BillingMode = typeof BILLING_MODE_TOPUP | typeof BILLING_MODE_MONTHLY;

/** The one package with conditions: see `starterOffer` in wallet/packages. */
export const STARTER_PACKAGE = { price: 1000, participants: 10, isOneTime: true, mostPurchases: 3 } as const;
/** The smallest package that events are run on, rather than tried. */
export const BASIC_PACKAGE = { price: 5000, participants: 50 } as const;

/** What an advertiser is thanked for after a payment. */
export type PaymentBannerType = 'starter' | 'basic_or_more';

export function getPaymentBannerType(paidAmount = 0): PaymentBannerType | null {
  if (paidAmount === STARTER_PACKAGE.price) return 'starter';
  return paidAmount >= BASIC_PACKAGE.price ? 'basic_or_more' : null;
}

export interface AdvertiserPackageCard {
  type: 'starter' | 'basic' | 'standard' | 'pro';
  priceKrw: number;
  maxParticipants: number;
  title?: string;
  badge?: string;
  desc?: string;
  highlight?: boolean;
  tagline: string;
  taglineExtra?: string;
  recommended: boolean;
}

export const ADVERTISER_PACKAGE_CARDS: readonly AdvertiserPackageCard[] = [
  {
    type: 'starter',
    priceKrw: STARTER_PACKAGE.price,
    maxParticipants: STARTER_PACKAGE.participants,
    title: '처음 시작하는 광고주용',
    badge: '신규 전용',
    desc: '부담 없이 1,000원으로 시작해보세요',
    highlight: false,
    tagline: '실제 반응을 가볍게 확인하는 첫 결제용',
    recommended: false,
  },
  {
    type: 'basic',
    priceKrw: BASIC_PACKAGE.price,
    maxParticipants: BASIC_PACKAGE.participants,
    tagline: '지금 가장 먼저 추천하는 본격 운영 패키지',
    taglineExtra: '스타터보다 5배 더 넓게 광고를 운영할 수 있습니다.',
    recommended: false,
  },
  {
    type: 'standard',
    priceKrw: 50_000,
    maxParticipants: 500,
    tagline: '지속 운영과 지역 노출 확대에 적합',
    recommended: true,
  },
  {
    type: 'pro',
    priceKrw: 100_000,
    maxParticipants: 1000,
    tagline: '지역 단위 집중 홍보에 적합',
    recommended: false,
  },
];

/** The amounts that can be paid. */
export const AD_PACKAGE_AMOUNTS = ADVERTISER_PACKAGE_CARDS.map(({ priceKrw }) => priceKrw);

/** The participations that a price guarantees. */
export const PACKAGE_REWARD_POLICY: Readonly<Record<number, number>> = Object.fromEntries(
  ADVERTISER_PACKAGE_CARDS.map(({ priceKrw, maxParticipants }) => [priceKrw, maxParticipants]),
);

export const guaranteedParticipations = (won: number): number =>
  PACKAGE_REWARD_POLICY[won] ?? Math.floor(won / ADVERTISER_COST_PER_PARTICIPANT);

export interface AdvertiserMonthlyPlan {
  type: 'monthly-basic' | 'monthly-standard' | 'monthly-premium';
  priceKrw: number;
  /** Credited each month. */
  includedPay: number;
  maxParticipants: number;
  title: string;
  tagline: string;
  recommended: boolean;
}

export const ADVERTISER_MONTHLY_PLANS: readonly AdvertiserMonthlyPlan[] = [
  {
    type: 'monthly-basic',
    priceKrw: 5000,
    includedPay: 5000,
    maxParticipants: 50,
    title: '월 베이직',
    tagline: '매월 5,000 Pay · 최대 50명 참여',
    recommended: false,
  },
  {
    type: 'monthly-standard',
    priceKrw: 50_000,
    includedPay: 50_000,
    maxParticipants: 500,
    title: '월 스탠다드',
    tagline: '매월 50,000 Pay · 최대 500명 참여',
    recommended: true,
  },
  {
    type: 'monthly-premium',
    priceKrw: 100_000,
    includedPay: 100_000,
    maxParticipants: 1000,
    title: '월 프리미엄',
    tagline: '매월 100,000 Pay · 최대 1,000명 참여',
    recommended: false,
  },
];
