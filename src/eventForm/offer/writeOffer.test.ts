/*
 * Writes offers into the registration form and reads them back, to check that the prices, the
 * stored terms and the owner's texts stay in step. `writeOffer` puts an offer in, `offerOf`
 * rebuilds one from the form alone, and `tellOffer` turns that into a sentence. The form is shared
 * by all these calls, so within a test the order of the steps matters: later writes build on what
 * earlier ones left.
 */
import { offerRefusal } from '../copy/offerRefusal';
import { followOffer } from '../copy/ownTexts';
import { type RegistrationForm, readForm, resetForm, writeForm } from '../formFields';
import { chooseKioskMenu } from './chooseKioskMenu';
import { applyDiscountRate } from './discount';
import type { Offer } from './offer';
import { offerOf, tellOffer } from './offerOf';
import { hintOf, recordSale } from './saleCondition';
import { writeOffer } from './writeOffer';

const DUMPLINGS = { id: 'm1', name: '손만두 (5개)', unitPrice: 6000 };

/**
 * An offer said by the owner, for everybody, with nothing taken off. A null `off` is a decision
 * for the full price, unlike an undefined one. The given terms replace whole fields, so another
 * `about` drops the dish entirely.
 */
const offer = (terms: Partial<Offer> = {}): Offer => ({
  ...{ about: { dish: DUMPLINGS }, off: null, who: 'all', words: '', by: 'said' },
  ...terms,
});

// Without this, the dish and terms of one test would still be in the form for the next.
beforeEach(() => resetForm());

// With 6,000 won as the base, 1,500 off is 25% and leaves 4,500. One plus one is stored as 50% but
// told as '1+1', so the percentage alone can't say what was meant. An offer for some leaves the
// price for everybody at 6,000 and lives in the words only. Where no regular price is known, just
// the amount taken off is told.
test.each<[Partial<Offer>, Partial<RegistrationForm>, string]>([
  [{}, { salePercent: '0', salePrice: '6000' }, '손만두 (5개) · 6,000원'],
  [{ off: { percent: 50 } }, { salePercent: '50', salePrice: '3000' }, '손만두 (5개) · 6,000원 → 3,000원'],
  [{ off: { won: 1500 } }, { salePercent: '25', salePrice: '4500' }, '손만두 (5개) · 6,000원 → 4,500원'],
  [{ off: { paid: 4000 }, words: '점심에만' }, { salePrice: '4000' }, '손만두 (5개) · 6,000원 → 4,000원 · 점심에만'],
  [{ off: { promotion: 'one_plus_one' } }, { salePercent: '50' }, '손만두 (5개) · 6,000원 · 1+1'],
  [{ off: { promotion: 'free' } }, { salePrice: '0' }, '손만두 (5개) · 6,000원 → 무료'],
  [
    { who: 'some', words: '칼국수 드시면 반값' },
    { salePercent: '0', salePrice: '6000', copywrite: '칼국수 드시면 반값' },
    '손만두 (5개) · 「칼국수 드시면 반값」 · 그 밖에는 6,000원',
  ],
  [{ about: { item: '두피 클리닉', regular: 50000 }, off: { paid: 30000 } }, {}, '두피 클리닉 · 50,000원 → 30,000원'],
  [{ about: { item: '두피 클리닉', regular: null }, off: { won: 1500 } }, {}, '두피 클리닉 · 1,500원 할인'],
])('%j is written, and told as it was meant', (terms, fields, told) => {
  // An empty answer means that the offer was not refused.
  expect(writeOffer(offer(terms))).toBe('');
  expect(readForm()).toMatchObject(fields);
  expect(tellOffer(offerOf(readForm()))).toBe(told);
});

// An amount equal to the price is refused as well: 6,000 off 6,000 would leave 0, which only the
// 'free' promotion in the table above may reach.
test.each([{ paid: 7000 }, { won: 6000 }, { won: 7000 }])('%j off 6,000 won is refused, and changes nothing', (off) => {
  const before = readForm();
  expect(writeOffer(offer({ off }))).toBe('판매가격은 정상가격보다 저렴해야 합니다.');
  expect(readForm()).toEqual(before);
});

test('what was taken off before the dish was known is reckoned from its price', () => {
  writeOffer(offer({ about: { item: '', regular: null }, off: { won: 1500 } }));
  chooseKioskMenu(DUMPLINGS);
  expect(readForm().salePrice).toBe('4500');
  // An amount was said of one dish alone.
  chooseKioskMenu({ id: 'm2', name: '칼국수', unitPrice: 9000 });
  // Carried over, the 1,500 would have made this 7,500. The full 9,000 stands instead, and the
  // empty rate shows that no discount is decided yet.
  expect(readForm()).toMatchObject({ salePercent: '', salePrice: '9000' });
});

