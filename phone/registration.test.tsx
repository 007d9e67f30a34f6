import { ownKey } from '@/core/storage/entryKey';
import { drafts } from '@/platform/draftDatabase.memory';
import { entries } from '@/platform/keyValue.memory';
import { DEMO_PASSWORD } from '../sandbox/records/members.ts';
import { press, sees, startApp, write } from './phone';

const ADVERTISER = { phone: '01010000003', id: 1003 };

test('who wrote an event when the phone ended the app goes on at the same step, and back to the one before', async () => {
  const flowParams = { myId: ADVERTISER.id, resumeStep: 2 };
  const draft = { title: '소금빵 하나 더', productName: '소금빵', flowParams };
  drafts.set(ownKey('tempRewardMarketInfo:evt_1', ADVERTISER.id), { draft, pictures: {} });
  entries.set(
    ownKey('quillora:registration:leftStep', ADVERTISER.id),
    JSON.stringify({ screen: 'EventAdd3', at: Date.now() }),
  );

  await startApp();
  await write('휴대폰 번호', ADVERTISER.phone);
  await write('비밀번호', DEMO_PASSWORD);
  await press('로그인');
  await sees('3단계 진행 중');
  await sees('소금빵 하나 더');
  await press('이전');
  await sees('2단계 진행 중');
});
