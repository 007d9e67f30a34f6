/*
 * One test takes a shop owner from a photographed certificate to a finished registration, and from
 * there straight to a photographed menu. The trade shown at the end was not typed in by the test.
 */
import { disk } from '@/platform/files.memory';
import { gallery } from '@/platform/pictures.memory';
import { boardPhoto } from '../sandbox/pictures/boards.ts';
import { drawCard, SAMPLE_CARDS } from '../sandbox/pictures/cards.ts';
import { openApp, press, sees } from './phone';

test('a shop owner photographs their certificate, and the app knows the trade when it reads the menu', async () => {
  const uri = 'file:///certificate.svg';
  gallery.pictures = [{ uri, mimeType: 'image/svg+xml' }];
  // The certificate is drawn as SVG text, so it goes onto the disk without a byte array.
  disk.set(uri, new Blob([drawCard(SAMPLE_CARDS.certificate ?? { lines: [] })]));
  await openApp();
  await press('홈', 'tab');
  await press('광고주로 시작하기');
  await press('사업자등록증을 사진으로 찍어 주세요');
  await press('사업자 정보 확인');
  await sees('국세청 등록정보와 일치합니다.');
  await press(/약정을 확인했습니다/, 'checkbox');
  await press('다음');
  await sees('광고주 등록을 완료하였습니다');

  // The second photo replaces the first, which leaves the menu board as the one picture to choose.
  gallery.pictures = [{ uri: 'file:///menu.png', mimeType: 'image/png' }];
  disk.set('file:///menu.png', new Blob([new Uint8Array(boardPhoto('diner') ?? [])], { type: 'image/png' }));
  await press(/갤러리에서 메뉴판 사진 선택/);
  await press('AI 분석 시작');
  await press('판매 유형 바꾸기');
  await sees('종목 분식');
});
