import { MEMBER, openApp, press, rest, runClock, scrollToEnd, sees } from './phone';

test('a member who was paid looks through the board of the shop and rehearses the payment', async () => {
  await openApp(MEMBER);
  await press('보상마켓', 'tab');
  await press(/딸기 생크림 케이크 예약/);
  await sees('이벤트 내용을 끝까지 확인해 주세요.');
  await scrollToEnd();
  runClock(3);
  await press('이벤트 알아보기');
  await press(/딸기 생크림 케이크$/);
  await sees('전체 메뉴 6개');
  await rest();
  await press('앙버터 장바구니 담기');
  await press('앙버터 장바구니 담기');
  await sees('2개 · 9,600원');
  await rest();
  await press('금액·조건 확인');
  await rest();
  await press('가상 결제 실행');
  await sees('가상 결제 흐름 확인 완료 · 실제 주문 없음 · 실제 청구 0원');
});
