/*
 * Loads the candidate's profile and lets them edit the introduction that goes with it. The loaded
 * intro is only proposed to the stored profile text; the layout shows that stored text and sends
 * edits to changeProfile.
 */
import { useEffect } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { useAnswer } from '@/core/loading';
import { StepFrame } from '@/registration/frame/StepFrame';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { electionExecutiveContentState } from '../copy/executiveContent';
import { ElectionNecProfileConfirmLayout } from './ElectionNecProfileConfirmLayout';
import { runNecAgenticProfilePipeline } from './loadOfficialProfile';
import { changeProfile, proposeProfile } from './profileText';

/** The candidate looks through what is known of them, and says who they are. */
export default function ProfileStep({ route }: ScreenProps<'EventAdd7'>) {
  const flow = useRegistrationOrchestrator(route);
  const { full_content: text } = useAtomValue(electionExecutiveContentState).profile;
  // Undefined until the pipeline has answered. The last function accepts only results with the
  // source nec_api, so a local_fallback profile doesn't pass it.
  const [profile] = useAnswer(
    'profile',
    () => runNecAgenticProfilePipeline(flow.params),
    ({ source }) => source === 'nec_api',
  );
  const written = profile?.curatedProfile.intro;
  // Runs again only when the intro itself changes, so a render caused by typing proposes nothing.
  // An empty intro isn't proposed either.
  useEffect(() => {
    if (written) proposeProfile(written);
  }, [written]);

  // A candidate who has introduced themselves needn't wait for the official data.
  const hint = profile ? undefined : `${t('RM_EVENTADD7_PROFILE_LOADING')}. 소개글을 직접 써도 됩니다.`;
  return (
    <StepFrame flow={flow} title={t('RM_EVENTADD7_PROFILE_TITLE')} hint={hint}>
      <ElectionNecProfileConfirmLayout profile={profile} introduction={text} onIntroductionChange={changeProfile} />
    </StepFrame>
  );
}
