import { firstPresent, numberOf, type Row, readText } from '@/core/values/read';
import {
  isApprovedManualElectionPromo,
  normalizeRmSubmitSourceForRow,
  parseElectionMetaLoose,
} from '@/event/candidates/electionRow';
import { pickSgTypecode } from '@/event/candidates/raceLabels';
import { eventIdOf } from '@/event/eventKind';
import type { AddressParts } from '@/location/address';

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
export const categoryOfRace = (sgTypecode: unknown): string | null =>
  ELECTION_PROMO_FILTER_CHIPS.find((race) => race.sgTypecode === numberOf(sgTypecode))?.category ?? null;

const sgTypecodeOf = (row: unknown): number | null => numberOf(pickSgTypecode(row));

const LEFT_THE_RACE = /사퇴|등록무효|등록취소|사망|무소속말소/;

/** Whether a promotion is still to be shown: neither taken off the lists nor of a candidate who left the race. */
export function shouldShowElectionListRow(row: Row): boolean {
  const meta = parseElectionMetaLoose(row);
  const isMarked = (field: string) => readText(meta, field) === 'Y' || readText(row, field) === 'Y';
  const status = ['candidateStatusName', 'statusName', 'status', 'candidateStatus'];
  return !(
    meta?.inventoryHidden === true ||
    meta?.tabInventoryHidden === true ||
    ['withdrawYn', 'deleteYn', 'invalidYn'].some(isMarked) ||
    LEFT_THE_RACE.test(readText(meta, ...status) || readText(row, ...status))
  );
}

/** 서울특별시 and 서울 are the same place. */
const shortName = (name: string) => name.replace(/\s/g, '').replace(/(특별자치[시도]|특별시|광역시|[도시군구])$/, '');

function isSamePlace(one: string, other: string): boolean {
  const [a, b] = [shortName(one), shortName(other)];
  return a !== '' && b !== '' && (a.includes(b) || b.includes(a));
}

/** A candidate of a race stands for a whole province or district; other promotions for the town that they name. */
export function isCandidateInMyRegion(row: Row, { sdName, sggName, emdName }: AddressParts): boolean {
  const meta = parseElectionMetaLoose(row);
  const place = (...names: string[]) => readText(meta, ...names) || readText(row, ...names);
  if (sgTypecodeOf(row) !== null) {
    const isAnywhere = !sdName && !sggName;
    return (
      isAnywhere ||
      isSamePlace(sdName, place('sdName', 'sd_name')) ||
      isSamePlace(sggName, place('sggName', 'sgg_name'))
    );
  }
  const named = ['sdName', 'sggName', 'emdName', 'region', 'sgName', 'election_region']
    .map((name) => place(name))
    .join('');
  return (
    !named ||
    [sdName, sggName, emdName].some((name) => name && named.replace(/\s/g, '').includes(name.replace(/\s/g, '')))
  );
}

/** Paid for, and meant for the whole country. */
export function isPaidNationwideCandidate(row: Row): boolean {
  const meta = parseElectionMetaLoose(row);
  const range =
    readText(row, 'rm_location_show_range') || readText(meta, 'locationShowRange', 'rm_location_show_range');
  const payment = readText(meta, 'paymentStatus', 'monetizationState') || readText(row, 'payment_status');
  return (
    !/^(nec_|election_nec)/.test(normalizeRmSubmitSourceForRow(row)) &&
    range.toLowerCase() === 'nationwide' &&
    ['PACKAGE_PURCHASED', 'REWARD_ENABLED'].includes(payment.toUpperCase()) &&
    firstPresent(meta, 'exposureEnabled') !== false
  );
}

/** What a member sees of a race: everything, or what belongs to their region. */
export function selectPromotions<Promotion extends Row>(
  rows: readonly Promotion[],
  { sgTypecode }: PromoRace,
  region: AddressParts | null,
): Promotion[] {
  return rows.filter(
    (row) =>
      shouldShowElectionListRow(row) &&
      (sgTypecode === null || sgTypecodeOf(row) === sgTypecode) &&
      (!region || isCandidateInMyRegion(row, region) || isPaidNationwideCandidate(row)),
  );
}

/** Promotions that a candidate wrote themselves lead, then the newest. */
export function sortElectionInventoryManualPromoFirst<Promotion extends Row>(rows: readonly Promotion[]): Promotion[] {
  const ranked = rows.map((row) => ({
    row,
    isManual: isApprovedManualElectionPromo(row),
    id: numberOf(eventIdOf(row)) ?? 0,
  }));
  ranked.sort((one, other) => Number(other.isManual) - Number(one.isManual) || other.id - one.id);
  return ranked.map(({ row }) => row);
}
