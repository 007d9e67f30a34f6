import type { ServerRecord } from '@/core/wire/socket';

/** Without these a record of its kind can't be placed. */
const NEEDED: Record<ServerRecord['type'], string[]> = {
  SuccessLogin: [],
  DuplicateLogin: [],
  DuplicateCheck: ['isDuplicate'],
  RecvChat: ['topic', 'chatId', 'sendId'],
  RecvInChatImage: ['topic', 'chatId', 'sendId'],
  RecvInChatVideo: ['topic', 'chatId', 'sendId'],
  ChatSent: ['topic', 'chatId'],
  ChatRefused: ['topic', 'chatId'],
  ReadChat: ['topic', 'readChatIds', 'readerId'],
  CreateChatRoom: ['topic'],
  ExitChatRoom: ['topic', 'chatId', 'exitId'],
  InviteFriend: ['topic', 'chatId', 'inviterId', 'invitedIds', 'invitedList'],
  InvitedFriend: ['topic', 'chatId', 'inviterId', 'memberList'],
};

const IDS = ['readChatIds', 'invitedIds'];
const MEMBERS = ['invitedList', 'memberList'];

const isId = (value: unknown) => typeof value === 'number' || typeof value === 'string';

function isThere(field: string, value: unknown): boolean {
  if (IDS.includes(field)) return Array.isArray(value) && value.every(isId);
  if (MEMBERS.includes(field)) return Array.isArray(value) && value.every((member) => isId(member?.mb_id));
  // Rooms are looked up by their topic, and every object has a "constructor".
  if (field === 'topic') return isId(value) && !(String(value) in {});
  return field === 'isDuplicate' ? value != null : isId(value);
}

/** Rooms and messages are kept by these, as texts, however a server counts them. */
const KEYS = ['topic', 'chatId', 'readChatIds'];
const keyOf = (told: unknown) => (Array.isArray(told) ? told.map(String) : String(told));

const typeOf = (value: unknown): string => String(Object(value).type);

export const isKnownKind = (value: unknown): boolean => Object.hasOwn(NEEDED, typeOf(value));

/** Null for what no part of the app understands. */
export function readServerRecord(value: unknown): ServerRecord | null {
  if (!isKnownKind(value)) return null;
  const record = value as Record<string, unknown>;
  const needed = NEEDED[typeOf(value) as ServerRecord['type']];
  if (!needed.every((field) => isThere(field, record[field]))) return null;
  const read = Object.entries(record).map(([field, told]) => [field, KEYS.includes(field) ? keyOf(told) : told]);
  return Object.fromEntries(read) as ServerRecord;
}
