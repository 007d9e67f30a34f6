import { toValidDate } from '@/core/values/dates';
import { type Row, readText } from '@/core/values/read';
import { NEC_REGISTRATION_SG_ID } from '@/event/candidates/electionCalendar';
import { getPartyColor } from '@/event/candidates/partyBrand';
import { resolveRewardMarketImageUri } from '@/event/eventImages';
import { findWinnerProfileAsset, resolveCandidateAssetUri } from './buildRecords';
import { type Office, resolveNecUiCategoryKey } from './offices';

interface OfficialEntry {
  id: string;
  /** Null for pledges that name none. */
  office: Office | null;
  partyName: string;
  region: string;
  summary: string;
  createdAt: number | null;
}

/** Somebody whom the election commission calls elected. */
export interface PublicRepresentativeCard extends OfficialEntry {
  type: 'public_representative';
  name: string;
  positionName: string;
  districtName: string;
  partyColor: string;
  /** Only of verified winners; empty for none. */
  imageUrl: string;
}

/** What a party or a candidate has pledged. */
export interface NecPolicyItem extends OfficialEntry {
  type: 'public_policy';
  policyTitle: string;
  /** "경기도지사 차하람", or the office alone: a pledge without its author reads as the commission's own offer. */
  pledgedBy: string;
  electionName: string;
}

/** The local election whose winners are in office. */
export const REGION_LOCAL_ELECTION_SG_ID = NEC_REGISTRATION_SG_ID;

const WINNER_FLAGS = [
  'isWinnerVerified',
  'necWinnerVerified',
  'winner',
  'nec_winner',
  'elected_official',
  'isElected',
  'is_elected',
];
const COMMISSION = ['nec_api', 'nec_official'];
const PLACEHOLDER = /샘플|sample|placeholder|fallback|공공\s*인벤토리/i;

const containsPlaceholderRegionText = (...texts: string[]): boolean => PLACEHOLDER.test(texts.join(' '));

/** Only whom the commission itself calls elected. */
const isCalledElected = (row: Row): boolean =>
  WINNER_FLAGS.some((flag) => row[flag] === true) && COMMISSION.includes(readText(row, 'winnerVerifySource'));

function resolveWinnerVerification(row: Row, known: Row | null): 'invalid_sg_id' | 'winner_not_verified' | null {
  const election = readText(row, 'sgId', 'sg_id', 'electionSgId', 'election_sg_id');
  if (election && election !== REGION_LOCAL_ELECTION_SG_ID) return 'invalid_sg_id';
  return isCalledElected(row) || (known && isCalledElected(known)) ? null : 'winner_not_verified';
}

const USUAL_POSITIONS: Record<string, string> = {
  nationalAssembly: '국회의원',
  metropolitanMayor: '지자체장',
  municipalMayor: '시장',
  education: '교육감',
};

const positionOf = (row: Row) =>
  readText(row, 'positionName', 'position', 'office') ||
  (USUAL_POSITIONS[readText(row, 'electionCategory', 'categoryKey')] ?? '');

const timeOf = (row: Row) => toValidDate(row.createdAt ?? row.updatedAt)?.getTime() ?? null;

const regionOf = (row: Row) =>
  [readText(row, 'sdName'), readText(row, 'sggName')].filter(Boolean).join(' ') ||
  readText(row, 'regionLabel', 'region', 'address');

/** Nothing unverified or incomplete may stand there as official. */
function getNecRepresentativeRejectReason(row: Row, known: Row | null, card: PublicRepresentativeCard): string | null {
  const unverified = resolveWinnerVerification(row, known);
  if (unverified) return unverified;
  const { name, positionName, districtName, partyName, region, summary, office } = card;
  // The law lets no party stand behind a superintendent of education.
  const required = { name, positionName, districtName, ...(office !== 'education' && { partyName }), region };
  const missing = Object.entries(required).flatMap(([field, text]) => (text ? [] : field));
  if (missing.length > 0) return `missing_${missing.join('_')}`;
  return containsPlaceholderRegionText(...Object.values(required), partyName, summary) ? 'placeholder_text' : null;
}

/** The card of a winner, or why there is none. */
export function normalizeNecWinnerItem(row: Row): PublicRepresentativeCard | string {
  const known = findWinnerProfileAsset(row);
  const partyName = readText(row, 'partyName', 'party', 'party_name');
  const card: PublicRepresentativeCard = {
    type: 'public_representative',
    id: readText(row, 'id', 'candidateId', 'candidate_id'),
    office: resolveNecUiCategoryKey(row),
    name: readText(row, 'name', 'candidateName', 'candidate_name', 'title'),
    positionName: positionOf(row),
    districtName: readText(row, 'districtName', 'district', 'electionDistrict', 'sggName', 'region'),
    partyName,
    region: regionOf(row),
    summary: readText(row, 'summary', 'description'),
    partyColor: getPartyColor(partyName, row).primary,
    imageUrl: readText(row, 'verifiedProfileImageUrl', 'winnerProfileImageUrl'),
    createdAt: timeOf(row),
  };
  const reason = getNecRepresentativeRejectReason(row, known, card);
  if (reason) return reason;
  const ownPhoto = known && resolveRewardMarketImageUri(resolveCandidateAssetUri(known));
  return { ...card, imageUrl: ownPhoto || card.imageUrl };
}

const POLICY_TITLES = ['policyTitle', 'policyName', 'pledgeTitle', 'policy_title'];

/** The catalogue lists winners and pledges together. */
export const isPolicy = (row: Row): boolean => readText(row, ...POLICY_TITLES) !== '';

/** Null for texts of a trial. */
export function normalizeNecPolicyItem(row: Row): NecPolicyItem | null {
  const policyTitle = readText(row, ...POLICY_TITLES);
  const item: NecPolicyItem = {
    type: 'public_policy',
    // All pledges of a candidate may come under the candidate's number.
    id: [readText(row, 'id', 'policyId', 'candidateId'), policyTitle].filter(Boolean).join(' '),
    office: resolveNecUiCategoryKey(row),
    policyTitle,
    pledgedBy: [positionOf(row), readText(row, 'candidateName', 'candidate_name', 'name')].filter(Boolean).join(' '),
    partyName: readText(row, 'partyName', 'party', 'party_name'),
    electionName: readText(row, 'electionName', 'election_title') || 'NEC 공약',
    region: regionOf(row),
    summary: readText(row, 'summary', 'policySummary', 'description', 'pledgeSummary', 'pledgeText'),
    createdAt: timeOf(row),
  };
  const { summary, region, partyName, electionName } = item;
  return containsPlaceholderRegionText(policyTitle, summary, region, partyName, electionName) ? null : item;
}
