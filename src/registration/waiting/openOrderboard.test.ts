/*
 * Checks that a stored profile fills the order board's params only for the member who owns it.
 */
import { buildOrderboardEntryParams } from './openOrderboard';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

test('the order board opens with what its own shop has, and with nothing of another member’s', () => {
  const profile = { ownerUserId: '7', advertiserId: 'A7', kioskAnalysisRunKey: 'run', kioskApproved: true };
  // The owner is stored as '7' and the member is 7; they must still count as the same.
  const own = buildOrderboardEntryParams({ userId: 7, profile });
  expect(own).toMatchObject({ advertiserId: 'A7', analysisRunKey: 'run', orderboardStatus: 'approved', myId: 7 });
  const { advertiserId, orderboardStatus } = buildOrderboardEntryParams({ userId: 8, profile });
  expect([advertiserId, orderboardStatus]).toEqual([undefined, 'pending']);
});
