/*
 * Checks the exact text that missingInMeeting returns for a name, method and notice: '날짜·장소' where
 * both are missing, '' where neither is.
 */
import { missingInMeeting } from './meetingNotice';

test.each([
  ['탄천 걷기 모임', '편한 신발', '비가 오면 취소합니다', '날짜·장소'],
  ['탄천 걷기 모임', '5월 9일 오후 3시, 정자역 3번 출구', '', ''],
  ['정책 설명회', '현장 참여', '토요일 10시 시민회관에서 만나요', ''],
  ['토요일 걷기', '사전 등록', '', '장소'],
  ['정자역 광장 유세', '누구나 바로 참여', '', '날짜'],
  ['간담회', '5/9 15시, 불정로 90', '', ''],
])('%s, %s, %s: voters don’t learn %j', (name, method, notice, missing) =>
  expect(missingInMeeting({ name, method, benefit: [notice] })).toBe(missing),
);
