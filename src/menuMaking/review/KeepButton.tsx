import { StyleSheet } from 'react-native';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';

interface KeepButtonProps {
  isSaved: boolean;
  onKeep: () => Promise<void>;
}

/** Tells that the menu is kept on the phone, and keeps it once more for whoever wants to be sure. */
export function KeepButton({ isSaved, onKeep }: KeepButtonProps) {
  const keep = async () => {
    try {
      await onKeep();
      await tell('임시 저장 완료', '지금까지 고친 메뉴를 이 기기에 보관했어요.');
    } catch (error) {
      console.warn('[TEMP_SAVE_ERROR]', messageOf(error));
      await tell('임시 저장 실패', '메뉴를 보관하지 못했어요. 잠시 후 다시 시도해 주세요.');
    }
  };
  return (
    <HighlightPressable style={styles.button} hitSlop={6} opacity={0.6} onPress={keep}>
      <Text style={styles.text}>{isSaved ? '자동 저장됨' : '임시저장'}</Text>
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 36, justifyContent: 'center' },
  text: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
