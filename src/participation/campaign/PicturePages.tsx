import { useEffect } from 'react';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FullScreenPicture } from './FullScreenPicture';

/** What follows the pictures is fetched while the member looks at them, so that each tap is answered at once. */
async function preloadEventAssets(): Promise<void> {
  await Promise.allSettled([import('./EventQuizScreen'), import('./EventRewardPopupScreen')]);
}

export function EventIntroScreen({ route }: ScreenProps<'EventIntro'>) {
  const navigation = useNavigation();
  useEffect(() => void preloadEventAssets(), []);
  return (
    <FullScreenPicture
      picture="discover"
      title={`퀴즈 하나 풀고\n${POINT_PER_PARTICIPANT}포인트 받아요`}
      text={'우리 동네 가게가 준비한 이벤트예요.\n1분이면 충분해요.'}
      onPress={() => navigation.push('EventFeature', { step: 2, rmId: route.params?.rmId })}
    />
  );
}

const FIRST_STEP = 2;
const LAST_STEP = 4;

const FEATURES = {
  2: { picture: 'choose', title: '이벤트를 살펴봐요', text: '무엇을 파는지, 얼마나 할인하는지\n천천히 읽어 보세요.' },
  3: {
    picture: 'check',
    title: '답은 소개 안에 있어요',
    text: '본 내용을 떠올리며 답을 골라 주세요.\n틀려도 다시 풀 수 있어요.',
  },
  4: {
    picture: 'reward',
    title: `맞히면 ${POINT_PER_PARTICIPANT}포인트!`,
    text: '포인트는 이벤트마다 한 번 받을 수 있어요.\n이제 퀴즈를 풀어 볼까요?',
  },
} as const;

const featureOf = (step: number) => FEATURES[step as keyof typeof FEATURES] ?? FEATURES[FIRST_STEP];

export function EventFeatureScreen({ route }: ScreenProps<'EventFeature'>) {
  const navigation = useNavigation();
  const rmId = route.params?.rmId;
  const step = route.params?.step ?? FIRST_STEP;
  const nextStep = () => {
    if (step < LAST_STEP) navigation.replace('EventFeature', { step: step + 1, rmId });
    else navigation.replace('EventQuiz', { variant: 5, rmId });
  };
  return <FullScreenPicture {...featureOf(step)} onPress={nextStep} />;
}
