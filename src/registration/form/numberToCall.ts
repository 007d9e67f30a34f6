import type { RegistrationForm } from './formFields';

/**
 * An event shows customers one number. The mobile one is in the form even where they shan't know it: the shop's own
 * line then takes its place.
 */
export const numberToCall = (
  { isInquirePhone }: RegistrationForm,
  landline: string,
): Partial<Pick<RegistrationForm, 'phoneNumber' | 'isInquirePhone'>> =>
  landline.trim() && !isInquirePhone ? { phoneNumber: landline.trim(), isInquirePhone: true } : {};
