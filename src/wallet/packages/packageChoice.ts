/*
 * Turns the package constants and the advertiser's status into the offers on screen, and judges
 * what has been chosen. offersOf builds the rows for a billing mode, each with the selection that
 * is stored when it is pressed; isChosen, missingChoice and summaryOf later read that stored
 * selection back. Everything here is computed from the arguments and constants, without state of
 * its own.
 */
import type { AdvertiserRewardStatus } from '@/advertiser/loadRewardStatus';
import {
  AD_PACKAGE_AMOUNTS,
  ADVERTISER_MONTHLY_PLANS,
  ADVERTISER_PACKAGE_CARDS,
  type AdvertiserPackageCard,
  BILLING_MODE_MONTHLY,
  BILLING_MODE_TOPUP,
  type BillingMode,
  guaranteedParticipations,
  STARTER_PACKAGE,
} from '@/core/constants/adPackages';
import { thousandsSeparator, wonText } from '@/core/values/money';
import { AD_PAY_METHOD_CARD, AD_PAY_METHOD_VBANK, type AdPackageSelection } from './chosenPackage';

/** One line of the choice. */
export interface PackageOffer {
  title: string;
  subtitle: string;
  priceLabel: string;
  /**
   * isStrong picks the filled look over the pale one.
   */
  chip?: { text: string; isStrong?: boolean };
  /** What is chosen by pressing it. */
  selection: AdPackageSelection;
  /**
   * Absent means open.
   */
  isClosed?: boolean;
  /**
   * Shown beneath the row, to say how a closed offer can be opened.
   */
  note?: string;
}

/**
 * The price is used twice: a package of 5000 costs 5000 won and credits 5000. The renewal follows
 * from the billing mode, so the two can't disagree.
 */
const select = (name: string, price: number, billingMode: BillingMode): AdPackageSelection => ({
  name,
  balance: price,
  billingMode,
  includedPay: price,
  renewal: billingMode === BILLING_MODE_MONTHLY ? 'manual-monthly' : 'one-time',
});

const TITLES: Record<AdvertiserPackageCard['type'], string> = {
  starter: '스타터',
  basic: '베이직',
  standard: '스탠다드',
  pro: '프리미엄',
};
/**
 * Types without an entry get no chip from here; the starter's depends on the status instead.
 */
const CHIPS: Partial<Record<AdvertiserPackageCard['type'], PackageOffer['chip']>> = {
  basic: { text: '추천' },
  standard: { text: 'BEST', isStrong: true },
};

/** How a starter package stands with the advertiser. Until the server has told, it looks as to a new one. */
export function starterOffer(status: AdvertiserRewardStatus | null): Pick<PackageOffer, 'chip' | 'isClosed' | 'note'> {
  // A status of null, or one with fields left out, counts as no purchases and open.
  const { starterPurchaseCount: bought = 0, starterRepurchaseEligible: isOpen = true } = status ?? {};
  // Checked first, because the limit holds even for an advertiser who is eligible: with a limit of
  // 3, the third purchase closes the offer, and no note is given as no condition would reopen it.
  if (bought >= STARTER_PACKAGE.mostPurchases)
    return { chip: { text: `${STARTER_PACKAGE.mostPurchases}회 한도` }, isClosed: true };
  // Without a purchase the chip stays that of a new buyer even when the offer is closed. One
  // purchase and not eligible passes on to the note below.
  if (isOpen || bought === 0) return { chip: { text: '신규' }, isClosed: !isOpen };
  const note = '이벤트 등록과 참여 유도 조건을 충족하면 추가 구매가 가능합니다.';
  return { chip: { text: '조건 미충족' }, isClosed: true, note };
}

const topUpOf = (card: AdvertiserPackageCard) =>
  select(`${TITLES[card.type]} 패키지`, card.priceKrw, BILLING_MODE_TOPUP);

/** The package that another screen recommends by its price. */
export function recommendedSelection(price: unknown): AdPackageSelection | null {
  // Number lets a price arrive as text: '50000' finds the card for 50000. undefined becomes NaN,
  // which equals no price, so the result is null.
  const card = ADVERTISER_PACKAGE_CARDS.find(({ priceKrw }) => priceKrw === Number(price));
  return card ? topUpOf(card) : null;
}

