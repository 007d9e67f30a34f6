import { advertiserOf } from '../sandbox/records/advertisers.ts';
import { memberByPhone } from '../sandbox/records/members.ts';
import { MEMBER, openApp, openShop, sandbox } from './phone';

test('a shop owner types in their shop and becomes an advertiser', async () => {
  await openApp(MEMBER);
  await openShop();
  const shop = JSON.parse(advertiserOf(sandbox.db, memberByPhone(sandbox.db, MEMBER)?.mb_id)?.shop ?? '{}');
  expect(shop).toMatchObject({ name: '하늘분식', adress: '경기도 성남시 분당구 정자로 5' });
});
