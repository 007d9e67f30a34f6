import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { measured, openApp, press, raiseKeyboard, startApp } from './phone';

/** What the parts around a field look like now, each of which is told that it is so high. */
async function partsAround(field: string, height: number) {
  const found = await screen.findByLabelText(field);
  const around: (typeof found)[] = [];
  for (let part = found.parent; part; part = part.parent) around.push(part);
  for (const part of around) if (part.props.onLayout) await fireEvent(part, 'layout', measured(360, height));
  return (side: 'height' | 'paddingBottom') => around.map(({ props }) => StyleSheet.flatten(props.style)?.[side]);
}

test("a page that leaves room for the phone's own bar stands on the keyboard without a gap", async () => {
  await startApp();
  const look = await partsAround('휴대폰 번호', 740);
  await raiseKeyboard();
  // Its last 48 are those of the bar, which the keyboard covers.
  expect(look('height')).toContain(440 + 48);
});

test('the keyboard takes its room from the page of a tab, so that the search stays in sight', async () => {
  await openApp();
  await press('지역소통', 'tab');
  const look = await partsAround('공개된 지역 소식 검색', 604);
  const lowerKeyboard = await raiseKeyboard();
  // The page ends above the bar of tabs, at 636. The keyboard begins at 440.
  expect(look('paddingBottom')).toContain(196);
  await lowerKeyboard();
  expect(look('paddingBottom')).not.toContain(196);
});
