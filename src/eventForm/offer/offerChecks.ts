import { isMissing } from '@/core/values/read';
import { tellsClosedDay } from '@/event/closedDay';
import { getEventAddSubmissionErrorMessage } from '../contractError';
import { type FormFieldName, type RegistrationForm, readForm, writeForm } from '../formFields';
import { offerOf, priceRefusal, termsOf } from './offerOf';
import { offerKindOf, sellsNewProduct } from './offerSubject';
import { buildEventAddSubmissionContract, contractInputOf } from './submissionContract';
import { writeOffer } from './writeOffer';

/** What the advertiser is asked for next. */
export interface Missing {
  field: FormFieldName;
  message: string;
}

/** The words for one field, while it is the one that is asked for. */
export const missingAt = (missing: Missing | null, field: FormFieldName): string | undefined =>
  missing?.field === field ? missing.message : undefined;

const MENU = [
  // The regular price can't be typed: it comes with a menu.
  ['kioskConfirmedRegularPrice', '키오스크 화면에 가격이 표시된 메뉴를 선택해 주세요.'],
  ['productName', '상품(메뉴)명을 입력해주세요.'],
  ['salePercent', '할인율을 입력해주세요.'],
] as const;

const NAMED = MENU.filter(([field]) => field === 'productName');
const PRICED = [['originPrice', '정상가격을 입력해주세요.']] as const;

/** Some sell what has no fixed price, such as a consultation. But nobody knows what they pay at "1,000원 할인" of nothing. */
export function needsRegularPrice(form: RegistrationForm): boolean {
  const { off } = termsOf(form);
  return off ? !('paid' in off) : false;
}

const GATHERING = [
  ['name', '이벤트명을 입력해주세요.'],
  ['target', '참가 대상을 입력해주세요.'],
  ['method', '참가 방법을 입력해주세요.'],
  ['host', '주최자를 입력해주세요.'],
] as const;

/** Nobody takes part in it. */
const CLOSED_DAY = GATHERING.filter(([field]) => field === 'name' || field === 'host');

type Gathering = Pick<RegistrationForm, (typeof GATHERING)[number][0]>;

const firstBlank = <Field extends FormFieldName>(
  form: Pick<RegistrationForm, Field>,
  needed: readonly (readonly [Field, string])[],
): Missing | null => {
  const blank = needed.find(([field]) => isMissing(form[field]));
  return blank ? { field: blank[0], message: blank[1] } : null;
};

/** What an event without a product has yet to say of itself. A candidate invites voters. */
export function findUnsaid(form: Gathering, isForCandidate = false): Missing | null {
  const blank = firstBlank(form, tellsClosedDay(form.name) ? CLOSED_DAY : GATHERING);
  return isForCandidate && blank?.field === 'target' ? { ...blank, message: '대상 유권자를 입력해주세요.' } : blank;
}

/** The first field that is still empty, or holds a price that can't be; null where none is. */
function findBlank(form: RegistrationForm): Missing | null {
  if (offerKindOf(form) === 'general') return findUnsaid(form);
  if (!sellsNewProduct(form)) return firstBlank(form, MENU);
  const blank = firstBlank(form, NAMED) ?? (needsRegularPrice(form) ? firstBlank(form, PRICED) : null);
  const message = priceRefusal(offerOf(form));
  return blank ?? (message ? { field: 'originPrice', message } : null);
}

/** The first thing that keeps the offer from being complete; null once it is. */
export function findMissing(form: RegistrationForm): Missing | null {
  const blank = findBlank(form);
  if (blank) return blank;
  try {
    buildEventAddSubmissionContract(contractInputOf(form));
    return null;
  } catch (error) {
    return { field: 'canonicalSubject', message: getEventAddSubmissionErrorMessage(error) };
  }
}

/** Going on says yes to what stands on the screen: later steps start from checked values. */
export function confirmOffer(): void {
  const form = readForm();
  const kind = offerKindOf(form);
  const isGeneral = kind === 'general';
  const { submissionMeta: meta } = form;
  const source = isGeneral ? 'noticeTopic' : 'productName';
  const contract = buildEventAddSubmissionContract({
    ...contractInputOf(form),
    fieldSources: { ...meta.fieldSources, [source]: 'owner_confirmed' },
  });
  const { pricingSource, originPriceConflict, fieldSources, ownerConfirmedFields } = contract;
  writeOffer(offerOf({ ...form, canonicalSubject: contract.canonicalSubject, productName: form.productName.trim() }));
  const { submissionMeta: agreed } = readForm();
  writeForm({
    submissionMeta: { ...agreed, pricingSource, originPriceConflict, fieldSources, ownerConfirmedFields },
  });
}
