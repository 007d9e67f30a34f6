import type { Contacts, Person } from './contacts';
import { isThisMachine } from './thisMachine.web';

/** Neighbours whom the local server knows, a friend, a shop and somebody who is no member. No other client has them. */
const PEOPLE: Person[] =
  process.env.EXPO_PUBLIC_ENV_E2E_ISOLATION === 'true'
    ? [
        { name: '윤도현', numbers: ['+82 10-1000-1204'] },
        { name: '문가온', numbers: ['010.1000.1207'] },
        { name: '배은솔', numbers: ['(010) 1000 1208'] },
        { name: '이바다', numbers: ['010-1000-0002'] },
        { name: '정자동 사무실', numbers: ['031-711-0001'] },
        { name: '', numbers: ['01099990000'] },
      ]
    : [];

const isAvailable = isThisMachine && PEOPLE.length > 0;

export const contacts: Contacts = {
  available: isAvailable,
  isAllowed: async () => isAvailable,
  askPermission: async () => isAvailable,
  phoneNumbers: async () => PEOPLE.flatMap(({ numbers }) => numbers),
  people: async () => PEOPLE,
};
