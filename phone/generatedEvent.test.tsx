/*
 * Has the chatbot draft an event from one typed idea and carries that draft into registration.
 */
import { openApp, press, sees, write } from './phone';

test('an advertiser has an event made of an idea, and goes on to register it', async () => {
  await openApp('01010000003');
  await press('AI 챗봇', 'tab');
  await press('이벤트 초안');
  await write('이벤트 아이디어를 입력하세요', '봄맞이 소금빵 나눔, 30% 할인');
  await press('✨ AI로 이벤트 생성');
  await press('네, 조건 없이');
  // 30% of 3,000 is 900, which leaves 2,100.
  await sees('3,000원 → 2,100원');
  await press('이벤트 등록 진행하기 →');
  await sees('9단계 진행 중');
  await sees('봄맞이 소금빵 나눔');
});
