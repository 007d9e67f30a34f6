import {
  chatListState,
  chatRoomListState,
  lastChatOrderState,
  lastChatState,
  lastReadChatOrderState,
  nowSeeChatRoomState,
  unconfirmChatIdsState,
} from '@/core/atoms/chat';
import { friendListState, idState, nicknameState } from '@/core/atoms/member';
import { isDuplicateLoginState, logOutState } from '@/core/atoms/session';
import { type Atom, readAtom, writeAtom } from '@/core/atoms/store';
import { changeChatRoomInfo } from '@/core/chat/rooms';
import { APIfetch } from '@/core/http/calls';
import type { Topic } from '@/core/records/chat';
import { saveChatRoomList } from '@/core/storage/chatRecords';
import type { SockCSReadChat } from '@/core/wire/socket';
import { type ChatAtoms, readServerRecord, receive } from './receive';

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
  isDuplicateLoginState,
  logOutState,
};
const names = Object.keys(atoms) as (keyof ChatAtoms)[];

const read = <Name extends keyof ChatAtoms>(name: Name) => readAtom(atoms[name]);

function write<Name extends keyof ChatAtoms>(name: Name, changes: Partial<ChatAtoms>): void {
  if (name in changes) writeAtom(atoms[name], changes[name] as ChatAtoms[Name]);
}

function applyChanges(changes: Partial<ChatAtoms>): void {
  for (const name of names) write(name, changes);
  if (changes.chatRoomListState) void saveChatRoomList(changes.chatRoomListState);
}

const loading = new Set<Topic>();

/** A new room is announced by its topic alone. */
async function loadRoom(topic: Topic): Promise<void> {
  if (loading.has(topic)) return;
  loading.add(topic);
  const myId = readAtom(idState);
  try {
    const answer = await APIfetch('loadChatRoom', {}, { silentNetworkAlert: true });
    const room = answer.data?.chatRoomInfoObj?.[topic];
    if (!room || readAtom(idState) !== myId) return;
    const dressed = changeChatRoomInfo({ [topic]: room }, readAtom(friendListState), myId);
    applyChanges({ chatRoomListState: { ...readAtom(chatRoomListState), ...dressed } });
  } catch (error) {
    // The room's next message asks again.
    console.log('Load ChatRoom Error', error);
  } finally {
    loading.delete(topic);
  }
}

/** Puts a record of the chat server into effect. */
export function deliver(value: unknown, emit: (event: 'ReadChat', record: SockCSReadChat) => void): void {
  const record = readServerRecord(value);
  if (!record) return;
  const state = Object.fromEntries(names.map((name) => [name, read(name)])) as unknown as ChatAtoms;
  const { atoms: changes = {}, receipt, unknownRoom } = receive(record, state);
  applyChanges(changes);
  if (receipt) emit('ReadChat', receipt);
  if (unknownRoom) void loadRoom(unknownRoom);
}
