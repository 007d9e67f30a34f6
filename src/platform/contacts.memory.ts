/*
 * Answers from one mutable object that is read at each call, so a change to `addressBook` shows in
 * the next answer.
 */
import type { Contacts, Person } from './contacts';

/** What the phone in memory answers. */
export const addressBook = {
  available: true,
  allowed: true,
  reply: true,
  numbers: [] as string[],
  people: [] as Person[],
};

export const contacts: Contacts = {
  get available() {
    return addressBook.available;
  },
  isAllowed: async () => addressBook.allowed,
  async askPermission() {
    // The reply is kept, so `isAllowed` agrees with it afterwards.
    addressBook.allowed = addressBook.reply;
    return addressBook.allowed;
  },
  phoneNumbers: async () => addressBook.numbers,
  people: async () => addressBook.people,
};
