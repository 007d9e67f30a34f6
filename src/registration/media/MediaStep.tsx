/*
 * Runs the photo step: it shows the pictures, opens the sheet that adds more, and asks for
 * agreement before the step leads on. The images come from the form and go to useMediaReview,
 * which answers whether the advertiser may continue and what the agreement needs. Drafts are kept
 * in two ways: by useAutosave during the work, and by goOn before the move.
 */
import { useRef, useState } from 'react';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import type { ScreenProps } from '@/ui/navigation/route';
import { keepDraft } from '../drafts/ownedDraft';
import { saveBeforeMove } from '../drafts/saveBeforeMove';
import { useFormField } from '../form/useForm';
import { StepFrame } from '../funnel/StepFrame';
import type { StepRoute } from '../funnel/stepOrder';
import { useRegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { ImageUploadSheet } from './ImageUploadSheet';
import { MediaAgreement } from './MediaAgreement';
import { SimpleEventMediaReview } from './SimpleEventMediaReview';
import { useAutosave } from './useAutosave';
import { useDefaultMedia } from './useDefaultMedia';
import { useMediaReview } from './useMediaReview';

/** The event's photos: the advertiser brings them, puts them in order, and agrees to what members will see. */
export default function MediaStep({ route }: ScreenProps<StepRoute>) {
  const flow = useRegistrationOrchestrator(route);
  const sheet = useRef<BottomSheetHandle>(null);
  const [images] = useFormField('images');
  const [isAdding, setIsAdding] = useState(false);
  // The pictures of a company are made for it, in their own shapes.
  const isComposing = useDefaultMedia(!isAdding && flow.params.contentIntent !== 'company_promotion');
  // Either kind of work counts as preparing, both for the review hook and for the picture list.
  const isPreparing = isAdding || isComposing;
  // What isn't named here goes on to MediaAgreement as its props, so a new field of the hook's
  // answer reaches that component too.
  const { canContinue, hasFailed, noteShown, ...agreement } = useMediaReview(images, isPreparing);
  useAutosave();

  // The order matters: the next step opens only after saveBeforeMove has answered true. When the
  // save fails the advertiser stays here, with the pictures still in front of them.
  const goOn = async () => {
    const message = '사진이 저장되지 않아 다음 단계로 이동하지 않았습니다. 임시 저장을 다시 눌러 주세요.';
    const save = () => keepDraft(flow.params, 'next_EventAdd4');
    if (await saveBeforeMove(save, '사진 저장 실패', message)) await flow.goNext();
  };

  return (
    <StepFrame
      flow={flow}
      title="사진 확인"
      question="사진만 확인해 주세요"
      isNextActive={canContinue}
      nextText="다음 · 기간 설정"
      onNext={() => void goOn()}
      showExecutivePreview={false}
      aboveFooter={<MediaAgreement {...agreement} />}
    >
      <SimpleEventMediaReview
        isPreparing={isPreparing}
        hasFailed={hasFailed}
        noteShown={noteShown}
        onAdd={() => sheet.current?.present()}
      />
      <ImageUploadSheet ref={sheet} onBusy={setIsAdding} />
    </StepFrame>
  );
}
