import { withoutBlanks } from '@/core/text/letters';
import { firstPresent, type Row, readText } from '@/core/values/read';
import { isNecApiAutoElectionInventoryRow, parseElectionMetaLoose } from '@/event/candidates/electionRow';
import { getElectionRowSgTypecode } from '@/event/candidates/raceLabels';
import { type AddressParts, parseKoreanAddressParts, regionIn } from '@/location/address';
import { districtsIn } from '@/location/constituency';

/** Of promotions that name no place. They stand behind all others. */
const NO_REGION = '기타 지역';

/** 충남 and 충청남도 are the same province, and so are 전라북도 and 전북특별자치도. */
const isSameProvince = (one: string, other: string): boolean =>
  one !== '' && other !== '' && (regionIn(one).sdName || one) === (regionIn(other).sdName || other);

/** The cities and the districts in a name: 성남시 분당구 has one of each, and 중구성동구갑 two districts. */
const partsOf = (name: string): string[][] => {
  const parts = districtsIn(name);
  return [parts.filter((part) => !part.endsWith('구')), parts.filter((part) => part.endsWith('구'))];
};

/** Whether two names mean the same place as far as both say: the next district of a city is another one. */
function isSameDistrict(one: string, other: string): boolean {
  const others = partsOf(other);
  const both = partsOf(one).flatMap((parts, level) => {
    const its = others[level] ?? [];
    return parts.length > 0 && its.length > 0 ? parts.some((part) => its.includes(part)) : [];
  });
  return both.length > 0 && both.every(Boolean);
}

function getElectionRowRegionKey(row: Row) {
  const meta = parseElectionMetaLoose(row);
  const sd = readText(meta, 'sdName', 'sd_name') || readText(row, 'sdName');
  const sgg = readText(meta, 'sggName', 'sgg_name') || readText(row, 'sggName');
  const region = readText(meta, 'region', 'regionName') || readText(row, 'region');
  const label = [sd, sgg].filter(Boolean).join(' ') || region || NO_REGION;
  // Promotions that candidates register themselves have their region in one text.
  const { sido, sigungu } = parseKoreanAddressParts(sd || sgg ? '' : region);
  return { sd: sd || sido, sgg: sgg || sigungu, label };
}

/** 2 for the member's own district, 1 for another one of their province, 0 for anywhere else. */
function nearnessOf(row: Row, { sdName, sggName }: AddressParts): number {
  const { sd, sgg } = getElectionRowRegionKey(row);
  const isInProvince = isSameProvince(sdName, sd);
  // Several cities have a 중구.
  if (sdName && sd && !isInProvince) return 0;
  return isSameDistrict(sggName, sgg) ? 2 : Number(isInProvince);
}

/** Whether a candidate stands where a member lives; true while the member's region is unknown. */
export const rowMatchesUserRegion = (row: Row, region: AddressParts): boolean =>
  (!region.sdName && !region.sggName) || nearnessOf(row, region) > 0;

/** The member's district first, then their province, then the others by name. */
export function applyRegionSortToRows<Promotion extends Row>(
  rows: readonly Promotion[],
  region: AddressParts,
): Promotion[] {
  const placed = rows.map((row) => {
    const { label } = getElectionRowRegionKey(row);
    return { row, label, nearness: nearnessOf(row, region), isNowhere: label === NO_REGION };
  });
  placed.sort(
    (one, other) =>
      other.nearness - one.nearness ||
      Number(one.isNowhere) - Number(other.isNowhere) ||
      one.label.localeCompare(other.label, 'ko'),
  );
  return placed.map(({ row }) => row);
}

/** A candidate of a race stands for a whole province or district; other promotions for the town that they name. */
export function isCandidateInMyRegion(row: Row, region: AddressParts): boolean {
  if (getElectionRowSgTypecode(row) !== null) return rowMatchesUserRegion(row, region);
  const meta = parseElectionMetaLoose(row);
  const named = ['sdName', 'sggName', 'emdName', 'region', 'sgName', 'election_region']
    .map((name) => readText(meta, name) || readText(row, name))
    .join('');
  const { sdName, sggName, emdName } = region;
  return (
    !named || [sdName, sggName, emdName].some((name) => name && withoutBlanks(named).includes(withoutBlanks(name)))
  );
}

/** Paid for, and meant for the whole country. */
export function isPaidNationwideCandidate(row: Row): boolean {
  const meta = parseElectionMetaLoose(row);
  const range =
    readText(row, 'rm_location_show_range') || readText(meta, 'locationShowRange', 'rm_location_show_range');
  const payment = readText(meta, 'paymentStatus', 'monetizationState') || readText(row, 'payment_status');
  return (
    !isNecApiAutoElectionInventoryRow(row) &&
    range.toLowerCase() === 'nationwide' &&
    ['PACKAGE_PURCHASED', 'REWARD_ENABLED'].includes(payment.toUpperCase()) &&
    firstPresent(meta, 'exposureEnabled') !== false
  );
}

export const filterCandidatesForLocalInventory = <Promotion extends Row>(
  rows: readonly Promotion[],
  region: AddressParts,
): Promotion[] => rows.filter((row) => isCandidateInMyRegion(row, region) || isPaidNationwideCandidate(row));

/** Whether a member can vote for whom it promotes: those of the next city are only near. */
function isOfOwnRace(row: Row, region: AddressParts): boolean {
  if (getElectionRowSgTypecode(row) === null) return isCandidateInMyRegion(row, region);
  return nearnessOf(row, region) === 2 || (nearnessOf(row, region) === 1 && getElectionRowRegionKey(row).sgg === '');
}

/** Why a member sees a promotion; null where that goes without saying. */
export function getElectionVisibilityLabel(row: Row, region: AddressParts): string | null {
  const isKnown = Boolean(region.sdName || region.sggName || region.emdName);
  if (isKnown && isOfOwnRace(row, region)) return '내 동네 후보';
  return isPaidNationwideCandidate(row) ? '전체 공개 후보' : null;
}
