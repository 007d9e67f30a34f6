import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { recentEmoticonListState } from '@/chat/gifts/ownEmoticons';
import { sendOwnMessage } from '@/chat/messages/sendMessage';
import { writeAtom } from '@/core/atoms/store';
import { chatContentsType } from '@/core/constants/chat';
import type { MirvoInfo, Topic } from '@/core/records/chat';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ChatContents } from './ChatContents';
import { ChatInput } from './ChatInput';
import { useComposerMode } from './useComposerMode';

interface ChatSendContentsProps {
  topic: Topic;
  /** Stands above the next text that is sent; empty where all is said. */
  subject: string;
  /** What is written and not sent yet. The room keeps it while a search takes the composer's place. */
  text: string;
  setText: (text: string) => void;
  /** The gift that goes with the next press of the send button. */
  mirvoPreView: MirvoInfo | null;
  setMirvoPreView: (gift: MirvoInfo | null) => void;
}

function noteRecentGift({ ad_mirvo }: MirvoInfo): void {
  const gift = String(ad_mirvo);
  writeAtom(recentEmoticonListState, (recent) => [gift, ...recent.filter((other) => other !== gift)]);
}

/** The foot of a room: where its messages are written, and the panels that come up beneath. */
export function ChatSendContents({
  topic,
  subject,
  text,
  setText,
  mirvoPreView,
  setMirvoPreView,
}: ChatSendContentsProps) {
  const input = useRef<TextInputInstance>(null);
  const { mode, toggle, enterKeyboard, leaveKeyboard } = useComposerMode(input);

  /** The message stands in the room at once, so the next one can be written and sent without waiting. */
  const send = () => {
    setText('');
    if (mirvoPreView) {
      setMirvoPreView(null);
      noteRecentGift(mirvoPreView);
      void sendOwnMessage(topic, { mirvoInfo: mirvoPreView });
    } else if (text) {
      void sendOwnMessage(topic, { chatting: subject ? `${subject}\n${text}` : text });
      input.current?.focus();
    }
  };

  return (
    <View style={styles.foot}>
      <ChatInput
        ref={input}
        mode={mode}
        text={text}
        canSend={text !== '' || mirvoPreView !== null}
        onChangeText={setText}
        onFocus={() => {
          enterKeyboard();
          setMirvoPreView(null);
        }}
        onBlur={leaveKeyboard}
        onPressEmoticon={() => {
          if (mode !== chatContentsType.emoticon) setText('');
          toggle(chatContentsType.emoticon);
        }}
        onPressMore={() => toggle(chatContentsType.more)}
        onSend={send}
      />
      <ChatContents mode={mode} topic={topic} setMirvoPreView={setMirvoPreView} />
    </View>
  );
}

const styles = StyleSheet.create({ foot: { backgroundColor: QUILLORA_TOKENS.colors.surface } });
