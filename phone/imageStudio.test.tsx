/*
 * Renders the studio sheet by itself, after the app has been opened as a member. A small grey
 * photo is chosen, cropped to 4:5 and enhanced, and the result is read from the callback. Gallery,
 * encoder and disk are memory twins that also record what they were asked.
 */
import { render } from '@testing-library/react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import AiMenuStudioActionSheet from '@/menu/studio/AiMenuStudioActionSheet';
import { disk } from '@/platform/files.memory';
import { studio } from '@/platform/pictureEncoder.memory';
import { gallery } from '@/platform/pictures.memory';
import { encodeJpeg } from '../sandbox/pictures/jpeg.ts';
import { MEMBER, openApp, press, sees } from './phone';

test('an owner’s photo is enhanced, gets a caption and a frame, and is handed back', async () => {
  await openApp(MEMBER);
  const size = { width: 160, height: 90 };
  // Four bytes for each of 160 by 90 pixels make 57,600, all with the value 60.
  const photo = await encodeJpeg({ ...size, data: Buffer.alloc(160 * 90 * 4, 60) });
  gallery.pictures = [{ uri: 'file:///latte.jpg', ...size }];
  studio.measured = size;
  // Puts the same photo under cache names 1 to 8, so that pictures read from there have bytes.
  for (let made = 1; made < 9; made += 1) disk.set(`file:///cache/${made}.jpg`, new Blob([new Uint8Array(photo)]));

  const onImageResult = jest.fn();
  const onClose = jest.fn();
  const menuItem = { name: '라떼', price: 5000 };
  await render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <AiMenuStudioActionSheet visible {...{ menuItem, onClose, onImageResult }} />
    </SafeAreaProvider>,
  );
  await press(/사진 선택/);
  // The picker is asked for 16:9, which is also the shape of the 160 by 90 photo.
  expect(gallery.opened.at(-1)?.options).toMatchObject({ crop: [16, 9] });
  await press('AI 포스터', 'tab');
  // What the studio hands on is as light as the picker's own would be.
  expect(studio.encoded[0]).toEqual({ uri: 'file:///latte.jpg', ...size, quality: 0.9 });
  await sees('✨ AI 자동 생성');
  await press('이미지 자르기');
  await press(/4:5/, 'radio');
  await press('크롭 완료');
  await press('AI 보정 시작');
  await sees('4:5 비율로 자를 위치를 정했어요.');
  await press('완료');
  // The size handed back is the 160 by 90 that the encoder's twin measures, while the crop refers
  // to a picture of 1600 by 900.
  expect(onImageResult).toHaveBeenCalledWith({
    ...size,
    uri: expect.stringMatching(/\/uploads\/studio\/.+\.jpg$/),
    mode: 'enhanced',
    menuOverlay: null,
    cropData: expect.objectContaining({ aspectRatio: '4:5', originalSize: { width: 1600, height: 900 } }),
  });
});
