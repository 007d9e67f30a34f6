/*
 * Feeds invented businesses to classifyIndustryWeighted and checks which industry is recommended,
 * which candidates follow it, how the evidence is weighted and what the owner reads about it.
 */
import { buildIndustrySummary, classifyIndustryWeighted, type IndustryEvidenceInput } from './classifyIndustry';

/**
 * The address line has to be dropped before reading, so that a word in a street name speaks for no
 * trade.
 */
const CERTIFICATE = '사업자등록증\n상호: 하늘\n분당세무서장\n사업장 소재지: 경기도 성남시 분당구 문화로 12 정자빌딩';

// Each list holds the first expected candidates, the recommended one in front. In the tie, 아메리카노
// and 라멘 get 0.5 each; the stable sort then keeps the order of INDUSTRY_KEYS, and western_food
// fills the third place as an industry like cafe.
test.each<[string, IndustryEvidenceInput, string[]]>([
  ['one coffee', { menuNames: ['아메리카노'] }, ['cafe', 'western_food', 'japanese_food']],
  ['two kitchens tie', { menuNames: ['아메리카노', '라멘'] }, ['cafe', 'japanese_food', 'western_food']],
  ['a wide registration', { bizRegItem: '정보통신' }, ['it_service', 'incentive', 'saas']],
  ['one name', { storeName: '한식당' }, ['korean_food', 'snack_food', 'japanese_food']],
  [
    'a hair salon that serves coffee',
    { menuNames: ['커트', '펌', '염색', '커피'], storeName: '마리 헤어' },
    ['beauty', 'cafe', 'medical'],
  ],
  ['a bakery with a coffee machine', { storeName: '정자빵집', menuNames: ['식빵', '라떼'] }, ['bakery', 'cafe']],
  ['족발 and drinks', { menuNames: ['족발', '콜라', '사이다', '공기밥'] }, ['korean_food']],
  ['a certificate', { businessCardText: CERTIFICATE, bizRegType: '음식점업', bizRegItem: '분식' }, ['snack_food']],
  ['plans alone', { menuNames: ['베이직', '스탠다드', '프리미엄'] }, ['saas']],
  ['a shop called after a flower', { storeName: '수선화', menuNames: ['잔치국수', '비빔국수'] }, ['korean_food']],
  ['a workshop that bakes', { storeName: '손끝공방', menuNames: ['딸기케이크'] }, ['bakery']],
  ['a workshop of leather', { storeName: '손끝공방', menuNames: ['가죽 카드지갑'] }, ['culture', 'fashion']],
  ['a shop called after another one', { storeName: '장미', menuNames: ['점심 특선'] }, ['restaurant']],
  ['a shop called after a mountain', { storeName: '수리산', menuNames: ['한상'] }, ['restaurant']],
  ['sizes of a meal', { storeName: '하늘', menuNames: ['오늘의 메뉴', '베이직', '프리미엄'] }, ['restaurant']],
  ['a florist with a coffee machine', { storeName: '장미', menuNames: ['꽃다발', '커피'] }, ['florist', 'cafe']],
  ['sizes of a dish', { menuNames: ['모둠회', '스탠다드', '프리미엄'] }, ['korean_food']],
])('%s tells the trade, and three can be chosen', (_, input, first) => {
  const { recommended, candidates } = classifyIndustryWeighted(input);
  const keys = candidates.map(({ key }) => key);
  expect(recommended?.key).toBe(first[0]);
  // Only the listed beginning is compared, since the remaining places are filled with similar or
  // usual industries.
  expect(keys.slice(0, first.length)).toEqual(first);
  expect(new Set(keys).size).toBe(3);
});

// Plan names count as software only when the whole list consists of them: 얼큰이 beside 베이직 and 프리미엄
// turns these into sizes.
test.each<IndustryEvidenceInput>([
  {},
  { storeName: '할매집', menuNames: ['얼큰이', '가족 패키지', '포인트 적립'] },
  { businessCardText: CERTIFICATE },
  { storeName: '수선화', menuNames: ['얼큰이', '베이직', '프리미엄'] },
])('no evidence is no recommendation: %j', (input) => {
  const { recommended, candidates } = classifyIndustryWeighted(input);
  // The owner still gets three usual industries to choose from.
  expect([recommended, candidates.length]).toEqual([null, 3]);
});

test('shares the weight among the evidence at hand', () => {
  const { evidenceUsed, hasBizReg, recommended } = classifyIndustryWeighted({
    menuBoardText: '김치찌개 8,000원 / 제육볶음 9,000원 / 공기밥 1,000원',
    menuNames: ['김치찌개'],
  });
  expect(evidenceUsed.map(({ label }) => label)).toEqual(['메뉴판·가격표', '메뉴명']);
  // Menu board and menu names have a trust of 0.85 and 0.45, together 1.3, so the board weighs
  // about 0.65.
  expect(evidenceUsed[0]?.weight).toBeCloseTo(0.85 / 1.3);
  expect(hasBizReg).toBe(false);
  // Confidence is 0.3 plus the score, capped at 0.98, which any score from 0.68 up reaches.
  expect(recommended).toMatchObject({ key: 'korean_food', confidence: 0.98 });
});

// Registered entries are quoted in place of the evidence labels.
test.each([
  [{ bizRegType: '서비스업', bizRegItem: '미용' }, '업태 서비스업 · 종목 미용\n\n미용·헤어 서비스 업체입니다.'],
  [{ menuNames: ['라멘'] }, '올려주신 메뉴명을 바탕으로 AI가 분류했습니다.\n\n일식 전문 매장입니다.'],
  [{}, '업종을 확인해 주세요.'],
])('tells the owner what an industry rests on: %j', (input, expected) => {
  expect(buildIndustrySummary(classifyIndustryWeighted(input))).toBe(expected);
});
