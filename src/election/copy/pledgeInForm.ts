import { isMissing } from '@/core/values/read';
import { type RegistrationForm, readForm, writeFields } from '@/eventForm/formFields';

/** The form has no field for a pledge: its summary travels as the product, the whole text as the regular price. */
export const pledgeIn = ({ originPrice }: Pick<RegistrationForm, 'originPrice'>): string => originPrice;

export const putPledgeInForm = (summary: string, full: string): void =>
  writeFields({ productName: summary, originPrice: full });

/** Until the candidate has said what they promise. */
export function proposePledge(summary: string): void {
  if (isMissing(readForm().productName)) writeFields({ productName: summary });
}
