/*
 * Draws one row of equally wide toggle buttons and keeps no state of its own. The parent passes
 * the choice in as `selectedCarrier`, a press hands the new one back through `setSelectedCarrier`,
 * and the next render marks it.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * Each label is at once the key, the text on the button and the value handed to the parent. So no
 * two may be equal, and a choice made under an old label matches none after a rewording.
 */
const CARRIERS = ['SKT', 'KT', 'LG U+', '알뜰폰'];

interface MobileCarrierProps {
  /** Empty while none is chosen. */
  selectedCarrier: string;
  setSelectedCarrier(carrier: string): void;
}

/** Whose network the phone is in. A second press takes the choice back. */
export function MobileCarrier({ selectedCarrier, setSelectedCarrier }: MobileCarrierProps) {
  return (
    <View accessibilityLabel="통신사" style={styles.row}>
      {CARRIERS.map((carrier) => {
        // No entry is empty, so '' leaves every button unpressed.
        const isSelected = carrier === selectedCarrier;
        return (
          <HighlightPressable
            key={carrier}
            aria-pressed={isSelected}
            opacity={0.7}
            style={[styles.button, isSelected && styles.selected]}
            onPress={() => setSelectedCarrier(isSelected ? '' : carrier)}
          >
            <Text style={[styles.text, isSelected && styles.selectedText]}>{carrier}</Text>
          </HighlightPressable>
        );
      })}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
  },
  selected: { borderColor: colors.brandPrimary, backgroundColor: colors.brandSurface },
  text: { fontSize: 15, fontWeight: '500', color: colors.secondary },
  selectedText: { fontWeight: '700', color: colors.accent },
});
