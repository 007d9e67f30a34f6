import { useTitle } from '@/eventForm/title/useTitle';
import { StepFrame } from '@/registration/frame/StepFrame';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import type { ScreenProps } from '@/ui/navigation/route';
import { CompanyPromotionTitleCard } from './CompanyPromotionTitleCard';

/** The second step of the computer firm: its event's title. */
export default function CompanyTitleStep({ route }: ScreenProps<'EventAdd2'>) {
  const flow = useRegistrationOrchestrator(route);
  const { title, setTitle, tidy } = useTitle();
  const goNext = () => {
    tidy();
    void flow.goNext();
  };
  return (
    <StepFrame flow={flow} question="" onNext={goNext} nextText="다음 단계" showExecutivePreview={false}>
      <CompanyPromotionTitleCard value={title} onChangeText={setTitle} />
    </StepFrame>
  );
}
