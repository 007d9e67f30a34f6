import { isRow, normalizeText, type Row, readText, textOf } from '@/core/values/read';
import { type BoardRace, type CandidateSource, SG_TYPECODE_MAP } from '@/event/candidates/electionCalendar';
import { pageAddressOf } from '@/platform/linkScheme';

/** A candidate as the voters' board shows them. */
export interface NecCandidate {
  candidateId: string;
  name: string;
  party: string;
  /** The number on the ballot; 0 while there is none. */
  partyOrder: number;
  photoUrl: string | null;
  category: BoardRace;
  sgTypecode: number;
  /** Candidates for a province have no district. */
  district: { sido: string; sigungu: string | null };
  pledges: string[];
  externalPledgeUrl: string | null;
  registeredAt: string;
  source: CandidateSource;
}

/** What a row is read with: the question that it answers. */
export interface CandidateContext {
  category: BoardRace;
  apiSource: CandidateSource;
  sidoFallback: string;
  sigunguFallback: string | null;
}

/** What candidates did before, by their id. */
export interface CareerIndex {
  careersById: Record<string, string[]>;
}

const MOST_PLEDGES = 50;

/** Candidates stand as on the ballot. */
const EXPOSURE_SORT_KEY = 'partyOrder';
const EXPOSURE_SORT_DIR: 'ASC' | 'DESC' = 'ASC';

const leadingNumber = (text: string) => Number.parseInt(text, 10) || 0;

/** The service writes the same thing under several names, depending on the year and the race. */
export const candidateNameOf = (row: Row) => readText(row, 'huboNm', 'name', 'cnddtNm', 'candidateName');
export const partyNameOf = (row: Row) => readText(row, 'jdName', 'partyName', 'party', 'PARTY_NM');
export const ballotNumberOf = (row: Row): number =>
  leadingNumber(readText(row, 'giho', 'num', 'number', 'huboNo', 'CAND_NO')) ||
  leadingNumber(readText(row, 'partyOrder', 'jdOrder'));
export const provinceOf = (row: Row) => readText(row, 'sdName', 'sidoName');
export const districtOf = (row: Row) => readText(row, 'sggName', 'sgg', 'sigungu');

const NAMELESS = 'anon_';

export const candidateIdOf = (row: Row): string =>
  readText(row, 'huboId', 'candidateId', 'hgId', 'CANDID', 'id') ||
  `${NAMELESS}${ballotNumberOf(row)}_${candidateNameOf(row)}`;

/** Whether others know the candidate by the same id. */
export const hasCommissionId = ({ candidateId }: NecCandidate): boolean => !candidateId.startsWith(NAMELESS);

/** A list, or a text with a line, a semicolon or a wide stroke between its entries. */
function splitList(value: unknown): string[] {
  const entries = Array.isArray(value) ? value : textOf(value).split(/\r?\n|;|／/);
  return [...new Set(entries.map(normalizeText))].filter(Boolean);
}

function pledgesOf(row: Row): string[] {
  const listed = splitList(row.prmsList ?? row.pledgeList);
  if (listed.length > 0) return listed.slice(0, MOST_PLEDGES);
  return ['prmsCont', 'pledgeCont', 'huboPrms'].flatMap((name) => splitList(row[name]));
}

export function normalizeNecItem(row: Row, context: CandidateContext): NecCandidate {
  const { category, apiSource, sidoFallback, sigunguFallback } = context;
  return {
    candidateId: candidateIdOf(row),
    name: candidateNameOf(row),
    party: partyNameOf(row),
    partyOrder: ballotNumberOf(row),
    photoUrl: readText(row, 'imageUrl', 'photoUrl', 'jpgUrl') || null,
    category,
    sgTypecode: SG_TYPECODE_MAP[category],
    district: {
      sido: provinceOf(row) || sidoFallback,
      sigungu: category === 'governor' ? null : districtOf(row) || sigunguFallback || null,
    },
    pledges: pledgesOf(row),
    externalPledgeUrl: pageAddressOf(
      readText(row, 'pdfUrl', 'prmsPdfUrl', 'gongboUrl', 'prmsPdf', 'externalPledgeUrl'),
    ),
    registeredAt: readText(row, 'huboRegDt', 'regDt', 'rgdtc'),
    source: apiSource,
  };
}

/** What a candidate did before, a line for each. */
export function normalizeNecCareerOnly(row: Row): string[] {
  const numbered = ['career1', 'career2', 'career3'].map((name) => readText(row, name)).filter(Boolean);
  const lists = [numbered, ...['career', 'huboCareer', 'careers'].map((name) => splitList(row[name]))];
  return lists.find((lines) => lines.length > 0) ?? [];
}

/** By their numbers on the ballot; those without one keep the service's order. */
export function mapRawItemsToCandidates(rows: readonly Row[], context: CandidateContext, index: CareerIndex) {
  const candidates = rows.filter(isRow).map((row) => {
    const candidate = normalizeNecItem(row, context);
    index.careersById[candidate.candidateId] = normalizeNecCareerOnly(row);
    return candidate;
  });
  const direction = EXPOSURE_SORT_DIR === 'ASC' ? 1 : -1;
  return candidates.sort((one, other) => direction * (one[EXPOSURE_SORT_KEY] - other[EXPOSURE_SORT_KEY]));
}
