import { findAddressAt } from '@/core/http/reverseGeocodingNaver';
import { whileOpen } from '@/core/http/session';
import { messageOf } from '@/core/values/messageOf';
import { withTimeout } from '@/core/wait';
import { type ChosenRow, readForm, writeForm } from '@/eventForm/formFields';
import { parseSdSggEmdFromKoreanAddress } from '@/location/address';
import { findMember } from '@/location/position';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { resolveElectionCandidateDataForGate } from '../identity/candidateData';
import { candidateOfForm, regionOfRace } from '../identity/candidateIdentity';
import { changeElectionMeta, electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { TOWN_RANGE } from './exposureRange';
import {
  type ElectionTargetRegion,
  isSameRegion,
  mergeCandidateAndLbsElectionRegions,
  resolveElectionTargetingFromCandidate,
  targetRegionIn,
  targetRegionOf,
} from './targetRegion';

const ADDRESS_TIMEOUT_MS = 5000;
/** The position only adds the town, so a phone that can't find itself in time is left out. */
const POSITION_TIMEOUT_MS = 12_000;

async function regionOfPosition(): Promise<ElectionTargetRegion | null> {
  try {
    const { position } = await whileOpen(withTimeout(findMember('ELECTION_ZERO_TOUCH'), POSITION_TIMEOUT_MS));
    const address = position && (await findAddressAt(position, ADDRESS_TIMEOUT_MS));
    const parts = parseSdSggEmdFromKoreanAddress(address);
    return parts.sdName ? targetRegionOf(parts, 'lbs_gps') : null;
  } catch (error) {
    console.log('[ELECTION_ZERO_TOUCH_GEO]', messageOf(error));
    return null;
  }
}

/** The region that fits the candidate best, from what they stand for and where their phone is. Never fails. */
export async function resolveOptimalElectionPromoRegion(
  params: EventAddRouteParams,
): Promise<ElectionTargetRegion | null> {
  const ofPosition = await regionOfPosition();
  // After a reload the candidate comes back with the stored draft, which is there by now.
  const ofCandidate = resolveElectionTargetingFromCandidate(resolveElectionCandidateDataForGate(params));
  const region = mergeCandidateAndLbsElectionRegions(ofCandidate, ofPosition);
  const sources = { source: region?.source, candidate: ofCandidate?.source, position: ofPosition?.source };
  console.log('[ELECTION_ZERO_TOUCH_RESOLVED]', { region: region?.displayLabel ?? '', ...sources });
  return region;
}

/** Shows the promotion where the candidate wants it, and tells the server whether that was the app's proposal. */
export function settleReach(
  range: ChosenRow,
  region: ElectionTargetRegion,
  proposal: ElectionTargetRegion | null,
): void {
  const isTown = range.tag === 'town';
  const isByHand = proposal !== null && !(isTown && isSameRegion(region, proposal));
  writeForm({ locationShowRange: range });
  changeElectionMeta({
    ...(isTown && {
      targetSdName: region.sdName,
      targetSggName: region.sggName,
      targetEmdName: region.emdName,
      targetRegionLabel: region.displayLabel,
      zeroTouchSource: region.source,
    }),
    localTargetingPriority: isTown,
    zeroTouchTargeting: isTown && !isByHand,
    userOverrideTargeting: isByHand,
  });
}

/** The app's own proposal moves with the candidate's office; a town that they have chosen stays. */
export function followOffice(): void {
  const { zeroTouchTargeting } = electionMetaOf(readElectionBundle());
  const candidate = candidateOfForm(readForm());
  const office = regionOfRace(candidate.districtName, candidate.candidateAddress);
  const region =
    resolveElectionTargetingFromCandidate(candidate) ?? targetRegionOf({ ...office, emdName: '' }, 'candidate_address');
  if (zeroTouchTargeting === true) settleReach(TOWN_RANGE, region, region);
}

/** Fills in what was found for the candidate; whatever they have decided, now or in an earlier draft, stays. */
export function proposeReach(proposal: ElectionTargetRegion | null): void {
  const { locationShowRange: range } = readForm();
  const meta = electionMetaOf(readElectionBundle());
  const region = targetRegionIn(meta);
  // A promotion that was written for the candidate names the whole country without anybody having chosen it.
  const isNationwide = range && range.tag === 'nationwide' && meta.userOverrideTargeting !== undefined;
  const isDecided = isNationwide || region.source === 'user_picker';
  settleReach(isDecided && range ? range : TOWN_RANGE, isDecided ? region : (proposal ?? region), proposal);
}
