/*
 * Takes titles through reading, answering and writing, and checks what the event sells afterwards.
 * All of it works on one shared form, which is emptied before each test. `sells` plays a whole
 * turn from a fixed proposal, dumplings at 10 percent off, and gives back either the open question
 * or the offer as told. `decide` goes on from whatever the form holds, so the order of its calls
 * within a test matters.
 */
import { agreeTo } from '@/eventForm/copy/agreedTexts';
import { truthRefusal } from '@/eventForm/copy/offerRefusal';
import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { choicesOf, questionOf } from '@/eventForm/offer/offerChoices';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import { sellsNewProduct } from '@/eventForm/offer/offerSubject';
import { hearAnswer } from '@/eventForm/offer/offerTurn';
import { writeOffer } from '@/eventForm/offer/writeOffer';
import { hearTitle, readTitle } from '@/eventForm/title/hearTitle';
import { offerBeside, periodFor, settlementOf, titleAbout, writeTitled } from './titledOffer';

const DUMPLINGS = { id: 'm1', name: '손만두 (5개)', unitPrice: 6000 };
const MENUS = [DUMPLINGS, { id: 'm2', name: '칼국수', unitPrice: 9000 }];

beforeEach(resetForm);

/**
 * Takes out what `former` had said before the new title is heard. A title that yields no offer
 * leaves the form as it was. The result is the sale price and the words for customers, both as the
 * form's strings.
 */
const decide = (title: string, former: string) => {
  const { offer } = hearTitle(title, offerBeside(former, readForm()), MENUS);
  if (offer) writeOffer(offer);
  const { salePrice, copywrite } = readForm();
  return [salePrice, copywrite];
};

/** What is sold once its owner has decided on a title, and has pressed this button where they were asked. */
function sells(title: string, ...answers: string[]): string {
  // Each call writes the same proposal again, so several calls in one test don't build on each
  // other's offers.
  writeOffer({ about: { dish: DUMPLINGS }, off: { percent: 10 }, who: 'all', words: '', by: 'proposed' });
  // An empty former title drops none of the offer's words, since an empty text starts with no
  // filled line.
  const beside = offerBeside('', readForm());
  // Answers are applied in order, each to the choices that the one before has left. A label that
  // isn't among them changes nothing, so a mistyped answer shows up as a wrong result and not as
  // an error.
  const said = answers.reduce(
    (open, answer) =>
      choicesOf(open)
        .find(({ label }) => label === answer)
        ?.take(MENUS) ?? open,
    readTitle(title, beside, MENUS),
  );
  // While no offer is settled, the question itself is the result, so a case can expect either a
  // question or a sale.
  if (!said.offer) return questionOf(said)?.text ?? '';
  expect(writeTitled(said, said.offer, beside)).toBe('');
  return tellOffer(offerOf(readForm()));
}

/**
 * The proposal as it is told: 10 percent of 6,000 won is 600, which leaves 5,400.
 */
const REDUCED = '손만두 (5개) · 6,000원 → 5,400원';

test.each([
  ...[
    '갓 빚은 손만두',
    '손만두 맛있어요',
    '손만두 특별 할인',
    '이번 주만 손만두 할인',
    '속이 꽉 찬 행복',
    '정자동만두집 이벤트',
  ],
  ...['손만두 품절', '만두 품절', '손만두 오늘부터 정가', '손만두 빚을 직원', '이제 손만두는 추억'],
  ...['손만두 품절됐어요', '손만두 준비했어요'],
])('"%s" names no price: it asks nothing, and leaves the one that there is', (title) => {
  // Where a reading says nothing of its own, `offerAfter` takes `off`, `words` and `who` from the
  // offer beside it, which here is the proposal.
  expect(sells(title)).toBe(REDUCED);
});

test.each(['오늘 손만두 쉬어요', '쉬는 날 안내', '손만두 대신 칼국수'])(
  '"%s" tells news, or names another dish: its owner says what it is about',
  (title) => {
    // One title has three outcomes: the question, the proposal unchanged, or news, which is told
    // as the bare title without dish or price.
    expect(sells(title)).toBe(`「${title}」, 무엇을 알리나요?`);
    expect(sells(title, REDUCED)).toBe(REDUCED);
    expect(sells(title, '가게 소식')).toBe(title);
  },
);

