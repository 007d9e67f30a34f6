/*
 * Starts from a complete draft stored on the phone instead of filling in the nine steps. The test
 * opens the last step from the list, looks through the preview and applies. What reaches the
 * server must carry the draft's name and title, and the draft itself must be gone afterwards.
 */
import { waitFor } from '@testing-library/react-native';
import { electionExecutiveContentState } from '@/election/copy/executiveContent';
import { promotionEntry } from '@/election/registration/candidateDraft';
import { drafts } from '@/platform/draftDatabase.memory';
import { waitingEvents } from '../sandbox/records/events.ts';
import { openApp, press, sandbox, scrollToEnd, sees } from './phone';

test('a promotion that was left off on this phone is looked at, sent, and waits for its review', async () => {
  const photo = new Blob(['photo'], { type: 'image/jpeg' });
  const text = '정자동에서 마을 도서관을 스무 해 동안 꾸려 온 한누림입니다.';
  const profile = { full_content: text, summary_content: text };
  // The dates lie far ahead, so the period is still to come whenever the test runs. The second
  // half of agreedStrategy repeats productName, and both images have an entry in pictures below.
  const draft = {
    ...{ businessName: '한누림', name: '한누림', host: '무소속', organizer: '무소속', logo: 'file:///symbol.jpg' },
    adress: '경기도 성남시 분당구 정자일로 95',
    coordinate: { latitude: 37.3661, longitude: 127.1086 },
    category: { name: '핵심 공약 안내', tag: 'pledge' },
    locationShowRange: { name: '전국', tag: 'nationwide' },
    title: '이웃의 말부터 듣습니다',
    ...{ isExceptProduct: false, productName: '도서관 야간 개방', originPrice: '도서관 야간 개방' },
    introduce: '퇴근한 이웃도 책을 빌릴 수 있게 도서관을 밤 열 시까지 엽니다.',
    executiveContent: { ...electionExecutiveContentState.default, profile },
    ownTexts: { agreedStrategy: 'policy|도서관 야간 개방' },
    images: [{ uri: 'file:///1.jpg' }],
    ...{ startDate: '2099-12-01', endDate: '2099-12-31', openHour: '09:00', closeHour: '18:00' },
  };
  // The keys are the same uris that the draft names as its logo and its first image.
  const pictures = { 'file:///symbol.jpg': photo, 'file:///1.jpg': photo };
  // The entry belongs to member 1001 and is stored before the app opens, so that it is there when
  // registration begins.
  drafts.set(promotionEntry(1001), { draft, pictures });

  await openApp();
  await press('동네, 지역소통', 'tab');
  await press('공식 정보', 'tab');
  await press(/^선거판/);
  await press('선거홍보 등록');
  await press('전체 단계 보기');
  await press(/^9 /);
  await sees(/선거홍보 등록을/);
  await press('다음');
  await press('네!');
  await press('홍보 페이지 보기');
  await scrollToEnd();
  await sees('후보자를 알아보는 퀴즈');
  await press('미리보기 완료');
  await press('등록 신청하기');
  await sees('선거홍보 신청이 접수되었습니다.');
  expect(waitingEvents(sandbox.db).map(({ businessName, title }) => [businessName, title])).toEqual([
    ['한누림', draft.title],
  ]);
  // The draft may be cleared a little after the receipt shows, so this waits rather than looking
  // once.
  await waitFor(() => expect(drafts.size).toBe(0));
});
