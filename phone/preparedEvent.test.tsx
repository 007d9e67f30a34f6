import { openApp, press, sees, write } from './phone';

test('an owner confirms the facts of a dish and finds the whole registration filled in', async () => {
  await openApp('01010000003');
  await press('광고주 모드', 'tab');
  await press('내 정보', 'tab');
  await press('키오스크 메뉴판 열기');
  await press('1. 키오스크 메뉴로 만들기');
  await sees('자동 선택된 대표 메뉴');
  await press('할인', 'radio');
  await write('혜택 값', '20%');
  await press('AI 초안 미리보기');
  await sees('9단계 진행 중');
  await sees('소금빵 20% 할인');
});
