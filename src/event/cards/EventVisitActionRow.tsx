/*
 * Offers directions and a phone call for a visit target, as far as the target allows them. Both
 * are checked first, and the same target then goes to the helper that opens the chosen way.
 */
import { StyleSheet, View } from 'react-native';
import {
  canOpenVisitDirections,
  openVisitDirections,
  openVisitPhone,
  resolveVisitPhone,
  type VisitTarget,
} from '@/location/visitTarget';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';

/** The ways to a shop that its event gives. */
export function EventVisitActionRow({ item }: { item: VisitTarget }) {
  const hasDirections = canOpenVisitDirections(item);
  const hasPhone = resolveVisitPhone(item) !== '';
  // With neither way there is no row at all, rather than an empty one.
  if (!hasDirections && !hasPhone) return null;
  return (
    <View style={styles.row}>
      {hasDirections && <Action label="길찾기" onPress={() => void openVisitDirections(item)} />}
      {hasPhone && <Action label="전화" onPress={() => void openVisitPhone(item)} />}
    </View>
  );
}

/**
 * The label doesn't grow with the phone's font size, since the button's height is fixed at 38.
 */
const Action = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <HighlightPressable highlightColor="#ECEEF2" opacity={0.6} hitSlop={4} style={styles.button} onPress={onPress}>
    <Text allowFontScaling={false} style={styles.text}>
      {label}
    </Text>
  </HighlightPressable>
);

/**
 * The gap of 8 is twice the buttons' extra touch margin of 4, so their touch areas meet without
 * overlapping.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 72,
    height: 38,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: '#D9DDE3',
    borderRadius: 12,
    backgroundColor: '#fff',
  },
  text: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: '#4A4F57' },
});
