import { advertiserOf } from '../sandbox/advertisers.ts';
import { memberByPhone } from '../sandbox/members.ts';
import { MEMBER, openApp, press, sandbox, sees, write } from './phone';

test('a shop owner types in their shop and becomes an advertiser', async () => {
  await openApp(MEMBER);
  await press('홈', 'tab');
  await press('광고주로 시작하기');
  await press('명함 없이 광고주 등록 시작');
  await press(/^상호명/);
  await write('상호 수정', '하늘분식');
  await press('저장');
  await press(/^사업장 주소/);
  await write('주소 수정', '경기도 성남시 분당구 정자로 5');
  await press('저장');
  await press(/약정을 확인했습니다/, 'checkbox');
  await press('다음');
  await sees('광고주 등록을 완료하였습니다');
  const shop = JSON.parse(advertiserOf(sandbox.db, memberByPhone(sandbox.db, MEMBER)?.mb_id)?.shop ?? '{}');
  expect(shop).toMatchObject({ name: '하늘분식', adress: '경기도 성남시 분당구 정자로 5' });
});
