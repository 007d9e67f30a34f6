import { useEffect, useRef, useState } from 'react';
import { confirm, tell } from '@/core/notice';
import { proposeForm, readForm } from '@/eventForm/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import type { Campaign } from './campaign';

/** How long the advertiser sees that the campaign is on its way. */
const HANDING_OVER_MS = 1800;

/** Hands a campaign that was agreed to over to the last step, which registers it. */
export function useCampaignSubmission(campaign: Campaign, params: EventAddRouteParams) {
  const navigation = useNavigation<'OnePageCampaignConfirm'>();
  const [isOnItsWay, setIsOnItsWay] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  // The last step may have refused the campaign: an advertiser who comes back from it can press again.
  useWhileInFront(() => setIsOnItsWay(false));

  const submit = async () => {
    if (isOnItsWay) return;
    if (!readForm().coordinate) {
      return tell('위치 정보 필요', '광고주 주소 좌표가 없습니다. 광고주 정보를 다시 확인해 주세요.');
    }
    const question = `${campaign.storeName} 광고를 등록 신청합니다.\n심사 후 보상마켓에 노출됩니다.`;
    if (!(await confirm('광고 등록 신청', question, { yes: '신청하기' }))) return;
    const { title, startDate, endDate } = campaign;
    // The page shows a title and days of its own where the form has none: they have to go out as they were shown.
    proposeForm({ title, startDate, endDate });
    setIsOnItsWay(true);
    timer.current = setTimeout(() => {
      if (!navigation.isFocused()) return;
      console.log('[CAMPAIGN_CONFIRM] → EventAdd9 autoSubmit');
      navigation.setParams({ isBeingCorrected: false });
      navigation.push('EventAdd9', { ...params, autoSubmit: true, from: 'campaign_confirm' });
    }, HANDING_OVER_MS);
  };
  return { isOnItsWay, submit: () => void submit() };
}
