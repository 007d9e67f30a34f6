import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { keyboardHeightState } from '@/core/atoms/settings';
import { readAtom } from '@/core/atoms/store';
import { measured, openApp, press, raiseKeyboard, startApp } from './phone';

/** What the parts around a field look like now, each of which is told that it is so high. */
async function partsAround(field: string, height: number) {
  // Of two alike the last one is that of the page in front.
  const found = await screen.findAllByLabelText(field);
  const around: typeof found = [];
  for (let part = found.at(-1)?.parent; part; part = part.parent) around.push(part);
  for (const part of around) if (part.props.onLayout) await fireEvent(part, 'layout', measured(360, height));
  return () => around.map(({ props }) => StyleSheet.flatten(props.style)?.paddingBottom);
}

test("a page that leaves room for the phone's own bar stands on the keyboard without a gap, and so does the next one", async () => {
  await startApp();
  const roomBelow = await partsAround('휴대폰 번호', 740);
  const lowerKeyboard = await raiseKeyboard();
  // Of the 300 that it covers, 48 are those of the bar.
  expect(roomBelow()).toContain(252);

  // The next page begins with a field of its own: the keyboard stays, and the phone doesn't tell of it again.
  await press('비밀번호 재설정', 'link');
  const nextRoomBelow = await partsAround('휴대폰 번호', 740);
  expect(nextRoomBelow()).toContain(252);
  await lowerKeyboard();
  expect(nextRoomBelow()).not.toContain(252);
});

test('a keyboard that was up when the phone closed the window takes no room from the next one', async () => {
  await startApp();
  await raiseKeyboard();
  await screen.unmount();
  await startApp();
  const roomBelow = await partsAround('휴대폰 번호', 740);
  expect(roomBelow()).not.toContain(252);
  expect(readAtom(keyboardHeightState)).toBe(0);
});

test('the keyboard takes its room from the page of a tab, so that the search stays in sight', async () => {
  await openApp();
  await press('동네, 지역소통', 'tab');
  const roomBelow = await partsAround('공개된 지역 소식 검색', 604);
  const lowerKeyboard = await raiseKeyboard();
  // The page ends above the bar of tabs, at 636. The keyboard begins at 440.
  expect(roomBelow()).toContain(196);
  await lowerKeyboard();
  expect(roomBelow()).not.toContain(196);
});

test('the last fields of a new advertiser stand above the keyboard, too, and a sheet brings it up for its own', async () => {
  await startApp();
  await press('홈', 'tab');
  await press('광고주로 시작하기');
  await press('명함 없이 광고주 등록 시작');
  await press('사업자등록증 선택');
  const roomBelow = await partsAround('사업자등록번호', 740);
  const lowerKeyboard = await raiseKeyboard();
  expect(roomBelow()).toContain(252);
  await lowerKeyboard();

  // What a field asks for while its window opens, Android doesn't hear: another one asks again.
  await press(/^상호명/);
  const deafField = await screen.findByLabelText('상호 수정');
  await waitFor(() => expect(screen.getByLabelText('상호 수정')).not.toBe(deafField));
});
