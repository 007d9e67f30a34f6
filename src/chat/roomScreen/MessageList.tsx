import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { ChatListItem, type RowContext } from '@/chat/bubbles/ChatListItem';
import type { ChatMessage } from '@/core/records/chat';
import { ChatList, type ChatListRef } from '@/platform/chatList';

interface MessageListProps extends RowContext {
  ref: Ref<ChatListRef<ChatMessage>>;
  /** The newest first. */
  chats: ChatMessage[];
  onReachOldest: () => void;
}

export function MessageList({ ref, chats, onReachOldest, ...context }: MessageListProps) {
  return (
    <ChatList
      ref={ref}
      inverted
      testID="chat-messages"
      data={chats}
      extraData={context}
      keyExtractor={({ chatId }) => chatId}
      getItemType={({ type }) => type}
      renderItem={({ item }) => <ChatListItem chat={item} {...context} />}
      onEndReached={onReachOldest}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  // The list stands on its head: this is the room beneath the newest message.
  content: { paddingTop: 10, paddingBottom: 12, paddingHorizontal: 12 },
});
