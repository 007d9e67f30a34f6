import { type ReactNode, useRef, useState } from 'react';
import { ImageUploadSheet } from '@/eventForm/media/ImageUploadSheet';
import { useFormField } from '@/eventForm/useForm';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import type { ScreenProps } from '@/ui/navigation/route';
import { keepOwnDraft } from '../../drafts/ownedDraft';
import { saveBeforeMove } from '../../drafts/saveBeforeMove';
import { StepFrame } from '../../frame/StepFrame';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import type { StepRoute } from '../../parts/stepOrder';
import { MediaAgreement } from './MediaAgreement';
import { SimpleEventMediaReview } from './SimpleEventMediaReview';
import { useAutosave } from './useAutosave';
import { useDefaultMedia } from './useDefaultMedia';
import { useMediaReview } from './useMediaReview';
import { useMenuPicture } from './useMenuPicture';

/** Pictures that are made for the event, where its advertiser doesn't bring them. */
export interface MadePictures {
  isMaking: boolean;
  /** The advertiser can add no others. */
  isClosed: boolean;
  /** Why nobody can agree to them yet, where that isn't for the advertiser to mend by adding some. */
  obstacle: string;
  /** What is wrong with them, above the pictures. */
  notice: ReactNode;
  /** Makes them, and tells how far they are. */
  preparation: ReactNode;
}

interface MediaStepProps extends ScreenProps<StepRoute> {
  made?: MadePictures;
}

/** The event's photos: the advertiser brings them, puts them in order, and agrees to what members will see. */
export default function MediaStep({ route, made }: MediaStepProps) {
  const flow = useRegistrationOrchestrator(route);
  const sheet = useRef<BottomSheetHandle>(null);
  const [images] = useFormField('images');
  const menu = useMenuPicture(flow.params);
  const [isAdding, setIsAdding] = useState(false);
  const [isEditing, setIsEditing] = useState(false);
  const isComposing = useDefaultMedia(!isAdding && !isEditing && !made);
  const isPreparing = isAdding || isComposing || made?.isMaking === true;
  const { canContinue, hasFailed, noteShown, ...agreement } = useMediaReview(images, isPreparing);
  const obstacle = made?.obstacle ?? '';
  useAutosave();

  const goOn = async () => {
    const message = '사진이 저장되지 않아 다음 단계로 이동하지 않았습니다. 임시 저장을 다시 눌러 주세요.';
    const save = () => keepOwnDraft(flow.params, 'next_EventAdd4');
    if (await saveBeforeMove(save, '사진 저장 실패', message)) await flow.goNext();
  };

  return (
    <StepFrame
      flow={flow}
      title="사진 확인"
      question="사진만 확인해 주세요"
      hint=""
      isNextActive={canContinue && !obstacle}
      nextText="다음 · 기간 설정"
      onNext={() => void goOn()}
      showExecutivePreview={false}
      aboveFooter={
        <MediaAgreement
          {...agreement}
          status={obstacle || agreement.status}
          canConfirm={agreement.canConfirm && !obstacle}
        />
      }
    >
      {made?.notice}
      <SimpleEventMediaReview
        isPreparing={isPreparing}
        hasFailed={hasFailed}
        noteShown={noteShown}
        isEditing={isEditing}
        onEdit={setIsEditing}
        onAdd={made?.isClosed ? undefined : () => sheet.current?.present()}
        hasMenuPicture={menu !== null}
        preparation={made?.preparation}
      />
      <ImageUploadSheet ref={sheet} onBusy={setIsAdding} menu={menu} />
    </StepFrame>
  );
}
