import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { MessageField } from '@/ui/controls/MessageField';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** For who would rather write than speak. */
export function AgentInput({ onSend }: { onSend: (text: string) => void }) {
  const [text, setText] = useState('');
  const send = () => {
    onSend(text);
    setText('');
  };
  return (
    <View style={styles.row}>
      <MessageField
        placeholder={t('RM_ADVERTISERAGENT_BDA14DE2')}
        value={text}
        maxLength={1000}
        style={styles.input}
        onChangeText={setText}
        onSend={send}
      />
      <HighlightPressable opacity={0.7} style={styles.send} onPress={send}>
        <Text style={styles.sendText}>{t('RM_ADVERTISERAGENT_F235C8D9')}</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, layout } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: {
    ...listColumn,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: layout.touchTarget,
    maxHeight: 116,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: colors.disabledSurface,
    fontSize: 16,
    lineHeight: 23,
    color: colors.ink,
    outlineWidth: 0,
  },
  send: {
    height: layout.touchTarget,
    minWidth: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.accent,
  },
  sendText: { fontSize: 15, lineHeight: 21, fontWeight: '700', color: '#fff' },
});
