/*
 * Tests how the texts of a registration are written from its offer and how they keep up when the
 * offer changes. Some tests call the writers directly on a form, others render the reviewing hook,
 * and the rest change fields and call `followOffer` by hand. The form and the notes about who
 * wrote a text are shared by the whole module, so the registration is ended before each test. The
 * recurring question is whose text it is: the service's own follows the offer, while one that the
 * advertiser has written stays.
 */
import { act, renderHook } from '@testing-library/react';
import { saysLittle, writeFeatureCopy } from '@/eventForm/copy/featureCopy';
import { writeIntroduction } from '@/eventForm/copy/introduction';
import { noteMenuTexts, withdrawMenuTexts } from '@/eventForm/copy/menuTexts';
import { settleText } from '@/eventForm/copy/offerRefusal';
import { followOffer, keepDecidedTitle, noteBroughtTexts, recogniseOwnTexts } from '@/eventForm/copy/ownTexts';
import { endRegistration } from '@/eventForm/flowContext';
import { type RegistrationForm, readForm, resetForm, writeFields } from '@/eventForm/formFields';
import { useReviewedText } from './useReviewedText';

/**
 * Holds the latest callback of the hook, so that a test can play a return to the screen. Jest lets
 * a mock factory use an outer variable only if its name begins with `mock`.
 */
const mockEnter: { again: () => void } = { again: () => {} };
// The replacement runs the callback once on mounting and afterwards only when a test calls
// `again`.
jest.mock('@/ui/navigation/useWhileInFront', () => {
  // The factory is hoisted above the imports, so React has to be required inside it.
  const { useEffect } = jest.requireActual('react');
  return {
    useWhileInFront: (enter: () => void) => {
      mockEnter.again = enter;
      useEffect(() => enter(), []);
    },
  };
});

// Without this, the fields and notes of one test would leak into the next.
beforeEach(endRegistration);

const COFFEE: Partial<RegistrationForm> = {
  isExceptProduct: false,
  productName: '아메리카노',
  salePercent: '20',
  salePrice: '3500',
  endDate: '2025-05-31',
  openHour: '09:00',
  closeHour: '18:00',
  isHolidayWeekend: true,
};

/**
 * The form is emptied first, so a text depends on nothing but the given fields, even with several
 * calls in one test.
 */
const written = (fields: Partial<RegistrationForm>) => {
  resetForm();
  writeFields(fields);
  return writeFeatureCopy(readForm());
};

test('an offer describes itself, and a gathering without a price', () => {
  expect(written(COFFEE)).toBe(
    '아메리카노, 20% 할인으로 3,500원. 2025년 5월 31일까지 09:00–18:00에 매장에 들러 방문 인증을 하면 +40P를 받아요.',
  );
  // Without weekends the same hours are told as those of weekdays.
  expect(written({ ...COFFEE, isHolidayWeekend: false })).toContain(
    '2025년 5월 31일까지 평일 09:00–18:00에 매장에 들러',
  );
  // With no percentage the price stands alone, without a word about a discount.
  expect(written({ ...COFFEE, salePercent: '' })).toMatch(/^아메리카노, 3,500원\. /);
  // An empty form still gives whole sentences, with general words in place of product, benefit and
  // dates.
  expect(written({})).toBe('승인 상품, 할인 혜택. 이벤트 기간 동안 매장에 들러 방문 인증을 하면 +40P를 받아요.');
  const ownerConfirmedFields = { promotionType: 'one_plus_one' } as const;
  const submissionMeta = { ...readForm().submissionMeta, ownerConfirmedFields };
  // One plus one is told at the regular price: 7,000 is the `originPrice`, and neither the sale
  // price of 3,500 nor the 20% appears.
  expect(written({ ...COFFEE, originPrice: '7000', submissionMeta })).toMatch(/^아메리카노, 1\+1 혜택으로 7,000원\./);
  const gathering = { eventKind: 'community', name: '동네 플리마켓', isAllday: true } as const;
  expect(written({ ...gathering, communityType: 'meeting' })).toBe('동네 플리마켓. 행사 기간 동안 함께해 주세요.');
  // Without a community type the text is that of news and not an invitation.
  expect(written(gathering)).toBe('동네 플리마켓. 이웃에게 알려 드립니다. 참고해 주세요.');
  const closure = { eventKind: 'community', communityType: 'notice', name: '1월 임시 휴무 안내' } as const;
  // The coffee's price and hours are still in the form but stay out of a notice; of its fields
  // only the end date is told.
  expect(written({ ...COFFEE, ...closure, isExceptProduct: true })).toBe(
    '1월 임시 휴무 안내. 이웃에게 알려 드립니다. 2025년 5월 31일까지 참고해 주세요.',
  );
  const company = {
    eventKind: 'community',
    communityType: 'company',
    name: '도시컴퓨터',
    endDate: '2025-01-16',
  } as const;
  expect(written(company)).toBe('도시컴퓨터. 회사와 제품을 소개합니다. 2025년 1월 16일까지 궁금한 점을 문의해 주세요.');
});

