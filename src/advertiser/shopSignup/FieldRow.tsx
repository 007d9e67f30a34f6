import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface FieldRowProps {
  label: string;
  value: string;
  onPress: () => void;
  placeholder?: string;
  /** "candidate" for what is only proposed. */
  tone?: 'default' | 'candidate';
  required?: boolean;
  /** What stands there won't do yet. */
  isUnfit?: boolean;
  /** Whether it was read from a photo. */
  aiRead?: boolean;
}

/** One field as it stands; a press lets the member correct it. */
export function FieldRow(props: FieldRowProps) {
  const { label, value, onPress, placeholder = '입력해 주세요', tone = 'default', required = false } = props;
  const isUnfit = value !== '' && props.isUnfit === true;
  const isRead = props.aiRead === true && value !== '' && !isUnfit;
  const filled = isRead ? 'AI 인식' : '입력 완료';
  const badge = value === '' ? '필수' : isUnfit ? '확인 필요' : filled;
  return (
    <HighlightPressable
      accessibilityLabel={`${label} ${value || placeholder}`}
      opacity={0.7}
      style={[styles.row, isRead && styles.read]}
      onPress={onPress}
    >
      <View style={styles.head}>
        <Text style={styles.label}>{label}</Text>
        {required && <Text style={[styles.badge, (value === '' || isUnfit) && styles.missing]}>{badge}</Text>}
      </View>
      <View style={styles.line}>
        <Text style={[styles.value, value === '' && styles.placeholder, tone === 'candidate' && styles.candidate]}>
          {value || placeholder}
        </Text>
        <Icon name="chevron-right" size={24} color={colors.muted} />
      </View>
    </HighlightPressable>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    justifyContent: 'center',
    marginHorizontal: -spacing.lg,
    paddingVertical: 10,
    paddingHorizontal: spacing.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
  },
  read: { borderBottomWidth: 0, backgroundColor: colors.successSurface },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  label: { fontSize: 13, lineHeight: 19, fontWeight: '600', color: colors.secondary },
  badge: { fontSize: 12, lineHeight: 18, fontWeight: '700', color: colors.successDark },
  missing: { color: colors.accent },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  value: { flex: 1, minWidth: 0, fontSize: 16, lineHeight: 24, fontWeight: '600', color: colors.ink },
  placeholder: { fontWeight: '400', color: colors.muted },
  candidate: { fontSize: 14, lineHeight: 21, fontWeight: '500', color: '#6D4BD8' },
});
