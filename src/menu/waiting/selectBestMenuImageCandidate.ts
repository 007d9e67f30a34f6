/*
 * Reduces the detailed choice to the address of the winning picture, or an empty string when there
 * is no winner.
 */
import type { MenuImageCandidate } from '../pictures/candidate';
import { type Selection, selectBestMenuImageCandidateDetail } from '../pictures/rankCandidates';

export const selectBestMenuImageCandidate = (
  menuName: string,
  candidates: readonly MenuImageCandidate[],
  { excludeUris }: Pick<Selection, 'excludeUris'> = {},
): string => selectBestMenuImageCandidateDetail(menuName, candidates, { excludeUris })?.imageUrl ?? '';
