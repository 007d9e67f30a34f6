/*
 * Puts a nearly finished draft into the phone's own storage, resumes it as its advertiser, and
 * sends it. The sandbox must then hold the event and the phone no draft.
 */
import { waitFor } from '@testing-library/react-native';
import { ownKey } from '@/core/storage/entryKey';
import { drafts } from '@/platform/draftDatabase.memory';
import { waitingEvents } from '../sandbox/records/events.ts';
import { openApp, press, sandbox, sees } from './phone';

/**
 * The id has to be that of the member with this phone: it is part of the draft's key and stands in
 * `flowParams`.
 */
const ADVERTISER = { phone: '01010000003', id: 1003 };

test('an event whose draft lies on this phone alone, as with the real service, is finished and sent', async () => {
  const photo = new Blob(['photo'], { type: 'image/jpeg' });
  // The prices agree with each other: 50 percent off 3000 is 1500. `resumeStep` 9 is what the
  // screen later shows as the ninth step.
  const draft = {
    ...{ draftId: 'evt_1', traceId: 'evt_1' },
    ...{ category: { name: '음식 & 음료', tag: 'food' }, locationShowRange: { name: '전국', tag: 'nationwide' } },
    title: '소금빵 한 상자',
    productName: '소금빵',
    canonicalSubject: { subjectType: 'menu', subjectId: 'menu-1', normalizedMenuIds: ['menu-1'] },
    ...{ kioskConfirmedRegularPrice: 3000, originPrice: '3000', salePercent: '50', salePrice: '1500' },
    copywrite: '소금빵, 아침마다 새로 굽습니다.',
    introduce: '아침에 구운 소금빵을 하나 더 드립니다.',
    ...{ startDate: '2099-12-01', endDate: '2099-12-31', openHour: '09:00', closeHour: '18:00' },
    ...{ businessName: '정자동빵집', adress: '경기도 성남시 분당구 정자동 95' },
    coordinate: { latitude: 37.3661, longitude: 127.1086 },
    images: [{ uri: 'file:///1.jpg' }],
    flowParams: { myId: ADVERTISER.id, resumeStep: 9 },
  };
  // Pictures are kept under the same uri that `images` names.
  drafts.set(ownKey('tempRewardMarketInfo:evt_1', ADVERTISER.id), { draft, pictures: { 'file:///1.jpg': photo } });

  await openApp(ADVERTISER.phone);
  await press('보상마켓', 'tab');
  await press('새 이벤트 등록');
  await press('네');
  await sees('9단계 진행 중');
  await press('이 카드가 마음에 들어요');
  await press('+40P 적립 체험하기');
  await press('미리보기 완료');
  await press('등록 신청하기');
  await sees('신청이 접수되었습니다.');
  expect(waitingEvents(sandbox.db).map(({ title }) => title)).toEqual([draft.title]);
  await waitFor(() => expect(drafts.size).toBe(0));
});
