import { sendOwnMessage } from '@/chat/messages/sendMessage';
import type { MirvoInfo, Topic } from '@/core/records/chat';
import { ChatInput } from './ChatInput';

interface ChatSendContentsProps {
  topic: Topic;
  /** The gift that goes with the next press of the send button. */
  mirvoPreView: MirvoInfo | null;
  setMirvoPreView: (gift: MirvoInfo | null) => void;
}

/** The foot of a room: where its messages are written. */
export function ChatSendContents({ topic, mirvoPreView, setMirvoPreView }: ChatSendContentsProps) {
  const addMyChatting = (chatting: string) => {
    if (mirvoPreView) {
      setMirvoPreView(null);
      void sendOwnMessage(topic, { mirvoInfo: mirvoPreView });
    } else if (chatting) {
      void sendOwnMessage(topic, { chatting });
    }
  };
  return <ChatInput addMyChatting={addMyChatting} />;
}
