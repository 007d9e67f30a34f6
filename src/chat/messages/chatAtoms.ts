/*
 * Gives the message code one object to read the chat atoms from and one to write changes back
 * with. `readChatAtoms` takes a snapshot by name, rules such as those in `receive.ts` work out a
 * partial set, and `writeChatAtoms` writes just the names in it.
 */
import { chatListState } from '@/chat/history/shownChats';
import {
  chatRoomListState,
  lastChatOrderState,
  lastChatState,
  lastReadChatOrderState,
  nowSeeChatRoomState,
  unconfirmChatIdsState,
} from '@/core/atoms/chat';
import { friendListState, idState, nicknameState } from '@/core/atoms/member';
import { type Atom, readAtom, writeAtom } from '@/core/atoms/store';
import { saveChatRoomList } from '@/core/storage/chatRecords';
import type { ChatAtoms } from './receive';

const atoms: { [Name in keyof ChatAtoms]: Atom<ChatAtoms[Name]> } = {
  idState,
  nicknameState,
  friendListState,
  nowSeeChatRoomState,
  chatRoomListState,
  chatListState,
  lastChatState,
  unconfirmChatIdsState,
  lastChatOrderState,
  lastReadChatOrderState,
};
const names = Object.keys(atoms) as (keyof ChatAtoms)[];

export const readChatAtoms = () =>
  Object.fromEntries(names.map((name) => [name, readAtom(atoms[name] as Atom<unknown>)])) as unknown as ChatAtoms;

function write<Name extends keyof ChatAtoms>(name: Name, changes: Partial<ChatAtoms>): void {
  // The test is for the name, not its value, so an explicit undefined is written, while an absent
  // name leaves its atom alone.
  if (name in changes) writeAtom(atoms[name], changes[name] as ChatAtoms[Name]);
}

/** The rooms are kept as well; the other atoms keep themselves. */
export function writeChatAtoms(changes: Partial<ChatAtoms>): void {
  for (const name of names) write(name, changes);
  if (changes.chatRoomListState) void saveChatRoomList(changes.chatRoomListState);
}
