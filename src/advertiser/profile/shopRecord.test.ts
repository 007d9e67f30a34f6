/*
 * Checks that differently worded server answers read as the same shop, and that an answer naming
 * neither a shop nor an address gives null.
 */
import { valuesOfProfile } from '@/advertiser/shopSignup/review';
import { readShopRecord } from './shopRecord';

const ADDRESS = '경기도 성남시 분당구 정자일로 95';

// In the older answer `TEST` is a blocked name, so `ad_business_name` is taken instead. Owner and
// phone come from the labelled pieces of the note, whose unlabelled `x` is ignored.
test.each([
  [
    'as servers word it today',
    {
      name: '한빛커피',
      adress: ADDRESS,
      detailAdress: '3층',
      coordinate: { latitude: 37.36, longitude: 127.1 },
      homepageUrl: 'hanbit.example',
      ownerName: '김하나',
      phone: '010-1234-5678',
      email: 'a@b.kr',
    },
  ],
  [
    'as older ones did, with the contacts in a note',
    {
      ok: true,
      advertiserInfo: {
        name: 'TEST',
        ad_business_name: '한빛커피',
        ad_adress: ADDRESS,
        ad_adress_detail: '3층',
        ad_latitude: '37.36',
        ad_longitude: '127.1',
        ad_homepage: 'hanbit.example',
        advertiserEmail: 'a@b.kr',
        ad_auth_notes: 'x | ai_owner: 김하나 | ai_contact:010-1234-5678',
      },
    },
  ],
])('one shop is read, %s', (_case, answer) => {
  const shop = readShopRecord(answer);
  expect(shop && valuesOfProfile(shop)).toMatchObject({
    businessName: '한빛커피',
    address: ADDRESS,
    detailAddress: '3층',
    coordinate: { latitude: 37.36, longitude: 127.1 },
    homepage: 'hanbit.example',
    ownerName: '김하나',
    phone: '010-1234-5678',
    email: 'a@b.kr',
  });
});

test('a shop may really be called as others leave the field; an answer without a shop is none', () => {
  // 매장 is a blocked name too, but with no better one to choose the first name found is kept.
  expect(readShopRecord({ name: '매장', adress: ADDRESS })?.businessName).toBe('매장');
  for (const answer of [null, 'maintenance', { ok: true }, { advertiserInfo: { name: ' ' } }]) {
    expect(readShopRecord(answer)).toBeNull();
  }
});
