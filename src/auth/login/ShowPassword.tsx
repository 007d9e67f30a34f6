/*
 * Draws the button that switches a password between hidden and readable; it holds no state, so its
 * label and icon name what a press would do and the parent has to pass the new value back in.
 */
import { StyleSheet } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ShowPasswordProps {
  isShown: boolean;
  disabled?: boolean;
  /**
   * Gets the state that is wanted next: while isShown is true, a press sends false.
   */
  onChange(isShown: boolean): void;
}

/** The eye at the end of a password field. */
export const ShowPassword = ({ isShown, disabled, onChange }: ShowPasswordProps) => (
  <HighlightPressable
    accessibilityLabel={isShown ? '비밀번호 숨기기' : '비밀번호 보기'}
    disabled={disabled}
    style={styles.eye}
    onPress={() => onChange(!isShown)}
  >
    <Icon name={isShown ? 'visibility-off' : 'visibility'} size={22} color={QUILLORA_TOKENS.colors.muted} />
  </HighlightPressable>
);

const styles = StyleSheet.create({
  eye: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
});
