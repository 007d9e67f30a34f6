import { StyleSheet } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Icon } from '@/ui/icons/Icon';

/** At the left of a workflow's head. */
export const CancelCross = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <HighlightPressable style={styles.button} opacity={0.5} accessibilityLabel={label} onPress={onPress}>
    <Icon name="close" size={26} />
  </HighlightPressable>
);

const styles = StyleSheet.create({
  button: { width: 44, height: 44, marginLeft: -9, alignItems: 'center', justifyContent: 'center' },
});
