import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import { extractEntities } from './capture';
import { asPrice } from './prompts';

const EMPTY = readForm();

function tell(sentences: string[], known: Partial<RegistrationForm> = {}): RegistrationForm {
  const form = { ...EMPTY, ...known };
  for (const sentence of sentences) Object.assign(form, extractEntities(sentence, form).form);
  return form;
}

test('a price that comes after its discount is reduced by it, and the one of the kiosk stays', () => {
  const discounted = { ...EMPTY, salePercent: '15' };
  expect(extractEntities('10000원', discounted).form).toEqual({ originPrice: '10000', salePrice: '8500' });
  const chosen = { ...discounted, kioskConfirmedRegularPrice: 3000, originPrice: '3000' };
  expect(extractEntities('10000원', chosen).form).toEqual({ originPrice: '3000', salePrice: '2550' });
  const bread = { ...EMPTY, kioskConfirmedRegularPrice: 4800, originPrice: '4800' };
  expect(extractEntities('2400원이요', bread).form).toMatchObject({ originPrice: '4800', salePrice: '2400' });
  expect(extractEntities('4500원짜리를 3000원에 드려요', bread).form).toMatchObject({ salePrice: '3000' });
});

/** The price before, and what is paid. */
const prices = (sentence: string, known: number | null) => {
  const { originPrice, salePrice } = extractEntities(sentence, {
    ...EMPTY,
    originPrice: known ? String(known) : '',
  }).form;
  return [originPrice, salePrice].map((price) => Number(price) || null);
};

test.each<[known: number | null, sentence: string, before: number | null, paid: number | null]>([
  [10_000, '30% 할인, 7,000원', 10_000, 7000],
  [10_000, '30% 할인 7,000원', 10_000, 7000],
  [10_000, '30% 할인해서 7,000원에 드려요', 10_000, 7000],
  [10_000, '할인은 20%고 가격은 12,000원', 12_000, 9600],
  // Nobody can say which of the two is meant.
  [10_000, '30% 할인해서 6,000원에 드려요', null, null],
  [3000, '반값인 1,500원', 3000, 1500],
  [null, '반값인 1,500원', 3000, 1500],
  [null, '20% 할인해서 8,000원', 10_000, 8000],
  [null, '30% 할인, 7,000원', null, null],
  [null, '10,000원 → 8,000원', 10_000, 8000],
  [null, '3,000원짜리를 2,500원에', 3000, 2500],
  [null, '15,000원짜리 케이크를 12,000원에', 15_000, 12_000],
  [null, '5000원에서 3000원으로 내려요', 5000, 3000],
  [null, '정가 3,000원, 지금은 2,000원', 3000, 2000],
  [3000, '3,000원에서 3,500원으로 올려요', 3500, 3500],
  [null, '소금빵 3,000원, 라떼 2,500원', 3000, 3000],
  [null, '삼천원 하는 거 이천원에 팝니다', 3000, 2000],
  [null, '원래 3천원 받던 소금빵 2천원에 줄게요', 3000, 2000],
  [null, '2천원이요, 원래는 3천원이에요', 3000, 2000],
  [null, '소금빵 2천원에 팝니다 원래 3천원이에요', 3000, 2000],
  [null, '만삼천원, 행사 기간엔 만천원이에요', 13_000, 11_000],
  [null, '파스타 만오천원, 두 개 시키면 하나는 반값', 15_000, 15_000],
  [3000, '두 개 사면 30% 할인', null, null],
])('at %s won, "%s" means %s won before and %s won now', (known, sentence, before, paid) =>
  expect(prices(sentence, known)).toEqual([before, paid]),
);

test.each([
  ['네 소금빵 2천원이요', '3000', '2000'],
  ['아니 2천5백원이요', '3000', '2500'],
  ['정가가 4천원이에요', '4000', '2000'],
  ['3천5백원이에요', '3500', '2000'],
])('after "3천원인데 2천원에", "%s" means %s won before and %s won now', (sentence, originPrice, salePrice) =>
  expect(tell(['소금빵 3천원인데 2천원에 줄라고요', sentence])).toMatchObject({ originPrice, salePrice }),
);

const SALTED = { ...EMPTY, productName: '소금빵', originPrice: '5000', salePrice: '5000' };

test.each<[string, Partial<RegistrationForm>]>([
  ['소금빵 공짜로 드려요', { salePercent: '100', salePrice: '0' }],
  ['소금빵은 공짜예요', { salePercent: '100', salePrice: '0' }],
  ['소금빵 사면 커피 공짜로 드려요', { copywrite: '소금빵 사면 커피 공짜로 드려요' }],
  ['학생은 소금빵 무료예요', { copywrite: '학생은 소금빵 무료' }],
  ['두 개 사면 반액', { copywrite: '두 개 사면 반액' }],
  ['500원만 빼줄게요', { salePercent: '10', salePrice: '4500' }],
  ['반값은 너무 싸요', {}],
  ['주차 무료예요', { copywrite: '주차 무료' }],
  ['반액이에요', { salePercent: '50', salePrice: '2500' }],
  ['100% 우리밀 소금빵 20% 할인이요', { salePercent: '20', salePrice: '4000' }],
])('of 소금빵 for 5,000 won, "%s" says %j', (sentence, offer) => {
  const { copywrite, salePercent, salePrice } = tell([sentence], SALTED);
  expect({ copywrite, salePercent, salePrice }).toEqual({
    copywrite: '',
    salePercent: '',
    salePrice: '5000',
    ...offer,
  });
});

