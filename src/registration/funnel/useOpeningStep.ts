import { logAdvertiserFunnelEvent } from '@/advertiser/logAdvertiserFunnelEvent';
import { getStepHistory } from '@/eventForm/flowContext';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { correctionOf } from './stepMoves';
import type { RegistrationOrchestrator } from './useRegistrationOrchestrator';

/**
 * Lets the server count how many shops begin a registration and get past its first step. Who comes from a purchase was
 * counted at their shop's details, and who corrects something has long begun.
 */
export function useOpeningStep(flow: RegistrationOrchestrator): RegistrationOrchestrator {
  const navigation = useNavigation();
  const count = (event: string) => {
    const isOfShop = flow.kind !== 'region';
    const isBeginning = !getStepHistory().includes('EventAdvertiserUpdate1') && !correctionOf(navigation);
    if (isOfShop && isBeginning) logAdvertiserFunnelEvent(event, {});
  };
  useWhileInFront(() => count('advertiser_register_step1_view'));
  const goNext = async (additions?: EventAddRouteParams) => {
    count('advertiser_register_submit_attempt');
    const isOn = await flow.goNext(additions);
    if (isOn) count('advertiser_register_submit_success');
    return isOn;
  };
  return { ...flow, goNext };
}
