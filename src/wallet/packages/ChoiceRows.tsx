/*
 * Draws the two kinds of radio rows used on the payment page: a package with price, chip and note,
 * and a plain title. The rows keep no state; the parent says which one is selected and hears of
 * presses through onPress. Both share the row styles and the same mark at the end, so packages and
 * payment methods look alike.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { PackageOffer } from './packageChoice';

interface SimplePackageRowProps {
  /**
   * Everything shown in the row comes ready made from here; the row formats no prices and applies
   * no purchase rules.
   */
  offer: PackageOffer;
  /**
   * Worked out by the parent, which has to see to it that one row at most is selected in a group.
   */
  isSelected: boolean;
  /**
   * Not called while the offer is closed, as the row is disabled then.
   */
  onPress: () => void;
}

/**
 * A closed offer stays in the list, dimmed and disabled, so that its chip and note can tell why it
 * can't be bought. The spoken label joins title, price and subtitle; the chip isn't part of it.
 */
export function SimplePackageRow({ offer, isSelected, onPress }: SimplePackageRowProps) {
  const { title, subtitle, priceLabel, chip, isClosed, note } = offer;
  // The note stands outside the pressable, so it keeps its full colour when the row is dimmed.
  // Through the fragment, row and note are both direct children of the parent's list and get its
  // gap: 10 there less the note's margin of 2 leaves 8 between them.
  return (
    <>
      <HighlightPressable
        accessibilityRole="radio"
        accessibilityLabel={`${title}, ${priceLabel}, ${subtitle}`}
        aria-checked={isSelected}
        disabled={isClosed}
        opacity={0.8}
        style={[styles.row, isSelected && styles.selected, isClosed && styles.closed]}
        onPress={onPress}
      >
        <View style={styles.texts}>
          <View style={styles.titleLine}>
            <Text style={styles.title}>{title}</Text>
            {chip && (
              <Text style={[styles.chip, chip.isStrong && styles.strongChip]} numberOfLines={1}>
                {chip.text}
              </Text>
            )}
          </View>
          <Text style={styles.subtitle}>{subtitle}</Text>
        </View>
        <View style={styles.end}>
          <Text style={styles.price}>{priceLabel}</Text>
          <RadioMark isSelected={isSelected} />
        </View>
      </HighlightPressable>
      {note && <Text style={styles.note}>{note}</Text>}
    </>
  );
}

interface SimpleRadioRowProps {
  /**
   * Serves as the spoken label too.
   */
  title: string;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * The title borrows the flex of texts to fill the row, which pushes the mark to the far end as in
 * the package rows.
 */
export function SimpleRadioRow({ title, isSelected, onPress }: SimpleRadioRowProps) {
  return (
    <HighlightPressable
      accessibilityRole="radio"
      accessibilityLabel={title}
      aria-checked={isSelected}
      opacity={0.8}
      style={[styles.row, isSelected && styles.selected]}
      onPress={onPress}
    >
      <Text style={[styles.title, styles.texts]}>{title}</Text>
      <RadioMark isSelected={isSelected} />
    </HighlightPressable>
  );
}

/**
 * Just a picture of the state. The press and aria-checked belong to the row around it, so the mark
 * has no handler or label.
 */
const RadioMark = ({ isSelected }: { isSelected: boolean }) => (
  <Icon
    name={isSelected ? 'radio-button-checked' : 'radio-button-unchecked'}
    size={22}
    color={isSelected ? colors.brandPrimary : colors.border}
  />
);

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * The later style wins, so selected replaces the whole shadow of row instead of adding to it.
 * closed changes nothing but the opacity and can be combined with either.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: 13,
    paddingHorizontal: spacing.lg,
    // Drawn inside of the row, so that nothing moves when the chosen one's grows thicker.
    boxShadow: `inset 0 0 0 1px ${colors.border}`,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  selected: { boxShadow: `inset 0 0 0 2px ${colors.brandPrimary}` },
  closed: { opacity: 0.55 },
  texts: { flex: 1 },
  titleLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  title: { fontSize: 17, fontWeight: '700', color: colors.ink },
  subtitle: { marginTop: 3, fontSize: 13, lineHeight: 19, color: colors.secondary },
  chip: {
    paddingVertical: 2,
    paddingHorizontal: spacing.sm,
    borderRadius: radius.pill,
    overflow: 'hidden',
    fontSize: 12,
    fontWeight: '700',
    color: colors.successDark,
    backgroundColor: colors.successSurface,
  },
  strongChip: { color: '#FFFFFF', backgroundColor: colors.accent },
  end: { alignItems: 'flex-end', gap: 6 },
  price: { fontSize: 16, fontWeight: '700', color: colors.ink },
  note: { marginTop: -2, fontSize: 13, lineHeight: 19, color: colors.danger },
});
