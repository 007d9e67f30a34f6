import { loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { emailState, idState, phoneNumberState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { loadSignupProfile } from '@/core/storage/signupProfile';
import { firstFilled } from '@/core/text/firstFilled';
import { proposeForm, readForm, writeForm } from '@/eventForm/formFields';

/**
 * Proposes the contacts that are known of the member, and of the shop for which they speak. `isWanted` ends with the screen
 * that asked.
 */
export async function fillContacts(isWanted: () => boolean): Promise<void> {
  const owner = readAtom(idState);
  const isForShop = readForm().newsTeller !== 'neighbour';
  const [shop, signup] = isForShop
    ? await Promise.all([owner ? loadAdvertiserProfile(owner) : null, loadSignupProfile()])
    : [];
  if (!isWanted() || readAtom(idState) !== owner) return;
  const { landlinePhoneNumber } = proposeForm({
    phoneNumber: firstFilled(readAtom(phoneNumberState), shop?.phone, signup?.phone),
    email: firstFilled(readAtom(emailState), shop?.email, signup?.email),
    landlinePhoneNumber: firstFilled(shop?.landlinePhone, signup?.landlinePhone),
  });
  if (landlinePhoneNumber) writeForm({ isLandlineSelected: true });
}
