import { saysLittle, writeFeatureCopy } from '@/eventForm/copy/featureCopy';
import type { RegistrationForm } from '@/eventForm/formFields';
import type { ScreenProps } from '@/ui/navigation/route';
import { useRegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { companyFeatureDraft } from './companyCopy';
import { SimpleEventCopyReview } from './SimpleEventCopyReview';
import { useReviewedText } from './useReviewedText';

/** One or two sentences that tell customers what is good about the offer. */
export default function FeatureStep({ route }: ScreenProps<'EventAdd7'>) {
  const flow = useRegistrationOrchestrator(route);
  const { contentIntent, companySourceUrl: sourceDomain } = flow.params;
  const writeForCompany = ({ productName: name }: RegistrationForm, variant: number) =>
    companyFeatureDraft({ name, description: '', sourceDomain }, variant);
  const review = useReviewedText(
    'copywrite',
    contentIntent === 'company_promotion'
      ? { write: writeForCompany, isPrepared: false }
      : { write: writeFeatureCopy, isUnfit: saysLittle },
  );
  return (
    <SimpleEventCopyReview
      flow={flow}
      review={review}
      screenTitle="소개 문구"
      heading="이 소개가 마음에 드나요?"
      help="내용이 맞으면 확인하고 다음으로 가세요."
      field="copywrite"
    />
  );
}
