import { mapAIResultToEventStore } from './mapAIResultToEventStore';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-04-01T00:30:00+09:00') }));
afterEach(() => jest.useRealTimers());

test('an answer that says nothing becomes an event of two weeks from the Korean day on, without a price', () => {
  expect(mapAIResultToEventStore({})).toMatchObject({
    ...{ title: '(AI 생성 이벤트)', copywrite: '', originPrice: '', salePrice: '', salePercent: '' },
    ...{ startDate: '2026-04-01', endDate: '2026-04-15', isExceptProduct: false, benefit: ['', '', '', '', ''] },
  });
});

test.each([
  [
    { originPrice: '15,000', salePrice: 12000 },
    { originPrice: '15000', salePrice: '12000', salePercent: '20' },
  ],
  [
    { originPrice: 4500, salePrice: 3000 },
    { originPrice: '4500', salePrice: '3000', salePercent: '33.33' },
  ],
  [{ originPrice: 9000 }, { originPrice: '9000', salePrice: '9000', salePercent: '' }],
  [
    { originPrice: 9000, salePrice: 0 },
    { originPrice: '9000', salePrice: '9000', salePercent: '' },
  ],
  [
    { startDate: '2026.04.10', endDate: '2026-04-20' },
    { startDate: '2026-04-10', endDate: '2026-04-20' },
  ],
  [
    { startDate: '2024-04-10', endDate: '2024-04-20' },
    { startDate: '2026-04-01', endDate: '2026-04-15' },
  ],
])('%j is written as the form writes it', (answer, form) => {
  expect(mapAIResultToEventStore(answer)).toMatchObject(form);
});

test('a title too long for a card names the product and its offer', () => {
  const title = '우리 동네 이웃 모두에게 특별한 가격으로 드리는 봄맞이 이벤트';
  const answer = { title, productName: '딸기라떼', originPrice: 5000, salePrice: 4000 };
  expect(mapAIResultToEventStore(answer).title).toBe('딸기라떼 20% 할인');
});

test('a long title about no product keeps its own words', () => {
  const answer = { title: '가을을 맞아 이웃과 함께 걷는 호수공원 산책 모임' };
  expect(mapAIResultToEventStore(answer).title).toBe('가을을 맞아 이웃과 함께 걷는');
});

test('the hours that the server thinks up are nobody’s', () => {
  expect(mapAIResultToEventStore({ openHour: '10:00', closeHour: '21:00' })).not.toHaveProperty('openHour');
});
