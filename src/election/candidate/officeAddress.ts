import { isPhoneNumber } from '@/core/text/phoneNumbers';
import { isEmptyString } from '@/core/values/read';
import type { RegistrationForm } from '@/eventForm/formFields';
import { isWithinBuilding } from '@/location/address';
import { readCoordinate } from '@/location/coordinate';
import { t } from '@/ui/copy/t';

/** Many fill the form in at home, and might take the question for one about themselves. */
export const OFFICE_IS_PUBLIC = '모든 유권자에게 지도와 함께 공개돼요. 집 주소는 적지 마세요.';

/**
 * A candidate's form has one line for the office, as on an envelope: "정자일로 95, 3층". The field that holds a shop's
 * floor says where the candidate's race is.
 */
export function partsOfOffice(line: string): { address: string; detail: string } {
  // "정자일로 95 (정자동, 파크뷰)" is one address.
  const [address = '', ...detail] = line.split(/, (?![^(]*\))/);
  return { address, detail: detail.join(', ') };
}

/** What the map knows of the office: the floor and the building's name, with or without a comma, lead it nowhere. */
export function streetOfOffice(line: string): string {
  const words = partsOfOffice(line).address.split(' ');
  while (words.length > 1 && isWithinBuilding(words.at(-1) ?? '')) words.pop();
  return words.join(' ');
}

export const officeLine = (address: string, detail: string): string => (detail ? `${address}, ${detail}` : address);

/** What voters still have to be told of the campaign's office, as a sentence to the candidate. */
export function officeRefusal({ businessName, adress, coordinate, phoneNumber }: RegistrationForm): string {
  if (isEmptyString(businessName)) return t('RM_EVENTADVERTISERUPDATE1_44B5659D');
  if (!readCoordinate(coordinate)) return t('RM_EVENTADVERTISERUPDATE1_024BEE02');
  if (isEmptyString(partsOfOffice(adress).detail)) return t('EVENT_ADD_LABEL_ADDRESS_DETAIL_ELECTION');
  return isPhoneNumber(phoneNumber) ? '' : t('RM_EVENTADVERTISERUPDATE1_129AE005');
}
