import { readFlag, readText } from '@/core/values/read';
import { eventStartTime, readEventPeriod } from './eventPeriod';

/** What an advertiser reads of a review, by the state that the server keeps; the tone is a family of colours. */
export const ADVERTISER_REVIEW_STATUS = {
  pending: { label: '심사 중', tone: 'amber' },
  review: { label: '심사 중', tone: 'amber' },
  judge: { label: '심사 중', tone: 'amber' },
  run: { label: '승인', tone: 'green' },
  stop: { label: '반려', tone: 'red' },
  end: { label: '종료', tone: 'gray' },
  revision: { label: '수정요청', tone: 'orange' },
} as const;

type ReviewState = keyof typeof ADVERTISER_REVIEW_STATUS;
export type ReviewTone = (typeof ADVERTISER_REVIEW_STATUS)[ReviewState]['tone'];

export interface ReviewBadge {
  label: string;
  tone: ReviewTone;
}

const BY_ADVERTISER_STATUS: Record<string, ReviewState> = {
  pending: 'pending',
  approved: 'run',
  rejected: 'stop',
  revision_required: 'revision',
  end: 'end',
};

const BY_REVIEW_STATUS: Record<string, ReviewState> = {
  pending_review: 'pending',
  approved: 'run',
  rejected: 'stop',
  revision_requested: 'revision',
  revision: 'revision',
};

/** How an event stands with its reviewers. The server spreads one state over three fields, and fills in now this one, now that one. */
export interface EventReview {
  advertiser: string;
  review: string;
  run: string;
  revisionNote: string;
  rejectReason: string;
  /** An old event that was brought back for its owner alone. */
  isRestored: boolean;
  /** Its shop has no points left for members, who don't see it until there are more. */
  isUsedUp: boolean;
  /** Members see it before its first day. */
  isAhead: boolean;
}

export const readEventReview = (row: unknown): EventReview => ({
  advertiser: readText(row, 'advertiser_status', 'advertiserStatus').toLowerCase(),
  review: readText(row, 'review_status', 'reviewStatus').toLowerCase(),
  run: readText(row, 'rm_state').toLowerCase(),
  revisionNote: readText(row, 'revision_note', 'revisionNote'),
  rejectReason: readText(row, 'reject_reason', 'rejectReason'),
  isRestored: readText(row, 'rm_submit_source') === 'owned_original_restore',
  isUsedUp: readText(row, 'rm_state') === 'run' && readFlag(row, 'isRewardUsedUp'),
  isAhead: readText(row, 'rm_state') === 'run' && (eventStartTime(readEventPeriod(row)) ?? 0) > Date.now(),
});

/** Some reviewers turn an event down and ask for changes in their own words. */
const asksForChanges = (event: EventReview) => /수정|revision/i.test(event.revisionNote || event.rejectReason);

const isWaiting = ({ run }: EventReview) => ['pending', 'review', 'judge'].includes(run);

/** What the reviewers decided: their own field counts first. Undefined while neither tells. */
function decisionOf(event: EventReview): ReviewState | undefined {
  const { advertiser, review } = event;
  const told = BY_REVIEW_STATUS[review] ?? BY_ADVERTISER_STATUS[advertiser];
  // An event's own page may tell nothing but the reason.
  const reasoned = event.rejectReason ? 'stop' : event.revisionNote ? 'revision' : undefined;
  const state = told ?? (isWaiting(event) ? reasoned : undefined);
  const isRevision = advertiser === 'revision_required' || asksForChanges(event);
  return state === 'stop' && isRevision ? 'revision' : state;
}

export function resolveAdvertiserReviewStatus(event: EventReview): ReviewBadge {
  const { run } = event;
  const state = decisionOf(event);
  if (state) return ADVERTISER_REVIEW_STATUS[state];
  if (run === 'stop' && event.isRestored) {
    return { label: '비공개 복원', tone: 'gray' };
  }
  return (ADVERTISER_REVIEW_STATUS as Record<string, ReviewBadge>)[run] ?? ADVERTISER_REVIEW_STATUS.pending;
}

/** What the reviewer wrote, where the advertiser has to act on it. */
export function getReviewFeedbackText(event: EventReview): string {
  const { label } = resolveAdvertiserReviewStatus(event);
  if (label === '반려') return event.rejectReason;
  return label === '수정요청' ? event.revisionNote || event.rejectReason : '';
}

export type ManagementKey = 'pending' | 'approved' | 'rejected' | 'end' | 'stopped' | 'unknown';

export interface ManagedEventStatus {
  key: ManagementKey;
  label: string;
  /** The reviewer's words; empty unless the event was sent back. */
  reason: string;
  /** Whether members see the event, which an approval alone doesn't say. */
  exposure: string;
  /** What the advertiser can do now. */
  next: string;
}

const KEYS_BY_STATE: Record<ReviewState, ManagementKey> = {
  pending: 'pending',
  review: 'pending',
  judge: 'pending',
  run: 'approved',
  stop: 'rejected',
  revision: 'rejected',
  end: 'end',
};

/** Whether members can't see the event yet because its reviewers haven't decided. */
export function isUnderReview(event: EventReview): boolean {
  const decision = decisionOf(event);
  return isWaiting(event) && decision !== 'stop' && decision !== 'revision';
}

function managementKey(event: EventReview): ManagementKey {
  const { run } = event;
  if (run === 'end') return 'end';
  if (run === 'stop') return 'stopped';
  const state = decisionOf(event);
  if (state) return KEYS_BY_STATE[state];
  if (run === 'approved') return 'approved';
  return isUnderReview(event) ? 'pending' : 'unknown';
}

/** Whether reviewers have let it, and with it whoever runs it, go out to members. */
export const isApproved = (event: EventReview): boolean => (decisionOf(event) ?? event.run) === 'run';

const LABELS: Record<ManagementKey, string> = {
  pending: '승인 대기',
  approved: '승인',
  rejected: '반려',
  end: '종료',
  stopped: '노출 중지',
  unknown: '상태 확인 필요',
};

const AFTER_REVIEW = '승인 후 공개';
const EXPOSURES: Record<string, string> = {
  ...{ run: '진행 중', end: '종료', stop: '중지' },
  ...{ pending: AFTER_REVIEW, review: AFTER_REVIEW, judge: AFTER_REVIEW },
};

const NEXT_STEPS: Partial<Record<ManagementKey, string>> = {
  pending: '접수 내용을 확인할 수 있어요.',
  rejected: '사유를 확인하고 필요한 부분만 수정해 주세요.',
  approved: '승인 내용과 행사 기간을 확인해 주세요.',
};

export function eventManagementStatus(event: EventReview): ManagedEventStatus {
  const { run, isUsedUp, isAhead } = event;
  const key = managementKey(event);
  const isRefused = key === 'rejected' && decisionOf(event) !== 'revision';
  const exposure = isRefused && isWaiting(event) ? '비공개' : isAhead ? '공개 중 · 시작일 전' : EXPOSURES[run];
  return {
    key,
    label: key === 'rejected' && decisionOf(event) === 'revision' ? '수정 요청' : LABELS[key],
    reason: key === 'rejected' ? event.revisionNote || event.rejectReason : '',
    exposure: `노출 상태: ${isUsedUp ? '중단 · 준비한 포인트가 모두 나갔어요' : (exposure ?? '별도 확인')}`,
    next:
      (isUsedUp ? '광고 슬롯을 추가하면 보상마켓에 다시 보여요.' : NEXT_STEPS[key]) ??
      '이벤트 상세에서 상태를 확인해 주세요.',
  };
}
