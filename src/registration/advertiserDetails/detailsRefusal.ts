import { isEmptyString } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';
import type { RegistrationForm } from '../form/formFields';

type Details = Pick<RegistrationForm, 'businessName' | 'adress' | 'coordinate'>;

/** What is still missing of the shop, as a sentence to its advertiser. */
export function detailsRefusal({ businessName, adress, coordinate }: Details, isLocating = false): string {
  if (isLocating) return '주소를 확인하고 있어요…';
  if (isEmptyString(businessName)) return '상호명을 입력해 주세요.';
  if (isEmptyString(adress)) return '주소를 검색해 주세요.';
  // Shops from older registrations have an address that was never looked up.
  return readCoordinate(coordinate) ? '' : '위치를 알 수 있도록 주소를 다시 검색해 주세요.';
}
