/*
 * Follows an owner's input through the whole preparation: which fields are reported missing, how
 * benefits are read, refused or carried over, what ends up in the registration steps, and what the
 * approval sends. Most cases vary the kiosk item `bread` or the notice `notice`. Several run on
 * both a new draft and its regenerated form, because rewriting the texts must not lose the owner's
 * facts.
 */
import { calculateDiscountPrice } from '@/eventForm/offer/eventPricing';
import { buildHybridApprovalPayload } from '@/eventForm/prefill/hybridDraft';
import { createHybridEventDraft, regenerateHybridEventDraft } from './hybridEventDraft';
import { type HybridEventInput, validateHybridEventInput } from './hybridInput';
import { ownerOfferRefusal, withBenefitType } from './ownerOffer';

const common = {
  startDate: '2027-03-01',
  endDate: '2027-03-31',
  place: '정자동',
  target: '지역 주민',
  cta: 'visit',
  contact: '010-1234-5678',
};
/**
 * The padded id and the price with comma and unit stand for raw form input, which the draft has to
 * normalize.
 */
const bread: HybridEventInput = {
  ...common,
  mode: 'kiosk',
  menuId: ' 7 ',
  kioskId: 'k1',
  name: '소금빵',
  price: '9,900원',
  benefitType: 'discount',
  benefitValue: '20%',
};
/**
 * Has neither price nor benefit, which this mode doesn't ask for.
 */
const notice: HybridEventInput = {
  ...common,
  mode: 'general',
  eventType: '채용',
  name: '제빵 보조',
  description: '주말에 함께해요',
};

test('says what is missing, in the order of the form', () => {
  // Until the mode is known, nothing else can be asked for.
  expect(validateHybridEventInput().missing).toEqual(['mode']);
  // A blank id and a price without a number count as missing, and a start without an end leaves
  // the period incomplete.
  expect(
    validateHybridEventInput({ mode: 'kiosk', menuId: ' ', price: '무료', startDate: '2027-03-01' }).missing,
  ).toEqual('menuId kioskId name price benefitType period place target cta selectedMenuIds'.split(' '));
  // A kiosk item can't cost 0 won; giving it away is a benefit type of its own.
  expect(() => createHybridEventDraft({ ...bread, price: '0' })).toThrow('필수 입력 누락: price');
});

test('what the owner confirmed stands in the steps of the registration', () => {
  const { ownerConfirmed, eventAddEngine, quizDraft } = createHybridEventDraft(bread);
  // The id has lost its spaces and the price its comma and unit.
  expect(ownerConfirmed).toMatchObject({ menuId: '7', selectedMenuIds: ['7'], price: 9_900 });
  // 9,900 less 20% is 7,920. The owner's benefit takes the first of five slots and the rest stay
  // empty.
  expect(eventAddEngine).toMatchObject({
    EventAdd1: { eventKind: 'commerce', communityType: '' },
    EventAdd2: { title: '소금빵 20% 할인' },
    EventAdd3: { originPrice: 9_900, salePrice: 7_920, benefits: ['할인 20%', '', '', '', ''] },
    EventAdd5: { startDate: '2027-03-01', endDate: '2027-03-31' },
  });
  expect(quizDraft).toEqual({ question: '소금빵의 핵심 혜택은 무엇인가요?', answer: '할인 20%' });
});

