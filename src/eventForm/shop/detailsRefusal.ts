import { findShopFault, type ShopFields } from '@/advertiser/shopRules';
import { isEmptyString } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';
import type { RegistrationForm } from '../formFields';

interface Details extends Pick<RegistrationForm, 'businessName' | 'adress' | 'coordinate'> {
  homepageUrl?: string;
  youtubeUrl?: readonly (string | null)[];
}

const shopOf = ({ businessName, adress, coordinate, homepageUrl, youtubeUrl }: Details): ShopFields => ({
  ...{ businessName, address: adress, point: readCoordinate(coordinate) },
  ...{ homepage: homepageUrl, links: youtubeUrl },
});

/** What is still missing or wrong of the shop that holds an event, as a sentence to its advertiser. */
export function detailsRefusal(details: Details, isLocating = false, known?: Details): string {
  if (isLocating) return '주소를 확인하고 있어요…';
  const fault = findShopFault(shopOf(details), { known: known && shopOf(known), needsPoint: true });
  if (fault?.field !== 'address') return fault?.message ?? '';
  // Shops from older registrations have an address that was never looked up.
  return isEmptyString(details.adress) ? '주소를 검색해 주세요.' : '위치를 알 수 있도록 주소를 다시 검색해 주세요.';
}
