/*
 * Runs the chat: endpoints open, fill and leave rooms, and socket events carry messages and news
 * of those changes to the phones. The two often work in pairs, where the endpoint changes the room
 * and the phone's socket event then tells the members. News for members goes through `tell`, which
 * keeps a record for each of them before delivery, so that Login can find what is still waiting.
 * Direct replies such as a refusal go through `answer` and aren't kept.
 */
import { randomUUID } from 'node:crypto';
import { readChatting } from '../../src/core/chat/messageContent.ts';
import { toChatTime } from '../../src/core/values/dates.ts';
import type { ServerRecord } from '../../src/core/wire/socket.ts';
import {
  endBlock,
  enterRoom,
  friendsOf,
  hasBlocked,
  isInRoom,
  isShut,
  keepFor,
  leaveRoom,
  membersOf,
  openRoom,
  roomOf,
  roomsOf,
  seedChats,
  setFriend,
  takeLeave,
  waitingFor,
} from '../records/chats.ts';
import { noteGift } from '../records/gifts.ts';
import { forgetPushToken, savePushToken } from '../records/pushes.ts';
import { answerCustomer } from '../records/shopAssistant.ts';
import {
  type Family,
  myId,
  ok,
  post,
  refuse,
  type SandboxRequest,
  type SocketEvent,
  sentList,
  sentText,
} from '../server/family.ts';
import { NOTICES } from '../town/notices.ts';

/**
 * Text such as '12' becomes 12, while 'x' and 1.5 are dropped.
 */
const idsOf = (value: unknown): number[] => sentList(value).map(Number).filter(Number.isInteger);
const recordOf = (value: unknown) => (value && typeof value === 'object' && !Array.isArray(value) ? value : undefined);

function tell({ db, deliver }: Pick<SocketEvent, 'db' | 'deliver'>, memberIds: number[], record: ServerRecord): void {
  for (const id of memberIds) {
    // Keeping comes first, because `deliver` gets only the member's id and not the record.
    keepFor(db, id, record);
    deliver(id);
  }
}

const memberIdsOf = ({ db }: Pick<SocketEvent, 'db'>, topic: string): number[] =>
  membersOf(db, topic).map((member) => Number(member.mb_id));

/** Whoever keeps a room away because they have blocked its other member isn't brought back by a third one. */
function letGoOfShut(request: SandboxRequest, topic: string): void {
  const { db } = request;
  // The inviter is passed over, and the list is complete before the first member leaves, so
  // leaving doesn't disturb the loop.
  for (const exitId of memberIdsOf(request, topic).filter((id) => id !== myId(request) && isShut(db, topic, id))) {
    leaveRoom(db, topic, exitId);
    takeLeave(db, topic, exitId);
    // No phone sent an id for this notice, so one is made from the time and the member: two who
    // leave in the same millisecond still get different ones.
    const chatId = `${Date.now()}${exitId}`;
    // The members are read again after the departure, so the notice goes to those who remain.
    tell(request, memberIdsOf(request, topic), { type: 'ExitChatRoom', topic, chatId, exitId });
  }
}

/** The room's other members who want to hear of this one. The phone's own list of them may be an old one. */
const listeners = (event: SocketEvent, topic: string): number[] =>
  memberIdsOf(event, topic).filter((id) => id !== event.memberId && !hasBlocked(event.db, id, event.memberId));

/** Ignores what is sent to a room by anybody who isn't a member of it. */
const inRoom = (act: (event: SocketEvent, topic: string) => void) => (event: SocketEvent) => {
  const topic = sentText(event.payload.topic);
  if (isInRoom(event.db, topic, event.memberId)) act(event, topic);
};

/** Everybody else sees the server's time: a phone whose clock is wrong misleads only its own member. */
function readMessage({ name, payload, memberId: sendId }: SocketEvent, topic: string, chatId: string): ServerRecord {
  const message = { topic, chatId, sendId, time: toChatTime(Date.now()) };
  // Anything but a plain object becomes {}, so relayMessage can look for ad_mirvo in it without a
  // further check.
  const gift = recordOf(payload.mirvoInfo) ?? {};
  const content = name === 'SendChat' && { chatting: readChatting(payload.chatting), mirvoInfo: gift };
  // 'SendChat' becomes 'RecvChat' and 'SendInChatImage' becomes 'RecvInChatImage'. Login counts
  // unread messages by that 'Recv', so the prefix must stay. For photos and videos `content` is
  // false and adds no fields.
  return { type: name.replace('Send', 'Recv'), ...message, ...content } as ServerRecord;
}