test.each(['학생만 할인', '손만두 포장만 할인', '할인 없는 손만두', '비 오는 날 손만두 할인', '학생만 손만두'])(
  'what "%s" limits was proposed for all',
  (title) => {
    // With a condition, the title moves into the words and the proposed discount is dropped: all
    // others pay 6,000 won again, not 5,400.
    expect(sells(title)).toBe(`「${title}」\n${REDUCED}, 조건 없이 모든 손님께 드리나요?`);
    expect(sells(title, '조건이 있어요')).toBe(`손만두 (5개) · 「${title}」 · 그 밖에는 6,000원`);
  },
);

test('a title that was left without an answer is asked about before the event goes out', () => {
  writeOffer({ about: { dish: DUMPLINGS }, off: { percent: 10 }, who: 'all', words: '', by: 'proposed' });
  // The title goes into a copy of the form, so trying one doesn't change the form for the next.
  const refusalOf = (title: string) => truthRefusal('title', { ...readForm(), title });
  expect(refusalOf('손만두 쉬는 날')).toContain('무엇을 알리는지');
  expect(refusalOf('학생만 할인')).toContain('무엇을 알리는지');
  for (const title of ['봄맞이 손만두 할인', '손만두 나눔 캠페인', '비 오면 생각나는 손만두'])
    expect(refusalOf(title)).toBe('');
  // `agreeTo` is given only the name of the field, so the title has to stand in the form before it
  // is agreed to.
  writeForm({ title: '손만두 쉬는 날' });
  agreeTo('title');
  expect(truthRefusal('title', readForm())).toBe('');
});

test('what is given with one dish sells no other', () => {
  // The noodles are named only in the condition of the gift, so the dish is asked for. Once
  // chosen, they cost the full 9,000 won: the 10 percent belonged to the dumplings.
  expect(sells('칼국수사면 식혜 공짜')).toBe('「칼국수사면 식혜 공짜」, 어느 메뉴인가요?');
  expect(sells('칼국수사면 식혜 공짜', '칼국수 · 9,000원')).toBe('칼국수 · 9,000원 · 칼국수사면 식혜 공짜');
});

test.each(['쿠키 무료배송', '생일이신 분 케이크 공짜'])('"%s" may come with any dish', (title) => {
  expect(sells(title)).toBe(`「${title}」, 어느 메뉴인가요?`);
  expect(sells(title, REDUCED)).toBe(`${REDUCED} · ${title}`);
  expect(sells('리뷰 쓰면 칼국수 공짜')).toBe('「리뷰 쓰면 칼국수 공짜」, 어느 메뉴인가요?');
  // A dish named with an order condition is taken without a question, while the gift stays in the
  // words.
  expect(sells(`칼국수 주문시 ${title}`)).toBe(`칼국수 · 9,000원 · 칼국수 주문시 ${title}`);
});

// A price may follow its dish or come before it: in the third row the dumplings get 5,000 won from
// the left, though 8,000 won stands directly to their right.
test.each([
  ['칼국수 8천원 손만두 5천원', '칼국수 · 9,000원', '칼국수 · 9,000원 → 8,000원'],
  ['칼국수 8천원 손만두 5천원', '손만두 (5개) · 6,000원', '손만두 (5개) · 6,000원 → 5,000원'],
  ['5천원 손만두 8천원 칼국수', '손만두 (5개) · 6,000원', '손만두 (5개) · 6,000원 → 5,000원'],
  // One price may be that of both.
  ['칼국수 손만두 5천원', '칼국수 · 9,000원', '칼국수 · 9,000원 → 5,000원, 조건 없이 모든 손님께 드리나요?'],
])('of "%s", %s has the price that stands with it', (title, answer, told) => expect(sells(title, answer)).toBe(told));

