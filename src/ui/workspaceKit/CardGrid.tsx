import { Children, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { layout, spacing } = QUILLORA_TOKENS;

interface CardGridProps {
  children: ReactNode;
  /** The window width from which the cards stand side by side. */
  wideFrom?: number;
  /** What a card takes at least of its row; the cards share the rest. */
  cardWidth?: number | string;
}

/** Cards below each other on a phone, side by side on anything wider. */
export function CardGrid({ children, wideFrom = layout.tablet, cardWidth = 280 }: CardGridProps) {
  const isWide = useWindowDimensions().width >= wideFrom;
  return (
    <View style={[styles.grid, isWide && styles.row]}>
      {Children.map(
        children,
        // A card that isn't there takes no room.
        (card) => card && <View style={isWide && [styles.cell, { flexBasis: cardWidth }]}>{card}</View>,
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { gap: spacing.lg },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { flexGrow: 1 },
});
