import { buildCompactEventTitle } from '../title/compactTitle';
import { clampDiscountRate, stepDiscountRate } from './discountRate';
import {
  buildIncentivePackageFeatureCopy,
  buildIncentivePackageIntroduction,
  isIncentivePackage,
} from './incentivePackages';

test.each([
  ['30 프로', 30],
  ['할인 15%', 15],
  ['150', 100],
  ['12.5퍼센트', 13],
  ['10에서 5', null],
  ['-5', null],
  ['백 퍼센트', 100],
  ['백오십', 100],
  ['삼십오 프로', 35],
  ['사십 일', 41],
  ['구', 9],
  ['반값이요', 50],
  ['오백 원 할인이요', null],
])('who says %j means %j percent', (spoken, rate) => expect(clampDiscountRate(spoken)).toBe(rate));

test('the buttons move a rate by five, and never past free', () => {
  const steps = [stepDiscountRate('40', -5), stepDiscountRate('12.5'), stepDiscountRate('', 5), stepDiscountRate('98')];
  expect([...steps, clampDiscountRate('')]).toEqual([35, 18, 5, 100, null]);
});

test('a package is known by its own name, never by what a shop calls or asks for its goods', () => {
  const names = ['스탠다드', '퀼로라 인센티브 스탠다드 패키지', 'BASIC', '프리미엄 한우', 'Basic Burger', ''];
  expect(names.map(isIncentivePackage)).toEqual([true, true, true, false, false, false]);
  expect(buildIncentivePackageFeatureCopy({ productName: '아메리카노' })).toBe('');
});

test('the texts of a package begin anew after the third and name what is saved', () => {
  const offered = { productName: '스탠다드', salePercent: '10%', salePrice: '45,000' };
  const feature = (variant: number) => buildIncentivePackageFeatureCopy({ ...offered, variant });
  expect(feature(1)).toContain('50,000 Pay 퀼로라페이로 정답자 최대 500명');
  expect([feature(4), feature(-1)]).toEqual([feature(1), feature(1)]);
  const saving = '50,000 Pay 퀼로라페이를 10% 할인된 45,000원에 충전해 최대 500명의 고객 참여를 운영할 수 있습니다.';
  expect(buildIncentivePackageIntroduction(offered)).toContain(saving);
  expect(buildIncentivePackageIntroduction({ ...offered, salePercent: '0' })).not.toContain('할인된');
});

test.each([
  [{ title: ' 봄맞이 아메리카노 1+1 이벤트 ' }, '봄맞이 아메리카노 1+1 이벤트'],
  [{ title: '가'.repeat(21), productName: '소금빵', salePercent: '12.5' }, '소금빵 12.5% 할인'],
  [{ productName: '인센티브 스탠다드 패키지', salePrice: '50,000' }, '스탠다드 50,000원'],
  [{ productName: '소금빵', salePercent: '1.2.5' }, '소금빵 특별 할인'],
  [{ productName: '소금빵', salePercent: '33.33' }, '소금빵 33.3% 할인'],
  [{}, '상품 특별 할인'],
])('%j fits on a card as %j', (offer, title) => expect(buildCompactEventTitle(offer)).toBe(title));
