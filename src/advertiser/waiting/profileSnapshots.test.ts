/*
 * Checks that a shop's name standing in as its owner's gives way to a real name from a later
 * record.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { entries } from '@/platform/keyValue.memory';
import { buildAdvertiserReviewDisplaySnapshot } from './profileSnapshots';

// Stored entries and atoms outlive a single test, so each one starts from an empty store and the
// same member.
beforeEach(() => {
  entries.clear();
  writeAtom(idState, 7);
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

const shop = { businessName: '서울식당', ownerName: '김하나', phone: '010-1234-5678', lastSource: 'user_confirm' };

test('the review shows nobody the shop as its owner', () => {
  const shown = buildAdvertiserReviewDisplaySnapshot({ ...shop, ownerName: '서울식당' }, null, { ownerName: '김하나' });
  expect(shown).toMatchObject({ businessName: '서울식당', ownerName: '김하나' });
});
