/*
 * Builds the block that `newsOf` sends as `election_meta`, with the district names parsed from the
 * form's address.
 */
import type { RegistrationForm } from '@/eventForm/formFields';
import { parseSdSggEmdFromKoreanAddress } from '@/location/address';

/**
 * Sent as `rm_submit_source`, beside the block and not in it.
 */
export const REGION_COMMUNICATION_SUBMIT_SOURCE = 'region_communication_fab' as const;

/** What makes an event news for the neighbourhood: by this the community finds it again. */
export function buildRegionCommunicationSubmitMeta({ title, introduce, organizer, host, adress }: RegistrationForm) {
  const { sdName, sggName, emdName } = parseSdSggEmdFromKoreanAddress(adress);
  // Trimming comes before `||`, so an introduction of spaces alone falls back to the title, and a
  // blank organizer to the host.
  return {
    regionCommunicationMode: true,
    feedType: 'local_event',
    source: 'region_communication_user',
    exposureEnabled: true,
    inventoryHidden: false,
    tabInventoryHidden: false,
    eventTitle: title.trim(),
    summary: introduce.trim() || title.trim(),
    organizer: organizer.trim() || host.trim(),
    sdName,
    sggName,
    emdName,
    address: adress.trim(),
  };
}