test('what costs more than on the kiosk is asked about beside the price there', () => {
  // 7,000 won is above the 6,000 of the kiosk, so the question names the kiosk's price and shows
  // no reduction.
  const asked = '손만두 (5개), 키오스크 가격은 6,000원이에요. 이 가격으로 모든 손님께 드리나요?';
  expect(sells('손만두 이제 7천원이에요')).toBe(asked);
  expect(sells('손만두 이제 7천원이에요', '가게 소식')).toBe('손만두 이제 7천원이에요');
});

test('a size at its own price can be said to be another dish', () => {
  expect(sells('칼국수 소자 7천원')).toMatch('칼국수 · 9,000원 → 7,000원, 조건 없이');
  // It takes two answers: the first rejects the reading, the second says that another dish is
  // meant, and then its name is asked for.
  expect(sells('칼국수 소자 7천원', '다르게 이해했어요', '다른 메뉴예요')).toMatch(/^어떤 메뉴인가요/);
});

test('a price that touches the word before it is asked about, and none is lost', () => {
  // The question shows the title with a space before the price that was found. The last title has
  // the letters of a price inside other words, which must not be read as one.
  expect(sells('왕만두두판만원')).toBe('「왕만두두판 만원」, 어느 메뉴인가요?');
  expect(sells('칼국수팔천원')).toMatch('칼국수 · 9,000원 → 8,000원, 조건 없이');
  expect(sells('왕만두이만원수요일만')).toBe('「왕만두 이만원수요일만」, 어느 메뉴인가요?');
  expect(sells('춘천원조 손만두')).toBe(REDUCED);
});

test('news with a figure can be said to sell nothing', () => {
  // The figure is first taken for something on sale, and only the two answers below turn the title
  // into news.
  expect(sells('가게 옮겼어요 정자로 100')).toMatch('조건 없이 모든 손님께 드리나요?');
  expect(sells('가게 옮겼어요 정자로 100', '다르게 이해했어요', '가게 소식')).toBe('가게 옮겼어요 정자로 100');
});

test('the day that a title names stands in its promise and its question, and is no condition', () => {
  // This condition has a price of its own, 5,000 won for members, and everybody else keeps the
  // proposed 5,400. The word for today isn't counted as a second condition.
  const promised = '손만두 (5개) · 「회원만 오늘 손만두 5천원」 · 그 밖에는 6,000원 → 5,400원';
  expect(sells('회원만 오늘 손만두 5천원')).toBe(promised);
  writeForm({ title: '회원만 오늘 손만두 5천원' });
  expect(truthRefusal('title', readForm())).toBe('');
  // Half of 6,000 won is 3,000, and the date is told as a period of one day.
  expect(sells('손만두 반값 평일에, 2월 3일')).toMatch('3,000원 · 2월 3일 하루, 조건 없이 모든 손님께');
});

test('without a kiosk, a title that names dish and price is all that is needed', () => {
  // With no menus to compare with, the 2,500 won is written as the regular price and not as a sale
  // price.
  const said = readTitle('소금빵 2500원', offerOf(readForm()), []);
  expect(said.offer && writeTitled(said, said.offer, offerOf(readForm()))).toBe('');
  expect(readForm()).toMatchObject({ productName: '소금빵', originPrice: '2500' });
});

test('a discount that was proposed for one dish is none of another', () => {
  expect(sells('칼국수 맛있어요')).toBe('칼국수 · 9,000원');
  // The percentage has to leave the form too, or it could be applied to the noodles later.
  expect(readForm().salePercent).toBe('');
});

test('another title takes back what the former one has said', () => {
  writeOffer({ about: { dish: DUMPLINGS }, who: 'all', words: '', by: 'proposed' });
  // Each call names the title of the call before as `former`; that is how its half price or its
  // words are taken back.
  expect(decide('손만두 반값', '')).toEqual(['3000', '']);
  // All others would have paid half the price because of the title before.
  expect(decide('학생만 손만두 천원', '손만두 반값')).toEqual(['6000', '학생만 손만두 천원']);
  expect(decide('손만두 5천원', '학생만 손만두 천원')).toEqual(['5000', '']);
});

