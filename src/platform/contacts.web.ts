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

export const contacts: Contacts = {
  available: isThisMachine,
  isAllowed: async () => isThisMachine,
  askPermission: async () => isThisMachine,
  phoneNumbers: async () => DEMO_NUMBERS,
};
