/*
 * Loads how the advertiser's reward budget stands and offers the way into a registration. The
 * effect loads for an advertiser with a known id, and again when the tick changes; `take` then
 * stores the answer, which decides whether the button is disabled.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type AdvertiserRewardStatus, loadRecentRewardStatus } from '@/advertiser/loadRewardStatus';
import { hasJustStarted, isBudgetUsedUp } from '@/advertiser/rewardBudget';
import { advertiserRewardStatusTickState, isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { toast } from '@/core/notice';
import { useTurn } from '@/core/turn';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** The market's way into a registration, and how the advertiser's budget stands meanwhile. */
export function useRewardMarketEventEntry({ returnTab = 'reward' } = {}) {
  const navigation = useNavigation();
  const isAdvertiser = useAtomValue(isAdvertiserState) === true;
  const myId = useAtomValue(idState);
  const tick = useAtomValue(advertiserRewardStatusTickState);
  const [status, setStatus] = useState<AdvertiserRewardStatus | null>(null);
  // The used reward of the last answer, null before the first one. A ref, because noting it needs
  // no new drawing.
  const seen = useRef<number | null>(null);

  const begin = useTurn();
  const take = useEffectEvent((told: AdvertiserRewardStatus | null) => {
    if (!told) return;
    setStatus(told);
    // Must compare before `seen` is overwritten below, or old and new would be the same.
    if (hasJustStarted(seen.current, told)) {
      toast('광고 참여가 시작되었습니다!\n더 많은 참여를 원하시면 패키지를 확장해보세요.');
    }
    seen.current = told.usedReward ?? 0;
  });
  useEffect(() => {
    // Asked again once the answer is there: one that is no longer wanted is dropped.
    const isWanted = begin();
    if (isAdvertiser && myId) void loadRecentRewardStatus().then((told) => isWanted() && take(told));
  }, [isAdvertiser, myId, tick, begin]);

  return {
    addEvent: () =>
      navigation.push('OneClickOnboarding', { from: 'reward_market', mode: 'existing_advertiser_ai', returnTab }),
    fabDisabled: isAdvertiser && isBudgetUsedUp(status),
  };
}