/** The starter stands at the end: it is there to try, the others to run on. */
const TOP_UPS = [
  ...ADVERTISER_PACKAGE_CARDS.filter(({ type }) => type !== 'starter'),
  ...ADVERTISER_PACKAGE_CARDS.filter(({ type }) => type === 'starter'),
];

/**
 * The starter's row takes chip, closing and note from starterOffer; the other rows stay open
 * whatever the status says.
 */
const topUpOffers = (status: AdvertiserRewardStatus | null): PackageOffer[] =>
  TOP_UPS.map((card) => ({
    title: TITLES[card.type],
    priceLabel: wonText(card.priceKrw),
    selection: topUpOf(card),
    ...(card.type === 'starter'
      ? {
          subtitle: `최대 ${card.maxParticipants}회 · 조건 충족 시 최대 ${STARTER_PACKAGE.mostPurchases}회`,
          ...starterOffer(status),
        }
      : { subtitle: `최대 ${thousandsSeparator(card.maxParticipants)}회 참여 보장`, chip: CHIPS[card.type] }),
  }));

/**
 * The selection's name adds a word to the title, so '월 베이직' is stored as '월 베이직 정액'. The status
 * plays no part in these.
 */
const monthlyOffers = (): PackageOffer[] =>
  ADVERTISER_MONTHLY_PLANS.map(({ title, tagline, priceKrw, recommended }) => ({
    title,
    subtitle: tagline,
    priceLabel: `${wonText(priceKrw)}/월`,
    chip: recommended ? { text: '추천' } : undefined,
    selection: select(`${title} 정액`, priceKrw, BILLING_MODE_MONTHLY),
  }));

export const offersOf = (mode: BillingMode, status: AdvertiserRewardStatus | null): PackageOffer[] =>
  mode === BILLING_MODE_MONTHLY ? monthlyOffers() : topUpOffers(status);

type Chosen = AdPackageSelection | '';

/**
 * Told by the price alone, so that price has to stay the starter's own.
 */
export const isStarter = (chosen: Chosen): boolean => chosen !== '' && chosen.balance === STARTER_PACKAGE.price;

/**
 * Price and billing mode together identify an offer, as a monthly plan and a package can both cost
 * 5000.
 */
export const isChosen = (chosen: Chosen, { balance, billingMode }: AdPackageSelection): boolean =>
  chosen !== '' && chosen.balance === balance && chosen.billingMode === billingMode;

/**
 * Also narrows the type, which lets summaryOf read the fields. Monthly plans pass through here as
 * well, so their prices have to be among the amounts.
 */
const hasValidAmount = (chosen: Chosen): chosen is AdPackageSelection =>
  chosen !== '' && AD_PACKAGE_AMOUNTS.includes(chosen.balance);

export const hasValidPayMethodSelection = (method: string): boolean =>
  [AD_PAY_METHOD_CARD, AD_PAY_METHOD_VBANK].includes(method);

/** What still keeps the member from paying; empty when nothing does. */
export function missingChoice(chosen: Chosen, method: string): string {
  // Two yes-or-no answers give four results: nothing missing, the method, the package, or both.
  // PayBar shows the text as it is and takes the empty string as leave to go on.
  const hasMethod = hasValidPayMethodSelection(method);
  if (hasValidAmount(chosen)) return hasMethod ? '' : '결제방식(카드 또는 가상계좌)을 선택해주세요.';
  return hasMethod ? '패키지(충전 금액)를 선택해주세요.' : '결제 진행을 위해 패키지와 결제방식을 선택해주세요.';
}

/** What the chosen package brings, in a label and a value. */
export function summaryOf(chosen: Chosen): [label: string, value: string] | null {
  if (!hasValidAmount(chosen)) return null;
  // A balance of 5000 gives 50 participations and so '최대 50명', in either billing mode.
  const people = `최대 ${thousandsSeparator(guaranteedParticipations(chosen.balance))}명`;
  return chosen.billingMode === BILLING_MODE_MONTHLY
    ? ['매월 제공', `${thousandsSeparator(chosen.balance)} Pay · ${people}`]
    : ['보장 참여', people];
}
