import { tell } from '@/core/notice';
import type { EventId } from '@/core/records/event';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { createChatInquiry } from './createChatInquiry';

/** Opens the member's chat with whoever runs the event. `about` says in the room what it is about. */
export function useChatInquiry(rmId: EventId | null, about: string): () => void {
  const navigation = useNavigation();
  const [openChat] = useOnceAtATime(async () => {
    const inquiry = await createChatInquiry(rmId);
    // A member who has gone on meanwhile isn't called back: the room stands in their list.
    if (!navigation.isFocused()) return;
    if ('topic' in inquiry) navigation.navigate('Chat', { topic: inquiry.topic, about });
    else void tell('채팅 문의', inquiry.refusal);
  });
  return openChat;
}
