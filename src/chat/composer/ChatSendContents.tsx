/*
 * Joins the foot of a room: the notice of a running upload, the row for writing and the panel
 * beneath it. Text and gift belong to the parent and come with their setters, while the mode comes
 * from `useComposerMode`, which shares the field's ref to move the focus. Text and gift give way
 * to each other: focusing the field drops the gift, and opening the emoticon panel empties the
 * text. `send` clears both and hands one of them to `sendOwnMessage` without awaiting it.
 */
import { useRef } from 'react';
import { ActivityIndicator, StyleSheet, type TextInputInstance, View } from 'react-native';
import { recentEmoticonListState } from '@/chat/gifts/ownEmoticons';
import { sendOwnMessage } from '@/chat/messages/sendMessage';
import { useAtomValue } from '@/core/atoms/hooks';
import { writeAtom } from '@/core/atoms/store';
import { chatContentsType } from '@/core/constants/chat';
import type { MirvoInfo, Topic } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ChatContents } from './ChatContents';
import { ChatInput, LONGEST_TEXT } from './ChatInput';
import { uploadsState } from './uploadMedia';
import { useComposerMode } from './useComposerMode';

interface ChatSendContentsProps {
  topic: Topic;
  /** Stands above the next text that is sent; empty where all is said. */
  subject: string;
  /** What is written and not sent yet. The room keeps it while a search takes the composer's place. */
  text: string;
  /**
   * Takes the whole new text, not the part that was added.
   */
  setText: (text: string) => void;
  /** The gift that goes with the next press of the send button. */
  mirvoPreView: MirvoInfo | null;
  /**
   * Null takes the waiting gift back.
   */
  setMirvoPreView: (gift: MirvoInfo | null) => void;
}

/**
 * Puts the gift in front and takes out its earlier entry, so that it stands there once: with 3, 7,
 * 9 in the list, sending 7 gives 7, 3, 9. The list holds strings, so the id is turned into one
 * before it is compared.
 */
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
  // Spaces and line breaks alone don't count as written, yet a text that does count is sent
  // untrimmed.
  const isWritten = text.trim() !== '';

  /** The message stands in the room at once, so the next one can be written and sent without waiting. */
  const send = () => {
    // `text` and `mirvoPreView` keep the values of this render, so clearing the state first
    // doesn't empty what is sent below.
    setText('');
    // A waiting gift goes first and goes alone: neither text nor subject is sent with it. The mode
    // isn't touched, so the panel stays open for another gift.
    if (mirvoPreView) {
      setMirvoPreView(null);
      noteRecentGift(mirvoPreView);
      void sendOwnMessage(topic, { mirvoInfo: mirvoPreView });
    } else if (isWritten) {
      void sendOwnMessage(topic, { chatting: subject ? `${subject}\n${text}` : text });
      // Pressing the send button can take the focus out of the field; this brings it back for the
      // next message.
      input.current?.focus();
    }
  };

  return (
    <View style={styles.foot}>
      <Upload topic={topic} />
      {text.length >= LONGEST_TEXT && (
        <Text aria-live="polite" style={styles.full}>
          {`한 번에 ${LONGEST_TEXT}자까지 보낼 수 있어요. 나머지는 다음 메시지로 보내 주세요.`}
        </Text>
      )}
      <ChatInput
        ref={input}
        mode={mode}
        text={text}
        canSend={isWritten || mirvoPreView !== null}
        onChangeText={setText}
        onFocus={() => {
          enterKeyboard();
          // Otherwise a gift chosen earlier would be sent in place of the text that is now being
          // typed.
          setMirvoPreView(null);
        }}
        onBlur={leaveKeyboard}
        onPressEmoticon={() => {
          // `mode` is still the one before the press. A press on the open panel leads back to the
          // keyboard, so the text is left alone then.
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

/**
 * Shows the room's own entry in `uploadsState` and nothing when there is none. Cancelling only
 * aborts the request; the line goes when `uploadMedia` takes the entry out.
 */
function Upload({ topic }: { topic: Topic }) {
  const upload = useAtomValue(uploadsState)[topic];
  if (!upload) return null;
  return (
    <View aria-live="polite" style={styles.upload}>
      <ActivityIndicator size="small" color={colors.brandPrimary} />
      <Text style={styles.uploadText}>{`${upload.kind}을 보내고 있어요.`}</Text>
      <HighlightPressable
        accessibilityLabel={`${upload.kind} 전송 취소`}
        opacity={0.6}
        style={styles.cancel}
        onPress={upload.cancel}
      >
        <Text style={styles.cancelText}>취소</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * `cancel` is 44 high to press, but its margins of -8 let it count as only 28 in the height of the
 * line.
 */
const styles = StyleSheet.create({
  foot: { backgroundColor: colors.surface },
  upload: {
    ...listColumn,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.lg,
  },
  full: {
    ...listColumn,
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.lg,
    fontSize: 14,
    lineHeight: 21,
    color: colors.secondary,
  },
  cancel: { minWidth: 44, minHeight: 44, marginVertical: -8, alignItems: 'center', justifyContent: 'center' },
  cancelText: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.ink },
  uploadText: { flex: 1, fontSize: 14, lineHeight: 21, color: colors.secondary },
});
