import { amountsIn } from '@/core/values/amountsIn';
import { thousandsSeparator, wonOf } from '@/core/values/money';
import { withParticle } from '@/core/values/withParticle';
import { type RegistrationForm, readForm, writeForm } from '../formFields';
import { buildDirectPurchaseVerificationPolicy } from '../purchasePolicy';
import type { BenefitAudience, OwnerConfirmedFields } from '../submissionMeta';
import { shownRate } from './discountRate';
import type { PromotionType, Terms } from './offer';
import { offerOf, termsOf } from './offerOf';
import { fieldsOfKind } from './offerSubject';
import { readPromotion } from './promotion';
import { confirmPrice, writeDiscount, writeOffer } from './writeOffer';

export interface SaleCondition {
  key: PromotionType;
  label: string;
  description: string;
  /** What the customer gets, where the rate doesn't say it. */
  guide?: string;
  hint: string;
  resultLabel: string;
  question: string;
  decide: string;
  spoken: string;
}

const ONE_PRICE = {
  resultLabel: '고객 결제 금액',
  question: '이 판매 가격이 맞나요?',
  decide: '✓ 판매 가격 결정하기',
};

const bundle = (label: string) => ({
  label,
  resultLabel: '묶음 총 결제 금액',
  question: `이 ${label} 방식이 맞나요?`,
  decide: `✓ ${label} 방식 결정하기`,
});

const PERCENT: SaleCondition = {
  key: 'percent',
  label: '가격 할인',
  description: '할인율만큼 가격을 낮춰 판매',
  hint: '선택한 할인율로 자동 계산된 판매 가격입니다.',
  spoken: '퍼센트 할인 조건',
  ...ONE_PRICE,
};

export const EVENT_ADD3_SALE_CONDITIONS: readonly SaleCondition[] = [
  PERCENT,
  {
    key: 'one_plus_one',
    description: '1개 가격으로 2개 제공',
    guide: '고객은 1개 가격을 결제하고 같은 메뉴 2개를 받습니다.',
    hint: '1개 가격으로 2개를 제공합니다.',
    spoken: '한 개를 구매하면 한 개를 더 드리는 조건',
    ...bundle('1+1'),
  },
  {
    key: 'two_plus_one',
    description: '2개 가격으로 3개 제공',
    guide: '고객은 2개 가격을 결제하고 같은 메뉴 3개를 받습니다.',
    hint: '2개 가격으로 3개를 제공합니다.',
    spoken: '두 개를 구매하면 한 개를 더 드리는 조건',
    ...bundle('2+1'),
  },
  {
    key: 'free',
    label: '무료 제공',
    description: '고객 결제 금액 0원',
    guide: '고객 결제 금액은 0원입니다.',
    hint: '무료 제공으로 결정하면 0원입니다.',
    spoken: '무료 제공 조건',
    ...ONE_PRICE,
  },
];

export function saleConditionOf(form: RegistrationForm): SaleCondition {
  const { promotionType } = readPromotion(form);
  return EVENT_ADD3_SALE_CONDITIONS.find(({ key }) => key === promotionType) ?? PERCENT;
}

/** What the customer pays in all, with its digits grouped. */
export const paidAmountOf = (form: RegistrationForm): string =>
  thousandsSeparator(wonOf(readPromotion(form).paid) ?? 0);

export function hintOf(form: RegistrationForm): string {
  const { key, hint } = saleConditionOf(form);
  const { who, off } = termsOf(form);
  // What all others pay isn't chosen here, and a price that was typed follows from no rate.
  if (who === 'some' || (off && 'paid' in off)) return '';
  const isNothingOff = key === 'percent' && Number(form.salePercent) === 0;
  return isNothingOff ? '0%는 할인 없음입니다. 무료는 100%를 선택하세요.' : hint;
}

function confirm(fields: Pick<OwnerConfirmedFields, 'benefitAudienceMode' | 'benefitAudienceLimit'>): void {
  const { submissionMeta: meta } = readForm();
  writeForm({ submissionMeta: { ...meta, ownerConfirmedFields: { ...meta.ownerConfirmedFields, ...fields } } });
}

/** A registration that comes from the shop's kiosk sells a menu item, to customers whose orders the server knows. */
export function beginMenuSale(): void {
  const { submissionMeta: meta } = readForm();
  const purchaseVerificationPolicy = buildDirectPurchaseVerificationPolicy();
  writeForm({ ...fieldsOfKind('menu'), submissionMeta: { ...meta, purchaseVerificationPolicy } });
}

