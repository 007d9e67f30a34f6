import type { RegistrationForm } from '@/eventForm/formFields';
import { findBlank, type Missing } from '@/eventForm/offer/offerChecks';

/** What a candidate has yet to say of their meeting, or of their policies; null once that is all there. */
export function findStrategyGap(form: RegistrationForm, isRally: boolean): Missing | null {
  if (!isRally) {
    return form.productName ? null : { field: 'productName', message: '선거 홍보·공약 요약을 입력해주세요.' };
  }
  const blank = findBlank(form);
  return blank?.field === 'target' ? { ...blank, message: '대상 유권자를 입력해주세요.' } : blank;
}