test.each([
  ['손만두 반값', '손만두 맛있어요', '손만두 (5개) · 6,000원'],
  ['손만두 1+1', '손만두 맛집', '손만두 (5개) · 6,000원'],
  ['손만두 천원 할인', '갓 빚은 손만두', '손만두 (5개) · 6,000원'],
  ['갓 빚은 손만두', '손만두 맛있어요', REDUCED],
])('what "%s" took off goes with it once the title is "%s"', (first, second, offer) => {
  // Run only for what it leaves in the form. In the last row the first title took nothing off, so
  // the proposed discount outlives it.
  sells(first);
  const beside = offerBeside(first, readForm());
  const said = readTitle(second, beside, MENUS);
  expect(said.offer && writeTitled(said, said.offer, beside)).toBe('');
  expect(tellOffer(offerOf(readForm()))).toBe(offer);
});

test('the regular price beside a gift goes with the title that promised it: the step of the price asks', () => {
  writeOffer({ about: { dish: DUMPLINGS }, who: 'all', words: '', by: 'proposed' });
  const beside = offerBeside('', readForm());
  const { offer } = readTitle('손만두 사면 식혜 증정', beside, MENUS);
  if (offer) writeOffer(offer);
  // `null` means that nothing is taken off, while a missing `off` means that it is still
  // undecided. Once the gift's line goes with its title, `offerBeside` drops the `null` as well.
  expect(offerOf(readForm()).off).toBeNull();
  expect(offerBeside('손만두 사면 식혜 증정', readForm())).not.toHaveProperty('off');
});

test('a price that is known to be that of some isn’t asked about again, whatever the title calls the dish', () => {
  const words = '두 분이 오면 손만두 4천원씩';
  writeOffer({ about: { dish: DUMPLINGS }, off: null, who: 'some', words, by: 'said' });
  const refusalOf = (title: string) => truthRefusal('title', { ...readForm(), title });
  // The title shortens the name of the dish but keeps the 4,000 won of the stored words. 3,000 won
  // is a price that they don't contain.
  expect(refusalOf('두 분이 오면 만두 4천원씩')).toBe('');
  expect(refusalOf('두 분이 오면 만두 3천원씩')).toContain('3천원');
});

test('a title that was made from the offer takes nothing with it', () => {
  writeOffer({ about: { dish: DUMPLINGS }, off: { percent: 50 }, who: 'all', words: '', by: 'said' });
  // `writeOffer` has put this title into the form. It contains the 50 percent, but `takesOff`
  // answers false for a title that `isUnchanged` recognises, so the discount stays.
  const { title } = readForm();
  expect([title, offerBeside(title, readForm()).off]).toEqual(['손만두 (5개) 50% 할인', { percent: 50 }]);
});

test('what was said elsewhere stays beside an offer for some', () => {
  writeOffer({ about: { dish: DUMPLINGS }, off: { percent: 20 }, who: 'all', words: '쿠키 드려요', by: 'said' });
  // 20 percent off 6,000 won leaves 4,800 for all. The half price for students becomes a second
  // line and doesn't touch that amount.
  expect(decide('학생만 손만두 반값', '손만두 오늘의 혜택')).toEqual(['4800', '쿠키 드려요\n학생만 손만두 반값']);
});

test('a condition goes with its title, and a gift that was promised elsewhere stays for all', () => {
  const words = '쿠키 드려요\n학생만 손만두 반값';
  writeOffer({ about: { dish: DUMPLINGS }, off: null, who: 'some', words, by: 'said' });
  // The former title is longer than the stored line, which still counts as its own because the
  // title starts with it. The line that is left holds no condition, so `who` falls back to all.
  expect(offerBeside('학생만 손만두 반값이에요', readForm())).toMatchObject({
    who: 'all',
    words: '쿠키 드려요',
  });
  expect(offerBeside('손만두 오늘의 혜택', readForm())).toMatchObject({ who: 'some', words });
});

