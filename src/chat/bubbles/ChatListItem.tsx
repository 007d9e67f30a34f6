/*
 * Chooses how each message of a room is drawn. The message type picks a system row or a side, own
 * or friend, and the row then frames a bubble chosen from what the message carries. Names are
 * looked up here and handed down as plain strings, so the rows for leaving and inviting need no
 * room data.
 */
import { memo } from 'react';
import { isEmoticon } from '@/chat/gifts/gift';
import { LinkCard } from '@/chat/links/LinkCard';
import { isSearchedText } from '@/chat/messages/bubbleFacts';
import { isVideoMessage } from '@/chat/rooms/roomMedia';
import { memberNickName } from '@/chat/rooms/roomMembers';
import { chatType } from '@/core/constants/chat';
import type { ChatMessage, ChatRoomInfo, Topic } from '@/core/records/chat';
import type { MemberId } from '@/core/records/member';
import { readRecord } from '@/core/values/read';
import { GiftBubble } from './GiftBubble';
import { FriendMessageRow, OwnMessageRow } from './MessageRows';
import { PhotoBubble } from './PhotoBubble';
import { SharedPageBubble } from './SharedPageBubble';
import { DateMessage, ExitMessage, InvitedMessage } from './SystemRows';
import { TextBubble } from './TextBubble';
import { VideoBubble } from './VideoBubble';

/** What all rows of a room share. */
export interface RowContext {
  /**
   * These fields are passed as separate props, so memo compares each one by identity. A value
   * rebuilt on every draw of the list would make all rows draw again.
   */
  topic: Topic;
  chatRoom: ChatRoomInfo | undefined;
  myId: MemberId;
  myNickname: string;
  /** The message that a search has led to. */
  searchedChatId: string | undefined;
  searchChatting: string;
}

/** One row of a room, by what kind of message it is. */
export const ChatListItem = memo(function ChatListItem({ chat, ...context }: RowContext & { chat: ChatMessage }) {
  const { topic, chatRoom, myId, myNickname, searchedChatId, searchChatting } = context;
  // A message without an id, or a member the room doesn't know, gives an empty name rather than
  // undefined.
  const nameOf = (id: MemberId = '') => memberNickName(chatRoom, id, myId, myNickname) ?? '';
  // Only the message that the search has led to gets the words to mark. The others get an empty
  // string, which TextBubble takes as no search.
  const found = isSearchedText(chat.chatId, searchedChatId) ? searchChatting : '';
  switch (chat.type) {
    case chatType.dateMessage:
      return <DateMessage date={chat.time} />;
    case chatType.exitMessage:
      return <ExitMessage nickname={nameOf(chat.exitId)} />;
    case chatType.inviteMessage:
      return <InvitedMessage inviter={nameOf(chat.inviterId)} invited={chat.invitedNickname ?? ''} />;
    // The card gets the written text whatever the bubble turns out to be, since WrittenBubble
    // decides on its own what to draw below it.
    case chatType.myChat:
      return (
        <OwnMessageRow chat={chat} topic={topic} above={<LinkCard text={chat.chatting ?? ''} />}>
          <WrittenBubble chat={chat} found={found} isOwn />
        </OwnMessageRow>
      );
    case chatType.friChat:
      return (
        <FriendMessageRow
          chat={chat}
          topic={topic}
          chatRoom={chatRoom}
          nickname={nameOf(chat.sendId)}
          above={<LinkCard text={chat.chatting ?? ''} />}
        >
          <WrittenBubble chat={chat} found={found} />
        </FriendMessageRow>
      );
    // The type settles only the side here; MediaBubble asks the message itself whether it is a
    // video. The key ties the bubble's state, such as a photo's size, to this message, so it
    // starts afresh if the row is given another one.
    case chatType.sendInChatImage:
    case chatType.sendInChatVideo:
      return (
        <OwnMessageRow chat={chat} topic={topic}>
          <MediaBubble key={chat.chatId} chat={chat} />
        </OwnMessageRow>
      );
    case chatType.recvInChatImage:
    case chatType.recvInChatVideo:
      return (
        <FriendMessageRow chat={chat} topic={topic} chatRoom={chatRoom} nickname={nameOf(chat.sendId)}>
          <MediaBubble key={chat.chatId} chat={chat} />
        </FriendMessageRow>
      );
    // A type not listed above leaves no row instead of breaking the list.
    default:
      return null;
  }
});

/** A text, unless something came along with it. */
function WrittenBubble({ chat, found, isOwn }: { chat: ChatMessage; found: string; isOwn?: boolean }) {
  // The order matters: an emoticon wins over a shared page, and the text is drawn only when
  // neither came along. GiftBubble is keyed because it keeps the state of its picture and coins.
  if (isEmoticon(chat.mirvoInfo)) return <GiftBubble key={chat.chatId} chat={chat} />;
  const page = readRecord(chat.mirvoInfo, 'miniHome');
  if (page) return <SharedPageBubble page={page} />;
  return <TextBubble text={chat.chatting ?? ''} found={found} isOwn={isOwn} />;
}

const MediaBubble = ({ chat }: { chat: ChatMessage }) =>
  isVideoMessage(chat) ? <VideoBubble chat={chat} /> : <PhotoBubble chat={chat} />;
