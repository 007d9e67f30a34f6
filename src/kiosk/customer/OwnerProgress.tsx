import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/ui/controls/Text';
import { WideButton } from '@/ui/controls/WideButton';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CatalogueKind } from './catalogue';

/** Tells an owner how far their board has come. */
export function OwnerProgress({ kind, count }: { kind: CatalogueKind; count: number }) {
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Text style={styles.badge}>AI 분석 완료</Text>
        <Text style={styles.count}>{`${kind === 'menu' ? '메뉴' : '패키지'} ${count}개`}</Text>
      </View>
      <Text accessibilityRole="header" style={styles.title}>
        AI가 키오스크 초안을 만들었어요
      </Text>
      <Text style={styles.text}>아래 내용을 눈으로만 확인하세요. 마음에 들면 ‘마지막 검수로 이동’을 눌러주세요.</Text>
    </View>
  );
}

interface OwnerFooterProps {
  eyebrow: string;
  title: string;
  text?: string;
  action: string;
  testID: string;
  isActive?: boolean;
  onPress: () => void;
}

/** What comes next for the owner of a board, beneath it. */
export function OwnerFooter({ eyebrow, title, text, action, testID, isActive = true, onPress }: OwnerFooterProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { paddingBottom: Math.max(bottom, spacing.md) }]}>
      <View style={styles.column}>
        <Text style={styles.eyebrow}>{eyebrow}</Text>
        <Text style={styles.next}>{title}</Text>
        {text && <Text style={styles.text}>{text}</Text>}
        <View style={styles.action}>
          <WideButton
            isRound
            text={isActive ? `${action} →` : action}
            disabled={!isActive}
            testID={testID}
            onPress={onPress}
          />
        </View>
      </View>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { gap: spacing.xs, padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.aiSurface },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: { fontSize: 13, lineHeight: 19, fontWeight: '800', color: colors.accent },
  count: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  footer: {
    paddingTop: spacing.md,
    paddingHorizontal: spacing.lg,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.surface,
  },
  column: listColumn,
  eyebrow: { fontSize: 13, lineHeight: 19, fontWeight: '800', color: colors.accent },
  next: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.ink },
  action: { marginTop: spacing.sm },
});
