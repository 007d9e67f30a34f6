/*
 * Shows how far a registration has come as a bar with a line of text, and unfolds into chips that
 * lead to the steps. `kind` selects the chain of steps, and `screen` is looked up in it to find
 * the place that the bar and the text use. Whether the list is open is the only state kept here;
 * moving to a step is left to `onStepPress`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RegistrationKind } from '@/eventForm/routeParams';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { getRegistrationChain, getRegistrationStepIndex, type RegistrationStep } from '../parts/stepOrder';
import { getRegistrationStepCopy, registrationNameOf, stepLabelOf, stepNameOf } from '../parts/stepTexts';

export interface EventAddProgressProps {
  /** The screen that shows it; one before the first step has no place yet. */
  screen: string;
  /**
   * Has to be the kind that `screen` belongs to: the chain, the place and the names are all taken
   * from it.
   */
  kind: RegistrationKind;
  /**
   * Gets whichever step was pressed, the current one and later ones included, since no chip is
   * disabled here.
   */
  onStepPress: (step: RegistrationStep) => void;
}

/** How far the registration has come. Opened, it lists all steps and leads to each. */
export function EventAddProgress({ screen, kind, onStepPress }: EventAddProgressProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Its order numbers the chips from 1, and its length is what the bar is measured against.
  const steps = getRegistrationChain(kind);
  // Counted from 1, as the label prints it unchanged; 0 or less means that the screen has no place
  // among the steps.
  const place = getRegistrationStepIndex(screen, kind);
  // False or empty where there is nothing to say of a step. The `||` below then puts a general
  // line with the name of the registration in its place.
  const label = kind === 'election' ? stepLabelOf(screen, kind) : place > 0 && `${place}단계 진행 중`;
  // The bar never looks empty, because a screen without a place is drawn like the first step. In a
  // chain of 5, place 0 gives 1 / 5 = 20%, place 3 gives 60%, and place 5 fills it.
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
        <Text style={styles.place}>{label || `${registrationNameOf(kind)} 등록 진행 중`}</Text>
        <Text style={styles.toggle}>{isOpen ? '단계 숨기기' : '전체 단계 보기'}</Text>
        <Icon name={isOpen ? 'expand-less' : 'expand-more'} size={18} color={EVENT_ADD_UI.muted} />
      </HighlightPressable>
      {isOpen && (
        <View role="group" accessibilityLabel={`${registrationNameOf(kind)} 등록 단계 바로가기`} style={styles.chips}>
          {steps.map((step, index) => (
            <StepChip
              key={step}
              label={`${index + 1} ${stepNameOf(step, kind)}`}
              isCurrent={step === screen}
              onPress={() => {
                // Folded before the step is left, so that the list is closed if this screen stays
                // mounted and is shown again.
                setIsOpen(false);
                onStepPress(step);
              }}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/** The same under a line that says what is being registered, for screens before the first step. */
export function EventAddFunnelProgress(progress: EventAddProgressProps) {
  // The progress gets the same props whole, so the banner and the bar speak of the same screen and
  // kind.
  return (
    <>
      <Text numberOfLines={1} style={styles.banner}>
        {getRegistrationStepCopy(progress.screen, progress.kind).banner}
      </Text>
      <EventAddProgress {...progress} />
    </>
  );
}

/**
 * The current step differs in more than its colour: it has a check mark and bold words. The
 * accessibility label leaves the mark out, as `aria-selected` already tells a screen reader.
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
      <Text numberOfLines={3} style={[styles.chipText, isCurrent && styles.currentText]}>
        {isCurrent ? `✓ ${label}` : label}
      </Text>
    </HighlightPressable>
  );
}

const { radius, spacing } = QUILLORA_TOKENS;

/**
 * Four chips fit in a row: 4 × 22% = 88% leaves 12% for three gaps of 6, while a fifth would need
 * 110%. `flexGrow` then spreads the chips of each row over the full width.
 */
const styles = StyleSheet.create({
  progress: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
  banner: {
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.xs,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '600',
    color: EVENT_ADD_UI.muted,
  },
  track: {
    height: 6,
    borderRadius: radius.pill,
    backgroundColor: QUILLORA_TOKENS.colors.disabledSurface,
    overflow: 'hidden',
  },
  fill: { height: '100%', borderRadius: radius.pill, backgroundColor: EVENT_ADD_UI.primary },
  heading: { minHeight: 40, flexDirection: 'row', alignItems: 'center' },
  place: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.text },
  toggle: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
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
    borderColor: EVENT_ADD_UI.border,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  currentChip: { borderColor: EVENT_ADD_UI.primary, backgroundColor: EVENT_ADD_UI.primarySurface },
  chipText: { fontSize: 12, lineHeight: 16, color: EVENT_ADD_UI.muted, textAlign: 'center' },
  currentText: { fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
