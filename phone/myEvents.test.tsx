/*
 * Reads the reason on a returned event, then searches the approved ones for another and changes
 * its title.
 */
import { act } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { navigateRoot } from '@/ui/navigation/rootNavigation';
import { openApp, press, sees, write } from './phone';

const ADVERTISER = '01010000003';

test('an advertiser reads why an event was sent back, and changes the title of another', async () => {
  await openApp(ADVERTISER);
  await act(async () => void navigateRoot('MyRewardMarketList'));
  await sees('6건');
  await press('수정 요청·반려', 'tab');
  await sees(/배송 지역이 소개 글에 없습니다/);
  await press('승인', 'tab');
  await press('검색');
  await write('내 이벤트 제목 검색', '케이크');
  await sees('1건');
  await press(/케이크.*기록:/);
  await press('수정하기');
  await press('이벤트 제목 수정');
  await write('이벤트 제목', '주말 케이크 잔치');
  await press('확인');
  // Going back with an unsaved title brings up a question. Choosing to continue must keep the
  // edit, since it is submitted right afterwards.
  await act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
  await press('계속 수정');
  await press('이벤트 수정완료');
  await press('예');
  // The changed event has to be approved again before customers see it.
  await sees(/승인될 때까지 손님에게 보이지 않습니다/);
});
