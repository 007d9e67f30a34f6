import { StyleSheet, View } from 'react-native';
import { isoToAppUseTime } from '@/core/values/dates';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { LedgerEntry } from './ledgerRows';

/** What happened and how much it was, and below it when. */
export function EntryLines({ entry }: { entry: LedgerEntry }) {
  const { title, amount, at, note, awaitedPayment } = entry;
  return (
    <>
      <View style={styles.line}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.amount}>{amount}</Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.small}>{isoToAppUseTime(at)}</Text>
        <View style={styles.note}>
          <Text style={styles.small}>{note}</Text>
          {awaitedPayment !== undefined && <Icon name="chevron-right" size={18} color={colors.muted} />}
        </View>
      </View>
    </>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
  title: { flexShrink: 1, fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  amount: {
    fontSize: 15,
    lineHeight: 22,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: RM_PREMIUM.accent,
  },
  small: { fontSize: 13, lineHeight: 20, color: colors.muted },
  note: { flexDirection: 'row', alignItems: 'center' },
});