// A bare 20 is read as a rate but a bare 1000 as won. 12.5% off 9,900 leaves 8,662.5, rounded to
// 8,663. An empty discount gets the 15% suggested for prices from 8,000 up, while a gift leaves
// the price alone.
test.each([
  ['fixed_price', '8,900원', '소금빵 고정가 8,900원', 8_900],
  ['fixed_price', '', '소금빵 고정가', 9_900],
  ['free', '', '소금빵 무료', 0],
  ['gift', '쿠키 1개', '소금빵 · 쿠키 1개 증정', 9_900],
  ['gift', '아메리카노 1잔', '소금빵 · 아메리카노 1잔 증정', 9_900],
  ['discount', '1,000원', '소금빵 1,000원 할인', 8_900],
  ['discount', '5천원', '소금빵 5,000원 할인', 4_900],
  ['discount', '100원', '소금빵 100원 할인', 9_800],
  ['discount', '1000', '소금빵 1,000원 할인', 8_900],
  ['discount', '20', '소금빵 20% 할인', 7_920],
  ['discount', '12.5% 할인', '소금빵 12.5% 할인', 8_663],
  ['discount', '반값', '소금빵 50% 할인', 4_950],
  ['discount', '100%', '소금빵 100% 할인', 0],
  // How much is left open, and proposed.
  ['discount', '', '소금빵 15% 할인', 8_415],
])('nobody is promised another benefit than %s %s', (benefitType, benefitValue, title, salePrice) => {
  const input = { ...bread, benefitType, benefitValue };
  expect(ownerOfferRefusal(input)).toBe('');
  const { eventAddEngine } = createHybridEventDraft(input);
  expect(eventAddEngine).toMatchObject({ EventAdd2: { title }, EventAdd3: { salePrice } });
  // An application sends the rate alone, and the price is worked out from it again.
  expect(calculateDiscountPrice(9_900, eventAddEngine.EventAdd3?.salePercent)).toBe(salePrice);
});

// A condition is refused even beside a clear rate, as in "두 개 사면 30%". A discount equal to the
// price is refused too, and so is a fixed price above it.
test.each([
  ['discount', '아메리카노 1잔', '증정'],
  ['discount', '0%', '할인은'],
  ['discount', '120%', '할인은'],
  ['discount', '1만원', '기준 가격보다'],
  ['discount', '9,900원', '기준 가격과 같아요'],
  ['discount', '두 개 사면 30%', '조건이 있으면'],
  ['discount', '최대 50%', '조건이 있으면'],
  ['discount', '예약하신 분 20%', '조건이 있으면'],
  ['free', '첫 잔만', '조건이 있으면'],
  ['gift', '', '무엇을 증정'],
  ['fixed_price', '10,900원', '기준 가격보다'],
  ['fixed_price', '쿠키', '고정가는'],
])('an owner who offers %s %s is asked again', (benefitType, benefitValue, reason) => {
  expect(ownerOfferRefusal({ ...bread, benefitType, benefitValue })).toContain(reason);
});

// On a change of type, a won amount is dropped because it would mean something else, while a rate
// or a named gift survives if the new type can use it. Choosing the same type again changes
// nothing.
test.each([
  // A price isn't what is taken off it, and no gift.
  ['fixed_price', '3,000원', 'discount', ''],
  ['fixed_price', '3,000원', 'gift', ''],
  ['fixed_price', '3,000원', 'free', ''],
  ['discount', '500원', 'fixed_price', ''],
  ['fixed_price', '20%', 'discount', '20%'],
  ['discount', '아메리카노 1잔', 'gift', '아메리카노 1잔'],
  ['discount', '500원', 'discount', '500원'],
])('of %s %s, %s keeps "%s"', (benefitType, benefitValue, chosen, kept) =>
  expect(withBenefitType({ benefitType, benefitValue }, chosen)).toEqual({ benefitType: chosen, benefitValue: kept }),
);

// The name gives up words from its front until the benefit fits. Where the benefit is too long by
// itself, the name stands alone and uncut.
test.each([
  ['fixed_price', '12,900원', '케이크 한 판 고정가 12,900원'],
  ['discount', '20%', '생크림 케이크 한 판 20% 할인'],
  ['gift', '아메리카노와 쿠키 세 조각 세트', '수제 딸기 생크림 케이크 한 판'],
])('a long name leaves room in the title for %s %s', (benefitType, benefitValue, title) => {
  const long = { ...bread, name: '수제 딸기 생크림 케이크 한 판', price: 36_000, benefitType, benefitValue };
  expect(createHybridEventDraft(long).eventAddEngine.EventAdd2?.title).toBe(title);
});

