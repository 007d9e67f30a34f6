/*
 * Shows the commission as the headline of a settlement, with gross, advertisers and payments in
 * panels below. Each figure has three readings: '…' while there is no settlement, '—' when the
 * settlement holds null for it, and otherwise the formatted number, zero included.
 */
import { StyleSheet, View } from 'react-native';
import { thousandsSeparator, wonText } from '@/core/values/money';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import type { AgencySettlement } from './agencyFigures';
import { CardTitle } from './CardTitle';

/**
 * Null means that there is no single rate to name. Otherwise basis points become a whole per cent:
 * 2000 reads 20%, 1550 reads 16%.
 */
const rateText = (bp: number | null) =>
  bp === null ? '대행사별 수수료율 반영' : `대행 수수료 ${Math.round(bp / 100)}% 반영`;

/** Without a settlement it is still being asked for. */
export function SettlementCard({ settlement, isDemo }: { settlement: AgencySettlement | undefined; isDemo: boolean }) {
  // Undefined can only come from a missing settlement, as its fields are numbers or null. The
  // strict comparisons let 0 through to `write`, where a test for truthiness would show it as
  // unknown.
  const tell = (figure: keyof AgencySettlement, write: (value: number) => string) => {
    const value = settlement?.[figure];
    return value === undefined ? '…' : value === null ? '—' : write(value);
  };
  // Pairs of label and finished text; the label is also the React key, so it must not occur twice.
  const panels = [
    ['총 과금', tell('gross', wonText)],
    ['관리 광고주', tell('advertiserCount', (count) => `${count}곳`)],
    ['결제 건수', tell('totalPayments', thousandsSeparator)],
  ];
  return (
    <SurfaceCard>
      <CardTitle title="실시간 정산액" isDemo={isDemo} />
      <Text style={styles.text}>{settlement ? rateText(settlement.commissionRateBp) : '…'}</Text>
      <Text style={styles.amount}>{tell('commission', wonText)}</Text>
      <View style={styles.panels}>
        {panels.map(([label, value]) => (
          <View key={label} style={styles.panel}>
            <Text style={styles.text}>{label}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
      </View>
    </SurfaceCard>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * Tabular digits are equally wide, so an amount doesn't jitter when a refresh changes it.
 */
const styles = StyleSheet.create({
  text: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  amount: { fontSize: 32, lineHeight: 44, fontWeight: '900', fontVariant: ['tabular-nums'], color: colors.ink },
  panels: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  panel: {
    flexGrow: 1,
    padding: spacing.md,
    borderRadius: 16,
    backgroundColor: colors.neutralSurface,
  },
  value: { fontSize: 16, lineHeight: 24, fontWeight: '800', fontVariant: ['tabular-nums'], color: colors.ink },
});
