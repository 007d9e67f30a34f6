import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { isSendKey } from '@/platform/sendKey';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ChatInputProps {
  addMyChatting: (text: string) => void;
}

export function ChatInput({ addMyChatting }: ChatInputProps) {
  const input = useRef<TextInputInstance>(null);
  const [text, setText] = useState('');
  const send = () => {
    setText('');
    addMyChatting(text);
    input.current?.focus();
  };
  return (
    <View style={styles.row}>
      <TextInput
        ref={input}
        multiline
        accessibilityLabel="메시지"
        placeholder="채팅을 입력하세요."
        maxLength={256}
        value={text}
        onChangeText={setText}
        onKeyPress={(event) => {
          if (!isSendKey(event.nativeEvent)) return;
          event.preventDefault();
          send();
        }}
        style={styles.input}
      />
      <HighlightPressable style={[styles.send, !text && styles.idle]} opacity={0.7} disabled={!text} onPress={send}>
        <Text style={styles.sendText}>전송</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, padding: 8, backgroundColor: colors.surface },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    maxHeight: 120,
    paddingVertical: 9,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: colors.background,
    fontSize: 16,
    lineHeight: 22,
    color: colors.ink,
    outlineWidth: 0,
  },
  send: {
    height: 40,
    minWidth: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.brandPrimary,
  },
  idle: { backgroundColor: colors.disabledSurface },
  sendText: { fontSize: 15, lineHeight: 21, fontWeight: '700', color: '#fff' },
});
