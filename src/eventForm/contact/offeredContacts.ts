import type { RegistrationForm } from '../formFields';

type Contacts = Pick<RegistrationForm, 'phoneNumber' | 'isInquirePhone' | 'email'>;

/**
 * What customers are told of the contacts in the form, which knows more than they are offered. An event shows one
 * number: where the mobile one is kept back, the shop's own line takes its place.
 */
export function offeredContacts(form: RegistrationForm, landline: string): Contacts {
  const phoneNumber = (form.isInquirePhone ? form.phoneNumber : landline).trim();
  return {
    phoneNumber,
    isInquirePhone: form.isInquirePhone || phoneNumber !== '',
    email: form.isInquireEmail ? form.email.trim() : '',
  };
}
