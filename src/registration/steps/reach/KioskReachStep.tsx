import type { ScreenProps } from '@/ui/navigation/route';
import { KioskStepCard } from '../../frame/KioskStepCard';
import { StepFrame } from '../../frame/StepFrame';
import { CategoryAndRange } from './CategoryAndRange';
import { EventKindSelectorCard } from './EventKindSelectorCard';
import { useStepOne } from './useStepOne';

/** The first step for a shop that comes from its approved menu: there is little left to do but to agree. */
export default function KioskReachStep(props: ScreenProps<'EventAdd1'>) {
  const { flow, eventKind, aiDetected, selectKind, leadsOn, goNext } = useStepOne(props);
  return (
    <StepFrame
      flow={flow}
      question=""
      narration="spoken"
      onNext={goNext}
      nextText="다음 단계"
      showExecutivePreview={false}
      opening={<EventKindSelectorCard selected={eventKind} aiDetected={aiDetected} onSelect={selectKind} />}
    >
      <KioskStepCard
        flow={flow}
        title="어디에서 누구에게 보여줄까요?"
        text="AI가 먼저 채웠습니다. 맞으면 확인만 하고, 다른 내용만 바꿔 주세요."
        stages={['1 노출 설정', '2~8 이벤트 내용', '9~11 최종 확인']}
        current={0}
      />
      <CategoryAndRange isNext={leadsOn} />
    </StepFrame>
  );
}
