import { namesFormerPrices, writeIntroduction } from '@/eventForm/copy/introduction';
import type { ScreenProps } from '@/ui/navigation/route';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { SimpleEventCopyReview, type TextCheck } from './SimpleEventCopyReview';
import { type TextRules, useReviewedText } from './useReviewedText';

const HELP = '작성된 소개가 맞는지 확인하고, 필요한 부분만 수정하세요.';
/** For an introduction that was written from an order board, which tells nothing of the event's days and terms. */
const BOARD_HELP = `${HELP} 행사 기간과 참여 조건은 신청 전에 확인해야 합니다.`;

interface IntroductionStepProps extends ScreenProps<'EventAdd8'> {
  write?: TextRules['write'];
  check?: TextCheck;
}

/** The longer text that customers read on the event's page. */
export default function IntroductionStep({ route, write = writeIntroduction, check }: IntroductionStepProps) {
  const flow = useRegistrationOrchestrator(route);
  const review = useReviewedText('introduce', { write, isUnfit: namesFormerPrices });
  return (
    <SimpleEventCopyReview
      flow={flow}
      review={review}
      check={check}
      screenTitle="상세 소개"
      heading="고객에게 자세히 알려주세요"
      help={flow.params.source === 'photo_orderboard' ? BOARD_HELP : HELP}
      field="introduce"
    />
  );
}
