import type { RegistrationForm } from '../formFields';

interface Contacts extends Pick<RegistrationForm, 'phoneNumber' | 'isInquirePhone' | 'email'> {
  /** The shop's own line beside the mobile number; empty where there is one number at most. */
  landline: string;
}

/** The shop's own line; empty where customers shouldn't call it. */
export const shopLineOf = (form: RegistrationForm): string =>
  form.isLandlineSelected ? form.landlinePhoneNumber.trim() : '';

/**
 * What customers are told of the contacts in the form, which knows more than they are offered. Where the mobile number is
 * kept back, the shop's own line takes its place.
 */
export function offeredContacts(form: RegistrationForm): Contacts {
  const mobile = form.isInquirePhone ? form.phoneNumber.trim() : '';
  const line = shopLineOf(form);
  const phoneNumber = mobile || line;
  return {
    landline: phoneNumber === line ? '' : line,
    phoneNumber,
    isInquirePhone: form.isInquirePhone || phoneNumber !== '',
    email: form.isInquireEmail ? form.email.trim() : '',
  };
}
