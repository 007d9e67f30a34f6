/*
 * Turns the election commission's rows into the entries from which a candidate picks themselves
 * when registering a promotion. A query goes to the same service as the board's, each row is read
 * with the field readers shared with the board, and rows without a name or a party are dropped
 * before the rest are sorted by ballot number. The place that was asked for fills in where a row
 * names none.
 */
import { numberOf, type Row, readText } from '@/core/values/read';
import {
  ELECTION_DAY,
  NEC_REGISTRATION_SG_ID,
  NEC_REGISTRATION_SG_TYPECODE,
} from '@/event/candidates/electionCalendar';
import { fetchNecCandidates, type NecCandidateFetchResult } from './candidateService';
import { ballotNumberOf, candidateIdOf, candidateNameOf, districtOf, partyNameOf, provinceOf } from './necCandidate';

/** A candidate as those choose themselves who register a promotion. */
export interface NecRegistrationCandidate {
  huboId: string;
  name: string;
  partyName: string;
  /** The number on the ballot; 0 while there is none. */
  sggNumber: number;
  sggName: string;
  /**
   * Parsed from the leading digits, so a text such as '52세' counts as 52.
   */
  age: number | null;
  job: string | null;
  edu: string | null;
  career: string | null;
  address: string | null;
  homepageUrl: string | null;
  /**
   * The known election day where the row gives no date.
   */
  electionDate: string;
}

interface PlaceNames {
  sdFallback?: string;
  sggFallback?: string;
}

/**
 * The place goes from narrow to wide: the row's district, the caller's district, the row's
 * province, the caller's province. A row without any place, read with only sdFallback '경기도', gets
 * '경기도' as its sggName.
 */
export function normalizeRawToNecCandidate(
  row: Row,
  { sdFallback, sggFallback }: PlaceNames = {},
): NecRegistrationCandidate {
  // Turns the empty text of a missing field into null, so screens can tell that nothing is known.
  const optional = (...names: string[]) => readText(row, ...names) || null;
  return {
    huboId: candidateIdOf(row),
    name: candidateNameOf(row),
    partyName: partyNameOf(row),
    sggNumber: ballotNumberOf(row),
    sggName: districtOf(row) || sggFallback || provinceOf(row) || sdFallback || '',
    age: numberOf(Number.parseInt(readText(row, 'age', 'huboAge'), 10)),
    job: optional('job', 'huboJob'),
    edu: optional('edu', 'huboEdu', 'education'),
    career: optional('career', 'huboCareer'),
    address: optional('addr', 'address', 'officeAddr', 'huboAddr', 'electionOfficeAddr'),
    homepageUrl: optional('homepage', 'homepageUrl', 'homePage', 'huboHomepage'),
    electionDate: readText(row, 'sgDate', 'electionDate', 'elctDate', 'voteDate') || ELECTION_DAY,
  };
}

/** Without a name and a party candidates couldn't find themselves in the list. */
export const mapRawItemsToNecCandidates = (rows: readonly Row[], places?: PlaceNames): NecRegistrationCandidate[] =>
  rows
    .map((row) => normalizeRawToNecCandidate(row, places))
    .filter(({ name, partyName }) => name && partyName)
    .sort((one, other) => one.sggNumber - other.sggNumber);

export interface NecRegistrationFetchResult extends Pick<NecCandidateFetchResult, 'status' | 'ok'> {
  candidates: NecRegistrationCandidate[];
  /** With those who were left out. */
  rawCount: number;
}

interface RegistrationQuery {
  sdName: string;
  /** The member's own district, for rows that name none: the service isn't told of it. */
  sggName?: string;
  sgTypecode?: number;
  sgId?: string;
}

/** Fails only when no answer comes. */
export async function fetchNecRegistrationCandidates(query: RegistrationQuery): Promise<NecRegistrationFetchResult> {
  const { sdName, sggName, sgTypecode = NEC_REGISTRATION_SG_TYPECODE, sgId = NEC_REGISTRATION_SG_ID } = query;
  const started = Date.now();
  // Rows are mapped whether or not ok is true, so callers have to look at ok before they take an
  // empty list for a race without candidates.
  const { status, ok, items } = await fetchNecCandidates({ sgTypecode, sgId, sido: sdName });
  const candidates = mapRawItemsToNecCandidates(items, { sdFallback: sdName, sggFallback: sggName });
  console.log('[NEC_FETCH]', { sgTypecode, sgId, count: candidates.length, elapsedMs: Date.now() - started });
  // A rawCount above the number of candidates means that rows came without a name or a party.
  return { status, ok, candidates, rawCount: items.length };
}
