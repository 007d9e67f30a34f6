import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type RegistrationForm, readForm, resetForm, writeFields } from '../formFields';
import { followKiosk, takeMenuAgain } from './approvedMenus';
import { rowsNeeded, withoutBenefit } from './benefitRows';
import { chooseKioskMenu } from './chooseKioskMenu';
import { applyDiscountRate, asDecimal } from './discount';
import type { Offer } from './offer';
import { confirmOffer, findMissing } from './offerChecks';
import { noteNewProduct, priceNewProduct, writeOffer, writeSaidOffer } from './writeOffer';

jest.mock('@/menu/loadOwnedKioskMenu');

const AMERICANO = { id: 'm1', name: '아메리카노', unitPrice: 9900 };
const GATHERING = { name: ' 주민 축제 ', target: '누구나', method: '현장 참여', host: '상인회' };

beforeEach(() => resetForm());

test('a rate sets the price, and one that can’t be is not taken', () => {
  applyDiscountRate('15');
  expect(readForm().salePrice).toBe('');
  chooseKioskMenu(AMERICANO);
  expect(readForm().salePrice).toBe('8415');
  applyDiscountRate('150');
  expect(readForm()).toMatchObject({ salePercent: '15', salePrice: '8415' });
  applyDiscountRate('7.5');
  expect(readForm()).toMatchObject({ salePercent: '7.5', salePrice: '9158' });
  applyDiscountRate('7,5');
  expect(readForm().salePercent).toBe('7.5');
  applyDiscountRate('100');
  expect(readForm().salePrice).toBe('0');
});

test.each([
  ['7.5', '7.5'],
  ['7,5', '7.5'],
  ['7..5', '7.5'],
  ['7.,5', '7.5'],
  ['.5', '0.5'],
  [',5', '0.5'],
])('%s typed key by key is a rate of %s', (keys, rate) => {
  let shown = '';
  for (const key of keys) {
    const typed = asDecimal(shown + key);
    applyDiscountRate(typed);
    const { salePercent } = readForm();
    shown = Number(typed) === Number(salePercent) ? typed : salePercent;
  }
  expect(readForm().salePercent).toBe(rate);
});

const MENU: Partial<RegistrationForm> = { isExceptProduct: false, kioskConfirmedRegularPrice: 9900 };
const TALK: Partial<RegistrationForm> = { isExceptProduct: true, ...GATHERING };

test.each<[string, Partial<RegistrationForm>, string]>([
  [
    'no menu, where the first step said that something is sold,',
    { eventKind: 'commerce' },
    '키오스크 화면에 가격이 표시된 메뉴를 선택해 주세요.',
  ],
  ['no product name', MENU, '상품(메뉴)명을 입력해주세요.'],
  ['no rate', { ...MENU, productName: '라떼' }, '할인율을 입력해주세요.'],
  [
    'a price without its menu',
    { ...MENU, productName: '라떼', salePercent: '5' },
    '이벤트 메뉴 또는 일반 주제 1개를 확인해 주세요.',
  ],
  ['a blank topic', { ...TALK, name: '  ' }, '이벤트명을 입력해주세요.'],
  ['nobody to take part', { ...TALK, target: '' }, '참가 대상을 입력해주세요.'],
  ['no way to take part', { ...TALK, method: '' }, '참가 방법을 입력해주세요.'],
  ['no host', { ...TALK, host: '' }, '주최자를 입력해주세요.'],
])('%s is named', (_what, form, message) => {
  writeFields(form);
  expect(findMissing(readForm())?.message).toBe(message);
});

test.each<[Partial<Offer>, string]>([
  [{}, ''],
  [{ off: { won: 1000 } }, '정상가격을 입력해주세요.'],
  [{ off: { percent: 20 } }, '정상가격을 입력해주세요.'],
  [{ off: { promotion: 'one_plus_one' } }, '정상가격을 입력해주세요.'],
  [{ off: { paid: 3000 } }, ''],
  [{ off: { won: 1000 }, about: { item: '두피 상담', regular: 5000 } }, ''],
  [{ who: 'some', words: '첫 방문 손님만 무료' }, ''],
])('something new with %j lacks "%s"', (terms, message) => {
  writeOffer({ about: { item: '두피 상담', regular: null }, who: 'all', words: '', by: 'said', ...terms });
  noteNewProduct();
  expect(findMissing(readForm())?.message ?? '').toBe(message);
});

