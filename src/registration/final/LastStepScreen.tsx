import { useEffect, useEffectEvent, useState } from 'react';
import { Loading } from '@/ui/controls/Loading';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { loadOwnDraft } from '../drafts/ownedDraft';
import { restoreDraft } from '../drafts/resumeDraft';
import { getIsElectionModeFromParams, isRegistrationUnderWay } from '../funnel/routeParams';
import StepScreen from '../funnel/StepScreen';
import { startFromKiosk } from './kioskEvent';

/**
 * The last step has an address of its own, and a reload or a link opens it with nothing filled in. The member's draft
 * comes back first; without one the way leads through the door, as for every new registration.
 */
export default function LastStepScreen({ route }: ScreenProps<'EventAdd9'>) {
  const navigation = useNavigation();
  // A candidate's steps bring their own draft back.
  const [isReady, setIsReady] = useState(() => isRegistrationUnderWay() || getIsElectionModeFromParams(route.params));

  const resume = useEffectEvent(async (isGone: () => boolean) => {
    const draft = await loadOwnDraft().catch(() => null);
    const isFromKiosk = !draft && !isGone() && (await startFromKiosk(route.params));
    if (isGone()) return;
    if (draft) restoreDraft({ ...draft, step: 9 }, route.params);
    else if (!isFromKiosk) {
      return navigation.replace('OneClickOnboarding', { from: 'link', mode: 'existing_advertiser_ai' });
    }
    setIsReady(true);
  });
  useEffect(() => {
    if (isReady) return;
    let isGone = false;
    void resume(() => isGone);
    return () => {
      isGone = true;
    };
  }, [isReady]);

  return isReady ? <StepScreen route={route} /> : <Loading />;
}
