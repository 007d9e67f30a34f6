import { StyleSheet, useWindowDimensions } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const GAP = 12;

const styles = StyleSheet.create({
  cell: { width: '100%', paddingBottom: GAP },
  // Each half brings its part of the gap: a last card that stands alone keeps the width of the others.
  rows: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -GAP / 2 },
  halfCell: { width: '50%', paddingHorizontal: GAP / 2, paddingBottom: GAP },
});

/** The columns on which the cards of all lists stand: one on a phone, two on anything wider. */
export function useCardGrid(most: 1 | 2 = 2) {
  const isWide = useWindowDimensions().width >= QUILLORA_TOKENS.layout.tablet;
  return isWide && most === 2
    ? { columns: 2, rows: styles.rows, cell: styles.halfCell }
    : { columns: 1, rows: undefined, cell: styles.cell };
}
