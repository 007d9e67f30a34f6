import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { leaveOwnDraft, nameRegistration } from '@/registration/drafts/ownedDraft';
import { readForm } from '@/registration/form/formFields';
import { endRegistration } from '@/registration/funnel/flowContext';
import { getIsElectionModeFromParams, readEventAddParams } from '@/registration/funnel/routeParams';

const agentDraftState = atom({ key: 'agentDraftIdState', lasts: 'session', default: '' });

/** Whether the form holds what was agreed with the agent. */
export function isAgentsRegistration(): boolean {
  const { draftId } = readForm();
  return draftId !== '' && draftId === readAtom(agentDraftState);
}

/** What the agent is told becomes a registration of its own: the draft of another one stays as it was left. */
export function beginAgentsRegistration(): void {
  if (isAgentsRegistration()) return;
  // What a candidate has written waits in its own place, and names no shop.
  if (getIsElectionModeFromParams(readEventAddParams())) endRegistration();
  leaveOwnDraft();
  nameRegistration();
  writeAtom(agentDraftState, readForm().draftId);
}
