import { readForm, resetForm, writeFields } from '../formFields';
import { chooseKioskMenu } from './chooseKioskMenu';
import { buildEventAddSubmissionContract, contractInputOf } from './submissionContract';
import { writeOffer } from './writeOffer';

const AMERICANO = { id: ' 12 ', name: ' 아메리카노 ', unitPrice: 9900 };

beforeEach(() => resetForm());

test('a chosen menu is all that the contract asks for, at the rate that was promised before', () => {
  writeFields({ salePercent: '15', kioskId: ' k1 ' });
  expect(chooseKioskMenu(AMERICANO)).toBe('');
  const form = readForm();
  expect(form).toMatchObject({
    isExceptProduct: false,
    productName: '아메리카노',
    originPrice: '9900',
    salePrice: '8415',
  });
  const contract = buildEventAddSubmissionContract(contractInputOf(form));
  expect(contract).toMatchObject({ menuId: '12', regularPrice: 9900, salePrice: 8415, originPriceConflict: false });
  expect(form.submissionMeta.ownerConfirmedFields).toMatchObject({ menuId: '12', kioskId: 'k1' });
});

test('an offer for some customers needs no discount for all', () => {
  const about = { item: '', regular: null };
  writeOffer({ about, who: 'some', words: '첫 방문 손님만 20% 할인', by: 'said' });
  chooseKioskMenu(AMERICANO);
  expect(readForm()).toMatchObject({ salePercent: '0', salePrice: '9900' });
});

test('a fixed price that was named without a regular one is what customers pay', () => {
  writeFields({ salePrice: '7000' });
  chooseKioskMenu(AMERICANO);
  expect(buildEventAddSubmissionContract(contractInputOf(readForm())).salePrice).toBe(7000);
});

test.each([
  ['아메리카노', '7000', '', '7000'],
  ['아메리카노', '7000', '0', '7000'],
  ['아메리카노', '9900', '', '9900'],
  ['라떼', '7000', '0', '9900'],
])('%s for %s won at "%s"%% costs %s won at the kiosk’s price', (productName, price, salePercent, paid) => {
  writeFields({ productName, originPrice: price, salePrice: price, salePercent });
  chooseKioskMenu(AMERICANO);
  expect(buildEventAddSubmissionContract(contractInputOf(readForm())).salePrice).toBe(Number(paid));
});

test.each([
  ['아메리카노', '12000', '9000', '25', ''],
  ['아메리카노', '12000', '7000', '41.67', '7000'],
  ['라떼', '12000', '7000', '41.67', ''],
  ['라떼', '9900', '4950', '50', '4950'],
])(
  '%s from %s to %s won (%s%%) costs "%s" won at the kiosk’s price',
  (productName, originPrice, salePrice, salePercent, paid) => {
    writeFields({ productName, originPrice, salePrice, salePercent });
    chooseKioskMenu(AMERICANO);
    const form = readForm();
    // Without a rate the advertiser is asked for it.
    expect(form.salePercent && form.salePrice).toBe(paid);
  },
);

test('a price that was named for customers stays at the kiosk’s regular one, whatever rate it was', () => {
  const { submissionMeta } = readForm();
  writeFields({ productName: '아메리카노', originPrice: '12000', salePrice: '6000', salePercent: '50' });
  writeFields({ submissionMeta: { ...submissionMeta, ownerConfirmedFields: { salePrice: 6000 } } });
  chooseKioskMenu(AMERICANO);
  expect(readForm()).toMatchObject({ originPrice: '9900', salePrice: '6000' });
});

test('a typed price that the kiosk contradicts is remembered, one of another menu is not', () => {
  chooseKioskMenu(AMERICANO);
  chooseKioskMenu({ ...AMERICANO, id: '13', unitPrice: 5000 });
  expect(readForm()).toMatchObject({ salePrice: '5000', submissionMeta: { originPriceConflict: false } });
  resetForm();
  writeFields({ originPrice: '9000' });
  chooseKioskMenu(AMERICANO);
  chooseKioskMenu({ ...AMERICANO, unitPrice: 9000 });
  expect(readForm().submissionMeta.originPriceConflict).toBe(true);
});

test.each([
  ['no price', { ...AMERICANO, unitPrice: 0 }, '키오스크 화면에 가격이 표시된 메뉴를 선택해 주세요.'],
  ['no id', { ...AMERICANO, id: ' ' }, '이벤트 메뉴 또는 일반 주제 1개를 확인해 주세요.'],
])('a menu with %s changes nothing and says why', (_what, item, refusal) => {
  writeFields({ productName: '라떼' });
  const before = readForm();
  expect(chooseKioskMenu(item)).toBe(refusal);
  expect(readForm()).toEqual(before);
});