function relayMessage(event: SocketEvent): void {
  const { db, memberId, payload, answer } = event;
  const [topic, chatId] = [sentText(payload.topic), sentText(payload.chatId)];
  // Without both ids no answer could say which message it means, so there is none.
  if (!topic || !chatId) return;
  // Checked before the message is noted in taken_chat: a refused one leaves no row there and can
  // be sent again under the same chatId.
  if (!isInRoom(db, topic, memberId) || isShut(db, topic, memberId)) {
    answer({ type: 'ChatRefused', topic, chatId });
    return;
  }
  // A phone that missed the confirmation sends its message again.
  const isNew = db.prepare('INSERT OR IGNORE INTO taken_chat VALUES (?, ?)').run(memberId, chatId).changes === 1;
  // INSERT OR IGNORE changes no row when this sender's chatId is there already. The repeat is
  // confirmed but not relayed, so the others don't get it twice.
  if (!isNew) {
    answer({ type: 'ChatSent', topic, chatId });
    return;
  }
  const message = readMessage(event, topic, chatId);
  // Worked out once, so that the gift is noted for the same members who get the message.
  const hearing = listeners(event, topic);
  const gift = message.type === 'RecvChat' && sentText(message.mirvoInfo.ad_mirvo);
  if (gift) noteGift(db, gift, memberId, hearing);
  tell(event, hearing, message);
  // It waits in the same line as what others write, so that every phone has the room in one order.
  tell(event, [memberId], { type: 'ChatSent', topic, chatId });
  // Comes after ChatSent, so the customer's phone gets its own message confirmed before the answer
  // to it. Unlike the message, the reply goes to the whole room, the sender included.
  const reply = message.type === 'RecvChat' && answerCustomer(db, topic, memberId, message.chatting);
  if (reply) tell(event, memberIdsOf(event, topic), reply);
}

