/*
 * Takes a photographed board through its checks, where one menu gets a new name, and on into an
 * event. The saved draft is then read from the sandbox's database.
 */
import { disk } from '@/platform/files.memory';
import { gallery } from '@/platform/pictures.memory';
import { boardPhoto } from '../sandbox/pictures/boards.ts';
import { openApp, press, sandbox, sees, write } from './phone';

const ADVERTISER = '01010000003';

test('a merchant photographs a board, looks its menus through, and takes it into an event', async () => {
  const uri = 'file:///cafe.png';
  gallery.pictures = [{ uri, mimeType: 'image/png' }];
  disk.set(uri, new Blob([new Uint8Array(boardPhoto('cafe') ?? [])], { type: 'image/png' }));
  await openApp(ADVERTISER);
  await press('광고주 모드', 'tab');
  await press('새 주문판 만들기');
  await press('저장된 메뉴판 사진 선택');
  // With this answer prices count in thousands of won: a printed 4.5 would mean 4,500.
  await press('사진 가격은 천원 단위예요');
  await press('카페라떼 내용 수정');
  // The label counts from one, so the new name is found at index 2 of the saved menus.
  await write('3번 메뉴명 수정', '느티 라떼');
  await press(/확인했습니다/, 'checkbox');
  await press('다음 단계 · 대표 메뉴 선택');
  await press('대표 메뉴 확인 · 다음 단계');
  await press('이 메뉴판으로 이벤트 만들기');
  await press('함께 두기');
  // Both menus have the same bread, at two prices.
  await press('올릴 메뉴대로 바꾸기');
  await sees('1단계 진행 중');
  // The highest draft_id comes first, which makes this the latest board.
  const board = sandbox.db.prepare('SELECT draft FROM order_board ORDER BY draft_id DESC').get();
  expect(JSON.parse(String(board?.draft))).toMatchObject({
    ...{ reviewStep: 5, representativeConfirmed: true },
    menus: [{ price: 4500 }, {}, { name: '느티 라떼', price: 5000 }, {}, {}, {}],
  });
});
