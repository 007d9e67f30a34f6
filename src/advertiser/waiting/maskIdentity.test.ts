/*
 * Checks the masking of missing, blank, short, long, numeric and emoji values, with surrounding
 * spaces left out.
 */
import { maskIdentity } from './maskIdentity';

test.each([
  [undefined, '확인되지 않음'],
  ['  ', '확인되지 않음'],
  ['김', '김*'],
  ['ab', 'a*'],
  ['홍길동', '홍*동'],
  [' abc ', 'a*c'],
  ['user01', 'u****1'],
  ['abcdefghij', 'a****j'],
  [12345, '1***5'],
  ['🐶멍멍이🐾', '🐶***🐾'],
])('%p is shown as "%s"', (value, shown) => expect(maskIdentity(value)).toBe(shown));
