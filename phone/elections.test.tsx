/*
 * Narrows the election board to the mayors of one district, opens the first candidate, reads a
 * pledge and the commission's data, and tries the practice event from the page's end.
 */
import { openApp, press, scrollToEnd, sees } from './phone';

test('a voter reads what a candidate promises, and tries how a promotion works', async () => {
  await openApp();
  await press('동네, 지역소통', 'tab');
  await press('공식 정보', 'tab');
  await press(/^선거 홍보판/);
  await press('시장·군수·구청장', 'tab');
  await press(/^시·군·구 선택/);
  await press('성남시 분당구');
  await press(/^기호 1.*한누리/);
  await sees('동네 도서관 밤 10시까지 운영');
  await press('선관위 후보 정보 더 보기');
  await sees('공약집(PDF)');
  await scrollToEnd();
  await press('이벤트 알아보기');
  await press('확인');
  await sees('연습 운영 안내');
});