/** Who goes back to a discount finds the rate that the former way of selling came to. */
export function chooseSaleCondition({ key }: SaleCondition): void {
  const { salePercent } = readForm();
  const percent = salePercent === '' ? undefined : { percent: Number(salePercent) };
  writeDiscount(key === 'percent' ? percent : { promotion: key });
}

/** Gives everybody what was for some; where its words name no single rate, its step asks for one. */
export function offerToAll(): void {
  const { off: _others, ...offer } = offerOf(readForm());
  const [said, ...more] = amountsIn(offer.words);
  const off = said?.role === 'rate' && more.length === 0 ? { off: { percent: said.figure } } : {};
  writeOffer({ ...offer, ...off, who: 'all', words: '', by: 'chosen' });
}

export function offerToSome(terms: Terms): void {
  writeOffer({ ...offerOf(readForm()), ...terms, by: 'chosen' });
}

export interface Audience {
  mode: BenefitAudience;
  /** How many customers come first; null for all. */
  limit: number | null;
}

export function audienceOf({ submissionMeta }: RegistrationForm): Audience {
  const { benefitAudienceMode: mode = 'unlimited', benefitAudienceLimit } = submissionMeta.ownerConfirmedFields;
  return { mode, limit: mode === 'limited' ? (benefitAudienceLimit ?? 100) : null };
}

const COUNT = /^(?:\d{0,6}|\d{1,3},\d{3})$/;

/** How many customers a text names, 0 while it is empty; null where it is no single number. */
export function customersIn(typed: string): number | null {
  const count = typed.trim().replace(/\s*명$/, '');
  return COUNT.test(count) ? Number(count.replace(',', '')) : null;
}

/** A limit is at least 1: with 0 no customer could get the benefit. */
export const chooseAudience = (mode: BenefitAudience, limit = 100): void =>
  confirm({ benefitAudienceMode: mode, benefitAudienceLimit: mode === 'limited' ? Math.max(1, limit) : null });

/** What a decision was about: it holds only as long as this stays the same. */
export const saleKeyOf = (form: RegistrationForm): string =>
  [
    saleConditionOf(form).key,
    form.salePercent,
    form.kioskConfirmedRegularPrice,
    form.productName,
    termsOf(form).who,
  ].join('|');

export function audienceKeyOf(form: RegistrationForm): string {
  const { mode, limit } = audienceOf(form);
  return [saleKeyOf(form), mode, limit].join('|');
}

export function decisionOf(form: RegistrationForm): string {
  const { key, label } = saleConditionOf(form);
  const paid = paidAmountOf(form);
  const { who, words } = termsOf(form);
  if (who === 'some') return `「${words}」, 그 밖에는 ${paid}원에 판매하기로 했어요.`;
  if (key === 'free') return '고객에게 무료로 제공하기로 했어요.';
  if (key !== 'percent') return `${paid}원에 ${withParticle(label, '으로/로')} 제공하기로 했어요.`;
  return `${thousandsSeparator(form.originPrice)}원 상품을 ${shownRate(form.salePercent)}% 할인해 ${paid}원에 판매하기로 했어요.`;
}

const LEADS_ON = '이제, 아래에 있는 다음 단계 버튼을 눌러 주세요.';

/** Keeps what the advertiser has decided, and answers it as a sentence to be read out. */
export function recordSale(): string {
  confirmPrice();
  const form = readForm();
  const { mode, limit } = audienceOf(form);
  const { key, spoken } = saleConditionOf(form);
  const { submissionMeta: meta } = form;
  writeForm({
    submissionMeta: {
      ...meta,
      fieldSources: { ...meta.fieldSources, benefitAudience: 'owner_confirmed' },
      ownerConfirmedFields: { ...meta.ownerConfirmedFields, benefitAudienceMode: mode, benefitAudienceLimit: limit },
    },
  });
  const audience = limit === null ? '모든 고객에게' : `선착순 ${limit}명에게`;
  const condition = key === 'percent' ? `${shownRate(form.salePercent)}${spoken}` : spoken;
  const product = withParticle(form.productName.trim(), '은/는');
  if (termsOf(form).who === 'some') return `${product} ${decisionOf(form)} ${LEADS_ON}`;
  return `${product} ${audience} ${condition}으로 결정했어요. 고객 결제 금액은 ${paidAmountOf(form)}원입니다. ${LEADS_ON}`;
}
