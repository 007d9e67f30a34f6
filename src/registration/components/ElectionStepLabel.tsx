/*
 * Looks up the step text of a screen for the 'election' kind and draws it on one line.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { stepLabelOf } from '../funnel/stepTexts';

/** Tells a candidate where they stand: "3/9 후보자 정보 확인". */
export function EventAddElectionStepLabel({ screenKey }: { screenKey: string }) {
  const label = stepLabelOf(screenKey, 'election');
  // An empty text counts as none, so no padded blank line is left on the screen.
  return label ? (
    <Text numberOfLines={1} style={styles.label}>
      {label}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({
  label: {
    paddingTop: 4,
    paddingBottom: 8,
    paddingHorizontal: 24,
    fontSize: 14,
    fontWeight: '600',
    color: QUILLORA_TOKENS.colors.muted,
  },
});
