/*
 * Presses twice while the work is pending, lets it fail, and checks that a third press starts it
 * again.
 */
import { act, renderHook } from '@testing-library/react';
import { useOnce } from './useOnce';

test('a button takes one press at a time, and is free again when its work fails', async () => {
  let fail = () => {};
  const work = jest.fn(() => new Promise((_, reject) => (fail = () => reject(new Error('lost')))));
  const { result } = renderHook(useOnce);
  const press = () => act(() => result.current.run((wait) => wait(work())).catch(() => {}));

  // Not awaited yet: this press ends only after `fail()`, and waiting for it here would hang.
  const first = press();
  await press();
  expect(work).toHaveBeenCalledTimes(1);
  fail();
  await first;
  expect(result.current.isWaiting).toBe(false);
  void press();
  expect(work).toHaveBeenCalledTimes(2);
});
