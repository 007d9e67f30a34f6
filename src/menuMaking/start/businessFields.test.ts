/*
 * Checks which source wins in `businessFieldsOf` when several know the shop.
 */
import { readAdvertiserProfile } from '@/advertiser/profile/profileFields';
import { businessFieldsOf, type KnownBusiness } from './businessFields';

const ROAD = '경기도 성남시 분당구 정자일로 95';

/**
 * A source given here replaces the empty one whole; nothing is merged within it.
 */
const fieldsOf = (known: Partial<KnownBusiness>) =>
  businessFieldsOf({
    ...{ profile: null, issuedId: null, params: {}, registered: undefined, form: { businessName: '', adress: '' } },
    ...known,
  });

test('what was confirmed for the shop wins, and no placeholder or address passes for its name', () => {
  const registered = { businessName: '정자빵집', phone: '010-1234-5678' };
  const profile = readAdvertiserProfile({ businessName: '정자동빵집' });
  const params = { advertiserBusinessName: '매장' };
  // "매장" passes only because `params.businessName` counts as confirmed; from
  // `advertiserBusinessName` alone, as in the next case, it is skipped.
  expect(fieldsOf({ params: { ...params, businessName: '매장' } }).businessName).toBe('매장');
  expect(fieldsOf({ params, registered })).toMatchObject(registered);
  expect(fieldsOf({ params, registered, profile })).toMatchObject({ ...registered, businessName: '정자동빵집' });
  // The same text is refused as a name but accepted below as an address.
  expect(fieldsOf({ params: { businessName: ROAD } }).businessName).toBe('');
  const numbered = { address: ROAD, advertiserId: 17 };
  expect(fieldsOf({ params: numbered })).toMatchObject({ address: ROAD, advertiserId: '17' });
  expect(fieldsOf({ params: numbered, issuedId: 1 }).advertiserId).toBe('1');
});
