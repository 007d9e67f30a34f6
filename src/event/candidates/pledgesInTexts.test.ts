import { followPledgesIn, withdrawnPledgeIn } from './pledgesInTexts';

const LIGHTS = '정자일로 보행등 200개 설치';
const LIBRARY = '정자도서관 착공';

test.each([
  [`「${LIGHTS}」에 대한 계획입니다.`, [LIBRARY], LIGHTS],
  ['정자일로에 보행등을 놓겠습니다.', [LIBRARY], LIGHTS],
  ['정자일로에 보행등을 놓겠습니다.', ['2027. 3. 1.까지 정자일로 보행등 300개'], ''],
  ['정자일로에서 만나요.', [LIBRARY], ''],
])('"%s" beside the pledges %j still promises "%s"', (text, now, left) =>
  expect(withdrawnPledgeIn(text, [LIGHTS], now)).toBe(left),
);

test.each([
  [[LIBRARY], `성남시 후보입니다. ${LIBRARY}을 약속합니다. 물어봐 주세요.`],
  [[], '성남시 후보입니다. 물어봐 주세요.'],
  [[LIBRARY, '소아과 야간 진료'], `성남시 후보입니다. ${LIBRARY}을 약속합니다. 물어봐 주세요.`],
  [[LIBRARY, LIGHTS], `성남시 후보입니다. ${LIGHTS}를 약속합니다. 물어봐 주세요.`],
])('with the pledges %j the introduction reads "%s"', (now, text) => {
  const written = `성남시 후보입니다. ${LIGHTS}를 약속합니다. 물어봐 주세요.`;
  expect(followPledgesIn(written, [LIGHTS], now)).toBe(text);
});

test('of a list only the lines go that are no longer promised', () =>
  expect(followPledgesIn(`핵심 공약\n• ${LIGHTS}\n\n• ${LIBRARY}`, [LIGHTS, LIBRARY], [LIBRARY])).toBe(
    `핵심 공약\n\n• ${LIBRARY}`,
  ));
