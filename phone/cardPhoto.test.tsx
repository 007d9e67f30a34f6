/*
 * Holds back the measuring of a card photo, so that the reading screen has to appear before it is
 * done. The test then goes back, starts without a card, and lets the measuring end late.
 */
import { act } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { wait } from '@/core/wait';
import { pictureEncoder } from '@/platform/pictureEncoder.memory';
import { gallery } from '@/platform/pictures.memory';
import { openApp, press, sees } from './phone';

test('a photo of a card is being read from the moment it is chosen, and takes nobody away who went on without it', async () => {
  gallery.pictures = [{ uri: 'file:///50-megapixels.jpg', mimeType: 'image/jpeg' }];
  // Carries the promise's resolve outside, which lets the test choose when measuring ends.
  let endDrawing = () => {};
  const drawing = new Promise<void>((resolve) => {
    endDrawing = resolve;
  });
  jest.spyOn(pictureEncoder, 'measure').mockReturnValue(drawing.then(() => ({ width: 8160, height: 6120 })));
  await openApp();
  await press('홈', 'tab');
  await press('광고주로 시작하기');
  await press('저장된 명함 사진 선택');
  await sees('퀼로라 AI가 정보를 읽고 있습니다');
  await act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
  await press('명함 없이 광고주 등록 시작');
  await sees(/^필수 \d개 남음/);
  await act(async () => endDrawing());
  // Two seconds give the late result time to change the page; checking at once could pass too
  // early.
  await act(() => wait(2000));
  await sees(/^필수 \d개 남음/);
});
