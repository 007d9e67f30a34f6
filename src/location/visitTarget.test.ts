/*
 * Drives a call to a shop through the notice that asks which number to dial, with the link opener
 * mocked so that nothing is really called.
 */
import { waitFor } from '@testing-library/react';
import { readAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { openLink } from '@/platform/links';
import { openVisitPhone } from './visitTarget';

jest.mock('@/platform/links', () => ({ canOpenLink: async () => true, openLink: jest.fn(async () => true) }));

test('a shop with two numbers is called on the one that the member chooses, or not at all', async () => {
  const call = async (answer: number) => {
    const called = openVisitPhone({ phone: '010-1234-5678', landline: '031-555-0101' });
    // The notice must be answered before the promise settles, so awaiting `called` any earlier
    // would hang the test.
    await waitFor(() => expect(readAtom(noticesState)).toHaveLength(1));
    // Answers are button indexes: 2 is cancel, 1 the landline.
    readAtom(noticesState)[0]?.answer(answer);
    return called;
  };
  expect(await call(2)).toBe(false);
  expect(openLink).not.toHaveBeenCalled();
  expect(await call(1)).toBe(true);
  expect(openLink).toHaveBeenLastCalledWith('tel:0315550101', ['tel']);
  expect(await openVisitPhone({ phone: '010-1234-5678' })).toBe(true);
  expect(openLink).toHaveBeenLastCalledWith('tel:01012345678', ['tel']);
});
