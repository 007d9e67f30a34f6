import { firstPresent, isRow, type Row, readFlag, readRecord, readRows, readText } from '@/core/values/read';

/** What an election row says of itself beyond the event's own fields; some answers carry it as JSON text. */
export function parseElectionMetaLoose(row: unknown): Row | null {
  const meta = firstPresent(row, 'election_meta', 'electionMeta');
  if (typeof meta !== 'string') return readRecord(row, 'election_meta', 'electionMeta');
  try {
    const parsed: unknown = JSON.parse(meta);
    return isRow(parsed) ? parsed : null;
  } catch {
    return null;
  }
}

/** Whom a promotion is for. The election record knows better than the event's own fields. */
export const getElectionCanonicalCandidateName = (row: unknown): string =>
  readText(parseElectionMetaLoose(row), 'candidateName') ||
  readText(row, 'candidateName', 'candidate_name', 'displayName');

/** For which party, in the same order. */
export const getElectionCanonicalPartyName = (row: unknown): string =>
  readText(parseElectionMetaLoose(row), 'partyName', 'partyShortName') ||
  readText(row, 'partyName', 'party_name', 'ad_business_name');

const MANUAL_SUBMIT_SOURCES = [
  'election_promo',
  'election_promo_manual',
  'admin_clone',
  'election_manual',
  'election_tab',
];
const MANUAL_META_SOURCES = ['MANUAL', 'ELECTION_MANUAL', 'ELECTION_FAB', 'ELECTION_PROMO_FAB'];

const isWrittenByHand = (meta: Row | null) => MANUAL_META_SOURCES.includes(readText(meta, 'source').toUpperCase());

/** A promotion that a candidate registered by hand and the operator let through. */
export function isApprovedManualElectionPromo(row: unknown): boolean {
  const approved = readText(row, 'election_status').toLowerCase() === 'approved';
  if (!readFlag(row, 'election_mode') || !approved || readText(row, 'rm_state').toLowerCase() !== 'run') return false;
  const meta = parseElectionMetaLoose(row);
  return (
    MANUAL_SUBMIT_SOURCES.includes(readText(row, 'rm_submit_source', 'submitSource').toLowerCase()) ||
    isWrittenByHand(meta) ||
    (meta?.inventoryPilot === true && meta.pilotMode === true)
  );
}

export function pickManualElectionCardImageUrl(row: unknown): string {
  const meta = parseElectionMetaLoose(row);
  return (
    readText(readRows(meta, 'images')[0], 'url') ||
    readText(meta, 'representativeImageUrl') ||
    readText(row, 'rm_img', 'imageUrl', 'thumbnailUrl', 'image_url', 'thumbnail', 'mainImageUrl')
  );
}

/** Where a row was registered; older election rows say so only in their own record. */
export function normalizeRmSubmitSourceForRow(row: unknown): string {
  const own = readText(row, 'rm_submit_source', 'submitSource').toLowerCase();
  if (own) return own;
  const meta = parseElectionMetaLoose(row);
  if (readText(meta, 'source').toUpperCase() === 'NEC_API' || meta?.necSynced === true) return 'nec_api';
  return isWrittenByHand(meta) ? 'election_manual' : '';
}

/**
 * Whether the server made a promotion by itself from the election commission's data. Candidates who register may begin
 * with the same data, and bring it along: their own mark counts.
 */
export const isNecApiAutoElectionInventoryRow = (row: unknown): boolean =>
  !isWrittenByHand(parseElectionMetaLoose(row)) &&
  (/^(nec_|election_nec(:|$))/.test(normalizeRmSubmitSourceForRow(row)) ||
    readText(row, 'election_sync_source').toUpperCase() === 'NEC_API');

/**
 * Promotions of candidates share the server's lists with the events of shops, and have a place of their own. One that its
 * candidate has taken out of the election doesn't become a shop's offer by that.
 */
export function shouldExcludeFromRewardMarketTab(row: unknown): boolean {
  return readFlag(row, 'election_mode') || /^(election_|nec_api$)/.test(normalizeRmSubmitSourceForRow(row));
}
