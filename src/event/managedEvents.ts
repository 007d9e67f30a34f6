import { readText } from '@/core/values/read';
import {
  type EventReview,
  eventManagementStatus,
  type ManagementKey,
  readEventReview,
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

/** How many of the member's own events are under review. A row may say so in one word, or only in its review. */
export const countUnderReview = (rows: unknown[]): number =>
  rows.filter((row) => {
    const status = readText(row, 'status');
    if (status) return ['pending', 'pending_review'].includes(status);
    return resolveAdvertiserReviewStatus(readEventReview(row)).label === '심사 중';
  }).length;

/**
 * How many are under review, and what became of the others. An approved event counts as approved when it is over,
 * too, while `filterManagedEvents` sorts it apart.
 */
export function summarizeMyEventReview(events: Reviewed[]) {
  const labels = events.map(({ review }) => resolveAdvertiserReviewStatus(review).label);
  const count = (wanted: string) => labels.filter((label) => label === wanted).length;
  return { pending: count('심사 중'), approved: count('승인'), rejected: count('반려'), revision: count('수정요청') };
}