test('a title names the dish that its owner has chosen in the end', () => {
  const [, noodles] = MENUS;
  const offer = { about: { dish: DUMPLINGS }, off: { won: 1000 }, who: 'all', words: '', by: 'said' } as const;
  // Only a title that names a dish of the menus, and not the chosen one, is replaced. The last
  // title names none and is kept for the noodles too.
  expect(titleAbout('칼국수 천원 할인', offer, MENUS)).toBe('손만두 (5개) 1,000원 할인');
  expect(titleAbout('만두 천원 할인', offer, MENUS)).toBe('만두 천원 할인');
  expect(noodles && titleAbout('점심 천원 할인', { ...offer, about: { dish: noodles } }, MENUS)).toBe('점심 천원 할인');
});

test('who names another dish has chosen it by that, and a gift takes nothing off', () => {
  writeOffer({ about: { dish: DUMPLINGS }, off: { percent: 20 }, who: 'all', words: '', by: 'said' });
  // Neither result has the dumplings' 20 percent in it: the noodles cost the 8,000 won of their
  // title, then the kiosk's 9,000 beside the gift.
  expect(decide('칼국수 8천원', '')).toEqual(['8000', '']);
  expect(decide('칼국수 시키면 식혜 공짜', '칼국수 8천원')).toEqual(['9000', '칼국수 시키면 식혜 공짜']);
});

/**
 * The period already in the form. A former title that ended on this last day opens it again,
 * whereas one that ended on 15 January leaves it alone.
 */
const MONTH = { startDate: '2027-01-02', endDate: '2027-02-02' };

test.each([
  ['1월 15일까지 손만두 할인', '', { startDate: '', endDate: '2027-01-15' }],
  ['이번 주말 손만두 세일', '', { startDate: '2027-01-02', endDate: '2027-01-03' }],
  ['이번 주말의 손만두', '', MONTH],
  ['손만두 품절 내일 만나요', '', MONTH],
  ['손만두 오늘만 맛있어요', '', { startDate: '2027-01-02', endDate: '2027-01-02' }],
  ['손만두 할인', '2월 2일까지 손만두 할인', { startDate: '', endDate: '' }],
  ['손만두 할인', '1월 15일까지 손만두 할인', MONTH],
])('"%s" after "%s" lasts %j', (title, before, period) => {
  // `daysIn` is given no date, so the clock is fixed. This day is a Saturday, which makes the
  // weekend 2 and 3 January.
  jest.useFakeTimers({ now: new Date('2027-01-02T12:00:00+09:00') });
  const form = { ...readForm(), ...MONTH };
  // `periodFor` returns only the fields that change, so they are laid over the form: an empty
  // result then shows as the untouched month.
  expect({ ...form, ...periodFor(title, before, form, false) }).toMatchObject(period);
});

test('the next step shows what a title sells that no kiosk does, also where it names no price', () => {
  const beside = offerBeside('', readForm());
  // These answers go through `hearAnswer` as typed text, not as buttons: first that it is another
  // dish, then its name.
  const said = ['다른 메뉴', '단팥빵'].reduce(
    (last, answer) => hearAnswer(answer, last, MENUS),
    readTitle('단팥빵 2+1', beside, MENUS),
  );
  expect(said.offer && writeTitled(said, said.offer, beside)).toBe('');
  expect([sellsNewProduct(readForm()), readForm().productName]).toEqual([true, '단팥빵']);
});

test('who takes nothing off after all is told of a title that says so, and gets a true one once they have answered', () => {
  writeOffer({ about: { dish: DUMPLINGS }, off: null, who: 'all', words: '', by: 'said' });
  const offer = offerOf(readForm());
  const titled = { title: '손만두 반값', former: '', said: hearTitle('손만두 반값', offer, MENUS), offer };
  const settle = (isAnswered: boolean) => settlementOf(titled, isAnswered, MENUS, readForm());
  // Before an answer, the title is only refused, with the words that are untrue quoted. After one,
  // `isRetitled` tells the caller to write the offer's own title, since `settlementOf` writes
  // nothing itself.
  expect(settle(false)).toEqual({ refusal: expect.stringContaining('‘반값’') });
  expect(settle(true)).toEqual({ refusal: expect.stringContaining('제목을 바꿨어요'), isRetitled: true });
});
