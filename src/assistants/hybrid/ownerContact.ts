import { extractEmailFromText, isMailAddress } from '@/core/text/mailAndWeb';
import { isPhoneNumber, splitPhoneNumbers } from '@/core/text/phoneNumbers';
import type { EventAddEngine } from '@/eventForm/prefill/eventAddEngine';

function isCallable(contact: string): boolean {
  const { mobile, landline } = splitPhoneNumbers(contact);
  return mobile !== '' || landline !== '';
}

/** The channels that a way of contact opens. An owner may have written a number, an address or anything else. */
export function channelsOf(contact: string): EventAddEngine['EventAdd9'] {
  const isInquirePhone = isCallable(contact);
  const email = extractEmailFromText(contact);
  return { phone: isInquirePhone ? contact : '', isInquirePhone, ...(email && { email, isInquireEmail: true }) };
}

/** What no channel can hold, such as a chat elsewhere, customers read at the end of the introduction. */
export function introduceWith(contact: string, introduce = ''): string {
  const isSaid = isMailAddress(contact) || (isPhoneNumber(contact) && isCallable(contact));
  if (contact === '' || isSaid || introduce.includes(contact)) return introduce;
  return `${introduce}\n\n문의: ${contact}`.trim();
}
