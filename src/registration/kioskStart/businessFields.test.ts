/*
 * Checks how businessFieldsOf chooses among rival values for a shop's name, address and advertiser
 * id.
 */
import { readAdvertiserProfile } from '@/advertiser/profile/profileFields';
import { businessFieldsOf } from './businessFields';

const NO_FORM = { businessName: '', adress: '' };
const ROAD = '경기도 성남시 분당구 정자일로 95';

test('what was confirmed for the shop wins, and no placeholder or address passes for its name', () => {
  const nameOf = (params: object, profile: object | null = null) =>
    businessFieldsOf({ ...params }, profile && readAdvertiserProfile(profile), NO_FORM).businessName;
  // The first "매장" is an unconfirmed candidate and is passed over as a placeholder; the same word
  // in businessName counts as confirmed and is taken.
  expect(nameOf({ ad_business_name: '매장', businessName: '매장' })).toBe('매장');
  expect(nameOf({ ad_business_name: '테스트', basicFormData: { businessName: '정자빵집' } })).toBe('정자빵집');
  expect(nameOf({ ad_business_name: '옛 빵집' }, { businessName: '정자동빵집' })).toBe('정자동빵집');
  // Even a confirmed name is refused when it is an address.
  expect(nameOf({ businessName: ROAD })).toBe('');
  expect(businessFieldsOf({ address: ROAD, advertiserId: 17 }, null, NO_FORM)).toMatchObject({
    address: ROAD,
    advertiserId: '17',
  });
});