test('the proposed details of news repeat nothing that the event asks for by itself', () => {
  writeFields({
    eventKind: 'community',
    name: '1월 임시 휴무 안내',
    target: '누구나',
    method: '읽기',
    host: '정자동빵집',
  });
  // Audience, method and host are filled in, yet the introduction mentions none of them.
  expect(writeIntroduction(readForm())).toBe(
    '1월 임시 휴무 안내. 이웃에게 알려 드립니다. 궁금한 점은 아래 문의방법으로 편하게 물어봐 주세요.',
  );
});

test('a gift is told of, whoever sells what it comes with', () => {
  const benefit = ['쿠키 1개 증정', '', '', '', ''];
  // The gift stands between the price and the dates, and the empty places of the list leave no
  // trace.
  expect(written({ ...COFFEE, benefit })).toMatch(/3,500원\. 쿠키 1개 증정\. 2025년 5월 31일까지/);
  expect(written({ isExceptProduct: true, name: '소금빵', benefit })).toMatch(/^소금빵\. 쿠키 1개 증정\. 행사/);
});

test('the text follows the offer until the advertiser changes it, and is never replaced under their hands', () => {
  writeFields({ ...COFFEE, copywrite: '아메리카노 4,500원' });
  const { result } = renderHook(() => useReviewedText('copywrite', { write: writeFeatureCopy, isUnfit: saysLittle }));
  // The stored copy names 4,500 while the offer costs 3,500; it is replaced as soon as the hook
  // mounts.
  expect(result.current.text).toMatch(/^아메리카노, 20% 할인/);
  act(() => result.current.approve());
  act(() => writeFields({ salePercent: '30' }));
  // Changing the offer alone isn't enough in this test: the new text comes with the return to the
  // screen.
  act(() => mockEnter.again());
  expect(result.current.text).toMatch(/^아메리카노, 30% 할인/);
  // The approval was for 20%, so it doesn't carry over to the text that says 30%.
  expect(result.current.isApproved).toBe(false);

  act(() => result.current.approve());
  act(() => result.current.edit(''));
  // A text that was cleared by hand stays empty at that moment instead of being filled again, and
  // the earlier yes is gone.
  expect([result.current.text, result.current.isApproved]).toEqual(['', false]);
  act(() => result.current.edit('오늘만 3,500원'));
  // Coming back replaces nothing that the advertiser has typed.
  act(() => mockEnter.again());
  expect(result.current.text).toBe('오늘만 3,500원');
});

test('one yes is enough for a text whose days become dates', async () => {
  // The clock stands on the first day of the event, so “from today” in the text means 6 January.
  // The offset fixes the moment itself, whatever zone the tests run in.
  jest.useFakeTimers({ now: new Date('2027-01-06T12:00:00+09:00') });
  const days = { startDate: '2027-01-06', endDate: '2027-01-12' };
  writeFields({ ...COFFEE, ...days, copywrite: '갓 볶은 아메리카노예요. 오늘부터 일주일 20% 할인!' });
  const { result } = renderHook(() => useReviewedText('copywrite', { write: writeFeatureCopy }));
  // Settling is asynchronous, and the approval must follow within the same `act`, as it does on
  // the screen.
  await act(async () => {
    expect(await settleText('copywrite')).toBe(true);
    result.current.approve();
  });
  // Only the relative day is replaced. “A week” stays, and from 6 to 12 January it is seven days
  // counting both ends.
  expect(result.current.text).toBe('갓 볶은 아메리카노예요. 1월 6일부터 일주일 20% 할인!');
  expect(result.current.isApproved).toBe(true);
  jest.useRealTimers();
});

