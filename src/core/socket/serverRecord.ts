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

/** Null for what no part of the app understands. */
export function readServerRecord(value: unknown): ServerRecord | null {
  const record = (value ?? {}) as Record<string, unknown>;
  if (!Object.hasOwn(NEEDED, String(record.type))) return null;
  const needed = NEEDED[record.type as ServerRecord['type']];
  return needed.every((field) => isThere(field, record[field])) ? (value as ServerRecord) : null;
}