test('what seemed to be a gift is free once it turns out to be what is sold', () => {
  expect(tell(['소금빵 공짜로 드려요'])).toMatchObject({ copywrite: '소금빵 공짜로 드려요', salePercent: '' });
  const named = tell(['소금빵 공짜로 드려요', '상품은 소금빵이에요', '3천원이요']);
  expect(named).toMatchObject({ copywrite: '', salePercent: '100', originPrice: '3000', salePrice: '0' });
});

test('a dish and a discount are put right in a word', () => {
  const sold = ['크루아상 4천원이요', '20% 할인해요', '아니 10%요', '아니 소금빵이요'];
  expect(tell(sold)).toMatchObject({ productName: '소금빵', originPrice: '4000', salePrice: '3600' });
  expect(tell([...sold, '빵집이에요']).productName).toBe('소금빵');
  expect(tell([...sold, '떡볶이요']).productName).toBe('떡볶이');
  expect(tell([...sold, '라떼도요']).productName).toBe('소금빵');
});

test.each([
  ['두 마리에 2만5천원이요', '2만5천원'],
  ['점심에 8천원', '8천원'],
  ['5000이요', '5000원이요'],
  ['사천오백이요', '사천오백원이요'],
  ['3만원 이상 사시면 2천원 할인이요', '3만원 이상 사시면 2천원 할인이요'],
])('asked for the price, "%s" means "%s"', (answer, price) => expect(asPrice(answer)).toBe(price));

test('what customers were promised can be taken back', () => {
  const promised = ['첫 방문 손님만 반값', '두 개 사면 쿠키 드려요'];
  expect(tell([...promised, '첫 방문 반값 취소할게요']).copywrite).toBe(promised[1]);
  expect(tell([...promised, '쿠키는 빼 주세요']).copywrite).toBe(promised[0]);
  expect(tell([...promised, '방금 말한 거 지워 주세요']).copywrite).toBe(promised[0]);
  expect(tell([...promised, '천원 빼 주세요']).copywrite).toBe(promised.join('\n'));
  expect(tell(['첫 방문 반값 취소할게요'])).toEqual(EMPTY);
  expect(tell(['라떼 4천원, 20% 할인', '할인은 취소할게요'])).toMatchObject({ salePercent: '0', salePrice: '4000' });
});

test.each([
  ['할인 안 할래요', '0', '4000'],
  ['그냥 정가로 팔게요', '0', '4000'],
  ['할인 없이 3천원에 팔게요', '25', '3000'],
  ['중복 할인은 안 돼요', '20', '3200'],
  ['30%로 바꿔 주세요', '30', '2800'],
  ['정가로 팔던 거 반값에 드려요', '50', '2000'],
])('after "라떼 4천원, 20퍼 할인", "%s" leaves %s%% off and %s won to pay', (sentence, salePercent, salePrice) =>
  expect(tell(['라떼 4천원, 20퍼 할인', sentence])).toMatchObject({ salePercent, salePrice }),
);

test('who gives something in place of a discount is heard on both', () =>
  expect(tell(['라떼 4천원, 20퍼 할인', '할인 없이 1+1로 할게요'])).toMatchObject({
    salePrice: '4000',
    copywrite: '할인 없이 1+1로 할게요',
  }));

test.each(['정가로 할게요', '할인 없이 할게요', '할인은 안 할래요'])('"%s" decides on no discount', (sentence) =>
  expect(tell(['라떼 4천원', sentence])).toMatchObject({ salePercent: '0', salePrice: '4000' }),
);

test.each([
  [['동네 독서 모임 열어요', '참가비는 5천원이에요'], ['참가비는 5천원']],
  [['동네 독서 모임 열어요, 참가비는 5천원이에요'], ['참가비는 5천원']],
  [['주말 아르바이트 구해요', '시급 12,000원이요'], ['시급 12,000원']],
  [
    ['동네 독서 모임 열어요', '참가비는 5천원이에요', '쿠키 드려요', '아니 6천원이요'],
    ['쿠키 드려요', '참가비는 6천원'],
  ],
  [['동네 독서 모임 열어요', '5천원이요'], []],
  [['회비 없는 독서 모임 열어요'], []],
  [['동네 독서 모임 열어요 참가비는 5천원이에요', '참가비는 빼 주세요'], []],
  [['동네 독서 모임 열어요', '참가비는 5천원이에요', '내일부터 일주일 동안이요'], ['참가비는 5천원']],
])('%j sells nothing, and tells guests %j', (sentences, lines) => {
  const { benefit, ...form } = tell(sentences);
  expect(benefit.filter(Boolean)).toEqual(lines);
  expect(form).toMatchObject({ eventKind: 'community', introduce: '', productName: '', originPrice: '' });
});

