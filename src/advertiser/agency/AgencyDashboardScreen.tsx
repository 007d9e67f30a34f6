/*
 * Draws an agency's dashboard as a page whose cards are switched by a section held in local state.
 * The route may bring an agency id and name; the id goes to useAgencyDashboard, and what the hook
 * returns feeds the settlement, chart, advertiser and organisation cards. Wide windows get a fixed
 * sidebar, narrow ones a drawer opened from the top bar, and both write the same section state. A
 * demo flag derived from the data's source goes along to the cards with figures, so that demo
 * numbers stay marked.
 */
import { useState } from 'react';
import { ActivityIndicator, RefreshControl, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BarRoom } from '@/ui/controls/BarRoom';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { CancelButton } from '@/ui/controls/IconButtons';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { StatusChip } from '@/ui/workspaceKit/cards';
import { AgencyAdvertiserTable } from './AgencyAdvertiserTable';
import { AgencyDrawer, type AgencySection, AgencySidebar } from './AgencyNavigation';
import { type AgencyDashboardData, DEFAULT_AGENCY_NAME } from './agencyFigures';
import { OrganizationCard } from './OrganizationCard';
import { PerformanceChart } from './PerformanceChart';
import { SettlementCard } from './SettlementCard';
import { useAgencyDashboard } from './useAgencyDashboard';

/**
 * Inclusive limit in density-independent pixels: at 900 the sidebar stands beside the page, at 899
 * the menu button and the drawer take over.
 */
const SIDEBAR_FROM = 900;

/** What a sales agency earns, and with whom. */
export default function AgencyDashboardScreen({ route }: ScreenProps<'AgencyDashboard'>) {
  // The screen can be opened without params; the empty object then leaves both values undefined,
  // where destructuring undefined would throw.
  const { agencyName, agencyId } = route.params ?? {};
  // Whatever isn't named here is gathered in `chart`, from which the performance chart takes its
  // points, its period and the setter.
  const { data, error, isLoading, isRefreshing, refresh, ...chart } = useAgencyDashboard(agencyId);
  const [section, setSection] = useState<AgencySection>('dashboard');
  const [isDrawerOpen, setIsDrawerOpen] = useState(false);
  // The hook renders again on rotation or resize, so the layout changes over while the chosen
  // section keeps its value.
  const isWide = useWindowDimensions().width >= SIDEBAR_FROM;
  // False as long as there is no data, so nothing is marked as demo while the first answer is
  // awaited.
  const isDemo = data?.source === 'demo';
  // True when the current section is among the given ones. A card names each section it appears
  // in: 'dashboard' gathers three cards, 'settlement' keeps the settlement with its chart, and
  // 'organization' shows its card alone.
  const shows = (...sections: AgencySection[]) => sections.includes(section);
  // Serves the sidebar and the drawer alike; beside the sidebar, closing a drawer that isn't open
  // changes nothing.
  const select = (next: AgencySection) => {
    setSection(next);
    setIsDrawerOpen(false);
  };

  // The title passes over the name in demo data, so a route that names an agency keeps that name;
  // the default comes last. An error puts its banner above the cards and doesn't replace them, and
  // its retry button runs the same refresh as pulling the list down. The organisation card gets an
  // empty list for demo data, so that demo rows aren't listed as members.
  return (
    <View style={styles.page}>
      {isWide && <AgencySidebar active={section} onSelect={select} />}
      {!isWide && isDrawerOpen && (
        <AgencyDrawer active={section} onSelect={select} onClose={() => setIsDrawerOpen(false)} />
      )}
      <View style={styles.main}>
        <TopBar
          title={(data && !isDemo && data.agencyName) || agencyName || DEFAULT_AGENCY_NAME}
          source={data?.source}
          isBusy={isLoading}
          onMenu={isWide ? undefined : () => setIsDrawerOpen(true)}
        />
        {!!error && (
          <View style={styles.banner}>
            <Text numberOfLines={2} aria-live="polite" style={styles.error}>
              {error}
            </Text>
            <RetryButton onPress={refresh} />
          </View>
        )}
        <ScrollView
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
          contentContainerStyle={styles.content}
        >
          {shows('dashboard', 'settlement') && <SettlementCard settlement={data?.settlement} isDemo={isDemo} />}
          {shows('dashboard', 'settlement') && (
            <PerformanceChart
              data={chart.chartData}
              period={chart.period}
              onPeriodChange={chart.setPeriod}
              loading={isLoading}
              isDemo={isDemo}
            />
          )}
          {shows('dashboard', 'advertisers') && (
            <AgencyAdvertiserTable advertisers={data?.advertisers ?? null} loading={!data} isDemo={isDemo} />
          )}
          {shows('organization') && <OrganizationCard members={isDemo || !data ? [] : data.advertisers} />}
          <BarRoom />
        </ScrollView>
      </View>
    </View>
  );
}

interface TopBarProps {
  title: string;
  /**
   * Undefined until there is data; the bar then shows the loading text and no chip.
   */
  source: AgencyDashboardData['source'] | undefined;
  isBusy: boolean;
  /**
   * Left out on wide windows, and without it the menu button isn't drawn.
   */
  onMenu?: () => void;
}

const SUBTITLES = { api: '실시간 조직·성과 관리', demo: '데모 데이터 · API 연결 대기' };

/**
 * The top inset is added to the padding, not to a margin, so the bar's own background reaches
 * behind the status bar while its content starts below it.
 */
function TopBar({ title, source, isBusy, onMenu }: TopBarProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.top, { paddingTop: top + spacing.md }]}>
      <CancelButton />
      {onMenu && (
        <HighlightPressable accessibilityLabel="메뉴" opacity={0.5} style={styles.menu} onPress={onMenu}>
          <Icon name="menu" size={24} color={colors.ink} />
        </HighlightPressable>
      )}
      <View style={styles.titles}>
        <Text role="heading" aria-level={1} numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.subtitle}>{source ? SUBTITLES[source] : '불러오는 중…'}</Text>
      </View>
      {isBusy && <ActivityIndicator size="small" color={colors.brandPrimary} />}
      {source && (
        <StatusChip label={source === 'api' ? 'LIVE' : 'DEMO'} tone={source === 'api' ? 'success' : 'warning'} />
      )}
    </View>
  );
}

/**
 * The components above read these only when they render, after the module has loaded. `styles`
 * reads them at load, so this line has to stay before it.
 */
const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', backgroundColor: colors.background },
  main: { flex: 1 },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.md,
    backgroundColor: colors.surface,
  },
  menu: { alignItems: 'center', justifyContent: 'center', width: layout.touchTarget, height: layout.touchTarget },
  titles: { flex: 1 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '900', color: colors.ink },
  subtitle: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    backgroundColor: colors.warningSurface,
  },
  error: { flex: 1, fontSize: 14, lineHeight: 21, fontWeight: '700', color: '#765500' },
  content: { ...pageColumn, gap: spacing.lg, paddingVertical: spacing.lg },
});
