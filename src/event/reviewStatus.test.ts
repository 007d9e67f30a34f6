/*
 * Checks what an advertiser reads of a review, from a raw row through `readEventReview` to the
 * label, the tone and the reviewer's words. Label and tone come from different functions and may
 * disagree: a stopped or ended event is labelled by `rm_state`, while its tone still follows what
 * the reviewers decided.
 */
import {
  eventManagementStatus,
  getReviewFeedbackText,
  readEventReview,
  resolveAdvertiserReviewStatus,
} from './reviewStatus';

// A reason alone counts as a decision only while the event waits: under 'judge' it means 반려, under
// 'run' it is ignored. A rejection whose reason contains 수정 becomes a request for changes. Where
// both status fields are filled, `review_status` wins, except that 'revision_required' softens a
// rejection.
test.each([
  [{ review_status: 'pending_review' }, '승인 대기', 'amber', ''],
  [{ rm_state: 'judge' }, '승인 대기', 'amber', ''],
  [{ review_status: 'approved', rm_state: 'run' }, '승인', 'green', ''],
  [{ rm_state: 'judge', rejectReason: '중복 등록' }, '반려', 'red', '중복 등록'],
  [{ rm_state: 'judge', revision_note: '사진이 흐려요' }, '수정 요청', 'orange', '사진이 흐려요'],
  [{ rm_state: 'run', reject_reason: '중복 등록' }, '상태 확인 필요', 'green', ''],
  [{ rm_state: 'run' }, '상태 확인 필요', 'green', ''],
  [{ review_status: 'rejected', reject_reason: ' 중복 등록 ' }, '반려', 'red', '중복 등록'],
  [{ review_status: 'rejected', reject_reason: '사진 수정 필요' }, '수정 요청', 'orange', '사진 수정 필요'],
  [{ reviewStatus: 'revision', revision_note: '가격', reject_reason: '-' }, '수정 요청', 'orange', '가격'],
  [{ advertiser_status: 'REJECTED', reject_reason: '중복' }, '반려', 'red', '중복'],
  [{ advertiser_status: 'rejected', review_status: 'rejected' }, '반려', 'red', ''],
  [{ advertiser_status: 'approved', review_status: 'rejected', reject_reason: '중복' }, '반려', 'red', '중복'],
  [{ advertiser_status: 'revision_required', review_status: 'rejected' }, '수정 요청', 'orange', ''],
  [{ rm_state: 'stop', review_status: 'rejected', reject_reason: '중복' }, '노출 중지', 'red', '중복'],
  [{ rm_state: 'stop', rm_submit_source: 'owned_original_restore' }, '노출 중지', 'gray', ''],
  [{ rm_state: 'end', review_status: 'pending_review' }, '종료', 'amber', ''],
  [{}, '상태 확인 필요', 'amber', ''],
])('%j stands at "%s" in %s', (row, label, tone, feedback) => {
  const event = readEventReview(row);
  expect(eventManagementStatus(event).label).toBe(label);
  expect(resolveAdvertiserReviewStatus(event).tone).toBe(tone);
  expect(getReviewFeedbackText(event)).toBe(feedback);
});

test('an approval and whether members see the event are two things', () => {
  // Being used up replaces the exposure that 'run' would give, 진행 중.
  const usedUp = { review_status: 'approved', rm_state: 'run', isRewardUsedUp: true };
  expect(eventManagementStatus(readEventReview(usedUp)).exposure).toMatch(/^노출 상태: 중단/);
  // A waiting event normally reads 승인 후 공개, which would be a false promise after a rejection.
  const refused = readEventReview({ review_status: 'rejected', rm_state: 'pending' });
  expect(eventManagementStatus(refused).exposure).toBe('노출 상태: 비공개');
  // A stopped event has no entry among the next steps, so it gets the general advice in spite of
  // its approval.
  const { exposure, next } = eventManagementStatus(readEventReview({ review_status: 'approved', rm_state: 'stop' }));
  expect([exposure, next]).toEqual(['노출 상태: 중지', '이벤트 상세에서 상태를 확인해 주세요.']);
});
