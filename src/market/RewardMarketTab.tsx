/*
 * Puts the reward market list into a tab of Home and logs that it was seen. The tab owns the
 * list's scroll value and shares it through a context, while the two room props pass straight
 * through. Going back is no navigation step here: it writes a request to the store.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { logEvent } from '@/core/analytics/usage';
import { homeTabSwitchRequestState } from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, pointState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { isUiRenewalV1Enabled } from '@/core/config/flags';
import { contents } from '@/core/constants/tabs';
import type { TabBodyProps } from '@/ui/navigation/tab';
import { initResponsiveUi, logResponsiveLayoutCheck } from '@/ui/theme/metricsLog';
import { RewardMarketListScrollContext } from './listScroll';
import { RewardMarketList } from './RewardMarketList';

const toHomeTab = () => writeAtom(homeTabSwitchRequestState, contents.home);

/** The market as a tab of Home. */
export default function RewardMarketTab({ setNeedsRoom, hasRoom }: TabBodyProps) {
  const memberId = useAtomValue(idState);
  const points = useAtomValue(pointState);
  // Made once by the lazy initialiser, so each render shares the same value. The setter is dropped
  // because an Animated.Value changes in place.
  const [scrollY] = useState(() => new Animated.Value(0));

  // Runs on mount and again when the member or the balance changes, so one stay can log several
  // views.
  useEffect(() => {
    initResponsiveUi();
    logEvent('home_view', { screen_name: 'RewardMarketEventList', user_id: memberId, point_balance: points });
    logResponsiveLayoutCheck('RewardMarketTab');
  }, [memberId, points]);

  return (
    <RewardMarketListScrollContext value={scrollY}>
      <RewardMarketList
        // In the older interface it is itself the first tab.
        onBack={isUiRenewalV1Enabled() ? toHomeTab : undefined}
        onNeedRoom={setNeedsRoom}
        hasRoom={hasRoom}
      />
    </RewardMarketListScrollContext>
  );
}
