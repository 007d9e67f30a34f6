import { inChatImageListState } from '@/chat/history/shownChats';
import { noteMedia } from '@/chat/rooms/roomMedia';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { readAtom } from '@/core/atoms/store';
import type { ChatMessage } from '@/core/records/chat';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** Opens a photo or video of the room on screen among all that it has. */
export function useOpenMedia(): (chat: ChatMessage) => Promise<void> {
  const navigation = useNavigation();
  return async (chat) => {
    const place = () => readAtom(inChatImageListState).findIndex(({ url }) => url === chat.chatId);
    const topic = readAtom(nowSeeChatRoomState);
    // Another tab may have taken it over, and listed it there only.
    if (place() < 0 && topic) await noteMedia(topic, [chat]);
    if (place() >= 0 && navigation.isFocused()) navigation.navigate('InChatImageViewer', { index: place() });
  };
}
