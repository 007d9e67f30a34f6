/*
 * Registers an advertiser by hand, with the place found through an address search on the map. The
 * business name typed on the way must turn up again in the first event.
 */
import { openApp, press, sees, write } from './phone';

test('a newcomer to the market becomes an advertiser without a card', async () => {
  await openApp();
  await press('보상마켓', 'tab');
  await press('새 이벤트 등록');
  await press('광고주 등록하기');
  await press('모두 동의', 'checkbox');
  await press('다음');
  await write('상호명 혹은 광고 주체', '하늘분식');
  await press('지도에서 위치 선택하기');
  await press('주소 검색');
  await write('주소', '정자일로 140');
  await press('주소 찾기');
  await press(/정자일로 140/);
  await sees(/정자일로 140/);
  await press('이 위치로 설정');
  await press('다음');
  await press('광고주 등록');
  await press('이벤트 등록하기');
  await sees('하늘분식');
});