// The generator works with 0 for an unknown price and so arrives at a sale price of 0. That must
// not reach the steps, though the owner's 20% does.
test('what has no price yet isn’t free', () => {
  const { eventAddEngine } = createHybridEventDraft({ ...bread, mode: 'manual', description: '갓 구운 빵', price: '' });
  expect(eventAddEngine.EventAdd3).toMatchObject({ originPrice: '', salePercent: 20 });
  expect(eventAddEngine.EventAdd3?.salePrice).toBeUndefined();
});

// A contact that fits neither the phone nor the email field is added to the introduction, or
// customers would never see it.
test.each([
  ['010-1234-5678', { phone: '010-1234-5678', isInquirePhone: true }, ''],
  ['jobs@bread.example', { phone: '', email: 'jobs@bread.example', isInquireEmail: true }, ''],
  ['카카오톡 채널 @빵집', { phone: '', isInquirePhone: false }, '문의: 카카오톡 채널 @빵집'],
  ['1588-1234', { phone: '', isInquirePhone: false }, '문의: 1588-1234'],
])('customers learn that they can ask by %s', (contact, channels, line) => {
  const draft = createHybridEventDraft({ ...notice, contact });
  const introduce = [notice.description, line].filter(Boolean).join('\n\n');
  // The regenerated draft must carry the line exactly once, neither lost nor doubled.
  for (const { eventAddEngine } of [draft, regenerateHybridEventDraft(draft)]) {
    expect(eventAddEngine).toMatchObject({ EventAdd8: { introduce }, EventAdd9: channels });
  }
});

test('customers read of every gift, and no praise that nobody has spoken', () => {
  const gift = { ...bread, benefitType: 'gift', benefitValue: '아메리카노와 쿠키 세 조각 세트' };
  const featuresOf = (input: HybridEventInput) => createHybridEventDraft(input).eventAddEngine.EventAdd7;
  // This gift is too long for a title, so the features are where customers read of it.
  expect(featuresOf(gift)).toEqual({
    copywrite: '✓ 아메리카노와 쿠키 세 조각 세트 증정',
    features: ['아메리카노와 쿠키 세 조각 세트 증정'],
  });
  expect(featuresOf(bread)).toEqual({ copywrite: '', features: [] });
});

test('a notice sells nothing, also after its texts were written anew', () => {
  const draft = createHybridEventDraft(notice);
  // The owner's lack of a price has to survive the second run, in which the generator again
  // calculates with 0.
  for (const { eventAddEngine, ownerConfirmed } of [draft, regenerateHybridEventDraft(draft)]) {
    expect(ownerConfirmed.price).toBeNull();
    expect(eventAddEngine).toMatchObject({
      EventAdd1: { eventKind: 'community', communityType: 'hiring' },
      EventAdd2: { title: '제빵 보조' },
      EventAdd3: { isExceptProduct: true, originPrice: '' },
      EventAdd7: { features: ['채용', '정자동', '지역 주민'] },
    });
  }
});

test('an approval is a rehearsal unless it is said otherwise', () => {
  // Without `dryRun` the payload is a rehearsal; just an explicit false makes it real. The id
  // given as text becomes a number, and a missing one null.
  const kiosk = buildHybridApprovalPayload(createHybridEventDraft(bread), { myId: '15' });
  expect(kiosk).toMatchObject({ myId: 15, dryRun: true, menuId: '7', requestedStatus: 'REVIEW_PENDING' });
  const general = buildHybridApprovalPayload(createHybridEventDraft(notice), { dryRun: false });
  expect(general).toMatchObject({ myId: null, dryRun: false, menuId: null, selectedMenuIds: [] });
  expect(() => buildHybridApprovalPayload({})).toThrow('제출할 하이브리드 초안이 없습니다.');
});
