import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { thousandsSeparator, wonText } from '@/core/values/money';
import { Text } from '@/ui/controls/Text';
import { isTablet } from '@/ui/theme/metrics';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { type AgencyAdvertiserRow, type AgencySort, clickRate, SORTS, sortAdvertisers } from './agencyFigures';
import { CardTitle } from './CardTitle';
import { ChoiceChips } from './ChoiceChips';

const ALL = { all: '전체' };

const choicesOf = (rows: AgencyAdvertiserRow[], field: 'region' | 'category'): Record<string, string> => ({
  ...ALL,
  ...Object.fromEntries(rows.map((row) => [row[field], row[field]])),
});

interface AgencyAdvertiserTableProps {
  /** Null when they couldn't be read. */
  advertisers: AgencyAdvertiserRow[] | null;
  loading: boolean;
  isDemo: boolean;
}

export function AgencyAdvertiserTable({ advertisers, loading, isDemo }: AgencyAdvertiserTableProps) {
  const [region, setRegion] = useState('all');
  const [category, setCategory] = useState('all');
  const [sort, setSort] = useState<AgencySort>('efficiency');
  const all = advertisers ?? [];
  const isWanted = (row: AgencyAdvertiserRow) =>
    (region === 'all' || row.region === region) && (category === 'all' || row.category === category);
  const rows = sortAdvertisers(all.filter(isWanted), sort);
  const missing = advertisers ? '조건에 맞는 광고주가 없습니다.' : '관리 광고주를 불러오지 못했습니다.';

  return (
    <SurfaceCard>
      <CardTitle title="관리 광고주" isDemo={isDemo} note={advertisers ? `${rows.length}개 표시` : ''} />
      <ChoiceChips label="지역" choices={choicesOf(all, 'region')} chosen={region} onChoose={setRegion} />
      <ChoiceChips label="업종" choices={choicesOf(all, 'category')} chosen={category} onChoose={setCategory} />
      <ChoiceChips label="정렬" choices={SORTS} chosen={sort} onChoose={setSort} />
      {loading && <Text style={styles.state}>목록을 불러오는 중…</Text>}
      {!loading && rows.length === 0 && <Text style={styles.state}>{missing}</Text>}
      {!loading &&
        rows.length > 0 &&
        (isTablet ? <Table rows={rows} /> : rows.map((row) => <Card key={row.id} row={row} />))}
    </SurfaceCard>
  );
}

const countOf = (count: number | null) => (count === null ? '—' : thousandsSeparator(count));

function figuresOf(row: AgencyAdvertiserRow) {
  const rate = clickRate(row);
  return {
    노출: countOf(row.impressions),
    클릭: countOf(row.clicks),
    CTR: rate === null ? '—' : `${rate.toFixed(2)}%`,
    결제: countOf(row.payments),
    수수료: row.commission === null ? '—' : wonText(row.commission),
  };
}

function Card({ row }: { row: AgencyAdvertiserRow }) {
  return (
    <View style={styles.card}>
      <Text numberOfLines={1} style={styles.name}>
        {row.name}
      </Text>
      <Text style={styles.text}>{`${row.region} · ${row.category}`}</Text>
      <View style={styles.figures}>
        {Object.entries(figuresOf(row)).map(([label, figure]) => (
          <View key={label} style={styles.figure}>
            <Text style={styles.small}>{label === '수수료' ? `수수료(${row.commissionRateBp / 100}%)` : label}</Text>
            <Text style={[styles.value, label === 'CTR' && styles.accent]}>{figure}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const HEAD = ['광고주', '지역', '업종', '노출', '클릭', 'CTR', '결제', '수수료'];
const LAST = HEAD.length - 1;
const cellStyle = (place: number) => [styles.cell, place === 0 && styles.nameCell, place === LAST && styles.lastCell];

function Table({ rows }: { rows: AgencyAdvertiserRow[] }) {
  return (
    <View role="table">
      <View role="row" style={styles.row}>
        {HEAD.map((label, place) => (
          <Text key={label} role="columnheader" style={[styles.small, ...cellStyle(place)]}>
            {label}
          </Text>
        ))}
      </View>
      {rows.map((row) => (
        <View key={row.id} role="row" style={[styles.row, styles.line]}>
          {[row.name, row.region, row.category, ...Object.values(figuresOf(row))].map((text, place) => (
            <Text
              key={HEAD[place]}
              role="cell"
              numberOfLines={1}
              style={[styles.value, ...cellStyle(place), HEAD[place] === 'CTR' && styles.accent]}
            >
              {text}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  state: { paddingVertical: spacing.xl, fontSize: 15, lineHeight: 23, textAlign: 'center', color: colors.secondary },
  card: { padding: spacing.lg, borderRadius: 18, backgroundColor: colors.neutralSurface },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md, marginTop: spacing.sm },
  figure: { minWidth: 64 },
  small: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  value: { fontSize: 14, lineHeight: 21, fontWeight: '700', fontVariant: ['tabular-nums'], color: colors.ink },
  accent: { color: colors.accent },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 44 },
  line: { borderTopWidth: 1, borderTopColor: colors.border },
  cell: { flex: 1 },
  nameCell: { flex: 1.6 },
  lastCell: { flex: 1.2, textAlign: 'right' },
});
