/*
 * Walks a candidate from the official tab through registration and on to step five of nine. The
 * shared form is read twice along the way: once after registering, for name, symbol and place, and
 * once after the strategy is accepted, for the title.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { readForm } from '@/eventForm/formFields';
import { studio } from '@/platform/pictureEncoder.memory';
import { gallery } from '@/platform/pictures.memory';
import { openApp, press, sees, write } from './phone';

test('a candidate says who they are, takes a photo of their symbol, and decides what the promotion says', async () => {
  await openApp();
  await press('동네, 지역소통', 'tab');
  await press('공식 정보', 'tab');
  await press(/^선거판/);
  await press('선거홍보 등록');
  await write('후보자 이름', '한누림');
  await press('내 위치 가져오기');
  // The address arrives some time after the press, so the test waits for it before going on. The
  // coordinate checked below belongs to this place.
  await waitFor(() => screen.getByDisplayValue(/성남시/));
  await write('소속 정당', '무소속');
  await press('다음');

  const size = { width: 800, height: 600 };
  gallery.pictures = [{ uri: 'file:///symbol.jpg', ...size }];
  // The encoder's twin must report the same 800 by 600 that the gallery entry claims.
  studio.measured = size;
  await press('후보자 심볼 업로드');
  await press('카메라');
  await sees('후보자 등록 완료');
  await sees(/^1\/9 선거홍보/);
  // The name is typed once and expected in both fields.
  expect(readForm()).toMatchObject({ businessName: '한누림', host: '한누림', logo: expect.stringMatching(/^file:/) });
  expect(readForm().coordinate).toMatchObject({ latitude: 37.3661 });

  await press('카테고리, 카테고리를 선택해주세요.');
  await press('핵심 공약 안내', 'radio');
  await press('선택 완료');
  await press('내 동네 변경');
  await press('경기도 수원시');
  await press('영통동');
  await sees('경기도 수원시 영통동');
  await press('다음');
  await press('한누림, 이웃의 말부터 듣습니다');
  await press('다음');
  await sees(/^선관위 자료에서 찾지 못해/);
  await press('AI 초안을 읽고 확인했어요', 'checkbox');
  await press('다음');
  await press(/^AI 홍보 전략 초안/);
  await press(/^안 B/, 'radio');
  await press('이 전략으로 진행', 'checkbox');
  await press('다음');
  await sees('5/9 대표 이미지');
  // The title is the suggestion pressed earlier, taken over word for word.
  expect(readForm()).toMatchObject({ title: '한누림, 이웃의 말부터 듣습니다', isExceptProduct: false });
});
