/*
 * Draws a bar, a heading that opens and closes, and a chip for each step of the registration. The
 * chain of steps and the place of the screen in it are both looked up by the kind, so the bar, the
 * heading and the chips rest on the same order. Whether the list is open is the only state kept
 * here; a pressed chip is handed to the caller, who does the navigation.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import {
  getRegistrationChain,
  getRegistrationStepIndex,
  type RegistrationKind,
  type RegistrationStep,
} from '../funnel/stepOrder';
import { stepNameOf } from '../funnel/stepTexts';

interface EventAddProgressProps {
  /** The screen that shows it; one before the first step has no place yet. */
  screen: string;
  kind: RegistrationKind;
  /**
   * Called for the current step as well, since its chip stays pressable.
   */
  onStepPress: (step: RegistrationStep) => void;
}

/** How far the registration has come. Opened, it lists all steps and leads to each. */
export function EventAddProgress({ screen, kind, onStepPress }: EventAddProgressProps) {
  const [isOpen, setIsOpen] = useState(false);
  const steps = getRegistrationChain(kind);
  // Places count from one, and anything below one means that the screen has none. The bar still
  // shows one step's share then: in a chain of nine, place 3 fills 33.3% and place 0 fills 11.1%,
  // the same as place 1. The heading drops the number in that case.
  const place = getRegistrationStepIndex(screen, kind);
  return (
    <View style={styles.progress}>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${(Math.max(place, 1) / steps.length) * 100}%` }]} />
      </View>
      <HighlightPressable
        style={styles.heading}
        opacity={0.6}
        aria-expanded={isOpen}
        accessibilityLabel={isOpen ? '전체 단계 숨기기' : '전체 단계 보기'}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Text style={styles.place}>{place > 0 ? `${place}단계 진행 중` : '이벤트 등록 진행 중'}</Text>
        <Text style={styles.toggle}>{isOpen ? '단계 숨기기' : '전체 단계 보기'}</Text>
        <Icon name={isOpen ? 'expand-less' : 'expand-more'} size={18} color={colors.muted} />
      </HighlightPressable>
      {isOpen && (
        <View role="group" accessibilityLabel="이벤트 등록 단계 바로가기" style={styles.chips}>
          {steps.map((step, index) => (
            <StepChip
              key={step}
              label={`${index + 1} ${stepNameOf(step, kind)}`}
              isCurrent={step === screen}
              onPress={() => onStepPress(step)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The label comes with its number, as the first step's index 0 gives "1 …". The tick is added only
 * to the text that is seen; the accessibility label goes without it, and aria-selected tells the
 * state instead.
 */
function StepChip({ label, isCurrent, onPress }: { label: string; isCurrent: boolean; onPress: () => void }) {
  return (
    <HighlightPressable
      style={[styles.chip, isCurrent && styles.currentChip]}
      opacity={0.7}
      aria-selected={isCurrent}
      accessibilityLabel={`${label} 단계로 이동`}
      onPress={onPress}
    >
      <Text numberOfLines={2} style={[styles.chipText, isCurrent && styles.currentText]}>
        {isCurrent ? `✓ ${label}` : label}
      </Text>
    </HighlightPressable>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * Four chips fit in a row: four times 22% is 88%, which leaves room for three gaps of 6, while a
 * fifth would need 110%. flexGrow then shares out what is left, so a last row with fewer chips has
 * wider ones.
 */
const styles = StyleSheet.create({
  progress: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
  track: { height: 6, borderRadius: radius.pill, backgroundColor: colors.disabledSurface, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: radius.pill, backgroundColor: colors.brandPrimary },
  heading: { minHeight: 40, flexDirection: 'row', alignItems: 'center' },
  place: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
  toggle: { fontSize: 13, lineHeight: 19, color: colors.muted },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, paddingBottom: spacing.xs },
  chip: {
    flexGrow: 1,
    flexBasis: '22%',
    minHeight: 44,
    padding: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  currentChip: { borderColor: colors.brandPrimary, backgroundColor: colors.brandSurface },
  chipText: { fontSize: 12, lineHeight: 16, color: colors.secondary, textAlign: 'center' },
  currentText: { fontWeight: '700', color: colors.brandPrimary },
});
