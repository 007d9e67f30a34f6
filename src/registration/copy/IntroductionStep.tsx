import { namesFormerPrices, writeIntroduction } from '@/eventForm/copy/introduction';
import type { ScreenProps } from '@/ui/navigation/route';
import { useRegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { SimpleEventCopyReview } from './SimpleEventCopyReview';
import { useReviewedText } from './useReviewedText';

const HELP = '작성된 소개가 맞는지 확인하고, 필요한 부분만 수정하세요.';
/** A board says what is sold, and nothing of the event itself. */
const BOARD_HELP = `${HELP} 행사 기간과 참여 조건은 신청 전에 확인해야 합니다.`;

/** The longer text that customers read on the event's page. */
export default function IntroductionStep({ route }: ScreenProps<'EventAdd8'>) {
  const flow = useRegistrationOrchestrator(route);
  const isCompany = flow.params.contentIntent === 'company_promotion';
  const review = useReviewedText('introduce', {
    write: isCompany ? () => '' : writeIntroduction,
    isUnfit: namesFormerPrices,
  });
  return (
    <SimpleEventCopyReview
      flow={flow}
      review={review}
      screenTitle="상세 소개"
      heading="고객에게 자세히 알려주세요"
      help={flow.params.source === 'photo_orderboard' ? BOARD_HELP : HELP}
      field="introduce"
    />
  );
}
