import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { useAskAgain } from '@/core/loading';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { TabBodyProps } from '@/ui/navigation/tab';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { scrollCue } from '@/ui/workspaceKit/scrollCue';
import { BenefitBanner } from './BenefitBanner';
import { BenefitCard } from './BenefitCard';
import { type BenefitKind, BenefitType } from './BenefitType';
import { loadViewBenefitList, participationBenefitListState, saleBenefitListState } from './benefitLists';

const FRESH_MS = 60_000;

type BenefitTabProps = Pick<TabBodyProps, 'setIsScrollDown' | 'lastLoadTime' | 'setLastLoadTime'>;

/** Loads the campaigns when the tab opens, unless they were loaded a moment ago. */
function useBenefits({ lastLoadTime, setLastLoadTime }: BenefitTabProps) {
  const [isLoaded, setIsLoaded] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const underWay = useRef<AbortController | null>(null);
  const load = async (isSeen = true) => {
    underWay.current?.abort();
    const own = new AbortController();
    underWay.current = own;
    if (isSeen) {
      setIsLoaded(false);
      setHasFailed(false);
    }
    const isDone = await loadViewBenefitList(own.signal).then(
      () => true,
      () => false,
    );
    if (own.signal.aborted) return;
    if (isDone) setLastLoadTime(Date.now());
    setHasFailed(!isDone);
    setIsLoaded(true);
  };
  const open = useEffectEvent(() => {
    if (lastLoadTime !== undefined && Date.now() - lastLoadTime < FRESH_MS) setIsLoaded(true);
    else void load();
  });
  useEffect(() => {
    open();
    return () => underWay.current?.abort();
  }, []);
  useAskAgain(hasFailed, () => void load(false));
  return { isLoaded, hasFailed, load };
}

function columnsFor(width: number): number {
  if (width >= 1200) return 3;
  return width >= QUILLORA_TOKENS.layout.tablet ? 2 : 1;
}

/** Partners' campaigns in which members earn points. */
export default function BenefitTab(props: BenefitTabProps) {
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  const [selectedType, setSelectedType] = useState<BenefitKind>('participation');
  const lists = {
    participation: useAtomValue(participationBenefitListState),
    sale: useAtomValue(saleBenefitListState),
  };
  const { isLoaded, hasFailed, load } = useBenefits(props);
  const campaigns = lists[selectedType];
  const columns = columnsFor(width);
  return (
    <FlatList
      // A list can't change its number of columns.
      key={columns}
      {...scrollCue(props.setIsScrollDown)}
      data={campaigns}
      numColumns={columns}
      keyExtractor={(_, place) => String(place)}
      columnWrapperStyle={columns > 1 ? styles.rows : undefined}
      style={styles.page}
      contentContainerStyle={styles.column}
      renderItem={({ item }) => (
        <View style={{ width: `${100 / columns}%`, padding: spacing.xs }}>
          <BenefitCard
            campaign={item}
            kind={selectedType}
            onPress={() => navigation.push('BenefitCampaign', { campaign: item })}
          />
        </View>
      )}
      ListHeaderComponent={
        <View style={styles.head}>
          <BenefitBanner />
          <BenefitType selectedType={selectedType} setSelectedType={setSelectedType} />
          {hasFailed && (
            <View role="alert" aria-live="assertive" style={styles.panel}>
              <Text style={styles.text}>혜택 목록을 불러오지 못했습니다. 연결 상태를 확인하고 다시 시도해 주세요.</Text>
              <RetryButton onPress={() => void load()} />
            </View>
          )}
          {campaigns.length > 0 && (
            <View style={styles.sort}>
              <Icon name="sort" size={18} color={colors.secondary} />
              <Text style={styles.sortText}>기본 정렬</Text>
            </View>
          )}
        </View>
      }
      ListEmptyComponent={
        hasFailed ? undefined : (
          <View style={styles.panel}>
            {isLoaded ? (
              <Text style={styles.text}>
                {'현재 진행 중인 우리동네 이벤트가 없습니다.\n새 이벤트가 등록되면 가장 먼저 알려드릴게요.'}
              </Text>
            ) : (
              <ActivityIndicator size="large" accessibilityLabel="혜택 불러오는 중" color={colors.brandPrimary} />
            )}
            <PrimaryCTA
              secondary
              icon="smart-toy"
              label="AI 도우미로 참여 방법 보기"
              onPress={() => navigation.push('AdvertiserAgentScreen', { source: 'home_empty_benefit_ai' })}
            />
          </View>
        )
      }
    />
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  column: {
    ...pageColumn,
    // Each card keeps its own distance from the next.
    paddingHorizontal: pageColumn.paddingHorizontal - spacing.xs,
    paddingTop: spacing.md,
    paddingBottom: spacing.xxl,
  },
  rows: { justifyContent: 'center' },
  head: { gap: spacing.md, paddingHorizontal: spacing.xs, paddingBottom: spacing.sm },
  panel: { alignItems: 'center', gap: spacing.lg, paddingVertical: spacing.xl, paddingHorizontal: spacing.lg },
  text: { fontSize: 16, lineHeight: 25, textAlign: 'center', color: colors.secondary },
  sort: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  sortText: { fontSize: 14, fontWeight: '600', color: colors.secondary },
});
