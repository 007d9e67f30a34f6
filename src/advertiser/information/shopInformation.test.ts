/*
 * Checks how one shop is put together from the server's record, the phone's profile and the
 * sign-up card, and how its changes and faults are then found. Raw objects go through the real
 * readers into composeShop, whose saved information is altered by hand and handed to changesOf or
 * findFault.
 */
import { readAdvertiserProfile } from '@/advertiser/profile/profileFields';
import { readShopRecord } from '@/advertiser/profile/shopRecord';
import { changesOf, composeShop, findFault } from './shopInformation';

const server = {
  name: '정자동빵집',
  adress: '성남시 분당구 정자일로 140',
  detailAdress: '1층',
  coordinate: { latitude: 37.3, longitude: 127.1 },
  homepageUrl: '',
  youtubeUrl1: 'https://youtube.com/@bread',
  logo: 'https://media.example/7.png',
  updatedAt: '2027-01-02T00:00:00Z',
};
const onPhone = (fields: object) =>
  readAdvertiserProfile({ businessName: '옛날빵집', homepage: 'old.example', email: 'me@bread.example', ...fields });

test('the server’s shop counts, whatever the phone has confirmed since; the phone only adds what is missing', () => {
  // One millisecond newer than the server's record and confirmed by the user, yet neither lets the
  // phone win.
  const phone = onPhone({ lastSource: 'user_confirm', savedAt: Date.parse(server.updatedAt) + 1 });
  const shop = composeShop(readShopRecord(server), phone, { businessName: '명함빵집', ownerName: '박사장' });
  expect(shop.current).toMatchObject({ businessName: '정자동빵집', youtubeUrl1: server.youtubeUrl1 });
  expect(shop).toMatchObject({ ownerName: '박사장', email: 'me@bread.example', logo: server.logo, source: 'server' });
});

test('a homepage that the server knows to be none stays away; one that it never speaks of comes from the phone', () => {
  const phone = onPhone({ savedAt: 1 });
  expect(composeShop(readShopRecord(server), phone, null).current.homepageUrl).toBe('');
  // Leaving the key out differs from sending it empty: an empty homepage is an answer, a missing
  // one lets the phone's fill in.
  const { homepageUrl: _, ...silent } = server;
  expect(composeShop(readShopRecord(silent), phone, null).current.homepageUrl).toBe('old.example');
});

test('where the server’s shop can’t be read, the phone stands in for it, then the business card', () => {
  const card = { businessName: '명함빵집', email: 'u7@quillora.local' };
  const kept = composeShop(readShopRecord({}), onPhone({}), card);
  expect(kept).toMatchObject({ source: 'phone', current: { businessName: '옛날빵집' } });
  // The server may know better by now.
  expect(changesOf(kept).businessName).toBeNull();
  // The card's mail counts as a placeholder, so the email stays empty.
  expect(composeShop(null, null, card)).toMatchObject({ source: 'card', email: '' });
  // An owner's name alone makes no known shop, so the source falls to 'phone' even without a phone
  // profile.
  expect(composeShop(null, null, { ownerName: '김하늘' })).toMatchObject({ source: 'phone', ownerName: '김하늘' });
});

test('only what has changed is sent, an emptied field as empty', () => {
  const { saved } = composeShop(readShopRecord(server), null, null);
  // A new object with equal numbers: values are compared as JSON, so this is no change.
  const coordinate = { latitude: 37.3, longitude: 127.1 };
  const changes = changesOf({ saved, current: { ...saved, detailAdress: '', coordinate } });
  expect(Object.entries(changes).filter(([, value]) => value !== null)).toEqual([['detailAdress', '']]);
  // Unchanged fields are still listed, as null.
  expect(Object.keys(changes)).toHaveLength(8);
});

test.each([
  [{ businessName: ' ' }, '상호명 또는 광고 주체를'],
  [{ homepageUrl: 'http://' }, '회사 홈페이지는'],
  [{ homepageUrl: 'javascript:alert(1)' }, '회사 홈페이지는'],
  [{ youtubeUrl3: '빵 집' }, '홍보 URL 3은'],
  [{ homepageUrl: '@haneul_shop', youtubeUrl1: 'HTTPS://youtube.com/@a' }, undefined],
])('%j is told as it should be', (fields, told) => {
  const { saved } = composeShop(readShopRecord(server), null, null);
  const message = findFault({ saved, current: { ...saved, ...fields } })?.message;
  if (told) expect(message).toContain(told);
  else expect(message).toBeUndefined();
});
