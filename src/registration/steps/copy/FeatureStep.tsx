/*
 * Lets the advertiser review the short `copywrite` text of their offer. The reviewing hook
 * prepares and keeps the text by the given rules, and the shared review screen shows it with the
 * flow of the current step.
 */
import { saysLittle, writeFeatureCopy } from '@/eventForm/copy/featureCopy';
import type { ScreenProps } from '@/ui/navigation/route';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { SimpleEventCopyReview, type TextCheck } from './SimpleEventCopyReview';
import { type TextRules, useReviewedText } from './useReviewedText';

/**
 * The default lives outside the component, so it stays the same object across renders.
 */
const OF_SHOP: TextRules = { write: writeFeatureCopy, isUnfit: saysLittle };

/**
 * Another kind of registration can bring its own rules and a check that holds up agreement.
 */
interface FeatureStepProps extends ScreenProps<'EventAdd7'> {
  rules?: TextRules;
  check?: TextCheck;
}

/** One or two sentences that tell customers what is good about the offer. */
export default function FeatureStep({ route, rules = OF_SHOP, check }: FeatureStepProps) {
  const flow = useRegistrationOrchestrator(route);
  return (
    <SimpleEventCopyReview
      flow={flow}
      review={useReviewedText('copywrite', rules)}
      check={check}
      screenTitle="소개 문구"
      heading="이 소개가 마음에 드나요?"
      help="내용이 맞으면 확인하고 다음으로 가세요."
      field="copywrite"
    />
  );
}
