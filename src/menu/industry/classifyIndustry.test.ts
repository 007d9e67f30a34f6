import { buildIndustrySummary, classifyIndustryWeighted, type IndustryEvidenceInput } from './classifyIndustry';

const keysOf = (input: IndustryEvidenceInput) => classifyIndustryWeighted(input).candidates.map(({ key }) => key);

test.each<[string, IndustryEvidenceInput, string[]]>([
  ['nothing is known', {}, ['saas', 'korean_food', 'japanese_food']],
  ['one coffee', { menuNames: ['아메리카노'] }, ['cafe', 'western_food', 'japanese_food']],
  ['two kitchens tie', { menuNames: ['아메리카노', '라멘'] }, ['cafe', 'japanese_food', 'korean_food']],
  ['a wide registration', { bizRegItem: '정보통신' }, ['saas', 'it_service', 'ai_platform']],
  ['the next usual one is offered already', { storeName: '한식당' }, ['korean_food']],
  ['a menu word for steak holds tea', { menuNames: ['steak'] }, ['cafe', 'western_food', 'japanese_food']],
  [
    'a hair salon',
    { menuNames: ['커트', '펌', '염색'], storeName: '마리 헤어' },
    ['beauty', 'korean_food', 'japanese_food'],
  ],
])('offers industries when %s', (_, input, expected) => {
  expect(keysOf(input)).toEqual(expected);
});

test('shares the weight among the evidence at hand', () => {
  const { evidenceUsed, sourceWeights, hasBizReg, recommended } = classifyIndustryWeighted({
    menuBoardText: '김치찌개 8,000원 / 제육볶음 9,000원 / 공기밥 1,000원',
    menuNames: ['김치찌개'],
  });
  expect(evidenceUsed.map(({ label }) => label)).toEqual(['메뉴판·가격표', '메뉴명']);
  expect(sourceWeights.menuBoard).toBeCloseTo(0.85 / 1.3);
  expect(sourceWeights.userMenu).toBeCloseTo(0.45 / 1.3);
  expect(hasBizReg).toBe(false);
  expect(recommended).toMatchObject({ key: 'korean_food', confidence: 0.98 });
});

test('answers the same when asked again', () => {
  const input = { bizRegType: '음식점', bizRegItem: '커피', menuNames: ['라떼', '라떼', '케이크'] };
  expect(classifyIndustryWeighted(input)).toEqual(classifyIndustryWeighted(input));
});

test.each([
  [{ bizRegType: '서비스업', bizRegItem: '미용' }, '업태 서비스업 · 종목 미용\n\n미용·헤어 서비스 업체입니다.'],
  [{ bizRegItem: '정보통신' }, '종목 정보통신\n\n소프트웨어 서비스 업체입니다.'],
  [{ menuNames: ['라멘'] }, '올려주신 메뉴명을 바탕으로 AI가 분류했습니다.\n\n일식 전문 매장입니다.'],
  [{}, '입력하신 정보를 바탕으로 AI가 분류했습니다.\n\n소프트웨어 서비스 업체입니다.'],
])('tells the owner what an industry rests on: %j', (input, expected) => {
  expect(buildIndustrySummary(classifyIndustryWeighted(input))).toBe(expected);
});
