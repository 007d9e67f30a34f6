import { Contact, ContactField, getPermissionsAsync, requestPermissionsAsync } from 'expo-contacts';
import { answerTo } from './question';

export interface Person {
  /** Empty where the address book has none. */
  name: string;
  numbers: string[];
}

export interface Contacts {
  /** A browser has no address book. */
  readonly available: boolean;
  /** Never asks. */
  isAllowed(): Promise<boolean>;
  /** Shows the system's question where it may still be asked. */
  askPermission(): Promise<boolean>;
  /** Every number in the address book, as its owner wrote it. Names and pictures stay on the phone. */
  phoneNumbers(): Promise<string[]>;
  /** Everybody with their numbers, for a member who picks some of them. */
  people(): Promise<Person[]>;
}

export const contacts: Contacts = {
  available: true,
  isAllowed: async () => (await getPermissionsAsync()).granted,
  askPermission: async () => (await answerTo(requestPermissionsAsync())).granted,
  async phoneNumbers() {
    const people = await Contact.getAllDetails([ContactField.PHONES]);
    return people.flatMap(({ phones }) => phones.flatMap(({ number }) => number ?? []));
  },
  async people() {
    const people = await Contact.getAllDetails([ContactField.FULL_NAME, ContactField.PHONES]);
    return people.map(({ fullName, phones }) => ({
      name: fullName ?? '',
      numbers: phones.flatMap(({ number }) => number ?? []),
    }));
  },
};
