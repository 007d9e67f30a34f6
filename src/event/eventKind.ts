import { type Row, readFlag, readText, textOf } from '@/core/values/read';
import { parseElectionMetaLoose } from './candidates/electionRow';

export const eventIdOf = (row: unknown): string => readText(row, 'rm_id', 'rmId');

/** Notices, gatherings and introductions: what the community tab shows and the reward market doesn't. */
export function isCommunityConsumerEvent(row: unknown): boolean {
  const kind = readText(row, 'eventKind', 'rm_event_kind', 'event_kind').toLowerCase();
  return kind === 'community' || kind === 'general' || readFlag(row, 'rm_is_except_product', 'isExceptProduct');
}

const REGION_COMMUNICATION = 'region_communication';

/** Whether an event was registered as news for the neighbourhood; older rows say so only in their own record. */
export function isRegionCommunicationUserRow(row: Row): boolean {
  const meta = parseElectionMetaLoose(row);
  const source = textOf(row.rm_submit_source ?? row.submitSource).toLowerCase();
  return (
    source.startsWith(REGION_COMMUNICATION) ||
    meta?.regionCommunicationMode === true ||
    (meta?.feedType === 'local_event' && readText(meta, 'source').includes(REGION_COMMUNICATION)) ||
    readText(row, 'rm_type') === REGION_COMMUNICATION
  );
}
