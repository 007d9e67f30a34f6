/*
 * Checks how a server's loose answer becomes form fields: prices as digits, a rate worked out from
 * them, and days on which the advertiser's own words outrank the server's. The clock stands still,
 * as the period depends on today.
 */
import { mapAIResultToEventStore } from './mapAIResultToEventStore';

// Half past midnight in Korea is still 31 March in UTC, so a day taken from UTC would fail the
// tests below.
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-04-01T00:30:00+09:00') }));
afterEach(() => jest.useRealTimers());

test('an answer that says nothing becomes an event of two weeks from the Korean day on, without a price', () => {
  expect(mapAIResultToEventStore({})).toMatchObject({
    ...{ title: '(AI 생성 이벤트)', copywrite: '', originPrice: '', salePrice: '', salePercent: '' },
    ...{ startDate: '2026-04-01', endDate: '2026-04-15', isExceptProduct: false, benefit: ['', '', '', '', ''] },
  });
});

// From 4,500 to 3,000 is 1,500 off, or 33.33%. A missing or zero sale price falls back to the
// original one, and the rate of 0 becomes empty. Days in the past give way to the proposed two
// weeks.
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

test('named days that nobody could read stay open, and an end alone begins today', () => {
  const written = { startDate: '2026-04-02', endDate: '2026-05-02' };
  const open = { startDate: '', endDate: '' };
  // Both told days are empty, so the written ones are dropped without a proposal.
  expect(mapAIResultToEventStore(written, open)).toMatchObject(open);
  expect(mapAIResultToEventStore(written, { ...open, endDate: '2026-04-30' })).toMatchObject({
    ...{ startDate: '2026-04-01', endDate: '2026-04-30' },
  });
});

test('the hours that the server thinks up are nobody’s', () => {
  expect(mapAIResultToEventStore({ openHour: '10:00', closeHour: '21:00' })).not.toHaveProperty('openHour');
});
