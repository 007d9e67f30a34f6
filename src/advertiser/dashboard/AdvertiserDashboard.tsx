import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { advertiserRewardStatusTickState, isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { ResponsiveScreen, ScreenHeader } from '@/ui/workspaceKit/pages';
import { type AdvertiserRewardStatus, lastRewardStatusState, loadRewardStatus } from '../loadRewardStatus';
import { logAdvertiserFunnelEvent } from '../logAdvertiserFunnelEvent';
import { isUntold } from '../rewardBudget';
import { ExtraServices } from './ExtraServices';
import { PackageGuide } from './PackageGuide';
import { StatusCard } from './StatusCard';

/** What the advertiser's money has brought, and what to do next. */
export function AdvertiserDashboard() {
  return useAtomValue(isAdvertiserState) === true ? <Dashboard /> : null;
}

function Dashboard() {
  const { status, askAgain } = useRewardStatus();
  const isUnread = status === null || (status !== undefined && isUntold(status));
  return (
    <ResponsiveScreen testID="tab-advertiser-dashboard">
      <ScreenHeader title="참여현황" />
      {isUnread ? <NotLoaded onRetry={askAgain} /> : <StatusCard status={status} />}
      <PackageGuide />
      <ExtraServices />
    </ResponsiveScreen>
  );
}

function NotLoaded({ onRetry }: { onRetry: () => void }) {
  return (
    <SurfaceCard>
      <Text style={styles.text}>광고 잔액과 참여 정보를 불러오지 못했어요.</Text>
      <RetryButton onPress={onRetry} />
    </SurfaceCard>
  );
}

/** Undefined until the server has answered, null when it couldn't be asked. */
function useRewardStatus() {
  const navigation = useNavigation();
  const tick = useAtomValue(advertiserRewardStatusTickState);
  const last = useAtomValue(lastRewardStatusState);
  const [known, setKnown] = useState<{ tick: number; status: AdvertiserRewardStatus | null }>();
  // What was known before a purchase says nothing any more.
  const status = known?.tick === tick ? known.status : undefined;

  const loader = useLoader<AdvertiserRewardStatus | null>((told) => {
    setKnown({ tick, status: told ?? status ?? null });
    if (told?.freeTrialEligible && navigation.isFocused()) {
      logAdvertiserFunnelEvent('advertiser_free_trial_cta_view', told);
    }
  });
  const ask = () => void loader.load(`status ${tick}`, () => loadRewardStatus());
  useAskOnReturn(String(tick), ask);

  const askAgain = () => {
    setKnown(undefined);
    ask();
  };
  // The buttons would move away when the answer comes, if the page didn't begin with the last one.
  return { status: status === undefined && last?.tick === tick ? last.status : status, askAgain };
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({ text: { fontSize: 16, lineHeight: 24, color: colors.ink } });
