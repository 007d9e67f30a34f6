/*
 * Shows impressions, clicks and payments over a period as three rows of SVG bars drawn from the
 * same points. The card is in one of four states: loading, unreadable, empty or drawn, and only
 * the last mounts Bars and Labels. A new period goes out through onPeriodChange and its points
 * come back as props, so nothing is kept here.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Rect } from '@/platform/svg';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { type AgencyChartPoint, CHART_PERIODS, type ChartPeriod, formatCompact } from './agencyFigures';
import { CardTitle } from './CardTitle';
import { ChoiceChips } from './ChoiceChips';

/**
 * The keys are field names of AgencyChartPoint, which lets Bars index a point with them; `as
 * const` keeps them literal for that. The rows appear in this order.
 */
const SERIES = [
  { key: 'impressions', label: '노출', color: '#FFB8DB' },
  { key: 'clicks', label: '클릭', color: '#FF3AA5' },
  { key: 'payments', label: '결제', color: '#5B2EEA' },
] as const;

type Series = (typeof SERIES)[number];

interface PerformanceChartProps {
  /** Null when they couldn't be read. */
  data: AgencyChartPoint[] | null;
  period: ChartPeriod;
  onPeriodChange: (period: ChartPeriod) => void;
  loading: boolean;
  isDemo: boolean;
}

export function PerformanceChart({ data, period, onPeriodChange, loading, isDemo }: PerformanceChartProps) {
  // Loading hides points that are already there, so bars of the former period don't stand under
  // the newly chosen chip. The length check has to guard Bars, whose reduce without a start value
  // throws on an empty array.
  return (
    <SurfaceCard>
      <CardTitle title="기간별 광고 효율" isDemo={isDemo} />
      <ChoiceChips label="기간" choices={CHART_PERIODS} chosen={period} onChoose={onPeriodChange} />
      {loading && <Text style={styles.text}>차트 데이터를 불러오는 중…</Text>}
      {!loading && !data && <Text style={styles.text}>성과 데이터를 불러오지 못했습니다.</Text>}
      {!loading && data?.length === 0 && <Text style={styles.text}>표시할 성과 데이터가 없습니다.</Text>}
      {!loading && data && data.length > 0 && (
        <>
          {SERIES.map((series) => (
            <Bars key={series.key} series={series} data={data} />
          ))}
          <Labels data={data} />
        </>
      )}
    </SurfaceCard>
  );
}

/**
 * Serves as the height in pixels and in viewBox units, so bars keep their height. Across, the
 * viewBox is stretched to the card's width, so STEP and BAR are only proportions: 6 of every 10
 * units are filled.
 */
const HEIGHT = 64;
const STEP = 10;
const BAR = 6;

/** Each series has a scale of its own: beside the impressions no payment would be seen. */
function Bars({ series: { key, label, color }, data }: { series: Series; data: AgencyChartPoint[] }) {
  const sum = data.reduce((total, point) => total + point[key], 0);
  // Strictly greater, so the earliest of several equal peaks is the one named.
  const best = data.reduce((best, point) => (point[key] > best[key] ? point : best));
  // At least 1: a series of zeros would otherwise divide 0 by 0 and give bars of height NaN.
  const most = Math.max(1, best[key]);
  // A series of zeros has no peak worth naming.
  const peak = best[key] > 0 ? `최고 ${best.label} ${formatCompact(best[key])}` : '';
  return (
    <View role="img" aria-label={`${label} 합계 ${formatCompact(sum)}, ${peak}`}>
      <View style={styles.head}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text style={styles.sum}>{`${label} 합계 ${formatCompact(sum)}`}</Text>
        <Text style={styles.peak}>{peak}</Text>
      </View>
      <Svg width="100%" height={HEIGHT} viewBox={`0 0 ${data.length * STEP} ${HEIGHT}`} preserveAspectRatio="none">
        {data.map((point, place) => {
          // With a best value of 100, a point of 25 gets 25 / 100 × 64 = 16 units. The minimum of
          // 2 leaves a stub for a zero, so the point keeps its visible place.
          const height = Math.max(2, (point[key] / most) * HEIGHT);
          // Centres the bar in its slot: place 2 starts at 20 + 2 = 22 and ends at 28, within 20
          // to 30.
          const x = place * STEP + (STEP - BAR) / 2;
          // SVG counts y downwards, so HEIGHT - height sets the bar's foot on the bottom edge. The
          // label is the key here and in Labels, so no two points may share one.
          return <Rect key={point.label} x={x} y={HEIGHT - height} width={BAR} height={height} fill={color} />;
        })}
      </Svg>
    </View>
  );
}

/** As many as a phone has room for. */
const MOST_LABELS = 8;

function Labels({ data }: { data: AgencyChartPoint[] }) {
  // 30 points give ceil(30 / 8) = 4, so places 0, 4 and so on up to 28 are labelled, eight in all;
  // 7 points give 1 and each is labelled. The cells between are drawn empty, which keeps the
  // labels under their bars.
  const every = Math.ceil(data.length / MOST_LABELS);
  return (
    <View style={styles.labels}>
      {data.map(({ label }, place) => (
        <View key={label} style={styles.place}>
          {place % every === 0 && (
            <Text numberOfLines={1} style={styles.label}>
              {label}
            </Text>
          )}
        </View>
      ))}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * A label is 48 wide even where its cell is narrower; on a crowded axis it spills over the empty
 * cells beside it.
 */
const styles = StyleSheet.create({
  text: { paddingVertical: spacing.xl, fontSize: 15, lineHeight: 23, textAlign: 'center', color: colors.secondary },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginBottom: spacing.xs },
  dot: { width: 10, height: 10, borderRadius: 5 },
  sum: { fontSize: 15, lineHeight: 23, fontWeight: '800', color: colors.ink },
  peak: { flex: 1, fontSize: 13, lineHeight: 20, textAlign: 'right', color: colors.secondary },
  labels: { flexDirection: 'row' },
  place: { flex: 1, alignItems: 'center' },
  label: { width: 48, fontSize: 12, lineHeight: 18, textAlign: 'center', color: colors.secondary },
});
