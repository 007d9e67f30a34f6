/*
 * Checks both sides of the pledge limit: 300 letters fit, 301 don't.
 */
import { enforceDualOnInput } from './enforceDualOnInput';

test('a text over its limit is said to be', () => {
  expect([300, 301].map((length) => enforceDualOnInput('가'.repeat(length), 'pledge').exceeded)).toEqual([false, true]);
});
