/*
 * Edits the title held in the registration form and moves the funnel on. The refusal is worked out
 * anew from the title at every render, so it follows the typing.
 */
import type { ScreenProps } from '@/ui/navigation/route';
import { useFormField } from '../form/useForm';
import { StepFrame } from '../funnel/StepFrame';
import { useRegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { finishedTitle, titleRefusal } from '../title/titleRules';
import { CompanyPromotionTitleCard } from './CompanyPromotionTitleCard';

/** The second step of the computer firm: its event's title. */
export default function CompanyTitleStep({ route }: ScreenProps<'EventAdd2'>) {
  const flow = useRegistrationOrchestrator(route);
  const [title, setTitle] = useFormField('title');
  const goNext = () => {
    // Tidied only on leaving the step, not while typing, and put in the form before the flow is
    // told to go on.
    setTitle(finishedTitle(title));
    void flow.goNext();
  };
  return (
    <StepFrame
      flow={flow}
      question=""
      refusal={titleRefusal(title)}
      onNext={goNext}
      nextText="다음 단계"
      showExecutivePreview={false}
    >
      <CompanyPromotionTitleCard value={title} onChangeText={setTitle} />
    </StepFrame>
  );
}
