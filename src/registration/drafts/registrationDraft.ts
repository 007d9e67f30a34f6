import { getIsElectionModeFromParams } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { electionPart, loadElectionPart } from '../parts/electionPart';
import { giveUpOwnDraft, keepOwnDraft, removeOwnDraft } from './ownedDraft';

/** Keeps any registration, a candidate's in its own place. Fails when it wasn't kept, and is false with nothing to keep. */
export async function keepRegistration(params: EventAddRouteParams, reason = ''): Promise<boolean> {
  if (!getIsElectionModeFromParams(params)) return keepOwnDraft(params, reason);
  const election = await loadElectionPart();
  await election.saveDraft();
  return true;
}

/** What the member has expressly saved is offered to them the next time. */
export async function giveUpDraft(params: EventAddRouteParams): Promise<void> {
  if (!getIsElectionModeFromParams(params)) return giveUpOwnDraft();
  await electionPart()
    ?.giveUpDraft()
    .catch(() => {});
}

/** Once its event was accepted. */
export async function removeRegistration(params: EventAddRouteParams): Promise<void> {
  if (!getIsElectionModeFromParams(params)) return removeOwnDraft();
  await electionPart()
    ?.removeDraft()
    .catch(() => {});
}
