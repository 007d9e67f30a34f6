import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { MEMBER, measured, openApp, press, raiseKeyboard, sees, startApp } from './phone';

test('a member reads of a gathering in the neighbourhood, and begins news of their own', async () => {
  await openApp(MEMBER);
  await press('지역소통', 'tab');
  await sees('우리 동네의 새로운 발견');
  await press('공식 정보', 'tab');
  await sees('NEC 공식 당선 결과');
  await press('생활·행사', 'tab');
  await press(/^수요일 저녁, 함께 읽는 모임/);
  await sees('이달의 책은 단편소설집');
  await press('뒤로 가기');
  await press('소식 등록');
  await sees('어떻게 시작할까요?');
});

test('the keyboard takes its room from the page of a tab, so that the search stays in sight', async () => {
  await startApp();
  await press('지역소통', 'tab');
  const found = await screen.findByLabelText('공개된 지역 소식 검색');
  const around: (typeof found)[] = [];
  for (let part = found.parent; part; part = part.parent) around.push(part);
  for (const part of around) if (part.props.onLayout) await fireEvent(part, 'layout', measured(360, 680));
  const lowerKeyboard = await raiseKeyboard();
  const room = () => around.map((part) => StyleSheet.flatten(part.props.style)?.paddingBottom);
  expect(room()).toContain(240);
  await lowerKeyboard();
  expect(room()).not.toContain(240);
});
