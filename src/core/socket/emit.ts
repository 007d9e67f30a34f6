import { countTotalChat } from '@/core/chat/timeline';
import type { ChatRoomMember, ChatTime, MirvoInfo, Topic } from '@/core/records/chat';
import type { MemberId } from '@/core/records/member';
import type { SockCSDeletePushToken } from '@/core/wire/socket';
import { allSocketOff, ConnectSocket, emit, emitLogin, isSocketConnected } from './connection';

export const LoginSocketEmit = (myEmail: string, platform: string): void => emitLogin({ myEmail, platform });

/** Fails when the chat server can't be asked: an answer that comes long after the question would log somebody in. */
export function checkIsDuplicateLoginSocketEmit(myId: MemberId): void {
  if (!isSocketConnected()) {
    console.log('[LoginAction] socket unavailable, skip isDuplicateLogin emit');
    ConnectSocket();
    throw new Error('SOCKET_UNAVAILABLE');
  }
  emit('isDuplicateLogin', { myId });
}

export const LogOutSocketEmit = (): void => emit('LogOut', {});

export const SavePushTokenSocketEmit = (pushToken?: string): void => emit('SavePushToken', { pushToken });

export const DeletePushTokenSocketEmit = (record: SockCSDeletePushToken): void => emit('DeletePushToken', record);

export const createChatRoomSocketEmit = (topic: Topic, inviteInfoList: { mb_id: MemberId }[]): void =>
  emit('CreateChatRoom', { topic, inviteInfoList });

export const exitChatRoomSocketEmit = (topic: Topic, chatId: string, recvIds: MemberId[]): void =>
  emit('ExitChatRoom', { topic, chatId, recvIds });

export const inviteFriendSocketEmit = (
  topic: Topic,
  invitedIds: MemberId[],
  invitedList: ChatRoomMember[],
  chatId: string,
  recvIds: MemberId[],
): void => emit('InviteFriend', { topic, invitedIds, invitedList, chatId, recvIds });

export const pushBlockFriendSocketEmit = (blockId: MemberId): void => emit('PushBlockFriend', { blockId });

export const deleteBlockFriendSocketEmit = (unBlockId: MemberId): void => emit('DeleteBlockFriend', { unBlockId });

/** A message written without a connection is shown as failed, so it must not go out by itself later. */
const emitMessage: typeof emit = (event, record) => {
  if (isSocketConnected()) emit(event, record);
};

export const sendChatSocketEmit = (
  chatId: string,
  chatting: string,
  topic: Topic,
  recvIds: MemberId[],
  sendNickname: string,
  time: ChatTime,
  mirvoInfo: MirvoInfo,
): void => emitMessage('SendChat', { chatId, chatting, topic, recvIds, sendNickname, time, mirvoInfo });

export const sendInChatImageSocketEmit = (
  chatId: string,
  topic: Topic,
  recvIds: MemberId[],
  sendNickname: string,
  time: ChatTime,
): void => emitMessage('SendInChatImage', { chatId, topic, recvIds, sendNickname, time });

export const sendInChatVideoSocketEmit = (
  chatId: string,
  topic: Topic,
  recvIds: MemberId[],
  sendNickname: string,
  time: ChatTime,
): void => emitMessage('SendInChatVideo', { chatId, topic, recvIds, sendNickname, time });

export const readChatSocketEmit = (topic: Topic, readChatIds: string[], recvIds: MemberId[]): void =>
  emit('ReadChat', { topic, readChatIds, recvIds });

/** The server adds it to the number on the app's icon while the app is away. */
export const sendLastMessageCnt = (unconfirmed: Record<Topic, string[]> | undefined): void =>
  emit('SendLastMessageCnt', { lastMessageCnt: countTotalChat(unconfirmed) });

export const pushOffNotyRoomSocketEmit = (topic: Topic): void => emit('pushOffNotyRoom', { topic });

export const deleteOffNotyRoomSocketEmit = (topic: Topic): void => emit('deleteOffNotyRoom', { topic });

export const setGlobalNoticationSocketEmit = (noty: number | boolean): void => emit('setGlobalNotication', { noty });

export function withdrawalSocketEmit(topics: Topic[], recvIds: Record<Topic, MemberId[]>): void {
  emit('Withdrawal', { topics, recvIds });
  allSocketOff();
}
