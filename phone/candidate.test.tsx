import { studio } from '@/platform/pictureEncoder.memory';
import { gallery } from '@/platform/pictures.memory';
import { readForm } from '@/registration/form/formFields';
import { openApp, press, sees, write } from './phone';

test('a candidate says who they are, takes a photo of their symbol, and begins the promotion', async () => {
  await openApp();
  await press('지역소통', 'tab');
  await press('공식 정보', 'tab');
  await press(/^선거판/);
  await press('선거홍보 등록');
  await write('후보자 이름', '한누림');
  await press('내 위치 가져오기');
  await write('소속 정당', '무소속');
  await press('다음');

  const size = { width: 800, height: 600 };
  gallery.pictures = [{ uri: 'file:///symbol.jpg', ...size }];
  studio.measured = size;
  await press('후보자 심볼 업로드');
  await press('카메라');
  await sees('후보자 등록 완료');
  await sees(/^1\/9 선거홍보/);
  expect(readForm()).toMatchObject({ businessName: '한누림', host: '무소속', logo: expect.stringMatching(/^file:/) });
  expect(readForm().coordinate).toMatchObject({ latitude: 37.3661 });
});
