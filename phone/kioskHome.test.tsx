/*
 * Opens a saved board, corrects one price and saves it as a new record, then goes by way of the
 * saved menus to an event.
 */
import { act } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { kioskRecordsOf } from '../sandbox/records/kioskRecords.ts';
import { openApp, press, sandbox, sees, write } from './phone';

const ADVERTISER = '01010000003';

test('a merchant corrects an earlier board, and takes the menu of their kiosk into an event', async () => {
  await openApp(ADVERTISER);
  await press('광고주 모드', 'tab');
  await press('새 주문판 만들기');
  await sees('키오스크가 준비됐어요');
  await press('저장한 주문판 보기');
  await press(/^정자동빵집 · 6개/);
  await write('메뉴 1 가격', '3300');
  await press('수정본을 새 기록으로 저장');
  await sees(/^수정본을 새 검수 기록으로 저장했어요/);
  // The corrected board is expected first in the list and still pending. Each empty object matches
  // whatever item stands there, but together they hold the count at six.
  expect(kioskRecordsOf(sandbox.db, 1003)[0]).toMatchObject({
    status: 'pending',
    kiosk: { menuItems: [{ name: '소금빵', unitPrice: 3300 }, {}, {}, {}, {}, {}] },
  });

  // The tool, and the row that it unfolds.
  await press('저장된 메뉴·사진 검수 이어가기');
  await press('저장된 메뉴·사진 검수 이어가기');
  await sees('우리 가게 주문판');
  await act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
  await press('이벤트 등록');
  await sees('1단계 진행 중');
});
