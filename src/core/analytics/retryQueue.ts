import { inOrder } from '@/core/inOrder';
import { type MemberId, sameMember } from '@/core/records/member';
import { KEYS } from '@/core/storage/keys';
import { keyValue } from '@/platform/keyValue';
import { lockAcrossTabs } from '@/platform/otherTabs';

export const RETRY_STORAGE_KEY = KEYS.eventLogRetryQueue;
const EVENT_LOG_RETRY_CAP = 500;

export interface EventLogEntry {
  event: string;
  event_id: unknown;
  /** ISO 8601, UTC. */
  timestamp: unknown;
  session_id: unknown;
  user_id: unknown;
  [field: string]: unknown;
}

async function read(): Promise<EventLogEntry[]> {
  const text = await keyValue.get(RETRY_STORAGE_KEY);
  try {
    const stored: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(stored) ? stored : [];
  } catch {
    // A damaged entry would swallow every later batch; the next write replaces it.
    return [];
  }
}

/** Reads, changes and writes in one turn, so that no batch overwrites another. */
const change = (edit: (entries: EventLogEntry[]) => EventLogEntry[]) =>
  inOrder(RETRY_STORAGE_KEY, () =>
    lockAcrossTabs('usage-queue', async () => {
      const entries = edit(await read()).slice(-EVENT_LOG_RETRY_CAP);
      await (entries.length > 0
        ? keyValue.set(RETRY_STORAGE_KEY, JSON.stringify(entries))
        : keyValue.remove([RETRY_STORAGE_KEY]));
    }),
  );

export const loadRetryQueue = () => inOrder(RETRY_STORAGE_KEY, read);

export const addToRetryQueue = (batch: EventLogEntry[]) => change((entries) => [...entries, ...batch]);

export function removeFromRetryQueue(batch: EventLogEntry[]): Promise<void> {
  const sent = new Set(batch.map((entry) => JSON.stringify(entry)));
  return change((entries) => entries.filter((entry) => !sent.has(JSON.stringify(entry))));
}

/** Nothing of a member who has left the service goes out any more. */
export const forgetEventsOf = (memberId: MemberId): Promise<void> =>
  change((entries) => entries.filter(({ user_id }) => !sameMember(user_id as MemberId | null, memberId)));