test.each([{ won: 1000 }, { paid: 3000 }])(
  '%j can’t be taken off a regular price of 800 won that is typed later',
  (off) => {
    writeOffer({ about: { item: '수제 유자청', regular: null }, off, who: 'all', words: '', by: 'said' });
    noteNewProduct();
    priceNewProduct(800);
    expect(findMissing(readForm())).toEqual({
      field: 'originPrice',
      message: '판매가격은 정상가격보다 저렴해야 합니다.',
    });
    priceNewProduct(8000);
    expect(findMissing(readForm())).toBeNull();
  },
);

test('who changes from a menu to a gathering sends the gathering alone, and finds the menu again', () => {
  chooseKioskMenu(AMERICANO);
  applyDiscountRate('20');
  // The topic was proposed, not typed.
  writeFields({ ...GATHERING, isExceptProduct: true });
  expect(findMissing(readForm())).toBeNull();

  writeFields({ isExceptProduct: false });
  expect(findMissing(readForm())).toBeNull();

  writeFields({ isExceptProduct: true });
  confirmOffer();
  expect(readForm()).toMatchObject({
    eventKind: 'community',
    canonicalSubject: { canonicalSubjectKey: 'general:주민 축제' },
    originPrice: '',
    salePrice: '',
  });
});

test('an event that began as a gathering can still sell a menu', () => {
  writeFields({ eventKind: 'community' });
  chooseKioskMenu(AMERICANO);
  expect(readForm()).toMatchObject({ eventKind: 'commerce', isExceptProduct: false });
  applyDiscountRate('20');
  expect(findMissing(readForm())).toBeNull();
  confirmOffer();
  expect(readForm()).toMatchObject({ eventKind: 'commerce', originPrice: '9900', salePrice: '7920' });
});

test('no benefit is hidden, and one that is taken out leaves no gap', () => {
  expect(rowsNeeded(['a', '', 'c', '', ''])).toBe(3);
  expect(withoutBenefit(['a', 'b', 'c', 'd', ''], 1)).toEqual(['a', 'c', 'd', '', '']);
});

test('a menu that was chosen before a gathering was tried is there again, with its price', async () => {
  jest.mocked(loadOwnedKioskMenu).mockResolvedValue({ menuItems: [AMERICANO] });
  chooseKioskMenu(AMERICANO);
  writeFields({ salePercent: '10', isExceptProduct: true, ...GATHERING });
  confirmOffer();
  writeFields({ isExceptProduct: false });
  await takeMenuAgain();
  expect(readForm()).toMatchObject({ productName: '아메리카노', kioskConfirmedRegularPrice: 9900, salePrice: '8910' });
  expect(findMissing(readForm())).toBeNull();
});

test.each([
  ['stays as it was', AMERICANO, /^$/, '9900', '7920'],
  ['has another price', { ...AMERICANO, unitPrice: 4000 }, /4,000원으로 바뀌어/, '4000', '3200'],
  ['is listed under another number', { ...AMERICANO, id: 'm2' }, /^$/, '9900', '7920'],
  ['is hidden', { id: 'm3', name: '라떼', unitPrice: 5000 }, /‘아메리카노’ 메뉴를 팔지 않아요/, '', ''],
])('a menu that %s on the kiosk since it was chosen', async (_what, item, said, originPrice, salePrice) => {
  chooseKioskMenu(AMERICANO);
  applyDiscountRate('20');
  jest.mocked(loadOwnedKioskMenu).mockResolvedValue({ menuItems: [item] });
  expect(await followKiosk()).toMatch(said);
  expect(readForm()).toMatchObject({ productName: '아메리카노', originPrice, salePrice });
  expect(findMissing(readForm()) === null).toBe(originPrice !== '');
  expect(await followKiosk()).toBe('');
});

test('a kiosk that nobody can read says nothing of the menu', async () => {
  chooseKioskMenu(AMERICANO);
  jest.mocked(loadOwnedKioskMenu).mockResolvedValue(null);
  expect(await followKiosk()).toBe('');
  expect(readForm().originPrice).toBe('9900');
});

test('without a kiosk, an offer that names nothing asks for a name, and for no dish', () => {
  resetForm();
  const words = '우산 고쳐드려요 공짜로요';
  expect(writeSaidOffer({ about: { item: '', regular: null }, off: null, who: 'all', words, by: 'said' })).toBe('');
  expect(findMissing(readForm())?.field).toBe('productName');
});
