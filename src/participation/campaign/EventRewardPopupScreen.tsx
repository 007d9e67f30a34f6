import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { readRmId } from '../eventPage/pageParams';
import { UNCONFIRMED } from '../quizSheet/quizAnswer';
import { scheduleRewardAutoContinue } from '../quizSheet/quizTimers';
import { type CampaignReward, claimCampaignReward } from './campaignQuiz';
import { FullScreenPicture } from './FullScreenPicture';

function pageOf(result: CampaignReward | null) {
  switch (result) {
    case 0:
      return { picture: 'think', title: '확인해 주세요', text: t('RM_EVENTREWARDPOPUP_747FBB2E') } as const;
    case 'none':
      return { picture: 'check', title: '정답이에요!', text: '포인트 보상이 없는 퀴즈예요.' } as const;
    case 'open':
      return { picture: 'think', title: UNCONFIRMED.title, text: UNCONFIRMED.message } as const;
    case null:
      return { picture: 'check', title: '거의 다 왔어요', text: '적립 결과를 확인하고 있어요.' } as const;
    default:
      return { picture: 'reward', title: '축하해요!', text: `${result}포인트가 적립되었습니다.` } as const;
  }
}

/** Asks for the reward, says what came of it, and leads on to the shop; from a notice without one back to it. */
export default function EventRewardPopupScreen({ route }: ScreenProps<'EventRewardPopup'>) {
  const navigation = useNavigation();
  const rmId = readRmId(route.params);
  const [result, setResult] = useState<CampaignReward | null>(null);
  const wasAsked = useRef(false);

  const leave = () => (result === 'none' ? navigation.leave() : navigation.replace('MiniHomepage', { rmId }));

  const reward = useEffectEvent(async () => {
    if (rmId === null) return navigation.navigate('Home');
    if (wasAsked.current) return;
    wasAsked.current = true;
    setResult(await claimCampaignReward(rmId));
  });
  useEffect(() => void reward(), []);

  const goOn = useEffectEvent(leave);
  useEffect(() => {
    if (result !== null) return scheduleRewardAutoContinue(pageOf(result).text, goOn);
  }, [result]);

  return <FullScreenPicture {...pageOf(result)} onPress={leave} />;
}
