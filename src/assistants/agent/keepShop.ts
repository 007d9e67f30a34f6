/*
 * Adds what a member has said of their shop to the unfinished registration, under the names which
 * that form uses. An advertiser, or a call that brings nothing usable, ends before anything is
 * loaded.
 */
import { keepUnfinished, loadUnfinished } from '@/advertiser/shopSignup/unfinished';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { readAtom } from '@/core/atoms/store';
import { currentSession, isOpen } from '@/core/http/session';
import { inOrder } from '@/core/inOrder';
import { namesHouse } from '@/core/text/koreanAddress';
import type { RegistrationForm } from '@/eventForm/formFields';

/** Keeps what a member without a shop has said of theirs, for the form in which they register it. */
export async function keepShop(said: Partial<RegistrationForm>): Promise<void> {
  if (readAtom(isAdvertiserState) === true) return;
  const { businessName, adress, detailAdress, phoneNumber, landlinePhoneNumber, homepageUrl } = said;
  // Empty values are left out, so they can't overwrite what was kept before. A new address sets
  // the coordinate to null, because the old point belonged to another address.
  const written = {
    ...(businessName && { businessName }),
    ...(adress && namesHouse(adress) && { address: adress, coordinate: null }),
    ...(detailAdress && { detailAddress: detailAdress }),
    ...(phoneNumber && { phone: phoneNumber }),
    ...(landlinePhoneNumber && { landlinePhone: landlinePhoneNumber }),
    ...(homepageUrl && { homepage: homepageUrl }),
  };
  if (Object.keys(written).length === 0) return;
  // Taken before the waiting starts: if this session is over once loading is done, nothing is
  // written.
  const session = currentSession();
  await inOrder('agent shop', async () => {
    const before = await loadUnfinished();
    if (isOpen(session)) await keepUnfinished({ ...before, ...written });
  });
}
