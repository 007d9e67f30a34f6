/*
 * Draws a checkbox in the shape of a button, with which the candidate confirms the content. Flags
 * from the parent decide its look: isActive makes it pressable and filled, isAgreed gives it a
 * check mark and the success colours, and isNext goes to the NextToFill around it. It holds no
 * state, so the box stays as it is until the parent answers onPress with a new isAgreed.
 */
import { StyleSheet } from 'react-native';
import { NextToFill } from '@/eventForm/components/NextToFill';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface StrategyAgreementProps {
  isAgreed: boolean;
  /** Whether there is something to agree to. */
  isActive: boolean;
  /** Whether the candidate has just finished it. */
  isNext: boolean;
  /**
   * Also called when the box is already ticked, so the parent decides whether a second press takes
   * the agreement back.
   */
  onPress: () => void;
}

/** Asks whether the content is right, where the candidate has finished it. Of this and the way on, one is pink. */
export const StrategyAgreement = ({ isAgreed, isActive, isNext, onPress }: StrategyAgreementProps) => {
  const text = t(isAgreed ? 'RM_EVENTADD3_AUTO_CONFIRMED' : 'RM_EVENTADD3_AUTO_CONFIRM_BTN');
  // Later styles win: agreed stands after active, so a confirmed box that is still active gets the
  // success colours. Without isActive it can't be pressed, yet it keeps its check mark if agreed.
  return (
    <NextToFill isNext={isNext}>
      <HighlightPressable
        accessibilityRole="checkbox"
        accessibilityLabel={text}
        aria-checked={isAgreed}
        disabled={!isActive}
        opacity={0.8}
        style={[styles.button, isActive && styles.active, isAgreed && styles.agreed]}
        onPress={onPress}
      >
        {isAgreed && <Icon name="check-circle" size={20} color={colors.successDark} />}
        <Text style={[styles.text, isActive && styles.activeText, isAgreed && styles.agreedText]}>{text}</Text>
      </HighlightPressable>
    </NextToFill>
  );
};

/**
 * The styles below read this while the module loads, so it must come before them; the component
 * above needs it only when it renders.
 */
const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  button: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  active: { borderColor: EVENT_ADD_UI.primary, backgroundColor: EVENT_ADD_UI.primary },
  agreed: { borderColor: colors.successSurface, backgroundColor: colors.successSurface },
  text: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: EVENT_ADD_UI.muted },
  activeText: { color: '#FFFFFF' },
  agreedText: { color: colors.successDark },
});
