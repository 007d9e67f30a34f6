import { getAutofillLog } from '../flowContext';
import type { RegistrationForm } from '../formFields';
import { isUnchanged } from './menuTexts';

/**
 * The feature with what the price doesn't tell, as its owner said it, in place of the `former` such words. Their own text
 * stays behind it, and what the service has written follows the offer by itself.
 */
export function promiseTexts(words: string, former: string, form: RegistrationForm): Partial<RegistrationForm> {
  const { copywrite } = form;
  const { text: own, isBrought } = getAutofillLog().copywrite ?? {};
  const isWritten = copywrite !== '' && copywrite === own && !isBrought;
  if (isWritten || (words === former && copywrite !== '') || (words !== '' && copywrite.includes(words))) return {};
  const others = former ? copywrite.replace(`${former}. `, '').replace(former, '') : copywrite;
  const isOwners = others.trim() !== '' && !isUnchanged('copywrite', form);
  if (!isOwners && words === '') return others === copywrite ? {} : { copywrite: '' };
  return { copywrite: isOwners ? [words, others].filter(Boolean).join('. ') : words };
}
