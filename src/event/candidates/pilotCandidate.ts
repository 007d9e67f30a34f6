import { PILOT_CANDIDATE } from '@/core/config/flags';
import { readText } from '@/core/values/read';
import { getElectionCanonicalCandidateName } from './electionRow';

/** The pilot's event on the server, which names no candidate. */
const ELECTION_DORVAINE_BLOCKED_EVENT_RM_ID = '4361';

/** Whether a promotion is the pilot's. One that names somebody else never is, whatever its number. */
export function isDorvaineLocalOverrideItem(row: unknown): boolean {
  const { name } = PILOT_CANDIDATE;
  const named = getElectionCanonicalCandidateName(row);
  if (!name || named) return name !== '' && named === name;
  return (
    readText(row, 'title', 'rm_title').includes(name) ||
    ['rm_id', 'rmId', 'eventId', 'event_id'].some((id) => readText(row, id) === ELECTION_DORVAINE_BLOCKED_EVENT_RM_ID)
  );
}

/** The pilot is shown by a picture of the build; what the server keeps of them is broken. */
export const resolveDorvaineCardImageSource = (row: unknown): string | null =>
  (isDorvaineLocalOverrideItem(row) && PILOT_CANDIDATE.picture) || null;
