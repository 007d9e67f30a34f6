/*
 * Draws a row of slots for the typed digits above a pad of number keys and a delete key. It keeps
 * no digits itself: a press goes out through `onDigit` or `onDelete`, the caller changes its list,
 * and the list comes back as `entry`, which decides how many slots show a star. The prompt and the
 * error are live regions, so a screen reader tells of a change while the focus stays on the keys.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/ui/icons/Icon';
import { color, height, width } from '@/ui/theme/legacy';
import { HighlightPressable } from './HighlightPressable';
import { PIN_LENGTH, passwordKeyPad } from './pinEntry';
import { Text } from './Text';

interface PinPadProps {
  prompt: string;
  /**
   * Only its length is used here, for the stars and the spoken count; the digits themselves are
   * not drawn in the slots.
   */
  entry: readonly number[];
  error: string;
  /**
   * Called at each press, even when all slots are full: the pad has no limit of its own, so the
   * caller has to keep one.
   */
  onDigit: (digit: number) => void;
  /**
   * Called on an empty entry too, so the caller must cope with nothing to delete.
   */
  onDelete: () => void;
  /** Stands below what went wrong. */
  children?: ReactNode;
}

/** The typed digits, hidden, above the number keys of the screen lock. */
export function PinPad({ prompt, entry, error, onDigit, onDelete, children }: PinPadProps) {
  // The bottom inset is added to the margin below the keys, so that the lowest row stays clear of
  // the system's own bar.
  const insets = useSafeAreaInsets();
  // The places run from 0 to `PIN_LENGTH` - 1. With two digits typed, places 0 and 1 are below 2
  // and get a star, and the others stay empty.
  const slots = Array.from({ length: PIN_LENGTH }, (_, place) => place);
  return (
    <View style={styles.page}>
      <View style={styles.top}>
        <Text role="heading" style={styles.prompt} aria-live="polite">
          {prompt}
        </Text>
        <View role="img" style={styles.slots} aria-label={`${entry.length}자리 입력됨`}>
          {slots.map((place) => (
            <View key={place} style={styles.slot}>
              <Text style={styles.star}>{place < entry.length ? '*' : ''}</Text>
            </View>
          ))}
        </View>
        <Text style={styles.error} aria-live="polite">
          {error}
        </Text>
        {children}
      </View>
      <View style={[styles.keys, { marginBottom: insets.bottom + width * 15 }]}>
        {passwordKeyPad.map(({ index, number }) => (
          <HighlightPressable
            key={index}
            style={styles.key}
            highlightColor="#ebeaea"
            opacity={0.5}
            accessibilityLabel={String(number)}
            onPress={() => onDigit(number)}
          >
            <Text style={styles.digit}>{number}</Text>
          </HighlightPressable>
        ))}
        <HighlightPressable
          style={styles.key}
          highlightColor="#ebeaea"
          opacity={0.5}
          accessibilityLabel="지우기"
          onPress={onDelete}
        >
          <Icon name="backspace-outline" family="ionicons" size={width * 28} color={color.defaultTextColor} />
        </HighlightPressable>
      </View>
    </View>
  );
}

/**
 * Three keys of 33.3% come to 99.9% of the row, so the third still fits beside the others.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: '#FFFFFF' },
  top: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  prompt: { fontSize: width * 16, color: color.defaultTextColor },
  slots: { marginTop: width * 25, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  slot: {
    width: width * 34,
    height: width * 48,
    marginHorizontal: width * 8,
    borderWidth: 1,
    borderColor: color.defaultButtonBorderColor,
    borderRadius: width * 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  star: { fontSize: width * 20, fontWeight: '500', color: color.defaultTextColor },
  // As high without words, so that the digits don't jump when something went wrong.
  error: {
    minHeight: width * 20,
    marginTop: width * 25,
    fontSize: width * 13,
    lineHeight: width * 20,
    color: color.errorTextColor,
  },
  // Three keys fill a row; the short last one ends at the right, so that 0 stands in the middle.
  keys: { width: '100%', maxWidth: 480, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  key: {
    width: '33.3%',
    height: height * 80,
    borderRadius: width * 15,
    // The keys reach the window's edge, which would cut the ring around a focused one.
    outlineOffset: -3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  digit: { fontSize: width * 20, fontWeight: '500', textAlign: 'center' },
});
