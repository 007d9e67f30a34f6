import { type RegistrationForm, readForm, writeForm } from '../formFields';
import { offerOf, tellOffer } from '../offer/offerOf';
import { offerKindOf } from '../offer/offerSubject';
import type { AgreedText } from '../submissionMeta';
import type { EventText } from '../textLimits';
import { titleOfOffer } from '../title/offerTitle';

/** What a yes to a text was about. News are about themselves. */
const aboutOf = (form: RegistrationForm): Omit<AgreedText, 'text'> =>
  offerKindOf(form) === 'general'
    ? { productName: '', offer: '' }
    : { productName: form.productName.trim(), offer: tellOffer(offerOf(form)) };

const daysOf = ({ startDate, endDate }: RegistrationForm): string => `${startDate}~${endDate}`;

/** Keeps that the advertiser has read this text beside the present offer, and wants it so. */
export function agreeTo(field: EventText): void {
  const form = readForm();
  const own: AgreedText = { text: form[field].trim(), ...aboutOf(form), days: daysOf(form) };
  const agreed = { ...form.submissionMeta.agreed, [field]: own };
  writeForm({ submissionMeta: { ...form.submissionMeta, agreed } });
}

/**
 * Whether it needs no other look: both the text and the offer are those that the advertiser has said yes to. A title that
 * comes from the offer says nothing else.
 */
export function isAgreed(field: EventText, form: RegistrationForm): boolean {
  if (field === 'title' && form.title.trim() === titleOfOffer(offerOf(form))) return true;
  const agreed = form.submissionMeta.agreed?.[field];
  return agreed?.text === form[field].trim() && agreed.offer === aboutOf(form).offer;
}

/** The same of the days that the text names. */
export function areDaysAgreed(field: EventText, form: RegistrationForm): boolean {
  const agreed = form.submissionMeta.agreed?.[field];
  return agreed?.text === form[field].trim() && agreed.days === daysOf(form);
}

const NAMES: Record<EventText, string> = { title: '제목이', copywrite: '홍보 문구가', introduce: '상세 소개가' };

/** Why a text that was written for another dish has to be read once more; empty where it hasn't, or names this one. */
export function otherDishRefusal(field: EventText, form: RegistrationForm): string {
  const agreed = form.submissionMeta.agreed?.[field];
  const { productName } = aboutOf(form);
  const isOther = agreed?.text === form[field].trim() && !['', productName].includes(agreed.productName);
  return isOther && productName && !form[field].includes(productName)
    ? `메뉴가 ‘${productName}’ 메뉴로 바뀌었어요. ${NAMES[field]} 맞는지 다시 확인해 주세요.`
    : '';
}
