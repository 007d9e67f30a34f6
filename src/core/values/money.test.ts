import { percentOf, priceOf, thousandsSeparator, wonOf, wonText } from './money';

test.each([
  ['12,000원', 12000],
  ['₩ 8500', 8500],
  ['1만 5,000원', 15000],
  ['1만5천원', 15000],
  ['십이만원', 120_000],
  ['오백 원', 500],
  ['2.5만원', 25000],
  ['12000.00', 12000],
  [8333.4, 8333],
  [0, 0],
  ['12.5', null], // a rate typed into the price field, or thousands of won: ask again, never guess
  ['1,2345', null],
  ['시가', null],
  ['사원', null],
  ['원', null],
  ['-500', null],
  ['9,000~10,000', null],
  [null, null],
])('%j is %j won', (value, won) => expect(wonOf(value)).toBe(won));

test.each([
  ['5.5', 5500],
  ['4.50원', 4500],
  [4.55, 4550],
  ['12.500', 12_500],
  ['12K', 12_000],
  ['１２，０００원', 12_000],
  ['12,000KRW', 12_000],
  ['45', 45],
  [8333.333, 8333],
  ['5000~6000', null],
  ['5.5만두', null],
  ['2인분', null],
])('a shop that writes %j for a price means %j won', (written, won) => expect(priceOf(written)).toBe(won));

test.each([
  [0, '0'],
  [999, '999'],
  [1000, '1,000'],
  [-1234, '-1,234'],
  [1234567.8912, '1,234,567.8912'],
  ['12345원', '12,345원'],
  ['1,234,567', '1,234,567'],
])('%j is grouped as %s', (value, text) => expect(thousandsSeparator(value)).toBe(text));

test('a computed price is shown in whole won', () => expect(wonText(8333.4)).toBe('8,333원'));

test.each([
  ['할인 15%', 15],
  ['12.5 %', 12.5],
  ['.5', 0.5],
  [0, 0],
  ['10에서 5', null],
  ['1.2.5', null],
  ['-5', null],
  ['반값', null],
  ['백설기 삼십 퍼센트', 30],
  ['오늘은 칠 퍼센트', 7],
  ['소금빵이 십 프로', 10],
  ['이 십 퍼센트', 20],
  ['오 십 오 퍼센트 할인', 55],
  ['백오십', 150],
  ['오백 원 할인이요', null],
  ['할인 없이 해 주세요', null],
  ['행사 퍼센트', null],
  ['맥북 3 프로그램', null],
  ['10%에서 20%로', null],
  ['10~20%', null],
  ['십이 점 오 퍼센트', null],
])('%j names %j percent', (value, percent) => expect(percentOf(value)).toBe(percent));
