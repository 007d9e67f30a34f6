import type { RegistrationForm } from '@/eventForm/formFields';
import { findUnsaid, type Missing } from '@/eventForm/offer/offerChecks';

/** What a candidate has yet to say of their meeting, or of their policies; null once that is all there. */
export function findStrategyGap(form: RegistrationForm, isRally: boolean): Missing | null {
  // It begins under the candidate's own name, by which voters would take it for a promotion of policies.
  if (isRally && form.name && form.name === form.businessName) {
    return { field: 'name', message: '유권자를 초대하는 행사의 이름을 입력해 주세요.' };
  }
  if (isRally) return findUnsaid(form, true);
  return form.productName ? null : { field: 'productName', message: '선거 홍보·공약 요약을 입력해주세요.' };
}
