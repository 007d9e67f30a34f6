import type { Contacts } from './contacts';
import { isThisMachine } from './thisMachine.web';

/** Neighbours whom the local server knows, a friend, a shop and somebody who is no member. */
const DEMO_NUMBERS = [
  '+82 10-1000-1204',
  '010.1000.1207',
  '(010) 1000 1208',
  '010-1000-0002',
  '031-711-0001',
  '01099990000',
];
const DEMO_NAMES = ['윤도현', '문가온', '배은솔', '이바다', '정자동 사무실'];

export const contacts: Contacts = {
  available: isThisMachine,
  isAllowed: async () => isThisMachine,
  askPermission: async () => isThisMachine,
  phoneNumbers: async () => DEMO_NUMBERS,
  people: async () => DEMO_NUMBERS.map((number, place) => ({ name: DEMO_NAMES[place] ?? '', numbers: [number] })),
};
