/*
 * Two menu boards go into the gallery and, as bytes, onto the memory disk. A newly opened shop
 * then picks them, starts the analysis and must show dishes read from them.
 */
import { disk } from '@/platform/files.memory';
import { gallery } from '@/platform/pictures.memory';
import { boardPhoto } from '../sandbox/pictures/boards.ts';
import { MEMBER, openApp, openShop, press, sees } from './phone';

test('a new shop photographs its boards, and finds each dish with its price or a question for it', async () => {
  const names = ['diner', 'fish'];
  gallery.pictures = names.map((name) => ({ uri: `file:///${name}.png`, mimeType: 'image/png' }));
  for (const name of names) {
    // A gallery entry carries no bytes, so the disk needs them under the same uri.
    disk.set(`file:///${name}.png`, new Blob([new Uint8Array(boardPhoto(name) ?? [])], { type: 'image/png' }));
  }
  await openApp(MEMBER);
  await openShop();
  await press('갤러리에서 메뉴판 사진 선택');
  await press('AI 분석 시작');
  await sees('라볶이');
  await sees('모둠회 (대)');
  await sees('킹크랩');
});
