import { deleteDigit, isAgreed, NO_PIN, typeDigit } from './newPin';

/** "<" is the delete key. */
const type = (keys: string) =>
  [...keys].reduce((pin, key) => (key === '<' ? deleteDigit(pin) : typeDigit(pin, Number(key))), NO_PIN);

test.each([
  ['12<34', [1, 3, 4], [], false],
  ['1234<<', [1, 2, 3, 4], [], false],
  ['123412<5', [1, 2, 3, 4], [1, 5], false],
  ['12341235', [1, 2, 3, 4], [], true],
  ['123412351', [1, 2, 3, 4], [1], true],
  ['00000000', [0, 0, 0, 0], [0, 0, 0, 0], false],
  ['1234123499', [1, 2, 3, 4], [1, 2, 3, 4], false],
])('%s', (keys, first, second, hasDiffered) => {
  const pin = type(keys);
  expect(pin).toEqual({ first, second, hasDiffered });
  expect(isAgreed(pin)).toBe(second.length === 4);
});
