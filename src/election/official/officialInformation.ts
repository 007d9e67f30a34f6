import { APIfetch } from '@/core/http/calls';
import { toValidDate } from '@/core/values/dates';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readRows, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { type Office, officeOf } from './offices';

/** An elected representative or a pledge, as the election commission tells of them. */
export interface OfficialItem {
  kind: 'representative' | 'pledge';
  id: string;
  /** Null for members of councils, and for pledges that name none. */
  office: Office | null;
  /** The representative's name, or what is pledged. */
  title: string;
  positionName: string;
  partyName: string;
  districtName: string;
  region: string;
  summary: string;
  /** Only of verified winners. */
  imageUrl: string;
  createdAt: number | null;
}

/** The elections that the commission's catalogue is asked for, with its numbers. */
const ELECTIONS: Record<string, string> = {
  nationalAssembly: '2',
  metropolitanMayor: '3',
  municipalMayor: '4',
  metropolitanCouncil: '5',
  municipalCouncil: '6',
  education: '10',
};
const USUAL_POSITIONS: Record<string, string> = {
  nationalAssembly: '국회의원',
  metropolitanMayor: '지자체장',
  municipalMayor: '시장',
  education: '교육감',
};

/** The local election whose winners are in office. */
export const REGION_LOCAL_ELECTION_SG_ID = '20260603';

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

/** Only whom the commission itself calls elected, and only in this election. */
function isVerifiedWinner(row: Row): boolean {
  const election = readText(row, 'sgId', 'sg_id', 'electionSgId');
  const isFlagged = WINNER_FLAGS.some((flag) => row[flag] === true);
  return (
    isFlagged &&
    COMMISSION.includes(readText(row, 'winnerVerifySource')) &&
    (!election || election === REGION_LOCAL_ELECTION_SG_ID)
  );
}

/** Null for what must not stand there as official: unverified names, gaps and texts of a trial. */
export function readOfficialItem(row: Row): OfficialItem | null {
  const text = (...names: string[]) => readText(row, ...names);
  const pledge = text('policyTitle', 'policyName', 'pledgeTitle', 'policy_title');
  const election = text('electionCategory', 'categoryKey');
  const item: OfficialItem = {
    kind: pledge ? 'pledge' : 'representative',
    id: text('id', 'policyId', 'candidateId', 'candidate_id'),
    office: officeOf(row),
    title: pledge || text('name', 'candidateName', 'candidate_name'),
    positionName: text('positionName', 'position') || (pledge ? '' : (USUAL_POSITIONS[election] ?? '')),
    partyName: text('partyName', 'party', 'party_name'),
    districtName: text('districtName', 'sggName', 'electionDistrict', 'region'),
    region: [text('sdName'), text('sggName')].filter(Boolean).join(' ') || text('regionLabel', 'region', 'address'),
    summary: text('summary', 'policySummary', 'description', 'pledgeSummary'),
    imageUrl: pledge ? '' : text('verifiedProfileImageUrl', 'winnerProfileImageUrl'),
    createdAt: toValidDate(row.createdAt ?? row.updatedAt)?.getTime() ?? null,
  };
  const { title, positionName, partyName, districtName, region, summary } = item;
  const isWhole = Boolean(title && (pledge || (positionName && partyName && districtName && region)));
  if (!isWhole || PLACEHOLDER.test([title, summary, region, partyName].join(' '))) return null;
  return pledge || isVerifiedWinner(row) ? item : null;
}

/** Elections that this server doesn't know: asking again brings the same answer. */
const refused = new Set<string>();

/** Null when the catalogue can't be had. */
async function fetchNecCatalogByCategory(electionCategory: string): Promise<Row[] | null> {
  if (refused.has(electionCategory)) return [];
  const sgTypeCode = ELECTIONS[electionCategory] ?? '';
  const options = { silentNetworkAlert: true, timeoutMs: 20_000, alertContext: 'region_communication_nec_catalog' };
  try {
    const { status, data } = await APIfetch(
      'election/necCatalog',
      { electionCategory, category: electionCategory, sgTypeCode },
      options,
    );
    if (status === httpStatusCode.BADREQUEST) refused.add(electionCategory);
    if (status !== httpStatusCode.SUCCESS || data?.ok === false || !Array.isArray(data?.items)) return null;
    return readRows(data, 'items').map((row) => ({ electionCategory, ...row }));
  } catch (error) {
    console.log('[NEC_CATALOG_FETCH]', { category: electionCategory, message: messageOf(error) });
    return null;
  }
}

/** What the commission says of all offices; null when nothing of it can be had. */
export async function loadOfficialInformation(): Promise<OfficialItem[] | null> {
  const catalogues = await Promise.all(Object.keys(ELECTIONS).map(fetchNecCatalogByCategory));
  if (catalogues.every((rows) => rows === null)) return null;
  return catalogues.flatMap((rows) => (rows ?? []).flatMap((row) => readOfficialItem(row) ?? []));
}
