import { useEffect, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAskOnReturn } from '@/core/loading';
import { isoToAppUseDate } from '@/core/values/dates';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EntryLines } from './EntryLines';
import { type LedgerEntry, markFirstOfDay } from './ledgerRows';

type MarkedEntry = ReturnType<typeof markFirstOfDay>[number];

interface LedgerScreenProps {
  title: string;
  /** Stands before the number of entries. */
  countLabel: '총' | '전체';
  /** Says how the list is ordered. */
  orderLabel?: string;
  load: (signal: AbortSignal) => Promise<LedgerEntry[]>;
}

/** The server may take a minute for a long history, which nobody waits for without a word. */
const PATIENCE_MS = 10_000;

/** A history of money by Korean days. Who returns to it sees what has become of a payment meanwhile. */
export function LedgerScreen({ title, countLabel, orderLabel, load }: LedgerScreenProps) {
  const insets = useSafeAreaInsets();
  const [entries, setEntries] = useState<MarkedEntry[] | 'loading' | 'late' | 'failed'>('loading');
  const [times, setTimes] = useState(0);
  useAskOnReturn('', () => setTimes((count) => count + 1));

  useEffect(() => {
    if (times === 0) return;
    const closed = new AbortController();
    const show = (found: MarkedEntry[] | 'late' | 'failed') => {
      // What was loaded before stays until there is something newer.
      if (!closed.signal.aborted)
        setEntries((shown) => (Array.isArray(found) || !Array.isArray(shown) ? found : shown));
    };
    const late = setTimeout(() => show('late'), PATIENCE_MS);
    void load(closed.signal)
      .then(markFirstOfDay)
      .catch(() => 'failed' as const)
      .then((found) => {
        clearTimeout(late);
        show(found);
      });
    return () => {
      clearTimeout(late);
      closed.abort();
    };
  }, [times, load]);

  const askAgain = () => {
    setEntries('loading');
    setTimes((count) => count + 1);
  };

  return (
    <View style={styles.screen}>
      <TopView title={title} />
      {(entries === 'loading' || entries === 'late') && (
        <View style={styles.middle}>
          <ActivityIndicator size="large" color={colors.brandPrimary} accessibilityLabel="불러오는 중" />
          {entries === 'late' && (
            <>
              <Text aria-live="polite" style={styles.message}>
                평소보다 오래 걸리고 있어요.
              </Text>
              <RetryButton onPress={askAgain} />
            </>
          )}
        </View>
      )}
      {entries === 'failed' && (
        <View style={styles.middle}>
          <Text aria-live="polite" style={styles.message}>
            내역을 불러오지 못했습니다.
          </Text>
          <RetryButton onPress={askAgain} />
        </View>
      )}
      {Array.isArray(entries) && (
        <FlatList
          data={entries}
          keyExtractor={(_entry, place) => String(place)}
          renderItem={({ item }) => <Entry entry={item} />}
          contentContainerStyle={[styles.list, { paddingBottom: insets.bottom + spacing.xl }]}
          ListHeaderComponent={
            <View style={styles.summary}>
              <Text style={styles.count}>
                {countLabel} <Text style={styles.accent}>{entries.length}</Text>건
              </Text>
              {orderLabel && (
                <View style={styles.order}>
                  <Icon name="sort" size={18} color={colors.muted} />
                  <Text style={styles.small}>{orderLabel}</Text>
                </View>
              )}
            </View>
          }
          ListEmptyComponent={<Text style={styles.empty}>아직 내역이 없습니다.</Text>}
        />
      )}
    </View>
  );
}

function Entry({ entry }: { entry: MarkedEntry }) {
  const navigation = useNavigation();
  const { at, firstDay, awaitedPayment } = entry;
  const lines = <EntryLines entry={entry} />;
  return (
    <View>
      {firstDay && (
        <Text role="heading" aria-level={2} style={styles.day}>
          {isoToAppUseDate(at) || '날짜 정보 없음'}
        </Text>
      )}
      {awaitedPayment === undefined ? (
        <View style={styles.entry}>{lines}</View>
      ) : (
        <HighlightPressable
          style={styles.entry}
          opacity={0.6}
          onPress={() => navigation.push('VbankInfo', { impUid: awaitedPayment })}
        >
          {lines}
        </HighlightPressable>
      )}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg },
  message: { fontSize: 16, lineHeight: 24, color: colors.secondary },
  list: { ...listColumn, paddingHorizontal: spacing.lg },
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: spacing.lg,
  },
  count: { fontSize: 15, fontWeight: '700', color: colors.ink },
  accent: { color: RM_PREMIUM.accent },
  order: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  empty: { paddingVertical: spacing.xxxl, fontSize: 15, textAlign: 'center', color: colors.secondary },
  day: {
    paddingTop: spacing.md,
    paddingBottom: spacing.xs,
    borderTopWidth: 1,
    borderColor: colors.border,
    fontSize: 14,
    lineHeight: 21,
    fontWeight: '500',
    color: colors.muted,
  },
  entry: { gap: 2, paddingVertical: spacing.sm },
  small: { fontSize: 13, lineHeight: 20, color: colors.muted },
});
