/*
 * Narrows raw candidate rows by a search text and a region, and gathers the regions to choose
 * from. Both go through the same normalising and field extraction, so a key from the options
 * matches the one the filter compares.
 */
import type { Row } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import { extractNecFormFieldsFromRow, normalizeListV2CandidateRows } from '../candidate/candidateRow';

export function filterNecCandidates(
  rows: unknown,
  { nameQuery = '', regionKey = '' }: { nameQuery?: string; regionKey?: string },
): Row[] {
  // An empty query is contained in every text, so it lets all rows through.
  const wanted = nameQuery.trim().toLowerCase();
  return normalizeListV2CandidateRows(rows).filter((row) => {
    const fields = extractNecFormFieldsFromRow(row);
    const texts = [fields.candidateName, fields.partyName, fields.regionLabel, fields.mainAddress];
    const isNamed = texts.some((text) => text.toLowerCase().includes(wanted));
    return isNamed && (regionKey.trim() === '' || fields.regionKey === regionKey.trim());
  });
}

export function collectNecRegionOptions(rows: unknown): { key: string; label: string }[] {
  const regions = normalizeListV2CandidateRows(rows)
    .map(extractNecFormFieldsFromRow)
    .filter(({ regionKey, regionLabel }) => regionKey !== '' && regionLabel !== '')
    .map(({ regionKey, regionLabel }) => ({ key: regionKey, label: regionLabel }));
  // Repeated keys are merged before sorting, and the labels follow Korean collation.
  return uniqueBy(regions, ({ key }) => key).sort((a, b) => a.label.localeCompare(b.label, 'ko'));
}
