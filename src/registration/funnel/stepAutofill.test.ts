/*
 * Runs fillStep over the real form with both of its sources mocked, so each test says what the
 * server answers and then reads what the form took. The form and the answers gathered for a shop
 * outlive a single call, which is why every test begins by ending the registration. Several tests
 * leave fillStep unawaited, or call followOffer afterwards, because what counts is the order in
 * which the advertiser's writing, the answer and the later corrections arrive.
 */
import { followOffer, recogniseOwnTexts } from '@/eventForm/copy/ownTexts';
import { endRegistration } from '@/eventForm/flowContext';
import { readForm, writeFields } from '@/eventForm/formFields';
import { aiGenerateEvent } from '@/eventForm/prefill/aiGenerateEvent';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { fillStep } from './stepAutofill';

jest.mock('@/eventForm/prefill/aiGenerateEvent');
// As an automatic mock it gives undefined, which fillStep awaits without harm; the shop is then
// known only from what a test writes.
jest.mock('@/eventForm/prefill/loadShopDetails');
const ask = jest.mocked(aiGenerateEvent);
const event = {
  title: '해오름 베이커리에서 갓 구운 소금빵을 오늘만 반값으로 드리는 날',
  originPrice: 12_000,
  endDate: '2027-02-03',
  openHour: '07:30',
};
/**
 * Holds for every later call until it is replaced. Only a reply that is 'done' has its event used;
 * fillStep treats the others as no event.
 */
const answer = (said: object) => ask.mockResolvedValue({ is: 'done', said, told: '' });

beforeEach(() => {
  endRegistration();
  // 16:00 UTC on 31 December is 01:00 on 1 January in Korea. A start day reckoned in UTC would
  // come out as 2026-12-31 and fail the tests that expect 2027-01-01.
  jest.useFakeTimers({ now: new Date('2026-12-31T16:00:00Z') });
  // The reset also drops replies still queued by a test, and the default one with them, so the
  // default has to be set after it.
  ask.mockReset();
  answer(event);
  // With neither a name nor an address of the shop, fillStep returns before it asks.
  writeFields({ businessName: '해오름 베이커리' });
});

test('each step takes its part of one answer, and leaves the hours and what the advertiser wrote', async () => {
  answer({ ...event, productName: '대표 메뉴' });
  writeFields({ productName: '소금빵' });
  // EventAdd1 and EventAdd6 have no proposer and return at once. EventAdd2 asks; EventAdd3 then
  // finds productName in that answer and EventAdd5 finds endDate, so neither asks again.
  for (const screen of ['EventAdd1', 'EventAdd2', 'EventAdd3', 'EventAdd5', 'EventAdd6']) await fillStep(screen);
  expect(readForm()).toMatchObject({
    // The answer's own title is too long for a card, and its price isn't the kiosk's.
    title: '소금빵 이벤트',
    productName: '소금빵',
    originPrice: '',
    name: '해오름 베이커리',
    startDate: '2027-01-01',
    endDate: '2027-02-03',
    openHour: '',
    closeHour: '',
  });
  expect(ask).toHaveBeenCalledTimes(1);
});

test('a step asks for its own part where no answer has told it yet', async () => {
  answer({ endDate: '2027-02-03' });
  await fillStep('EventAdd5');
  // The first answer is still held for this shop, but it has no copywrite, so EventAdd7 passes
  // over it and makes a second call.
  answer({ copywrite: '갓 구운 빵' });
  await fillStep('EventAdd7');
  expect(readForm()).toMatchObject({ endDate: '2027-02-03', copywrite: '갓 구운 빵' });
  expect(ask.mock.calls.map(([prompt]) => /등록 단계: (.*)/.exec(prompt)?.[1])).toEqual(['EventAdd5', 'EventAdd7']);
});

test('the days that a title names are asked for where nobody can read them', async () => {
  // The title says "until Lunar New Year": it names a day without a date. EventAdd5 then proposes
  // nothing, although the answer has a readable endDate.
  writeFields({ title: '설날까지 소금빵 반값' });
  await fillStep('EventAdd5');
  expect(readForm()).toMatchObject({ startDate: '', endDate: '' });
});

test('where nobody has said what is sold, a title that is too long gives way to the name of the shop', async () => {
  await fillStep('EventAdd2');
  expect(readForm()).toMatchObject({ title: '해오름 베이커리 이벤트', productName: '' });
});

test('a gathering is not announced with what the shop sells', async () => {
  answer({ ...event, productName: '대표 메뉴', copywrite: '할인해 드려요', introduce: '할인' });
  writeFields({ eventKind: 'community' });
  // Each of these texts goes through ofSale, which yields nothing for this kind. The name that
  // EventAdd3 also proposes lies outside it and is therefore not checked here.
  for (const screen of ['EventAdd2', 'EventAdd3', 'EventAdd7', 'EventAdd8']) await fillStep(screen);
  const { title, productName, originPrice, copywrite, introduce } = readForm();
  expect([title, productName, originPrice, copywrite, introduce]).toEqual(['', '', '', '', '']);
});

