/*
 * Draws a title bar with an optional button on the left. The same button serves as a back arrow
 * or, given `closeLabel`, as a cross that screen readers announce by that label.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface SignupHeaderProps {
  title: string;
  /**
   * Without it an empty box takes the button's place, so the title doesn't shift.
   */
  onBack?(): void;
  /** Names a cross in place of the arrow, for what ends more than this page. */
  closeLabel?: string;
}

/** The head of the signup screens. */
export function SignupHeader({ title, onBack, closeLabel }: SignupHeaderProps) {
  return (
    <View style={styles.row}>
      {onBack ? (
        <HighlightPressable
          accessibilityLabel={closeLabel ?? '뒤로 가기'}
          opacity={0.5}
          style={styles.side}
          onPress={onBack}
        >
          <Icon name={closeLabel ? 'close' : 'arrow-back'} />
        </HighlightPressable>
      ) : (
        <View style={styles.side} />
      )}
      <Text accessibilityRole="header" aria-level={1} numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <View style={styles.side} />
    </View>
  );
}

/**
 * Equal boxes on both sides keep the title centred. On a width of 360, padding takes 24 and the
 * boxes 88, which leaves 248 for the title; longer ones are cut to one line.
 */
const styles = StyleSheet.create({
  row: { height: 52, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center' },
  side: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontSize: 17, fontWeight: '700', textAlign: 'center', color: QUILLORA_TOKENS.colors.ink },
});
