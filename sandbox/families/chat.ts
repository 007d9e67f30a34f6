import { randomUUID } from 'node:crypto';
import type { ServerRecord } from '../../src/core/wire/socket.ts';
import {
  friendsOf,
  keepFor,
  membersOf,
  openRoom,
  roomOf,
  roomsOf,
  seedChats,
  setFriend,
  takeWaiting,
} from '../chats.ts';
import { type Family, ok, post, refuse, type SocketEvent, textOf } from '../family.ts';

const idsOf = (value: unknown): number[] => (Array.isArray(value) ? value.map(Number) : []);

function tell({ db, push }: SocketEvent, memberIds: number[], record: ServerRecord): void {
  for (const id of memberIds) {
    if (!push(id, { ...record })) keepFor(db, id, record);
  }
}

const isInRoom = ({ db, memberId }: SocketEvent, topic: string) =>
  membersOf(db, topic).some((member) => member.mb_id === memberId);

/** Those of the named members who share the room with the sender and have not blocked them. */
function receivers(event: SocketEvent, topic = textOf(event.payload.topic)): number[] {
  const { db, memberId, payload } = event;
  if (!isInRoom(event, topic)) return [];
  const named = idsOf(payload.recvIds);
  const hasBlocked = (id: number) => friendsOf(db, id, 'blocked').some((member) => member.mb_id === memberId);
  const ids = membersOf(db, topic).map((member) => Number(member.mb_id));
  return ids.filter((id) => id !== memberId && named.includes(id) && !hasBlocked(id));
}

function savePushToken({ db }: Pick<SocketEvent, 'db'>, memberId: number, token: unknown): void {
  db.prepare('INSERT OR REPLACE INTO push_token VALUES (?, ?)').run(memberId, textOf(token));
}

function relayMessage(event: SocketEvent): void {
  const { db, memberId, name, payload, answer } = event;
  if (!isInRoom(event, textOf(payload.topic))) return;
  const { recvIds: _recvIds, sendNickname: _sendNickname, ...message } = payload;
  // A phone that missed the confirmation sends its message again.
  const isNew = db.prepare('INSERT OR IGNORE INTO taken_chat VALUES (?)').run(textOf(payload.chatId)).changes === 1;
  const record = { ...message, type: name.replace('Send', 'Recv'), sendId: memberId };
  if (isNew) tell(event, receivers(event), record as unknown as ServerRecord);
  answer({ type: 'ChatSent', topic: payload.topic, chatId: payload.chatId });
}

export const family: Family = {
  seed: seedChats,
  endpoints: [
    post('loadFriendList', ({ db, member }) => {
      const id = Number(member?.mb_id);
      return ok({
        friendList: friendsOf(db, id, 'friend', 'favourite'),
        favorFriendList: friendsOf(db, id, 'favourite'),
        blockFriendList: friendsOf(db, id, 'blocked'),
      });
    }),
    post('loadChatRoom', ({ db, member }) => ok({ chatRoomInfoObj: roomsOf(db, Number(member?.mb_id)) })),
    post('createChatRoom', ({ db, member, body }) => {
      const ids = [...new Set([Number(member?.mb_id), ...idsOf(body.friendIdList)])];
      const existing = roomOf(db, ids);
      if (existing) return refuse(404, { chatRoomInfo: {}, topic: existing });
      const topic = randomUUID();
      openRoom(db, topic, ids.length > 2 ? 'group' : 'private', ids);
      const createdAt = new Date().toISOString();
      return ok({ topic, chatRoomInfo: membersOf(db, topic).map((row) => ({ ...row, createdAt })) });
    }),
    post('savePushNotiToken', ({ db, member, body }) => {
      savePushToken({ db }, Number(member?.mb_id), body.pushNotiToken);
      return ok({ message: 'ok' });
    }),
  ],
  openSocket: {
    isDuplicateLogin: ({ payload, answer, isConnected }) =>
      answer({ type: 'DuplicateCheck', isDuplicate: isConnected(Number(payload.myId)) }),
  },
  socket: {
    Login({ db, memberId, answer, dismissOthers }) {
      dismissOthers({ type: 'DuplicateLogin' });
      const waiting = takeWaiting(db, memberId);
      answer({ type: 'SuccessLogin', unreadMessage: waiting.filter(({ type }) => type.startsWith('Recv')).length });
      for (const record of waiting) answer({ ...record });
    },
    SendChat: relayMessage,
    SendInChatImage: relayMessage,
    SendInChatVideo: relayMessage,
    ReadChat(event) {
      const { topic, readChatIds } = event.payload as { topic: string; readChatIds: string[] };
      tell(event, receivers(event), { type: 'ReadChat', topic, readChatIds, readerId: event.memberId });
    },
    CreateChatRoom(event) {
      const { topic, inviteInfoList } = event.payload as { topic: string; inviteInfoList: { mb_id: number }[] };
      if (!isInRoom(event, topic)) return;
      const invited = inviteInfoList.map((member) => Number(member.mb_id));
      tell(event, invited, { type: 'CreateChatRoom', topic, createId: event.memberId });
    },
    ExitChatRoom(event) {
      const { topic, chatId } = event.payload as { topic: string; chatId: string };
      tell(event, receivers(event), { type: 'ExitChatRoom', topic, chatId, exitId: event.memberId });
    },
    InviteFriend(event) {
      const { memberId: inviterId, db } = event;
      if (!isInRoom(event, textOf(event.payload.topic))) return;
      const { recvIds: _recvIds, ...invitation } = event.payload;
      const notice = { ...invitation, type: 'InviteFriend', inviterId } as unknown as ServerRecord;
      // The inviter's own phone learns of its new members this way as well.
      tell(event, [...receivers(event), inviterId], notice);
      const { topic, chatId } = invitation as { topic: string; chatId: string };
      const memberList = membersOf(db, topic);
      tell(event, idsOf(invitation.invitedIds), { type: 'InvitedFriend', topic, chatId, inviterId, memberList });
    },
    PushBlockFriend: ({ db, memberId, payload }) => setFriend(db, memberId, Number(payload.blockId), 'blocked'),
    DeleteBlockFriend: ({ db, memberId, payload }) => setFriend(db, memberId, Number(payload.unBlockId), 'friend'),
    SavePushToken: (event) => savePushToken(event, event.memberId, event.payload.pushToken),
    DeletePushToken({ db, memberId }) {
      db.prepare('DELETE FROM push_token WHERE mb_id = ?').run(memberId);
    },
    Withdrawal(event) {
      const { topics, recvIds } = event.payload as { topics: string[]; recvIds: Record<string, unknown> };
      for (const topic of topics) {
        const chatId = `${Date.now()}${event.memberId}`;
        const left = { ...event, payload: { recvIds: recvIds[topic] } };
        tell(event, receivers(left, topic), { type: 'ExitChatRoom', topic, chatId, exitId: event.memberId });
      }
    },
  },
};
