import {
  type EventReview,
  eventManagementStatus,
  type ManagementKey,
  resolveAdvertiserReviewStatus,
} from './reviewStatus';

interface Reviewed {
  review: EventReview;
}

export type ManagementTag = ManagementKey | 'all';

/** How advertisers sort out their own events, in the order of the chips. */
export const EVENT_MANAGEMENT_FILTERS: readonly { name: string; tag: ManagementTag }[] = [
  { name: '전체', tag: 'all' },
  { name: '승인 대기', tag: 'pending' },
  { name: '승인', tag: 'approved' },
  { name: '수정 요청·반려', tag: 'rejected' },
  { name: '종료', tag: 'end' },
  { name: '노출 중지', tag: 'stopped' },
  { name: '상태 확인', tag: 'unknown' },
];

export const filterManagedEvents = <Event extends Reviewed>(events: Event[], tag: ManagementTag): Event[] =>
  tag === 'all' ? events : events.filter(({ review }) => eventManagementStatus(review).key === tag);

/** How many wait for their reviewer, and what became of the others; those that are over count for nothing. */
export function summarizeMyEventReview(events: Reviewed[]) {
  const labels = events.map(({ review }) => resolveAdvertiserReviewStatus(review).label);
  const count = (wanted: string) => labels.filter((label) => label === wanted).length;
  return { pending: count('심사중'), approved: count('승인'), rejected: count('반려'), revision: count('수정요청') };
}