export const family: Family = {
  seed: seedChats,
  endpoints: [
    post('loadChatRoom', (request) => {
      const [db, id] = [request.db, myId(request)];
      const chatRoomInfoObj = roomsOf(db, id);
      // Object.keys makes its list beforehand, so rooms can be deleted during the loop.
      for (const topic of Object.keys(chatRoomInfoObj)) if (isShut(db, topic, id)) delete chatRoomInfoObj[topic];
      return ok({ chatRoomInfoObj });
    }),
    post('createChatRoom', (request) => {
      const { db, body } = request;
      const known = friendsOf(db, myId(request), 'friend', 'favourite').map((friend) => Number(friend.mb_id));
      // Without the Set, a friend named twice, as in [7, 7], would count as two and open a group
      // instead of a private room.
      const friends = [...new Set(idsOf(body.friendIdList))];
      // The length needs its own check, because `every` holds for an empty list.
      if (friends.length === 0 || !friends.every((id) => known.includes(id))) {
        return refuse(400, { message: '친구와만 대화할 수 있습니다.' });
      }
      // Settled by how many were asked for, before members who blocked the asker are left out. A
      // group of three friends stays a group even if only one of them is willing.
      const type = friends.length > 1 ? 'group' : 'private';
      // Nobody is brought together with a member whom they have blocked.
      const isWilling = (id: number) => type === 'private' || !hasBlocked(db, id, myId(request));
      const ids = [myId(request), ...friends.filter(isWilling)];
      const existing = roomOf(db, type, ids);
      // The refusal carries the topic of the room that these members already share.
      if (existing) return refuse(404, { chatRoomInfo: {}, topic: existing });
      const topic = randomUUID();
      const createdAt = openRoom(db, topic, type, ids);
      return ok({ topic, chatRoomInfo: membersOf(db, topic).map((row) => ({ ...row, createdAt })) });
    }),
    post('createOwnChatRoom', (request) => {
      const [db, mb_id] = [request.db, myId(request)];
      // Asking again finds the same room, and only a member who isn't in it yet gets one opened.
      const topic = roomOf(db, 'own', [mb_id]) ?? randomUUID();
      if (!isInRoom(db, topic, mb_id)) openRoom(db, topic, 'own', [mb_id]);
      return ok({ chatRoomInfo: { topic, mb_id, createdAt: roomsOf(db, mb_id)[topic]?.createdAt } });
    }),
    post('exitChatRoom', (request) => {
      // Nobody is told here. The others learn of it from the ExitChatRoom event, which the phone
      // sends afterwards.
      const left = leaveRoom(request.db, sentText(request.body.topic), myId(request));
      return left ? ok({ message: 'ok' }) : refuse(403, { message: '참여 중인 채팅방이 아닙니다.' });
    }),
    post('inviteFriend', (request) => {
      const [db, id, topic] = [request.db, myId(request), sentText(request.body.topic)];
      if (!isInRoom(db, topic, id) || isShut(db, topic, id)) {
        return refuse(403, { message: '참여 중인 채팅방이 아닙니다.' });
      }
      const wanted = idsOf(request.body.inviteUserIds);
      // Members who are in the room already count as invited: a phone that missed the answer asks again.
      const invited = friendsOf(db, id, 'friend', 'favourite').filter(({ mb_id }) => {
        const friend = Number(mb_id);
        return wanted.includes(friend) && !hasBlocked(db, friend, id);
      });
      // Must come before the new members enter, and happens only if somebody is really invited:
      // otherwise a fruitless request would put members out of the room.
      if (invited.length > 0) letGoOfShut(request, topic);
      for (const { mb_id } of invited) enterRoom(db, topic, Number(mb_id));
      return ok({ invitedUserInfoList: invited });
    }),
    post('loadNonefriend', (request) => {
      const [db, wanted] = [request.db, Number(request.body.nonefriendId)];
      // Only rooms of the asking member are searched, so nobody can look up a member with whom
      // they share none.
      const shared = Object.keys(roomsOf(db, myId(request))).flatMap((topic) => membersOf(db, topic));
      const nonefriendInfo = shared.find((member) => member.mb_id === wanted);
      return nonefriendInfo ? ok({ nonefriendInfo }) : refuse(404, { message: '없는 회원입니다.' });
    }),
    post('loadOperatorNotice', () =>
      ok(
        NOTICES.map(({ daysAgo, ...notice }) => ({
          ...notice,
          timestamp: new Date(Date.now() - daysAgo * 86_400_000).toISOString(),
        })),
      ),
    ),
    post('savePushNotiToken', (request) => {
      savePushToken(request.db, myId(request), sentText(request.body.pushNotiToken));
      return ok({ message: 'ok' });
    }),
  ],
  openSocket: {
    isDuplicateLogin: ({ payload, answer, isElsewhere }) =>
      answer({ type: 'DuplicateCheck', isDuplicate: isElsewhere(Number(payload.myId)) }),
  },
  socket: {
    Login({ db, memberId, answer, dismissOthers, startDelivery }) {
      // The order counts: other connections go first, then the phone learns how many messages
      // wait, and only then do the records start to flow.
      dismissOthers();
      const waiting = waitingFor(db, memberId, 0);
      // Notices such as ReadChat or ExitChatRoom wait in the same line but don't count as unread
      // messages.
      const messages = waiting.filter(({ record }) => record.type.startsWith('Recv'));
      answer({ type: 'SuccessLogin', unreadMessage: messages.length });
      startDelivery();
    },
    SendChat: relayMessage,
    SendInChatImage: relayMessage,
    SendInChatVideo: relayMessage,
    ReadChat: inRoom((event, topic) => {
      const readChatIds = sentList(event.payload.readChatIds).map(sentText);
      tell(event, listeners(event, topic), { type: 'ReadChat', topic, readChatIds, readerId: event.memberId });
    }),
    CreateChatRoom: inRoom((event, topic) =>
      tell(event, listeners(event, topic), { type: 'CreateChatRoom', topic, createId: event.memberId }),
    ),
    // Not wrapped in inRoom, because the member has already left through the endpoint. takeLeave
    // decides instead whether there is a departure to announce. The chatId is checked before it,
    // so an event without one doesn't touch the departure.
    ExitChatRoom(event) {
      const [topic, chatId] = [sentText(event.payload.topic), sentText(event.payload.chatId)];
      if (!chatId || !takeLeave(event.db, topic, event.memberId)) return;
      tell(event, memberIdsOf(event, topic), { type: 'ExitChatRoom', topic, chatId, exitId: event.memberId });
    },
    InviteFriend: inRoom((event, topic) => {
      const { memberId: inviterId, payload } = event;
      const chatId = sentText(payload.chatId);
      const named = idsOf(payload.invitedIds);
      const memberList = membersOf(event.db, topic);
      // Only those who are in the room by now count, so the inviteFriend endpoint has to come
      // first. Ids that the phone merely claims are dropped, as is the inviter's own.
      const invitedList = memberList.filter(({ mb_id }) => mb_id !== inviterId && named.includes(Number(mb_id)));
      if (!chatId || invitedList.length === 0) return;
      const invitedIds = invitedList.map(({ mb_id }) => Number(mb_id));
      // The inviter's own phone learns of its new members this way as well.
      const others = memberIdsOf(event, topic).filter((id) => !invitedIds.includes(id));
      // Each side gets what it lacks. If 1 invites 3 into a room with 2, then 1 and 2 get the
      // newcomers' details, while 3 gets the full list of members.
      tell(event, others, { type: 'InviteFriend', topic, chatId, inviterId, invitedIds, invitedList });
      tell(event, invitedIds, { type: 'InvitedFriend', topic, chatId, inviterId, memberList });
    }),
    PushBlockFriend: ({ db, memberId, payload }) => setFriend(db, memberId, Number(payload.blockId), 'blocked'),
    DeleteBlockFriend: ({ db, memberId, payload }) => endBlock(db, memberId, Number(payload.unBlockId)),
    SavePushToken: ({ db, memberId, payload }) => savePushToken(db, memberId, sentText(payload.pushToken)),
    DeletePushToken: ({ db, memberId }) => forgetPushToken(db, memberId),
    Withdrawal(event) {
      const { db, memberId } = event;
      // Each room is left before its members are read, so only those who stay get the notice.
      for (const topic of Object.keys(roomsOf(db, memberId))) {
        leaveRoom(db, topic, memberId);
        const chatId = `${Date.now()}${memberId}`;
        tell(event, memberIdsOf(event, topic), { type: 'ExitChatRoom', topic, chatId, exitId: memberId });
      }
      // Until now the account's last connection was needed.
      event.hangUp();
    },
  },
};
