import { navigationRef } from '@/ui/navigation/rootNavigation';
import { MEMBER, openApp, pointsOfMember, press, runClock, scrollToEnd, sees } from './phone';

test('a member logs in, opens an event, answers its quiz and is paid', async () => {
  await openApp(MEMBER);
  await press('보상마켓', 'tab');
  // The second tap reaches the card while the page slides over it.
  await press(/딸기 생크림 케이크 예약/, 'button', 2);
  await sees('이벤트 내용을 끝까지 확인해 주세요.');
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['Home', 'EventPage']);
  await scrollToEnd();
  runClock(3);
  await press('이벤트 알아보기');
  await press(/딸기 생크림 케이크$/);
  await sees('현재 잔액 1,040 포인트');
  expect(pointsOfMember(MEMBER)).toBe(1040);
});
