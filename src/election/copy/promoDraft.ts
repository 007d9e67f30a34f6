import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import type { ElectionSloganCandidate } from './slogans';

/** The slogan that was chosen for the promotion's title, and those that it was chosen from. */
export interface ElectionPromoDraftContext {
  selectedSlogan: ElectionSloganCandidate | null;
  aiSloganCandidates: readonly ElectionSloganCandidate[];
}

export const electionPromoDraftState = atom<ElectionPromoDraftContext>({
  key: '__ELECTION_PROMO_DRAFT_CONTEXT__',
  lasts: 'member',
  default: { selectedSlogan: null, aiSloganCandidates: [] },
});

/** Kept so that a candidate who returns to the title finds the same slogans, with the chosen one among them. */
export const getElectionPromoDraftContext = (): ElectionPromoDraftContext => readAtom(electionPromoDraftState);

export const commitElectionSloganToDraft = (
  selectedSlogan: ElectionSloganCandidate,
  aiSloganCandidates: readonly ElectionSloganCandidate[],
): void => writeAtom(electionPromoDraftState, { selectedSlogan, aiSloganCandidates });