test('another text takes the place of the service’s own alone, and a yes holds for one dish', () => {
  writeFields(COFFEE);
  const { result } = renderHook(() => useReviewedText('copywrite', { write: writeFeatureCopy }));
  // The text is already what the service would write, so there is nothing to replace it with.
  act(() => expect(result.current.rewrite()).toBe(false));
  act(() => result.current.approve());
  act(() => writeFields({ productName: '라떼' }));
  // Another product alone withdraws the approval, without a return to the screen.
  expect(result.current.isApproved).toBe(false);

  act(() => result.current.edit('아침마다 직접 볶아요'));
  // False here means that the advertiser's own words were kept.
  act(() => expect(result.current.rewrite()).toBe(false));
  expect(result.current.text).toBe('아침마다 직접 볶아요');
  act(() => result.current.edit(''));
  // An emptied text has no words to protect, so the service may write again, now for the latte.
  act(() => expect(result.current.rewrite()).toBe(true));
  expect(result.current.text).toMatch(/^라떼, 20% 할인/);
});

test('a text of the service follows the offer from any step, also after a restart, and an edited one stays', () => {
  writeFields(COFFEE);
  // An older version of the service wrote the day like this.
  writeFields({ copywrite: writeFeatureCopy(readForm()).replace('2025년 5월 31일', '2025-05-31') });
  // Recognition works from the text itself, since no note about its author was made in this test.
  // It has to come before the offer changes, while text and offer still match.
  recogniseOwnTexts();
  writeFields({ salePercent: '30', endDate: '2025-05-07' });
  followOffer();
  // Both changed facts arrive in the text, and the day is written without its leading zero.
  expect(readForm().copywrite).toMatch(/30% 할인.*2025년 5월 7일까지/);
  writeFields({ copywrite: '오늘만 3,500원', salePercent: '50' });
  followOffer();
  // The advertiser's sentence stays although its price and the new 50% don't go together.
  expect(readForm().copywrite).toBe('오늘만 3,500원');
});

test('so does the amount that an assistant’s title takes off', () => {
  writeFields({
    ...COFFEE,
    title: '아메리카노 1,000원 할인',
    originPrice: '5000',
    salePercent: '20',
    salePrice: '4000',
  });
  // The texts are noted while they still agree with the offer: 5,000 less 4,000 is the 1,000 in
  // the title. After the change it is 5,000 less 3,500, which gives 1,500.
  noteBroughtTexts();
  writeFields({ salePercent: '30', salePrice: '3500' });
  followOffer();
  expect(readForm().title).toBe('아메리카노 1,500원 할인');
});

test('the discount in the kiosk’s own texts follows the offer, also after a restart, until somebody edits them', () => {
  writeFields({
    ...COFFEE,
    title: '아메리카노 20% 할인',
    introduce: '대표 메뉴 아메리카노, 한 달 동안 20% 할인합니다.',
  });
  noteBroughtTexts();
  // The percentage passes through empty and zero, as it may while somebody types. The texts must
  // find their way back to a number from there.
  for (const salePercent of ['', '0', '50']) {
    writeFields({ salePercent });
    followOffer();
  }
  expect(readForm()).toMatchObject({
    title: '아메리카노 50% 할인',
    introduce: '대표 메뉴 아메리카노, 한 달 동안 50% 할인합니다.',
  });
  const kept = readForm();
  // Ending the registration and writing the kept fields back plays a restart: the form returns,
  // but what was noted in memory has to be recognised anew.
  endRegistration();
  writeFields(kept);
  recogniseOwnTexts();
  // The introduction is edited in the same step as the percentage. It keeps its 50%, while the
  // untouched title moves on to 12.5%.
  writeFields({ salePercent: '12.5', introduce: '오늘만 50% 할인합니다.' });
  followOffer();
  expect(readForm()).toMatchObject({ title: '아메리카노 12.5% 할인', introduce: '오늘만 50% 할인합니다.' });
});

test('a quiz pays at any hour, whenever its shop is open', () => {
  const text = written({ ...COFFEE, rewardType: 'quiz' });
  expect(text).toMatch(/까지 퀴즈를 풀면 \+40P를 받아요\.$/);
  // A quiz needs no visit, so the opening hours would mislead and are left out, though the form
  // has them.
  expect(text).not.toContain('09:00');
});

