/*
 * Draws a row of two chips for one town, each showing the town's name beside what it leads to.
 * Both chips are built from the same list of pairs, and a press hands the pair's intent to
 * `onView` and leaves the rest to the caller. Nothing is kept here: the town's name and the
 * disabled state come in as props.
 */
import { StyleSheet, View } from 'react-native';
import type { DiscoveryFilter } from '@/core/atoms/browsing';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * Null and undefined are ruled out, as every chip must carry an intent.
 */
type Intent = NonNullable<DiscoveryFilter['intent']>;

/** The button beneath them leads to the events. */
const CHOICES: [Intent, string][] = [
  ['shops', '상점 보기'],
  ['news', '소식 보기'],
];

interface RegionFooterChipsProps {
  dongLabel: string;
  /**
   * Dims the whole row and also stops each chip from taking a press.
   */
  disabled: boolean;
  onView: (intent: Intent) => void;
}

/** Leads to what the chosen town has. */
export const RegionSelectorFooterCTAs = ({ dongLabel, disabled, onView }: RegionFooterChipsProps) => (
  <View style={[styles.row, disabled && styles.disabled]}>
    {CHOICES.map(([intent, text]) => {
      // An empty label counts as no town: '' reads '이 동네 상점 보기', while '정자동' reads '정자동 상점 보기'.
      const town = dongLabel || '이 동네';
      return (
        <HighlightPressable
          key={intent}
          accessibilityLabel={`${town} ${text}`}
          disabled={disabled}
          hitSlop={4}
          opacity={0.6}
          style={styles.chip}
          onPress={() => onView(intent)}
        >
          {/* A long name gives way, never what the chip leads to. */}
          <Text numberOfLines={1} style={[styles.text, styles.town]}>
            {town}
          </Text>
          <Text numberOfLines={1} style={styles.text}>
            {text}
          </Text>
        </HighlightPressable>
      );
    })}
  </View>
);

const { accent } = QUILLORA_TOKENS.colors;

/**
 * `town` follows `text` in the style list of the name, so there its flexShrink of 1 wins over 0.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', width: '100%', maxWidth: 480, alignSelf: 'center', gap: 6 },
  disabled: { opacity: 0.5 },
  chip: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    gap: 3,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: QUILLORA_TOKENS.colors.brandTint,
    borderRadius: 18,
    backgroundColor: QUILLORA_TOKENS.colors.brandSurface,
  },
  text: { flexShrink: 0, fontSize: 12, lineHeight: 18, fontWeight: '700', color: accent },
  town: { flexShrink: 1 },
});
