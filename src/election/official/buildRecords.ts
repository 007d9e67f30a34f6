import { OFFICIAL_RECORDS } from '@/core/config/flags';
import { parseOrForget } from '@/core/storage/keyValueStore';
import { numberOf, type Row, readRows, readText } from '@/core/values/read';

const records = parseOrForget(OFFICIAL_RECORDS || null);

/** The winners whom the build brings along: they stand in for the election commission, and bring photos to its own. */
export const WINNER_PROFILE_ASSETS: readonly Row[] = readRows(records, 'winners');
/** The pledges that stand in for the commission's. */
export const FALLBACK_NEC_POLICIES: readonly Row[] = readRows(records, 'policies');

const CANDIDATE_ASSET_DIR = 'candidateAssets';

const keyOf = (text: string) => text.toLowerCase().replace(/\s/g, '');

/** "2026_서울종로구_districtmayor_김이웃" */
export function buildCandidateAssetFileName(winner: Row): string {
  const named = (...names: string[]) => keyOf(readText(winner, ...names)).replace(/[^a-z0-9가-힣]/g, '_');
  const office = keyOf(readText(winner, 'electionCategory')).replace(/[^a-z0-9_]/g, '_');
  return [numberOf(winner.electionYear) ?? 0, named('region'), office, named('name')].join('_');
}

/** Where the photo of a winner lies among the pictures of the service; empty when the build knows of none. */
export function resolveCandidateAssetUri(winner: Row): string {
  const ending = readText(winner, 'photoType').replace(/^\./, '');
  return ending && `${CANDIDATE_ASSET_DIR}/${buildCandidateAssetFileName(winner)}.${ending}`;
}

const regionKeyOf = (row: unknown) => keyOf(readText(row, 'region', 'regionLabel', 'sdName', 'sggName'));
const nameKeyOf = (row: unknown) => keyOf(readText(row, 'name', 'candidateName', 'candidate_name'));
const candidateIdOf = (row: unknown) => readText(row, 'candidateId', 'candidate_id', 'huboId', 'hubo_id');

/** What the build knows of somebody whom the commission names. Two people of a region may share a name, but no number. */
export function findWinnerProfileAsset(row: Row): Row | null {
  const [id, name, region] = [candidateIdOf(row), nameKeyOf(row), regionKeyOf(row)];
  const isSame = (known: Row) => {
    const knownId = candidateIdOf(known);
    if (id && knownId) return id === knownId;
    return name !== '' && region !== '' && nameKeyOf(known) === name && regionKeyOf(known) === region;
  };
  return WINNER_PROFILE_ASSETS.find(isSame) ?? null;
}
