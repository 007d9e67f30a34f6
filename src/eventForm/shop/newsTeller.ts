import { leadsHome } from '@/core/text/koreanAddress';
import { neighbourIn } from '@/event/neighbours';
import { extractDongLabel, townOfAddress } from '@/location/address';
import { pointOfAddress, reverseGeocodeWithTimeout } from '@/location/geocoding';
import { type NewsTeller, type RegistrationForm, readForm, resetForm, writeForm } from '../formFields';
import { detailsRefusal } from './detailsRefusal';

/** Says who tells the news. What stands there of a shop is none of a neighbour's, and the other way round. */
export function tellNewsAs(newsTeller: NewsTeller): void {
  const { newsTeller: former, businessName, host, organizer } = readForm();
  if (newsTeller === former) return;
  writeForm({ newsTeller });
  // Older drafts don't say it, and hold a shop.
  if (newsTeller === 'shop' && former === '') return;
  if (host === businessName) resetForm('host');
  if (organizer === businessName) resetForm('organizer');
  resetForm('businessName', 'adress', 'detailAdress', 'coordinate', 'logo', 'homepageUrl', 'youtubeUrl');
  resetForm('landlinePhoneNumber', 'isLandlineSelected', 'kioskId', 'kioskAdvertiserInfo');
}

type Place = Pick<RegistrationForm, 'businessName' | 'adress' | 'coordinate'>;

/** A street runs through several towns: only the map knows in which of them a house stands. */
async function townAround(address: string): Promise<string> {
  const house = await pointOfAddress(address);
  return house ? townOfAddress((await reverseGeocodeWithTimeout(house)) ?? '') : '';
}

/** The neighbour's town, with its middle in place of where they are; null where the address leads to no town. */
export async function findTown(address: string): Promise<Place | null> {
  const adress = townOfAddress(address) || (await townAround(address));
  const coordinate = adress ? await pointOfAddress(adress) : null;
  return coordinate && { adress, coordinate, businessName: neighbourIn(extractDongLabel(adress)) };
}

/** Why a neighbour's news can't name this place; empty where they can. */
export function townRefusal({
  adress,
  coordinate,
  detailAdress,
}: Omit<Place, 'businessName'> & { detailAdress: string }) {
  if (!coordinate || adress !== townOfAddress(adress)) return '동네를 골라 주세요.';
  return leadsHome(detailAdress) ? '집 주소 말고 다들 아는 곳을 적어 주세요.' : '';
}

/** Why news can't go out under who tells them; empty where they can. */
export function tellerRefusal(form: RegistrationForm): string {
  if (form.newsTeller === '') return '누가 알리는 소식인지 골라 주세요.';
  return form.newsTeller === 'shop' ? detailsRefusal(form) : townRefusal(form);
}
