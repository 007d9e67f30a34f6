import { numberOf, type Row } from '@/core/values/read';
import { getElectionCanonicalCandidateName, isNecApiAutoElectionInventoryRow } from '@/event/candidates/electionRow';
import { candidateNumberOf, getElectionRowSgTypecode } from '@/event/candidates/raceLabels';
import { regionIn } from '@/location/address';
import { applyRegionSortToRows } from '../promotions/promotionRegion';

/** Behind whoever has one. */
const NONE = Number.MAX_SAFE_INTEGER;

const placeIn = (number: number | null) => number ?? NONE;

/**
 * The order in which voters read of candidates: those whom they elect first, then by region, race, number on the ballot and
 * name. Nobody comes first for having registered, or for having changed a word yesterday: of the same candidate the
 * commission's record leads.
 */
export function inNeutralOrder(rows: readonly Row[], address: string): Row[] {
  const byName = [...rows].sort(
    (one, other) =>
      placeIn(getElectionRowSgTypecode(one)) - placeIn(getElectionRowSgTypecode(other)) ||
      placeIn(numberOf(candidateNumberOf(one))) - placeIn(numberOf(candidateNumberOf(other))) ||
      getElectionCanonicalCandidateName(one).localeCompare(getElectionCanonicalCandidateName(other), 'ko') ||
      Number(isNecApiAutoElectionInventoryRow(other)) - Number(isNecApiAutoElectionInventoryRow(one)),
  );
  return applyRegionSortToRows(byName, { ...regionIn(address), emdName: '' });
}