test('what no price tells is one more line for customers, or replaces the last', () => {
  const said = ['첫 방문 손님만 반값', '아니 첫 방문 손님만 30%', '두 개 사면 하나 더'];
  const lines = ['첫 방문 손님만 30%', '두 개 사면 하나 더'];
  expect(tell(said, { copywrite: '갓 구운 빵' }).copywrite.split('\n')).toEqual(['갓 구운 빵', ...lines]);
  expect(tell(said, { eventKind: 'community' })).toMatchObject({ copywrite: '', benefit: [...lines, '', '', ''] });
});

test.each<[said: string[], salePrice: string, line: string]>([
  [['파마 8만원인데 6만원에 해드려요', '첫 방문 손님만 6만원에 해드려요'], '80000', '첫 방문 손님만 6만원에 해드려요'],
  [['파마 8만원인데 6만원에 해드려요', '첫 방문 손님만요'], '80000', '첫 방문 손님만 60,000원'],
  [['20% 할인해요', '학생만 20%', '파마 8만원이요'], '80000', '학생만 20%'],
  [['파마 8만원, 20% 할인', '학생만요'], '80000', '학생만 20% 할인'],
  [['파마 8만원, 20% 할인', '학생은 20% 더 할인'], '64000', '학생은 20% 더 할인'],
  [['파마 8만원인데 6만원에 해드려요', '6만원 이상 쓰시면 쿠키 드려요'], '60000', '6만원 이상 쓰시면 쿠키 드려요'],
  [['파마 8만원, 20% 할인', '첫 방문 손님께 20% 쿠폰 드려요'], '64000', '첫 방문 손님께 20% 쿠폰 드려요'],
  [['파마 8만원, 점심에만 6만원에 드려요', '아 7만원이요'], '80000', '점심에만 7만원에 드려요'],
  [['파마 9만원, 5만원 이상 쓰시면 쿠키 드려요', '아 8만원이요'], '80000', '5만원 이상 쓰시면 쿠키 드려요'],
  [['파마 8만원이요', '첫 달 반값', '아니 20%요'], '80000', '첫 달 20%'],
  [['파마 8만원이요', '첫 달 반값', '20%요'], '64000', '첫 달 반값'],
])('after %j all customers pay %s won, and read "%s"', (said, salePrice, copywrite) =>
  expect(tell(said)).toMatchObject({ originPrice: '80000', salePrice, copywrite }),
);

test.each([
  ['학생만요', '학생만 20% 할인', '20000'],
  ['단골 손님만 해당돼요', '단골 손님만 20% 할인', '20000'],
  ['학생만 20% 할인', '학생만 20% 할인', '20000'],
  ['결이 살아나는 커트', '결이 살아나는 커트', '16000'],
])('asked for the feature, "%s" means "%s", and %s won for all', (answer, copywrite, salePrice) => {
  const form = tell(['커트 2만원, 20% 할인']);
  expect({ ...form, ...extractEntities(answer, form, 'copywrite').form }).toMatchObject({ copywrite, salePrice });
});

test('an offer for some customers leaves the kiosk’s price to all others', () => {
  const bread = { productName: '소금빵', kioskConfirmedRegularPrice: 3000, originPrice: '3000', salePrice: '3000' };
  for (const sentence of ['두 개 사면 쿠키 드려요', '소금빵 3천원에 팔아요'])
    expect(tell([sentence], bread)).toMatchObject({ salePercent: '0', salePrice: '3000' });
});

test.each([
  ['아 염색이요', '염색'],
  ['만두로 할게요', '만두'],
  ['염색으로 바꿀게요', '염색'],
])('"%s" puts right what is sold', (sentence, productName) =>
  expect(tell(['파마 8만원이요', sentence]).productName).toBe(productName),
);

test.each([
  ['크루아상 4천5백원인데 3천원에 드려요', '크루아상'],
  ['우리 집 수제 팥빙수 만이천원짜리 반값이요', '수제 팥빙수'],
  ['떡볶이 오천원을 사천원에 팔아요', '떡볶이'],
  ['원래 3천원 하던 칼국수를 2천원에', '칼국수'],
  ['국밥 한 그릇 9천원', '국밥'],
  ['소금빵 하나에 3천원', '소금빵'],
  ['1+1 핫도그 3천원', '핫도그'],
  ['소금빵 두 개 사면 30% 할인이요', '소금빵'],
  ['빵집이에요, 사이다 2천원이요', '사이다'],
  ['소금빵 오늘부터 일요일까지 20% 할인할게요', '소금빵'],
  ['소금빵 내일만 20% 할인', '소금빵'],
  ['소금빵 3천원 라떼 4천원', undefined],
  ['보증금 3만원', undefined],
])('"%s" sells %s', (sentence, item) => expect(extractEntities(sentence, EMPTY).form.productName).toBe(item));
