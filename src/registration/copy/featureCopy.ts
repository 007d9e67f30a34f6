import { firstLetters } from '@/core/text/letters';
import { thousandsSeparator, wonOf } from '@/core/values/money';
import { shownRate } from '../form/discountRate';
import type { RegistrationForm } from '../form/formFields';
import { buildIncentivePackageFeatureCopy, isIncentivePackage } from '../form/incentivePackages';
import { offerKindOf } from '../form/offerSubject';
import { readPromotion } from '../form/promotion';

const MOST_LETTERS = 100;

function hoursOf({ isAllday, openHour, closeHour }: RegistrationForm): string {
  if (isAllday) return ' 24시간에';
  return openHour && closeHour ? ` ${openHour}–${closeHour}에` : '';
}

/** What can be said of an offer by its own fields. */
function describeOffer(form: RegistrationForm): string {
  const { label, paid } = readPromotion(form);
  const price = wonOf(paid);
  const percent = shownRate(form.salePercent);
  const discount = percent !== null ? `${percent}% 할인` : '할인 혜택';
  const saving = label ? `${label} 혜택` : discount;
  const offer = price ? `${saving}으로 ${thousandsSeparator(price)}원` : saving;
  const period = form.endDate ? `${form.endDate}까지` : '이벤트 기간 동안';
  const invitation = '이용하고 결제 완료 주문으로 참여 혜택을 확인하세요.';
  const { benefitAudienceLimit: limit } = form.submissionMeta.ownerConfirmedFields;
  const audience = limit ? `선착순 ${limit}명, ` : '';
  return `${form.productName.trim() || '승인 상품'}, ${offer}. ${audience}${period}${hoursOf(form)} ${invitation}`;
}

/** A notice or a gathering has no price, and nobody orders it. */
function describeGathering(form: RegistrationForm): string {
  const name = form.name.trim() || form.title.trim();
  const period = form.endDate ? `${form.endDate}까지` : '행사 기간 동안';
  return name && `${name}. ${period}${form.isAllday ? '' : hoursOf(form)} 함께해 주세요.`;
}

/** One or two sentences that tell why to come. `variant` counts on through the texts that there are for a package. */
export function writeFeatureCopy(form: RegistrationForm, variant = 0): string {
  if (offerKindOf(form) === 'general') return firstLetters(describeGathering(form), MOST_LETTERS);
  return buildIncentivePackageFeatureCopy({ ...form, variant }) || firstLetters(describeOffer(form), MOST_LETTERS);
}

const PRICE_LINE = /^[^\n]{1,30}\s*[\d,]+원$/;
const TASTE = /맛|식감|고소|바삭|부드러/;

/** The kiosk's menu gives an event no more than "김치찌개 9,000원", or the taste of what it was about before. */
export const saysLittle = ({ copywrite, productName }: RegistrationForm): boolean =>
  PRICE_LINE.test(copywrite.trim()) || (isIncentivePackage(productName) && TASTE.test(copywrite));
