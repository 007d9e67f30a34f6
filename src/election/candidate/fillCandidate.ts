import { nameState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { practisesCandidates } from '@/core/config/abilities';
import { formOf, readForm } from '@/eventForm/formFields';
import { readsTheSame } from '@/eventForm/joinForms';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { applyNecRowToCandidateUpdate1Form, takePartyLogo } from './candidateForm';
import { ensureElectionListV2AutofillRows } from './candidateList';
import { pickDefaultNecCandidateRow } from './candidateRow';
import { followCandidate } from './followCandidate';
import { applyElectionPromoPilotAutoFill } from './practiceCandidate';

const isFormEmpty = () => readsTheSame(readForm(), formOf(null));

/**
 * Begins an empty form with the listed candidate who has the member's own name. Without one it stays empty.
 */
export async function fillCandidate({
  partyName = '',
  fillPracticeCandidate,
}: EventAddRouteParams = {}): Promise<void> {
  if (isFormEmpty()) {
    const own = pickDefaultNecCandidateRow(await ensureElectionListV2AutofillRows(), readAtom(nameState));
    if (!isFormEmpty()) return;
    if (own) applyNecRowToCandidateUpdate1Form(own);
    else if (fillPracticeCandidate && practisesCandidates) applyElectionPromoPilotAutoFill();
    followCandidate();
  }
  takePartyLogo(partyName);
}
