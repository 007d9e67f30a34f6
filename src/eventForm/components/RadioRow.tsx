import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Icon } from '@/ui/icons/Icon';
import { EVENT_ADD_UI } from '../styles/palette';

interface RadioRowProps {
  /** Takes the place of what stands in the row for those who hear it: it says all that the choice depends on. */
  name: string;
  /** Explains the choice. */
  hint?: string;
  isChosen: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
  /** What stands behind its circle. */
  children: ReactNode;
}

/** One of several rows of which one holds; their list is a `radiogroup`. */
export const RadioRow = ({ name, hint, isChosen, style, onPress, children }: RadioRowProps) => (
  <HighlightPressable
    accessibilityRole="radio"
    accessibilityLabel={name}
    accessibilityHint={hint}
    aria-checked={isChosen}
    style={[styles.row, style]}
    opacity={0.6}
    onPress={onPress}
  >
    <Icon
      name={isChosen ? 'radio-button-checked' : 'radio-button-unchecked'}
      color={isChosen ? EVENT_ADD_UI.primary : EVENT_ADD_UI.placeholder}
    />
    {children}
  </HighlightPressable>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 12 } });
