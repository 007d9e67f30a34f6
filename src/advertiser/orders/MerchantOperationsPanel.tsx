import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { FullScreenPanel } from '@/ui/workspaceKit/FullScreenPanel';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { OperationDetail, OperationList } from './OperationRecords';
import {
  filterOperations,
  isUnderWay,
  type MerchantOperationRecord,
  type MerchantOperationsAdapter,
  OPERATION_STATUS,
  OPERATION_TYPES,
  type OperationType,
} from './operations';
import { type LoadStatus, useOperations } from './useOperations';

const BANNERS: Record<Exclude<LoadStatus, 'ready'>, string> = {
  loading: '현재 계정의 기록을 조회 중입니다.',
  unconfigured:
    '관리 서버 연결이 필요합니다. 주문·예약·배달 API가 연결되지 않아 실제 건수와 처리 기능은 활성화하지 않았습니다.',
  error: '기록 조회에 실패했어요. 0건으로 표시하지 않습니다.',
};

const FILTERS: Record<string, string | undefined> = {
  active: '진행 중',
  pending: OPERATION_STATUS.pending,
  completed: OPERATION_STATUS.completed,
  cancelled: OPERATION_STATUS.cancelled,
  all: '전체',
};

interface MerchantOperationsPanelProps {
  visible: boolean;
  onClose: () => void;
  adapter?: MerchantOperationsAdapter;
}

/** Where a merchant takes orders, reservations and deliveries from one stage to the next. */
export function MerchantOperationsPanel({ visible, onClose, adapter }: MerchantOperationsPanelProps) {
  const [type, setType] = useState<OperationType>('order');
  const [filter, setFilter] = useState('active');
  const [query, setQuery] = useState('');
  const board = useOperations(visible, adapter);
  const sideBySide = useWindowDimensions().width >= 720;
  const { status, records } = board;
  const shown = filterOperations(records, { type, filter, query });
  return (
    <FullScreenPanel
      visible={visible}
      onClose={onClose}
      locked={board.isBusy}
      eyebrow="QUILLORA OPERATIONS"
      title="주문·예약·배달 관리"
      closeLabel="관리 화면 닫기"
      maxWidth={1120}
    >
      <TypeTabs
        type={type}
        records={status === 'ready' ? records : null}
        onChoose={(key) => {
          setType(key);
          board.select(null);
        }}
      />

      {status !== 'ready' && (
        <Text aria-live="polite" style={styles.banner}>
          {BANNERS[status]}
        </Text>
      )}

      <View style={styles.search}>
        <Icon name="search" color={colors.muted} />
        <TextInput
          accessibilityLabel="접수 번호 검색"
          placeholder="접수 번호로 검색"
          autoCapitalize="none"
          value={query}
          onChangeText={setQuery}
          style={styles.searchInput}
        />
      </View>

      <Filters filter={filter} onChoose={setFilter} />

      <View style={sideBySide ? styles.panes : styles.stackedPanes}>
        <OperationList
          style={sideBySide && styles.pane}
          records={shown}
          isRead={status === 'ready'}
          selected={board.selected}
          onSelect={board.select}
        />
        <OperationDetail style={sideBySide && styles.pane} {...board} />
      </View>

      {board.message !== '' && (
        <Text aria-live="polite" style={styles.message}>
          {board.message}
        </Text>
      )}
      <PrimaryCTA
        secondary
        icon="refresh"
        label="기록 새로고침"
        disabled={board.isBusy || status === 'unconfigured' || status === 'loading'}
        onPress={board.refresh}
      />
    </FullScreenPanel>
  );
}

interface TypeTabsProps {
  type: OperationType;
  /** Null while they aren't known. */
  records: MerchantOperationRecord[] | null;
  onChoose: (type: OperationType) => void;
}

/** Orders, reservations and deliveries, with how many of each are under way. */
function TypeTabs({ type, records, onChoose }: TypeTabsProps) {
  return (
    <View accessibilityRole="tablist" style={styles.types}>
      {OPERATION_TYPES.map(({ key, label, icon }) => {
        const isSelected = key === type;
        const color = isSelected ? '#fff' : colors.ink;
        const open = records?.filter((record) => record.type === key && isUnderWay(record)).length;
        return (
          <HighlightPressable
            key={key}
            accessibilityRole="tab"
            aria-selected={isSelected}
            opacity={0.8}
            style={[styles.type, isSelected && styles.selectedType]}
            onPress={() => onChoose(key)}
          >
            <Icon name={icon} color={color} />
            <Text style={[styles.typeLabel, { color }]}>{label}</Text>
            <Text style={[styles.count, isSelected && { color }]}>{open ?? '—'} 진행</Text>
          </HighlightPressable>
        );
      })}
    </View>
  );
}

function Filters({ filter, onChoose }: { filter: string; onChoose: (filter: string) => void }) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.filters}>
      {Object.entries(FILTERS).map(([key, label]) => (
        <HighlightPressable
          key={key}
          aria-selected={key === filter}
          opacity={0.7}
          style={[styles.filter, key === filter && styles.selectedFilter]}
          onPress={() => onChoose(key)}
        >
          <Text style={[styles.filterText, key === filter && styles.selectedFilterText]}>{label}</Text>
        </HighlightPressable>
      ))}
    </ScrollView>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  types: { flexDirection: 'row', gap: spacing.sm },
  type: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  selectedType: { borderColor: colors.darkSurface, backgroundColor: colors.darkSurface },
  typeLabel: { marginTop: 2, fontSize: 16, fontWeight: '800' },
  count: { fontSize: 13, color: colors.secondary },
  banner: {
    padding: spacing.lg,
    borderRadius: 16,
    backgroundColor: colors.warningSurface,
    fontSize: 14,
    lineHeight: 21,
    color: '#765500',
  },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  searchInput: { flex: 1, minHeight: 46, padding: 0, fontSize: 16, color: colors.ink },
  filters: { gap: spacing.sm },
  filter: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  selectedFilter: { borderColor: colors.brandPrimary, backgroundColor: colors.brandSurface },
  filterText: { fontSize: 14, fontWeight: '700', color: colors.secondary },
  selectedFilterText: { color: colors.accentText },
  panes: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.lg },
  stackedPanes: { gap: spacing.lg },
  pane: { flex: 1 },
  message: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.ink },
});
