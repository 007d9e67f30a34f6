import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ActivityIndicator, RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { BarRoom } from '@/ui/controls/BarRoom';
import { BulletText } from '@/ui/controls/BulletText';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { listColumn, pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { type AdvertiserFunnelSummary, type FunnelRate, fmtPct, funnelRates, readFunnelSummary } from './funnelRates';

async function loadFunnelSummary(): Promise<AdvertiserFunnelSummary | null> {
  const options = { timeoutMs: 15_000 };
  const reply = await callServer('advertiser/funnel-summary', { myId: readAtom(idState) }, options);
  return reply.is === 'done' ? readFunnelSummary(reply.said) : null;
}

/** Where the advertiser stops on the way from the free trial to a registered event. */
export default function AdvertiserFunnelDashboardScreen() {
  const navigation = useNavigation();
  const isAdvertiser = useAtomValue(isAdvertiserState) === true;
  const isInFront = useIsFocused();
  useEffect(() => {
    if (isInFront && !isAdvertiser) navigation.leave();
  }, [isInFront, isAdvertiser, navigation]);
  if (!isAdvertiser) return null;
  return (
    <View style={styles.page}>
      <TopView title="광고주 전환 분석" />
      <Summary />
    </View>
  );
}

function Summary() {
  /** Undefined until the server has answered, null when it couldn't be asked. */
  const [summary, setSummary] = useState<AdvertiserFunnelSummary | null>();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const loader = useLoader<AdvertiserFunnelSummary | null>((told) => {
    setSummary((known) => told ?? known ?? null);
    setIsRefreshing(false);
  });
  const ask = () => void loader.load('', loadFunnelSummary);
  useAskOnReturn('', ask);

  if (summary === undefined) {
    return (
      <View style={styles.middle}>
        <ActivityIndicator size="large" color={colors.brandPrimary} />
        <Text style={styles.text}>불러오는 중…</Text>
      </View>
    );
  }
  if (summary === null) {
    const askAgain = () => {
      setSummary(undefined);
      ask();
    };
    return (
      <View style={styles.middle}>
        <Text style={styles.text}>데이터를 불러올 수 없습니다.</Text>
        <RetryButton onPress={askAgain} />
      </View>
    );
  }
  const refresh = () => {
    setIsRefreshing(true);
    ask();
  };
  return (
    <ScrollView
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      contentContainerStyle={styles.content}
    >
      <Figures summary={summary} />
      <BarRoom />
    </ScrollView>
  );
}

const CARDS: [label: string, counter: keyof AdvertiserFunnelSummary][] = [
  ['무료 체험 노출', 'freeTrialViews'],
  ['스타터 클릭', 'starterClicks'],
  ['5,000 클릭', 'basicClicks'],
  ['결제 완료', 'payments'],
  ['등록 진입', 'goToRegister'],
  ['등록 시작', 'registerAttempt'],
  ['등록 1단계 성공', 'registerSuccess'],
];

const CHECKS: [label: string, counter: keyof AdvertiserFunnelSummary][] = [
  ['무료 체험', 'freeTrialViews'],
  ['스타터 클릭', 'starterClicks'],
  ['결제', 'payments'],
  ['등록 진입', 'goToRegister'],
  ['등록 성공', 'registerSuccess'],
];

function Figures({ summary }: { summary: AdvertiserFunnelSummary }) {
  const rates = funnelRates(summary);
  const issues = rates.flatMap(({ issue }) => issue || []);
  return (
    <>
      <Text style={styles.text}>최근 24시간 기준 집계입니다.</Text>
      <Heading title="핵심 KPI" />
      <View style={styles.cards}>
        {CARDS.map(([label, counter]) => (
          <View key={label} style={styles.card}>
            <Text style={styles.count}>{summary[counter] ?? '—'}</Text>
            <Text style={styles.text}>{label}</Text>
          </View>
        ))}
      </View>
      <Heading title="전환율" />
      <SurfaceCard>
        {rates.map((rate) => (
          <Rate key={rate.label} {...rate} />
        ))}
      </SurfaceCard>
      <Heading title="퍼널 흐름" />
      <Text style={styles.text}>무료 → 스타터 → 결제 → 등록 진입 → 등록 성공</Text>
      <Heading title="자동 분석 결과" />
      {issues.length === 0 && <Text style={styles.text}>표시할 자동 경고 없음 (또는 데이터 부족)</Text>}
      {issues.length > 0 && <BulletText style={styles.issue} text={issues.map((issue) => `· ${issue}`).join('\n')} />}
      <Heading title="오늘 운영 점검" />
      <View>
        {CHECKS.map(([label, counter]) => (
          <Text key={label} style={styles.text}>
            · {label}: {summary[counter] ?? '—'}
          </Text>
        ))}
      </View>
    </>
  );
}

const Heading = ({ title }: { title: string }) => (
  <Text role="heading" style={styles.heading}>
    {title}
  </Text>
);

function Rate({ label, rate, issue }: FunnelRate) {
  return (
    <View style={styles.rate}>
      <Text style={styles.rateText}>
        {label}: {fmtPct(rate)}
      </Text>
      <View style={styles.track}>
        <View style={[styles.fill, !!issue && styles.low, { width: `${Math.min(100, rate ?? 0)}%` }]} />
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;
const AMBER = '#B26A00';

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg, padding: spacing.xl },
  // As wide as the title above it.
  content: {
    ...pageColumn,
    maxWidth: listColumn.maxWidth,
    gap: spacing.md,
    paddingTop: spacing.sm,
    paddingBottom: spacing.xxxl,
  },
  heading: { marginTop: spacing.md, fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 22, color: colors.secondary },
  issue: { fontSize: 15, lineHeight: 23, fontWeight: '700', color: AMBER },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  card: {
    flexBasis: '46%',
    flexGrow: 1,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 18,
    backgroundColor: colors.surface,
  },
  count: { fontSize: 26, lineHeight: 36, fontWeight: '900', fontVariant: ['tabular-nums'], color: colors.ink },
  rate: { gap: spacing.xs },
  rateText: { fontSize: 15, lineHeight: 23, fontWeight: '700', color: colors.ink },
  track: { overflow: 'hidden', height: 8, borderRadius: 4, backgroundColor: colors.disabledSurface },
  fill: { height: 8, borderRadius: 4, backgroundColor: colors.successDark },
  low: { backgroundColor: AMBER },
});
