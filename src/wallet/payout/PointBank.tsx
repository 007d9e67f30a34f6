import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { BankEntry } from './banks';

/** One bank in the picker. */
export function PointBank({ bank, setMyBank }: { bank: BankEntry; setMyBank: (bank: BankEntry) => void }) {
  return (
    <HighlightPressable
      accessibilityLabel={bank.name}
      opacity={0.5}
      style={styles.tile}
      onPress={() => setMyBank(bank)}
    >
      <View style={styles.mark}>
        <Text style={styles.markText}>{bank.mark}</Text>
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {bank.name}
      </Text>
    </HighlightPressable>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    flexBasis: '30%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 88,
    paddingHorizontal: 4,
    borderRadius: 12,
    backgroundColor: colors.brandSurface,
  },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 38,
    height: 38,
    borderRadius: 12,
    backgroundColor: colors.surface,
  },
  markText: { fontSize: 13, fontWeight: '800', color: colors.secondary },
  name: { fontSize: 13, lineHeight: 20, fontWeight: '500', color: colors.ink },
});
