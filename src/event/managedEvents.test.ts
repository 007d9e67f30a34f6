/*
 * Checks how an advertiser's events are sorted under the chips and counted, starting from raw rows
 * that `readEventReview` turns into reviews.
 */
import {
  countUnderReview,
  EVENT_MANAGEMENT_FILTERS,
  filterManagedEvents,
  summarizeMyEventReview,
} from './managedEvents';
import { readEventReview } from './reviewStatus';

const events = [
  { review_status: 'approved', rm_state: 'run' },
  { review_status: 'rejected' },
  { review_status: 'revision_requested' },
  { rm_state: 'judge' },
  { advertiser_status: 'end', rm_state: 'end' },
  { rm_state: 'stop', rm_submit_source: 'owned_original_restore' },
].map((row) => ({ review: readEventReview(row) }));

test('every event stands under one chip, and the reviews are counted', () => {
  const counts = EVENT_MANAGEMENT_FILTERS.map(({ tag }) => filterManagedEvents(events, tag).length);
  // In the order of the chips: all 6 come first, and the others add up to 6 again because an event
  // has just one key. The rejected event and the one to be revised share a chip.
  expect(counts).toEqual([6, 1, 1, 2, 1, 1, 0]);
  // These add up to 4 only: the ended event and the restored one have labels that belong to none
  // of the four counts.
  expect(summarizeMyEventReview(events)).toEqual({ pending: 1, approved: 1, rejected: 1, revision: 1 });
});

test('an event under review is counted by its status, or by its review where it has none', () => {
  const rows = [
    { status: 'pending' },
    { status: 'pending_review' },
    { status: 'approved' },
    { review_status: 'pending_review', rm_state: 'review' },
    { review_status: 'approved', rm_state: 'run' },
  ];
  expect(countUnderReview(rows)).toBe(3);
});
