import { DEMO_PASSWORD } from '../sandbox/records/members.ts';
import { MEMBER, pointsOfMember, press, scrollToEnd, sees, startApp, write } from './phone';

jest.mock('@/platform/installedConfig', () => ({
  installedConfig: { extra: { UI_RENEWAL_V1: false, INFO_HUB_ENABLED: true } },
}));

test('in the older interface a member is paid for a benefit, and answers a quiz of the information hub', async () => {
  await startApp();
  await write('휴대폰 번호', MEMBER);
  await write('비밀번호', DEMO_PASSWORD);
  await press('로그인');
  await press('혜택적립', 'tab');
  await press(/동네책방 뉴스레터 신청하기/);
  await sees('캠페인 내용을 끝까지 확인해 주세요.');
  await scrollToEnd();
  await press('캠페인 참여하러 가기');
  await press('40포인트 적립하기');
  await sees('캠페인 포인트 적립이 완료되었습니다.');
  expect(pointsOfMember(MEMBER)).toBe(1040);
  await press('확인');
  await press('뒤로 가기');

  await press('정보광장', 'tab');
  await press('선거정보');
  await press(/한누리 후보/);
  await press('후보자를 알아보는 퀴즈');
  await press('동네 도서관');
  await sees('제출 완료');
});
