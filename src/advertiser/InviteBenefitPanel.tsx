import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Explains the benefit for invited friends. It only informs: nothing is paid yet. */
export function InviteBenefitPanel() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.panel}>
      <LineButton
        aria-expanded={isOpen}
        text={isOpen ? '혜택 안내 닫기' : '친구 혜택 알아보기'}
        onPress={() => setIsOpen(!isOpen)}
      />
      {isOpen && (
        <>
          <Text style={styles.title}>친구가 참여하면, 친구에게 혜택</Text>
          <Text style={styles.text}>① 초대받기 → ② 이벤트 참여 → ③ 혜택 받기</Text>
          <Text style={styles.text}>쿠폰이나 추가 포인트를 준비할 수 있어요. 기존 참여 보상과 따로 안내해요.</Text>
          <Text style={styles.text}>
            한 이벤트에서 한 사람에게 한 번만. 가입하거나 친구를 많이 모으는 것만으로는 지급하지 않아요.
          </Text>
          <Text aria-live="polite" style={styles.status}>
            준비 중 · 혜택 금액과 지급 서버 연결 전이에요. 지금은 지급되지 않아요.
          </Text>
        </>
      )}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  panel: { gap: spacing.sm },
  title: { marginTop: spacing.xs, fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  status: {
    padding: spacing.md,
    borderRadius: 12,
    backgroundColor: colors.warningSurface,
    fontSize: 14,
    lineHeight: 21,
    color: '#765500',
  },
});
