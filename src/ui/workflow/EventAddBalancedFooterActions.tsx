import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { FUNNEL_BUTTON, QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface FooterActionsProps {
  onBack: () => void;
  /** Without it there is no way on, only back. */
  onNext?: () => void;
  isNextActive?: boolean;
  nextText?: string;
  backText?: string;
  /** Why the way on is closed, or what it leads to. */
  hint?: string;
  /** In the place of the way back stands something that loses data. */
  isBackDangerous?: boolean;
}

/** The two buttons under a workflow's content, of equal width. */
export function EventAddBalancedFooterActions({
  onBack,
  onNext,
  isNextActive = false,
  nextText = '다음',
  backText = '이전',
  hint = '',
  isBackDangerous = false,
}: FooterActionsProps) {
  return (
    <SteadyText>
      {hint !== '' && (
        <Text role="status" aria-live="polite" style={styles.hint}>
          {hint}
        </Text>
      )}

      <View style={styles.row}>
        <HighlightPressable
          style={[styles.button, styles.back, isBackDangerous && styles.danger]}
          opacity={0.88}
          accessibilityLabel={backText}
          onPress={onBack}
        >
          <Text style={[styles.backText, isBackDangerous && styles.dangerText]}>{backText}</Text>
        </HighlightPressable>
        {onNext && (
          <HighlightPressable
            style={[styles.button, styles.next, !isNextActive && styles.inactive]}
            opacity={0.92}
            disabled={!isNextActive}
            accessibilityLabel={nextText}
            onPress={onNext}
          >
            <Text style={[styles.nextText, !isNextActive && styles.inactiveText]}>{nextText}</Text>
          </HighlightPressable>
        )}
      </View>
    </SteadyText>
  );
}

const { ctaHeight, radius } = FUNNEL_BUTTON;
const { accent, danger, disabledSurface, secondary } = QUILLORA_TOKENS.colors;

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', gap: 10 },
  button: {
    flex: 1,
    minHeight: ctaHeight,
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderRadius: radius,
    alignItems: 'center',
    justifyContent: 'center',
  },
  hint: { marginBottom: 8, fontSize: 13, lineHeight: 19, textAlign: 'center', color: secondary },
  back: { borderWidth: 1.5, borderColor: accent },
  backText: { fontSize: 16, lineHeight: 22, fontWeight: '600', textAlign: 'center', color: accent },
  danger: { borderColor: danger },
  dangerText: { color: danger },
  next: { backgroundColor: accent },
  inactive: { backgroundColor: disabledSurface },
  nextText: { fontSize: 16, lineHeight: 22, fontWeight: '700', textAlign: 'center', color: '#FFFFFF' },
  inactiveText: { color: secondary },
});
