import { percentOf, thousandsSeparator, wonOf, wonText } from './money';

test.each([
  ['12,000원', 12000],
  ['₩ 8500', 8500],
  ['1만 5,000원', 15000],
  ['1만5천원', 15000],
  ['2.5만원', 25000],
  ['12000.00', 12000],
  [8333.4, 8333],
  [0, 0],
  ['12.5', null], // a rate typed into the price field, or thousands of won: ask again, never guess
  ['1,2345', null],
  ['시가', null],
  ['원', null],
  ['-500', null],
  ['9,000~10,000', null],
  [null, null],
])('%j is %j won', (value, won) => expect(wonOf(value)).toBe(won));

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
])('%j names %j percent', (value, percent) => expect(percentOf(value)).toBe(percent));