test('the service’s own title promises a discount only while there is one', () => {
  writeFields({ ...COFFEE, title: '아메리카노 특별 할인', salePercent: '' });
  followOffer();
  // An empty percentage is not yet a decision against a discount, so the title stays; only the
  // zero further down takes the promise back.
  expect(readForm().title).toBe('아메리카노 특별 할인');
  writeFields({ salePercent: '0' });
  followOffer();
  expect(readForm().title).toBe('아메리카노 오늘의 혜택');
  writeFields({ salePercent: '30' });
  followOffer();
  expect(readForm().title).toBe('아메리카노 특별 할인');
  writeFields({ title: '할인보다 맛있는 커피', salePercent: '0' });
  followOffer();
  // The word for a discount alone doesn't make a title the service's own: this one was typed and
  // stays at zero.
  expect(readForm().title).toBe('할인보다 맛있는 커피');
});

test('so does the service’s own introduction, of which the rest stays, but none that its advertiser has written', () => {
  const introduce = '아침마다 준비하는 대표 메뉴입니다. 감사한 마음으로 할인해 드려요. 포장도 됩니다.';
  writeFields({ ...COFFEE, introduce });
  noteMenuTexts({ introduce });
  const introductionAt = (salePercent: string) => {
    writeFields({ salePercent });
    followOffer();
    return readForm().introduce;
  };
  // Only the sentence that promises the discount is dropped; those around it stay.
  expect(introductionAt('0')).toBe('아침마다 준비하는 대표 메뉴입니다. 포장도 됩니다.');
  // The full text returns word for word, so the shortened form must not have replaced the noted
  // original.
  expect(introductionAt('30')).toBe(introduce);
  introductionAt('0');
  // The text is withdrawn in its shortened form as well, although it differs from the one that was
  // noted.
  withdrawMenuTexts();
  expect(readForm().introduce).toBe('');
  writeFields({ introduce: '우유식빵은 할인해 드려요.' });
  expect(introductionAt('0')).toBe('우유식빵은 할인해 드려요.');
});

test('a feature that came along promises a discount only while there is one', () => {
  const copywrite = '아메리카노 할인해요, 이웃에게 먼저';
  const featureAt = (salePercent: string) => {
    writeFields({ salePercent });
    followOffer();
    return readForm().copywrite;
  };
  writeFields({ ...COFFEE, copywrite, menuTexts: { copywrite } });
  // The lookahead demands that no word for a discount follows anywhere after the product's name.
  expect(featureAt('0')).toMatch(/^아메리카노(?!.*할인)/);
  // With a discount again, the feature that came along returns unchanged in place of its
  // substitute.
  expect(featureAt('30')).toBe(copywrite);
});

test('a title that was decided on at the regular price stays when there is a discount', () => {
  writeFields({ ...COFFEE, title: '아메리카노 특별 할인', salePercent: '0' });
  followOffer();
  // From here on the title counts as decided. Without this call it would turn back to the special
  // discount at 30%, as in the earlier test of the title.
  keepDecidedTitle();
  writeFields({ salePercent: '30' });
  followOffer();
  expect(readForm().title).toBe('아메리카노 오늘의 혜택');
});

test('a gathering is held by the shop under the name that its owner has corrected, unless they named somebody', () => {
  writeFields({ businessName: '정자동빵', host: '정자동빵', organizer: '상인회' });
  recogniseOwnTexts();
  // The name is empty for a moment before the corrected one comes. The host, equal to the old name
  // at first, must still follow afterwards, while the organizer was somebody else from the start.
  for (const businessName of ['', '정자동빵집']) {
    writeFields({ businessName });
    followOffer();
  }
  expect(readForm()).toMatchObject({ host: '정자동빵집', organizer: '상인회' });
});

// 1 March 2027 is a Monday and the 7th a Sunday. With equal hours on weekdays and weekends one
// span is enough; with different ones the weekday hours are told and marked as such. From Saturday
// the 6th no weekday is left, so the weekend hours stand alone.
test.each([
  ['2027-03-01', { weekendOpenHour: '09:00', weekendCloseHour: '18:00' }, / 09:00–18:00에/],
  ['2027-03-01', { weekendOpenHour: '11:00', weekendCloseHour: '15:00' }, / 평일 09:00–18:00에/],
  ['2027-03-06', { weekendOpenHour: '11:00', weekendCloseHour: '15:00' }, /까지 11:00–15:00에/],
])('from %s to a Sunday an event tells the hours at which its guests can come: %j', (startDate, weekend, told) => {
  expect(written({ ...COFFEE, ...weekend, startDate, endDate: '2027-03-07' })).toMatch(told);
});
