import { endRegistration } from '@/eventForm/flowContext';
import { writeForm } from '@/eventForm/formFields';
import { REGION_COMMUNICATION_SUBMIT_SOURCE } from '@/registration/submission/regionMeta';
import type { RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';

/** What makes a registration one for the neighbourhood, and brings its author back here. */
export const REGION_COMMUNICATION_FAB_ENTRY_PARAMS: RegistrationStart = {
  registrationKind: 'region',
  mode: 'region_communication',
  region_communication_mode: 1,
  regionCommunicationMode: true,
  fromTab: 'election',
  returnTab: 'election',
  source: REGION_COMMUNICATION_SUBMIT_SOURCE,
  submitSource: REGION_COMMUNICATION_SUBMIT_SOURCE,
  rm_submit_source: REGION_COMMUNICATION_SUBMIT_SOURCE,
};

/**
 * Begins a member's own news, of a kind where they were reading about one. Another registration that was under way stays
 * among their drafts.
 */
export function registerNews(navigation: Navigation, communityType = ''): void {
  endRegistration();
  writeForm({ eventKind: 'community', communityType, newsTeller: communityType === 'company' ? 'shop' : '' });
  navigation.push('EventAdd0', {
    ...REGION_COMMUNICATION_FAB_ENTRY_PARAMS,
    forceAdvertiserRegistration: true,
    resetEventAddFlow: true,
  });
}