test('an introduction that was written before the offer promises no discount where there is none', async () => {
  const introduce = '매일 아침 굽는 빵입니다. 감사한 마음으로 할인해 드려요.';
  answer({ introduce });
  // 3000 for 3000 at 0 percent is no discount, so of the two sentences only the first may remain,
  // without the space that followed it.
  writeFields({ productName: '소금빵', originPrice: '3000', salePrice: '3000', salePercent: '0' });
  await fillStep('EventAdd8');
  expect(readForm().introduce).toBe('매일 아침 굽는 빵입니다.');
});

test('a company that introduces itself need not say who its readers are, nor who it is itself', async () => {
  writeFields({ eventKind: 'community', communityType: 'company', target: '기업 담당자' });
  await fillStep('EventAdd3');
  expect(readForm()).toMatchObject({
    target: '기업 담당자',
    method: expect.stringMatching(/문의하기$/),
    host: '해오름 베이커리',
  });
});

test('a job that began as a company’s news isn’t for its readers, and keeps what its author wrote', async () => {
  writeFields({ eventKind: 'community', communityType: 'company', target: '경력 2년 이상' });
  await fillStep('EventAdd3');
  // The kind changes after the step was filled, so it is followOffer that must take back the
  // proposed method, while the target, which the author wrote, stays.
  writeFields({ communityType: 'hiring' });
  followOffer();
  expect(readForm()).toMatchObject({ target: '경력 2년 이상', method: '' });
});

test('a step that opens before the shop is known is filled once it is', async () => {
  writeFields({ businessName: '', eventKind: 'community' });
  // The name arrives during the wait inside fillStep. It is found only because the form is read
  // after that wait, not before.
  jest.mocked(loadShopDetails).mockImplementationOnce(async () => writeFields({ businessName: '해오름 베이커리' }));
  await fillStep('EventAdd3');
  expect(readForm().name).toBe('해오름 베이커리');
});

test('a notice is called by its title, and a company that introduces itself by its own name', async () => {
  writeFields({ businessName: '', eventKind: 'community', communityType: 'property', title: '햇살 드는 투룸' });
  // No shop is known here, so fillStep stops before asking; the name comes from the facts of the
  // news, which are proposed earlier.
  await fillStep('EventAdd3');
  expect(readForm().name).toBe('햇살 드는 투룸');
  // The name is emptied because a proposal fills only empty fields; the title would otherwise stay
  // as the name.
  writeFields({ businessName: '해오름 베이커리', communityType: 'company', name: '' });
  await fillStep('EventAdd3');
  expect(readForm().name).toBe('해오름 베이커리');
});

test('the name that news got from their title follows it, also after a restart, until their author changes it', async () => {
  writeFields({ eventKind: 'community', communityType: 'property', title: '햇살 드는 투룸' });
  await fillStep('EventAdd3');
  writeFields({ title: '햇살 드는 원룸' });
  followOffer();
  expect(readForm().name).toBe('햇살 드는 원룸');
  const kept = readForm();
  endRegistration();
  writeFields(kept);
  // Comes after the fields are back and before the title changes, while name and title are still
  // the same text.
  recogniseOwnTexts();
  writeFields({ title: '역 앞 원룸' });
  followOffer();
  expect(readForm().name).toBe('역 앞 원룸');
  writeFields({ name: '봄 입주' });
  followOffer();
  writeFields({ title: '역 앞 투룸' });
  followOffer();
  expect(readForm().name).toBe('봄 입주');
});

test('a title typed while the answer was on its way stays', async () => {
  // Not awaited: fillStep has only reached its wait for the shop's details when the title is
  // typed, and the later proposal finds the field filled.
  const filled = fillStep('EventAdd2');
  writeFields({ title: '소금빵 하나 더' });
  await filled;
  expect(readForm().title).toBe('소금빵 하나 더');
});

test('a proposed period can take place, whatever day the server takes it for', async () => {
  // Both days are long past by the test's clock. The expected end is 14 days after the
  // advertiser's own start, 1 to 15 March, and not the 30 days between the answer's dates.
  answer({ startDate: '2024-05-01', endDate: '2024-05-31' });
  writeFields({ startDate: '2027-03-01' });
  await fillStep('EventAdd5');
  expect(readForm()).toMatchObject({ startDate: '2027-03-01', endDate: '2027-03-15' });
});

// The second form is midnight of 3 February in Korea written in UTC; taking its first ten
// characters would give the 2nd.
test.each(['2027-02-03', '2027-02-02T15:00:00.000Z', '2027-02-03 00:00:00'])(
  'the last day stays the one that the server means by %s',
  async (endDate) => {
    answer({ endDate });
    await fillStep('EventAdd5');
    expect(readForm().endDate).toBe('2027-02-03');
  },
);

test('an answer that comes after the registration has ended fills nothing', async () => {
  const filled = fillStep('EventAdd2');
  // fillStep is still at its first wait, so the form that it reads afterwards is the one that
  // endRegistration has left.
  endRegistration();
  await filled;
  expect(readForm().title).toBe('');
});

test('a failure fills nothing, and the next step asks again', async () => {
  // Queued for one call only. The failed answer is kept as null, which the next step skips, so it
  // asks again and gets the default event.
  ask.mockResolvedValueOnce({ is: 'unknown', told: '' });
  await fillStep('EventAdd5');
  expect(readForm().startDate).toBe('');
  await fillStep('EventAdd2');
  expect(readForm().title).toBe('해오름 베이커리 이벤트');
});
