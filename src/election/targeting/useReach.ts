/*
 * Looks up a region for the candidate while the step is in front, writes it as a proposal, and
 * hands the screen the current reach with the actions that change it. Range and region are read
 * from the form and the election bundle, and every change goes through proposeReach or
 * settleReach, so the hook itself keeps only the proposal, the progress and the wording of the
 * note.
 */
import { useState } from 'react';
import type { ChosenRow } from '@/eventForm/formFields';
import { useFormField } from '@/eventForm/useForm';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { electionMetaOf, useElectionBundle } from '../identity/electionBundle';
import { TOWN_RANGE } from './exposureRange';
import { buildZeroTouchTrustMessage, type ElectionTargetRegion, isSameRegion, targetRegionIn } from './targetRegion';
import { proposeReach, resolveOptimalElectionPromoRegion, settleReach } from './zeroTouch';

const OWN_TOWN = '직접 선택하신 동네 홍보 모드가 적용 중입니다. 아래 설정이 AI 추천보다 우선 반영됩니다.';
const OTHER_TOWN = '직접 선택하신 동네가 홍보 범위에 반영되었습니다. AI 추천 대신 현재 설정이 우선 적용됩니다.';

/** Whom a candidate's promotion reaches: found for them when the step opens, and theirs to change. */
export function useReach(params: EventAddRouteParams, isBeingCorrected: boolean) {
  const [range] = useFormField('locationShowRange');
  const region = targetRegionIn(electionMetaOf(useElectionBundle()));
  // Stays null when nothing was found, so the lookup runs again the next time the step comes to
  // the front.
  const [proposal, setProposal] = useState<ElectionTargetRegion | null>(null);
  const [isLooking, setIsLooking] = useState(false);
  const [ownTownNote, setOwnTownNote] = useState(OWN_TOWN);

  useWhileInFront(() => {
    if (proposal || isBeingCorrected) return;
    // Turned off on leaving, so an answer that arrives late can't overwrite the form behind
    // another screen.
    let isHere = true;
    setIsLooking(true);
    void resolveOptimalElectionPromoRegion(params).then((found) => {
      if (!isHere) return;
      // Called for null as well: the region already in the bundle is then settled again.
      proposeReach(found);
      setProposal(found);
      setIsLooking(false);
    });
    return () => {
      isHere = false;
    };
  });

  // Compares regions only. A nationwide range can still hold the proposed region, which is why
  // restore checks the range too.
  const isProposed = proposal !== null && isSameRegion(region, proposal);
  const isNationwide = range !== '' && range.tag === 'nationwide';
  return {
    isLooking,
    range,
    region,
    isNationwide,
    recommended: proposal ?? region,
    /** Why the promotion is shown there; empty where nothing was found. */
    note: proposal ? (isProposed ? buildZeroTouchTrustMessage(proposal) : ownTownNote) : '',
    // Changes how far the promotion reaches and keeps the region that is in force.
    chooseRange: (chosen: ChosenRow) => {
      setOwnTownNote(OWN_TOWN);
      settleReach(chosen, region, proposal);
    },
    // Picking a region implies the town range, so a nationwide choice made earlier is replaced.
    chooseRegion: (chosen: ElectionTargetRegion) => {
      setOwnTownNote(OTHER_TOWN);
      settleReach(TOWN_RANGE, chosen, proposal);
    },
    /** Missing where the proposal is in force, or there is none. */
    restore: proposal && (isNationwide || !isProposed) ? () => settleReach(TOWN_RANGE, proposal, proposal) : undefined,
  };
}

export type Reach = ReturnType<typeof useReach>;
