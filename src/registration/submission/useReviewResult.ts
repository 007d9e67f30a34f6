/*
 * Asks for the event's page while a review is pending and keeps the first verdict that is no
 * longer "under review".
 */
import { useState } from 'react';
import { useAskOnReturn, useLoader } from '@/core/loading';
import type { EventId } from '@/core/records/event';
import { type LoadedEventPage, loadEventPage } from '@/event/loadEventPage';
import { type EventReview, isUnderReview } from '@/event/reviewStatus';

const EVERY_MS = 10_000;

/** What the reviewers have decided while the advertiser looks on; null until then. */
export function useReviewResult(rmId: EventId | undefined, isPending: boolean): EventReview | null {
  const [result, setResult] = useState<EventReview | null>(null);
  const loader = useLoader<LoadedEventPage>(({ event }) => {
    if (event && !isUnderReview(event.review)) setResult(event.review);
  });
  // A stored result ends the waiting, so later rounds load nothing; without an `rmId` there is
  // nothing to ask for.
  const isWaiting = rmId !== undefined && isPending && !result;
  useAskOnReturn(
    'review',
    () => {
      if (isWaiting) void loader.load('', () => loadEventPage(rmId));
    },
    EVERY_MS,
  );
  return result;
}
