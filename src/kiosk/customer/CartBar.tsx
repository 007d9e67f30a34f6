import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface CartBarProps {
  count: number;
  total: string;
  onOpen: () => void;
}

export function CartBar({ count, total, onOpen }: CartBarProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, spacing.sm) }]}>
      <HighlightPressable accessibilityLabel="장바구니 보기" opacity={0.8} style={styles.content} onPress={onOpen}>
        <View style={styles.texts}>
          <Text aria-live="polite" style={styles.count}>{`장바구니 ${count}개`}</Text>
          <Text style={styles.total}>{total}</Text>
          <Text style={styles.note}>담아둔 상품과 금액을 확인하세요. 실제 주문은 접수되지 않습니다.</Text>
        </View>
        <View style={styles.button}>
          <Text style={styles.buttonText}>장바구니 보기</Text>
        </View>
      </HighlightPressable>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.surface },
  content: {
    ...listColumn,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  texts: { flex: 1, minWidth: 0 },
  count: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.accent },
  total: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  note: { fontSize: 12, lineHeight: 17, color: colors.muted },
  button: {
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  buttonText: { fontSize: 15, fontWeight: '800', color: '#fff' },
});
