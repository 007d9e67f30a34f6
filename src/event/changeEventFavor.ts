import { electionPromoEventListState, eventListState, rewardMarketEventListState } from '@/core/atoms/browsing';
import { writeAtom } from '@/core/atoms/store';
import { APIfetchAbort } from '@/core/http/calls';
import type { EventId } from '@/core/records/event';
import { eventIdOf } from './eventKind';

const LISTS = [eventListState, rewardMarketEventListState, electionPromoEventListState];

/**
 * Turns an event's heart over and answers how it stands now, in every list as well. Null when the server
 * didn't say: the heart shows what is kept there, never a wish.
 */
export async function changeEventFavor(rmId: EventId): Promise<boolean | null> {
  const answer = await APIfetchAbort('changeEventFavor', { rmId }, null).catch(() => null);
  const isFavor = answer?.status === 200 ? answer.data?.isFavor : undefined;
  if (typeof isFavor !== 'boolean') return null;
  for (const list of LISTS) {
    writeAtom(list, (rows) => rows.map((row) => (eventIdOf(row) === String(rmId) ? { ...row, isFavor } : row)));
  }
  return isFavor;
}