test('an offer for some stands beside the one for all, whatever is typed for those', () => {
  writeOffer(offer({ who: 'some', words: '첫 방문이시면 반값' }));
  applyDiscountRate('10');
  expect(tellOffer(offerOf(readForm()))).toMatch('「첫 방문이시면 반값」 · 그 밖에는 6,000원 → 5,400원');
});

test('once everybody pays another price, nothing that names the former one counts as said, and a gift stays', () => {
  // Both lines name an amount, but only 4천원 is the sale price; 6만원 is the spending that earns the
  // gift. A change of price must tell the two apart.
  const [words, gift] = ['겨울밤 손만두 4천원에 해드려요', '6만원 이상 쓰시면 쿠키 드려요'];
  writeOffer(offer({ off: { paid: 4000 }, words: `${words}\n${gift}` }));
  writeForm({ title: words });
  const refusals = () => (['title', 'copywrite'] as const).map((field) => offerRefusal(field, readForm()));
  expect(refusals()).toEqual(['', '']);
  applyDiscountRate('10');
  expect(tellOffer(offerOf(readForm()))).toBe(`손만두 (5개) · 6,000원 → 5,400원 · ${gift}`);
  // The title and the copy still hold the old sentence after the change to 5,400 won. They are not
  // rewritten here but refused, with the outdated amount quoted.
  expect(refusals()).toEqual([expect.stringContaining('‘4천원’'), expect.stringContaining('‘4천원’')]);
});

// Each text names 4,000 won, which no longer holds once 10% off makes it 5,400. A gift in a clause
// of its own survives, while a bare condition such as '점심에만' goes with its price. In the last row
// the sentence opens with a rainy day: the cookies kept alone would be promised on any day.
test.each([
  ['손만두 4천원, 쿠키도 드려요', '쿠키도 드려요'],
  ['손만두 4,000원에 드리고 쿠키도 드려요', '쿠키도 드려요'],
  ['손만두 4천원, 점심에만', ''],
  ['비 오는 날 손만두 4천원, 쿠키도 드려요', ''],
])('of "%s" there stays "%s" at another price', (words, left) => {
  writeOffer(offer({ off: { paid: 4000 }, words }));
  applyDiscountRate('10');
  expect(offerOf(readForm()).words).toBe(left);
});

test('what was said of the price stands in the title until its owner writes another one', () => {
  writeOffer(offer({ off: { paid: 4000 } }));
  expect(readForm().title).toBe('손만두 (5개) 4,000원');
  const words = '첫 방문 손님만 손만두 반값';
  writeOffer(offer({ who: 'some', words }));
  followOffer();
  expect(readForm().title).toBe(words);
  // From here the title is the owner's own wording, so the next offer, though it is also said by
  // the owner, must leave it alone.
  writeForm({ title: '직접 빚은 손만두' });
  writeOffer(offer({ off: { percent: 10 } }));
  expect(readForm().title).toBe('직접 빚은 손만두');
});

test('the step that decides on the price says for whom it is, and never that there is no discount', () => {
  writeOffer(offer({ who: 'some', words: '첫 방문이시면 반값' }));
  expect(hintOf(readForm())).toBe('');
  // Either particle is accepted after the closing bracket, and only the start of the sentence is
  // checked.
  expect(recordSale()).toMatch(/^손만두 \(5개\)[은는] 「첫 방문이시면 반값」, 그 밖에는 6,000원에 판매하기로/);
});

test('what is proposed never replaces what somebody has said', () => {
  writeOffer(offer({ off: { percent: 50 } }));
  // The proposal is dropped without a refusal because a dish is already chosen, so only the form
  // can show that nothing was written.
  writeOffer(offer({ about: { dish: { ...DUMPLINGS, id: 'm2', unitPrice: 9000 } }, by: 'proposed' }));
  expect(readForm()).toMatchObject({ originPrice: '6000', salePrice: '3000' });
});

test('words that the price doesn’t tell stand before the owner’s own text, and go with the offer', () => {
  writeForm({ copywrite: '매일 아침 직접 빚어요' });
  writeOffer(offer({ words: '점심에만' }));
  expect(readForm().copywrite).toBe('점심에만. 매일 아침 직접 빚어요');
  // An offer without words takes out just the sentence that the former offer had put in front.
  writeOffer(offer());
  expect(readForm().copywrite).toBe('매일 아침 직접 빚어요');
});

test('news sell nothing, and the dish that was chosen before is at hand again', () => {
  writeOffer(offer({ off: { percent: 50 } }));
  writeOffer(offer({ about: { news: '정비사 구합니다 월급 300만원' } }));
  expect(readForm()).toMatchObject({ isExceptProduct: true, productName: '', originPrice: '', salePrice: '' });
  expect(tellOffer(offerOf(readForm()))).toBe('정비사 구합니다 월급 300만원');
  chooseKioskMenu(DUMPLINGS);
  // The 50% outlived the news, which emptied only the product and its prices: 6,000 won becomes
  // 3,000 again without the discount being said anew.
  expect(readForm().salePrice).toBe('3000');
});
