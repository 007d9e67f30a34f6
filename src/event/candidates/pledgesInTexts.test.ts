/*
 * Checks how a withdrawn pledge is found in a text, and how a text is then rewritten or shortened.
 * The search is tried on single texts, where an empty result means that nothing withdrawn is left.
 * The rewriting builds on that search and is tried on whole introductions and lists.
 */
import { followPledgesIn, withdrawnPledgeIn } from './pledgesInTexts';

const LIGHTS = '정자일로 보행등 200개 설치';
const LIBRARY = '정자도서관 착공';
const WALK = '탄천 산책로 야간 조명 200곳 설치';
const LATE = '성남시 도서관 밤 10시까지 연장';
const BUS = '경기도 성남시 순환버스 도입';
const CANDIDATE = { candidateName: '류다솜', region: '경기도 성남시' };

// In a paraphrase two words without figures decide, so the pledge with 300 lamps covers the one
// with 200. A quoted pledge needs its figures too, so there 300 doesn't cover 200.
test.each([
  // Quoted, in other words, and with other figures.
  [`「${LIGHTS}」에 대한 계획입니다.`, [LIGHTS], [LIBRARY], LIGHTS],
  ['정자일로에 보행등을 놓겠습니다.', [LIGHTS], [LIBRARY], LIGHTS],
  ['정자일로에 보행등을 놓겠습니다.', [LIGHTS], ['2027. 3. 1.까지 정자일로 보행등 300개'], ''],
  [`「${LIGHTS}」에 대한 계획입니다.`, [LIGHTS], ['정자일로 보행등 300개 설치'], LIGHTS],
  ['산책로가 어둡지 않게 탄천에 조명을 꼭 켜겠습니다.', [WALK], [LIBRARY], WALK],
  // What only shares a word with the pledge.
  ['정자일로에서 만나요.', [LIGHTS], [LIBRARY], ''],
  ['전 마을버스 노선 조정위원', ['성남시 마을버스 증편'], [LIBRARY], ''],
  // A pledge that stays is about the same thing.
  ['성남시 도서관을 밤 10시까지 연장합니다.', [LATE], ['어린이 도서관 신축'], LATE],
  [LATE, [LATE], ['어린이 도서관 신축'], LATE],
  ['어린이 도서관 신축', ['어린이 도서관 신축'], ['어린이 도서관 야간 개방'], '어린이 도서관 신축'],
  ['어린이 도서관 신축', ['어린이 도서관 신축'], ['정자동 어린이 전용 도서관 신축'], ''],
  ['소아과(야간) 진료', ['소아과(야간) 진료'], ['소아과(야간) 진료 확대'], ''],
  // Who the candidate is, and where.
  ['성남시를 성남시답게, 류다솜', ['성남시 순환버스'], [], ''],
  ['순환버스부터 시작합니다', ['성남시 순환버스'], [], '성남시 순환버스'],
])('"%s", once %j has become %j, still promises "%s"', (text, former, now, left) =>
  expect(withdrawnPledgeIn(text, former, now, CANDIDATE)).toBe(left),
);

// One pledge is gone in the first three rows: the first new one takes its place, and without a new
// one its sentence goes. In the last row it stays, so the text comes back unchanged.
test.each([
  [[LIBRARY], `성남시 후보입니다. ${LIBRARY}을 약속합니다. 물어봐 주세요.`],
  [[], '성남시 후보입니다. 물어봐 주세요.'],
  [[LIBRARY, '소아과 야간 진료'], `성남시 후보입니다. ${LIBRARY}을 약속합니다. 물어봐 주세요.`],
  [[LIBRARY, LIGHTS], `성남시 후보입니다. ${LIGHTS}를 약속합니다. 물어봐 주세요.`],
])('with the pledges %j the introduction reads "%s"', (now, text) => {
  const written = `성남시 후보입니다. ${LIGHTS}를 약속합니다. 물어봐 주세요.`;
  expect(followPledgesIn(written, [LIGHTS], now, CANDIDATE)).toBe(text);
});

// The blank line stays, since a line is dropped only if it had text and lost all its sentences.
test('of a list only the lines go that are no longer promised', () =>
  expect(followPledgesIn(`핵심 공약\n• ${LIGHTS}\n\n• ${LIBRARY}`, [LIGHTS, LIBRARY], [LIBRARY], CANDIDATE)).toBe(
    `핵심 공약\n\n• ${LIBRARY}`,
  ));

test('a pledge that names the place takes nothing along that only says who the candidate is', () => {
  // Holds both words of the region, which the pledge names too; they don't count as words of the
  // pledge.
  const who = '경기도 성남시에서 살아온 류다솜 후보입니다.';
  expect(followPledgesIn(`${who} 「${BUS}」을 준비했습니다.`, [BUS], [], CANDIDATE)).toBe(who);
});
