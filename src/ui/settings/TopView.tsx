/*
 * Lays out a header with a way back at the left, a title in the middle and an optional button with
 * a count at the right. The flags choose what stands at both ends: isModal swaps the button at the
 * left, and isRightButton together with num decides about the right one. Both ends change width
 * together, which keeps the title centred.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { BackArrow, CancelButton } from '@/ui/controls/IconButtons';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { color, width } from '@/ui/theme/legacy';
import { listColumn } from '@/ui/theme/pageColumn';

interface TopViewProps {
  title: string;
  /** Inside a modal the arrow closes it instead of leaving the screen. */
  isModal?: boolean;
  /**
   * Used only with isModal; without it the arrow of a modal does nothing.
   */
  closeModal?: () => void;
  isRightButton?: boolean;
  /**
   * Belongs to the right button, not to the header as a whole.
   */
  onPress?: () => void;
  /** Counts what the right button is about; it hides at 0. */
  num?: number;
  /**
   * Follows the count within the same line of the right button.
   */
  text?: string;
}

/** The header of settings and list screens. */
export function TopView({
  title,
  isModal = false,
  closeModal = () => {},
  isRightButton = false,
  onPress = () => {},
  num,
  text = '',
}: TopViewProps) {
  const insets = useSafeAreaInsets();
  // Only an exact 0 hides the button: with isRightButton set, 3 shows "3" and the text, and an
  // undefined num shows the text without a count.
  const hasButton = isRightButton && num !== 0;
  // The left end is widened along with the right one although it holds no more than before. If
  // only the right grew, its larger minimum could push the title off centre on a narrow screen.
  return (
    <SteadyText>
      <View style={[styles.row, { marginTop: insets.top }]}>
        <View style={[styles.end, hasButton && styles.wideEnd]}>
          {isModal ? <BackArrow onPress={closeModal} /> : <CancelButton />}
        </View>
        <Text accessibilityRole="header" aria-level={1} numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <View style={[styles.end, hasButton && styles.wideEnd, styles.right]}>
          {hasButton && (
            <HighlightPressable style={styles.button} opacity={0.5} hitSlop={6} onPress={onPress}>
              <Text numberOfLines={1} style={styles.label}>
                <Text style={styles.count}>{num}</Text> {text}
              </Text>
            </HighlightPressable>
          )}
        </View>
      </View>
    </SteadyText>
  );
}

/**
 * The column's values are spread first, so those written after them win where both set the same
 * key.
 */
const styles = StyleSheet.create({
  row: {
    ...listColumn,
    height: width * 60,
    paddingHorizontal: width * 12,
    flexDirection: 'row',
    alignItems: 'center',
  },
  // Both ends take the same share, so the title stays in the middle whatever stands at the right.
  end: { flexGrow: 1, flexBasis: 0, minWidth: width * 32 },
  wideEnd: { minWidth: width * 64 },
  right: { alignItems: 'flex-end' },
  title: {
    flexShrink: 1,
    fontSize: width * 18,
    fontWeight: '700',
    color: color.defaultTextColor,
    textAlign: 'center',
  },
  button: {
    minWidth: width * 32,
    height: width * 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { fontSize: width * 14, fontWeight: '500', color: color.coloredTextColor },
  label: { fontSize: width * 14, fontWeight: '700', color: color.coloredTextColor },
});
