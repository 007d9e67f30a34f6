/*
 * Follows a member from the official results to a reading circle and back, then into news of their
 * own, where the sender is switched to a shop or company before going on.
 */
import { MEMBER, openApp, press, sees } from './phone';

test('a member reads of a gathering in the neighbourhood, and begins news of their own', async () => {
  await openApp(MEMBER);
  await press('동네, 지역소통', 'tab');
  await sees('우리 동네의 새로운 발견');
  await press('공식 정보', 'tab');
  await sees('NEC 공식 당선 결과');
  await press('생활·행사', 'tab');
  await press(/수요일 저녁, 함께 읽는 모임/);
  await sees('이달의 책은 단편소설집');
  await press('뒤로 가기');
  await press('소식 등록');
  await sees('누가 알리는 소식인가요?');
  await sees('경기도 성남시 분당구 정자동');
  await press('가게·회사로 알리기', 'radio');
  await press('다음');
  await sees('어떻게 시작할까요?');
});
