import { accountDigits, bankLengths, bankName, bankNumFn } from './banks';
import { amountText, isAllowedAmount, payoutProblem, wonOfAmount } from './payoutAmount';
import { isMadeBetween } from './payoutRecord';

const DIGITS = '12345678901234';
const numberAt = (name: string, length: number) =>
  bankNumFn(
    DIGITS.slice(0, length),
    bankName.find((bank) => bank.name === name),
  );

test.each([
  ['신한은행', 11, '123-45-678901'],
  ['신한은행', 12, '123-456-789012'],
  ['신한은행', 13, ''],
  ['우리은행', 13, '1234-567-890123'],
  ['우리은행', 14, '123-456789-01-234'],
  ['SC제일은행', 14, '123-45-678901234'],
  ['하나은행', 13, ''],
  ['신협은행', 14, ''],
  ['기업은행', 12, '123-45-678901-2'],
  ['없는은행', 12, ''],
])('%s writes %i digits as "%s"', (name, length, number) => expect(numberAt(name, length)).toBe(number));

test('a bank tells how long its numbers are, each length once', () => {
  const lengthsOf = (name: string) => bankName.filter((bank) => bank.name === name).map(bankLengths);
  expect(['우체국', '신한은행', '우리은행'].map(lengthsOf)).toEqual([[[14]], [[11, 12]], [[13, 14]]]);
});

test('of a pasted number only the digits count', () => {
  expect(accountDigits('계좌 110-123-456789 (신한)')).toBe('110123456789');
});

test.each([
  ['1234567', '1,234,567'],
  ['1,234,56', '123,456'],
  ['0012', '12'],
  ['10000 원', '10,000'],
  ['1e3', '1e3'],
  ['5.5', '5.5'],
  ['-', '-'],
])('an amount typed as %s stands there as %s', (typed, shown) => expect(amountText(typed)).toBe(shown));

test('more than the fee can be withdrawn, up to the whole balance', () => {
  const amounts = ['', '100', '101', '1,000', '1,001', '200.5', '-200'];
  const allowed = amounts.filter((text) => isAllowedAmount(wonOfAmount(text), 1000));
  expect(allowed).toEqual(['101', '1,000']);
});

test.each([
  [40, 40, true, /101P부터/],
  [0, 100, false, /지금 100P/],
  [null, 1000, false, /숫자로 적어/],
  [1, 1000, false, /^$/],
  [100, 1000, true, /101P 이상/],
  [101, 1000, true, /^$/],
  [1001, 1000, false, /^잔액이 부족/],
])('who wants %i of %i points paid out, agreed: %s, reads %s', (won, balance, isTyped, problem) => {
  expect(payoutProblem(won, balance, isTyped)).toMatch(problem);
});

test.each([
  ['nothing has changed', 1000, 3, 1, false],
  ['points were earned', 1040, 3, 1, false],
  ['it is on the list', 800, 4, 2, true],
  ['it is on the list, and points were earned', 1040, 4, 2, true],
  ['the list lags behind the balance', 800, 3, 1, true],
  ['another amount was withdrawn elsewhere', 700, 4, 1, false],
  ['the list has become shorter', 1000, 2, 1, null],
  ['the list is gone, and the points with it', 800, null, 0, true],
  ['the list is gone, and nothing else has changed', 1000, null, 0, false],
  ['the list is gone, and points were earned', 1040, null, 0, null],
  ['the list is empty', 1000, 0, 0, null],
])('a withdrawal of 200 without an answer, when %s', (_, balance, withdrawals, ofThisAmount, isMade) => {
  const before = { balance: 1000, withdrawals: 3, ofThisAmount: 1 };
  expect(isMadeBetween(before, { balance, withdrawals, ofThisAmount }, 200)).toBe(isMade);
});

test.each([
  ['nothing has changed', 1000, 0, false],
  ['points were earned', 1040, 0, null],
  ['it is on the list, and points were earned', 1040, 1, true],
])('a first withdrawal of 200 without an answer, when %s', (_, balance, withdrawals, isMade) => {
  const before = { balance: 1000, withdrawals: 0, ofThisAmount: 0 };
  expect(isMadeBetween(before, { balance, withdrawals, ofThisAmount: withdrawals }, 200)).toBe(isMade);
});
