import { numberOf, type Row, readText } from '@/core/values/read';
import { isApprovedManualElectionPromo, parseElectionMetaLoose } from '@/event/candidates/electionRow';
import { isDorvaineLocalOverrideItem } from '@/event/candidates/pilotCandidate';
import { getElectionRowSgTypecode } from '@/event/candidates/raceLabels';
import { eventIdOf } from '@/event/eventKind';
import type { AddressParts } from '@/location/address';
import { applyRegionSortToRows, filterCandidatesForLocalInventory } from './promotionRegion';

/** The races that promotions are sorted by, with the election commission's numbers. */
export const ELECTION_PROMO_FILTER_CHIPS = [
  { name: '전체', category: 'all', sgTypecode: null },
  { name: '국회의원', category: 'nationalAssembly', sgTypecode: 2 },
  { name: '광역단체장', category: 'metropolitanMayor', sgTypecode: 3 },
  { name: '기초단체장', category: 'municipalMayor', sgTypecode: 4 },
  { name: '광역의원', category: 'metropolitanCouncil', sgTypecode: 5 },
  { name: '기초의원', category: 'municipalCouncil', sgTypecode: 6 },
  { name: '교육감', category: 'educationGovernor', sgTypecode: 10 },
  { name: '교육위원', category: 'educationCouncil', sgTypecode: 11 },
] as const;

export type PromoRace = (typeof ELECTION_PROMO_FILTER_CHIPS)[number];

/** Anything that names no race stands for all of them. */
export const resolvePromoFilterForCategory = (category: string): PromoRace =>
  ELECTION_PROMO_FILTER_CHIPS.find((race) => race.category === category) ?? ELECTION_PROMO_FILTER_CHIPS[0];

/** The race as the server names it, by the commission's number; null for one that it doesn't know. */
export function categoryOfRace(sgTypecode: unknown): string | null {
  const code = numberOf(sgTypecode);
  const race = ELECTION_PROMO_FILTER_CHIPS.find((one) => code !== null && one.sgTypecode === code);
  return race?.category ?? null;
}

const LEFT_THE_RACE = /사퇴|등록무효|등록취소|사망|무소속말소/;

/** Whether a promotion is still to be shown: neither taken off the lists nor of a candidate who left the race. */
export function shouldShowElectionListRow(row: Row): boolean {
  const meta = parseElectionMetaLoose(row);
  const isMarked = (field: string) => [meta, row].some((from) => readText(from, field).toUpperCase() === 'Y');
  const status = ['candidateStatusName', 'statusName', 'status', 'candidateStatus'];
  return !(
    meta?.inventoryHidden === true ||
    meta?.tabInventoryHidden === true ||
    ['withdrawYn', 'deleteYn', 'invalidYn'].some(isMarked) ||
    LEFT_THE_RACE.test(readText(meta, ...status) || readText(row, ...status))
  );
}

export const filterElectionRowsBySgTypecodes = <Promotion extends Row>(
  rows: readonly Promotion[],
  { sgTypecode }: PromoRace,
): readonly Promotion[] =>
  sgTypecode === null ? rows : rows.filter((row) => getElectionRowSgTypecode(row) === sgTypecode);

/** The pilot and then promotions that other candidates wrote themselves lead; otherwise the order stays. */
export function sortElectionInventoryManualPromoFirst<Promotion extends Row>(rows: readonly Promotion[]): Promotion[] {
  const rankOf = (row: Promotion) =>
    isApprovedManualElectionPromo(row) ? 1 + Number(isDorvaineLocalOverrideItem(row)) : 0;
  const ranked = rows.map((row) => ({ row, rank: rankOf(row) }));
  return [...ranked].sort((one, other) => other.rank - one.rank).map(({ row }) => row);
}

/** What a member sees of a race: everything, or what belongs to their region. Of several the newest lead. */
export function selectPromotions<Promotion extends Row>(
  rows: readonly Promotion[],
  race: PromoRace,
  { isNationwide, ...region }: AddressParts & { isNationwide: boolean },
): Promotion[] {
  const ofRace = filterElectionRowsBySgTypecodes(rows.filter(shouldShowElectionListRow), race);
  const seen = isNationwide ? ofRace : filterCandidatesForLocalInventory(ofRace, region);
  const newest = [...seen].sort((one, other) => (numberOf(eventIdOf(other)) ?? 0) - (numberOf(eventIdOf(one)) ?? 0));
  return sortElectionInventoryManualPromoFirst(applyRegionSortToRows(newest, region));
}

/** Nobody types this sign, so a search never finds a word that begins in one field and ends in the next. */
const BETWEEN_FIELDS = ' \u0001 ';
const SEARCHED = [
  'rm_title',
  'ad_business_name',
  'rm_copywrite',
  'candidateName',
  'partyName',
  'party',
  'pledgeSummary',
  'region',
  'electionName',
] as const;

/** Looks for a word in what a promotion says of its candidate. */
export function filterElectionRowsBySearchQuery<Promotion extends Row>(
  rows: readonly Promotion[],
  query: string,
): readonly Promotion[] {
  const wanted = query.trim().toLowerCase();
  if (!wanted) return rows;
  return rows.filter((row) => {
    const meta = parseElectionMetaLoose(row);
    const texts = SEARCHED.flatMap((field) => [readText(row, field), readText(meta, field)]);
    return texts.join(BETWEEN_FIELDS).toLowerCase().includes(wanted);
  });
}
