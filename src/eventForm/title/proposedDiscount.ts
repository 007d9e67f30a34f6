import { isSameData } from '@/core/values/canonicalText';
import { isOwnText } from '../copy/menuTexts';
import { type RegistrationForm, readForm, restoreForm, writeForm } from '../formFields';
import { termsOf } from '../offer/offerOf';
import { offerKindOf } from '../offer/offerSubject';
import { discountFields } from '../offer/writeOffer';

/** What was prepared last takes something off that nobody has agreed to yet. */
export function noteProposedDiscount(): void {
  const form = readForm();
  const proposed = { off: termsOf(form).off, title: form.title.trim() };
  writeForm({ submissionMeta: { ...form.submissionMeta, proposed } });
}

/**
 * The form as its title lets it count. What the service has proposed to take off comes and goes with the title that it had
 * then: another one may say anything, "단종된 소금빵" included, so the step of the price asks.
 */
export function underTitle(form: RegistrationForm): RegistrationForm {
  const { proposed } = form.submissionMeta;
  const title = form.title.trim();
  if (!proposed || !title || offerKindOf(form) === 'general') return form;
  const off = title === proposed.title || isOwnText('title', form) ? proposed.off : undefined;
  return isSameData(off, termsOf(form).off) ? form : { ...form, ...discountFields(off, form) };
}

export function followOwnTitle(): void {
  const form = readForm();
  const counting = underTitle(form);
  if (counting !== form) restoreForm(counting);
}
