import { useEffect } from 'react';
import { useAnswer } from '@/core/loading';
import { useFormField } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { ElectionNecProfileConfirmLayout } from './ElectionNecProfileConfirmLayout';
import { changeIntroduction, PROFILE_LENGTH, proposeIntroduction } from './introduction';
import { runNecAgenticProfilePipeline } from './loadOfficialProfile';

/** The candidate looks through what is known of them, and says who they are. */
export default function ProfileStep({ route }: ScreenProps<'EventAdd7'>) {
  const flow = useRegistrationOrchestrator(route);
  const [introduce] = useFormField('introduce');
  const profile = useAnswer('profile', () => runNecAgenticProfilePipeline(flow.params));
  const written = profile?.curatedProfile.intro;
  useEffect(() => {
    if (written) proposeIntroduction('profile', written);
  }, [written]);

  /** This page asks for more than voters need to read: the next one that shows the introduction takes a shorter one. */
  const obstacle = () => {
    // Whoever has introduced themselves needn't wait for the official data.
    if (introduce.trim().length >= PROFILE_LENGTH.least) return '';
    return profile
      ? `소개글을 ${PROFILE_LENGTH.least}자 이상 작성해 주세요.`
      : `${t('RM_EVENTADD7_PROFILE_LOADING')}. 소개글을 직접 써도 됩니다.`;
  };
  const goOn = () => {
    if (introduce !== introduce.trim()) changeIntroduction('profile', introduce.trim());
    void flow.goNext();
  };
  return (
    <StepFrame flow={flow} title={t('RM_EVENTADD7_PROFILE_TITLE')} obstacle={obstacle()} onNext={goOn}>
      <ElectionNecProfileConfirmLayout
        profile={profile}
        introduction={introduce}
        onIntroductionChange={(text) => changeIntroduction('profile', text)}
      />
    </StepFrame>
  );
}
