import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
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
  backButtonStyleOverride?: StyleProp<ViewStyle>;
  nextButtonStyleOverride?: StyleProp<ViewStyle>;
}

/** The two buttons under a workflow's content, of equal width. */
export function EventAddBalancedFooterActions({
  onBack,
  onNext,
  isNextActive = false,
  nextText = '다음',
  backText = '이전',
  hint = '',
  backButtonStyleOverride,
  nextButtonStyleOverride,
}: FooterActionsProps) {
  return (
    <>
      {hint !== '' && (
        <Text role="status" aria-live="polite" style={styles.hint}>
          {hint}
        </Text>
      )}
      <View style={styles.row}>
        <HighlightPressable
          style={[styles.button, styles.back, backButtonStyleOverride]}
          opacity={0.88}
          accessibilityLabel={backText}
          onPress={onBack}
        >
          <Text style={styles.backText}>{backText}</Text>
        </HighlightPressable>
        {onNext && (
          <HighlightPressable
            style={[styles.button, styles.next, !isNextActive && styles.inactive, nextButtonStyleOverride]}
            opacity={0.92}
            disabled={!isNextActive}
            accessibilityLabel={nextText}
            onPress={onNext}
          >
            <Text style={styles.nextText}>{nextText}</Text>
          </HighlightPressable>
        )}
      </View>
    </>
  );
}

const { ctaHeight, radius } = FUNNEL_BUTTON;
const { accent, secondary } = QUILLORA_TOKENS.colors;

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 10 },
  button: {
    flex: 1,
    height: ctaHeight,
    minHeight: ctaHeight,
    borderRadius: radius,
    alignItems: 'center',
    justifyContent: 'center',
  },
  hint: { marginBottom: 8, fontSize: 13, lineHeight: 19, textAlign: 'center', color: secondary },
  back: { borderWidth: 1.5, borderColor: accent },
  backText: { fontSize: 14, fontWeight: '600', textAlign: 'center', color: accent },
  next: { backgroundColor: accent },
  inactive: { backgroundColor: '#D1D5DB' },
  nextText: { fontSize: 14, fontWeight: '700', textAlign: 'center', color: '#FFFFFF' },
});
