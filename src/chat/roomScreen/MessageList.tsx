/*
 * Joins the platform's `ChatList` to the rows of a room: it gives each message a key, a rendered
 * row and the words to speak when it is new. What the rows need beyond the message passes through
 * as `context`.
 */
import { type Ref, useCallback } from 'react';
import { ChatListItem, type RowContext } from '@/chat/bubbles/ChatListItem';
import type { ChatMessage } from '@/core/records/chat';
import { ChatList, type ChatListHandle } from '@/platform/chatList';
import { spokenMessage } from './spokenMessage';

interface MessageListProps extends RowContext {
  ref: Ref<ChatListHandle>;
  /** The newest first. */
  chats: ChatMessage[];
  /**
   * Handed on as `isBegun`; the chat screen sets it only when the history is open and the screen
   * is in front.
   */
  isOpen: boolean;
  onReachOldest: () => void;
}

/**
 * Kept outside the component, so that it is the same function at every render.
 */
const keyOf = ({ chatId }: ChatMessage) => chatId;

export function MessageList({ ref, chats, isOpen, onReachOldest, ...context }: MessageListProps) {
  // `context` is a new object at each render, so its values are taken out to serve as the
  // dependencies below.
  const { topic, chatRoom, myId, myNickname, searchedChatId, searchChatting } = context;
  // Stays the same function until one of these values changes. A value used in the row but left
  // out of the dependencies would leave rows showing the old one.
  const renderItem = useCallback(
    (chat: ChatMessage) => (
      <ChatListItem
        chat={chat}
        topic={topic}
        chatRoom={chatRoom}
        myId={myId}
        myNickname={myNickname}
        searchedChatId={searchedChatId}
        searchChatting={searchChatting}
      />
    ),
    [topic, chatRoom, myId, myNickname, searchedChatId, searchChatting],
  );
  return (
    <ChatList
      ref={ref}
      items={chats}
      isBegun={isOpen}
      keyOf={keyOf}
      renderItem={renderItem}
      sayNew={(chat) => spokenMessage(chat, chatRoom, myId)}
      onReachOldest={onReachOldest}
      padding={12}
    />
  );
}
