import { useEffectEvent, useState } from 'react';
import { useTurn } from '@/core/turn';
import { readRecord } from '@/core/values/read';
import { getIsElectionModeFromParams, isRegistrationUnderWay } from '@/eventForm/routeParams';
import { Loading } from '@/ui/controls/Loading';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { loadDraftUnderWay } from '../drafts/ownedDraft';
import { restoreDraft } from '../drafts/resumeDraft';
import { getRegistrationStepIndex } from '../parts/stepOrder';
import { startFromKiosk } from '../steps/final/kioskEvent';
import StepScreen, { type ShownStep } from './StepScreen';

/**
 * Each step has an address of its own, and a reload or a link opens it with nothing filled in. The member's draft
 * comes back first; without one the way leads through the door, as for every new registration.
 */
export default function ReopenableStep({ route }: ScreenProps<ShownStep>) {
  const { name, params } = route;
  const navigation = useNavigation();
  // Other steps may begin with an empty form. The last one needs it filled, and so does one that a reload has opened, as
  // `resumeEventAddParams` of its address says.
  const mayBeEmpty = name !== 'EventAdd9' && !params?.resumeEventAddParams;
  const [isReady, setIsReady] = useState(
    // A candidate's steps bring their own draft back.
    () => mayBeEmpty || isRegistrationUnderWay() || getIsElectionModeFromParams(params),
  );

  const begin = useTurn();
  const resume = useEffectEvent(async (isWanted: () => boolean) => {
    const draft = await loadDraftUnderWay().catch(() => null);
    const isFromKiosk = !draft && isWanted() && (await startFromKiosk(params));
    if (!isWanted()) return;
    // 0 for the shop's own details: they come before any event, and open without one.
    const step = getRegistrationStepIndex(name, 'reward');
    if (draft) {
      // A rehearsal stays one after a reload. The restored draft would send its application.
      const { hybridApprovalDryRun } = readRecord(draft.draft, 'flowParams') ?? {};
      restoreDraft({ ...draft, step }, { hybridApprovalDryRun: hybridApprovalDryRun === true, ...params });
    } else if (!isFromKiosk && step > 0) {
      return navigation.finishWith('OneClickOnboarding', { from: 'link', mode: 'existing_advertiser_ai' });
    }
    setIsReady(true);
  });
  // After a reload the steps before lie beneath this one, and wait until somebody goes back to them.
  useWhileInFront(() => {
    if (isReady) return;
    if (isRegistrationUnderWay()) setIsReady(true);
    else void resume(begin());
    return () => void begin();
  });

  return isReady ? <StepScreen route={route} /> : <Loading />;
}
