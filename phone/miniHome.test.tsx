/*
 * Scans a menu board on the way to an event, corrects one price and checks the draft kept on the
 * phone. The corrected dish is then taken into the event at its new price.
 */
import { miniHomeEntry } from '@/kiosk/miniHome/miniHomeDraft';
import { drafts } from '@/platform/draftDatabase.memory';
import { disk } from '@/platform/files.memory';
import { gallery } from '@/platform/pictures.memory';
import { boardPhoto } from '../sandbox/pictures/boards.ts';
import { openApp, press, sees, write } from './phone';

const ADVERTISER = { phone: '01010000003', id: 1003 };

test('a merchant makes the page of their shop from a photo on the way to an event', async () => {
  const uri = 'file:///diner.png';
  gallery.pictures = [{ uri, mimeType: 'image/png' }];
  disk.set(uri, new Blob([new Uint8Array(boardPhoto('diner') ?? [])], { type: 'image/png' }));
  await openApp(ADVERTISER.phone);
  await press('보상마켓', 'tab');
  await press('새 이벤트 등록');
  await press(/^소금빵 · /);
  await press('다시 스캔');
  await press('메뉴판 사진 선택');
  await press('갤러리에서 선택');
  await press('인식하기');
  await press(/^라볶이 단가 .*고치기$/);
  // Typed with a comma and the currency sign, yet kept as the number 6500, as the draft shows
  // below.
  await write('가격(원)', '6,500원');
  await press('저장');
  await sees('단가 6,500원');
  // The draft is looked up by member id, not by phone number. Other dishes may stand beside this
  // one.
  expect(drafts.get(miniHomeEntry(ADVERTISER.id))).toMatchObject({
    draft: { menuItems: expect.arrayContaining([expect.objectContaining({ name: '라볶이', unitPrice: 6500 })]) },
  });
  await press('라볶이 이벤트 등록하기');
  await press('올리고 계속');
  await press('라볶이 · 6,500원');
});
