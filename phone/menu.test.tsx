/*
 * Types a menu of two lines, fills in what is missing and approves it, then compares the stored
 * kiosk with what was typed.
 */
import { memberByPhone } from '../sandbox/records/members.ts';
import { approveBoard, MEMBER, openApp, openShop, press, sandbox, sees, write } from './phone';

test('a new shop types its menu and goes on to its first event', async () => {
  await openApp(MEMBER);
  await openShop();
  // The second line has no price on purpose, so the app must ask for it.
  await write('메뉴명과 가격', '떡볶이 4500\n순대');
  await press('메뉴 직접 입력으로 초안 만들기');
  await press('순대 가격을 입력해 주세요');
  await write('가격', '5000');
  await press('저장');
  await press('승인 후 다음');
  await approveBoard();
  await sees('1단계 진행 중');
  const owner = memberByPhone(sandbox.db, MEMBER)?.mb_id ?? 0;
  const kiosk = sandbox.db.prepare('SELECT items FROM kiosk WHERE mb_id = ?').get(owner);
  expect(JSON.parse(String(kiosk?.items))).toMatchObject([
    { name: '떡볶이', price: 4500 },
    { name: '순대', price: 5000 },
  ]);
});
