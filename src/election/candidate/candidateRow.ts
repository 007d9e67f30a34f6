import type { Coordinate } from '@/core/records/place';
import { isRow, numberOf, type Row, readText } from '@/core/values/read';
import { getElectionCanonicalCandidateName, parseElectionMetaLoose } from '@/event/candidates/electionRow';
import { resolveMetroGovernorDistrictLabel } from '@/event/candidates/raceLabels';
import { parseSdSggEmdFromKoreanAddress } from '@/location/address';
import { readCoordinate } from '@/location/coordinate';
import type { ElectionMeta } from '../identity/electionBundle';
import { shouldShowElectionListRow } from '../promotions/promotionRules';

/** A listed promotion in the words of the form that a candidate fills in. */
export interface NecFormFields {
  candidateName: string;
  partyName: string;
  mainAddress: string;
  districtName: string;
  coordinate: Coordinate | null;
  homepageUrl: string;
  regionLabel: string;
  /** By this the regions of a list are told apart. */
  regionKey: string;
  electionMeta: ElectionMeta;
}

/** Where the campaign has its office; a list that knows no address still knows the race. */
function placeOf(row: Row, meta: Row | null, sdName: string, sggName: string) {
  const address = readText(meta, 'necAddr') || readText(row, 'address', 'adress', 'ad_address');
  const parts = parseSdSggEmdFromKoreanAddress(address);
  return { mainAddress: address || sdName, sdName: sdName || parts.sdName, sggName: sggName || parts.sggName };
}

/** Where the race is, with the constituency, which a city or a district doesn't have in its own name. */
function districtOf(row: Row, meta: Row | null, sggName: string): string {
  const region = readText(meta, 'region') || readText(row, 'region');
  const isWhole = sggName !== '' && region.includes(sggName) && !region.endsWith(sggName);
  return readText(meta, 'districtName') || (isWhole ? region : sggName);
}

export function extractNecFormFieldsFromRow(row: Row): NecFormFields {
  const meta = parseElectionMetaLoose(row);
  const either = (...names: string[]) => readText(meta, ...names) || readText(row, ...names);
  const candidateName = getElectionCanonicalCandidateName(row) || readText(row, 'rm_title', 'title');
  const partyName =
    readText(row, 'partyName', 'partyShortName', 'party') ||
    readText(meta, 'partyName', 'partyShortName') ||
    readText(row, 'ad_business_name');
  const ownSgg = either('sggName');
  const ownSd = either('sdName');
  const { mainAddress, sdName, sggName } = placeOf(row, meta, ownSd, ownSgg);
  const regionLabel = ownSgg || readText(meta, 'regionLabel', 'region') || ownSd;
  const race = numberOf(either('sgTypecode'));
  return {
    candidateName,
    partyName,
    mainAddress,
    districtName: resolveMetroGovernorDistrictLabel(row) || districtOf(row, meta, ownSgg) || regionLabel,
    coordinate: readCoordinate(row) ?? readCoordinate(meta),
    homepageUrl: either('homepageUrl'),
    regionLabel,
    regionKey: ownSgg || ownSd || regionLabel,
    electionMeta: {
      ...meta,
      candidateName,
      partyName,
      necAddr: mainAddress,
      sdName,
      sggName,
      huboId: either('huboId') || readText(row, 'candidateId'),
      sgTypecode: race ? String(race) : undefined,
      source: readText(meta, 'source') || 'nec_api',
      necSynced: true,
    },
  };
}

const isShown = (row: unknown): row is Row =>
  isRow(row) && extractNecFormFieldsFromRow(row).candidateName !== '' && shouldShowElectionListRow(row);

/** The promotions of candidates who still stand, from whatever list there is. */
export const normalizeListV2CandidateRows = (rows: unknown): Row[] => (Array.isArray(rows) ? rows.filter(isShown) : []);

/** The candidate of this name. Null where several have it: the form could be filled with a stranger's data. */
export function pickDefaultNecCandidateRow(rows: unknown, wantedName: string): Row | null {
  const named = normalizeListV2CandidateRows(rows).filter(
    (row) => extractNecFormFieldsFromRow(row).candidateName === wantedName.trim(),
  );
  return (named.length === 1 && named[0]) || null;
}
