import { classifyMenuProductType } from './menuProduct';
import { buildMerchantImageContext, type MerchantImageInput } from './merchantImageContext';
import { buildDalleImagePrompt, buildImageSearchQueries } from './pictureRequests';
import { getTemplatePlaceholder, resolveIndustryMenuCategory, shouldUsePlaceholderOnly } from './templatePlaceholder';

const cafe = buildMerchantImageContext({ menuItems: [{ name: '아메리카노' }] });
const clinic = buildMerchantImageContext({ confirmedIndustryKey: 'medical' });
const korean = buildMerchantImageContext({ confirmedIndustryKey: 'korean_food', category: '한식' });

test.each<[string, MerchantImageInput | undefined, object]>([
  [
    'nothing',
    undefined,
    { productDomain: 'non_food', vertical: 'saas', confidence: 0.75, nonFoodScore: 3, foodScore: 0 },
  ],
  [
    'one coffee',
    { menuItems: [{ name: ' 아메리카노 ' }, { name: '' }] },
    { productDomain: 'food', vertical: 'cafe', productType: 'food', confidence: 0.92, menuNames: ['아메리카노'] },
  ],
  [
    'a confirmed kitchen',
    { confirmedIndustryKey: 'japanese_food', storeName: '구독 플랫폼' },
    { productDomain: 'food', vertical: 'japanese', confirmedIndustryLabel: '일식', confidence: 0.95, nonFoodScore: 0 },
  ],
  [
    'a confirmed industry that is none',
    { confirmedIndustryKey: 'constructor', menuItems: [{ name: '라멘' }] },
    { productDomain: 'food', vertical: 'japanese', suggestedIndustryKey: 'japanese_food' },
  ],
])('sums up a merchant from %s', (_, input, expected) => {
  expect(buildMerchantImageContext(input)).toMatchObject(expected);
});

test('never takes a plan or a treatment for a dish, nor a dish for a treatment', () => {
  expect(classifyMenuProductType('아메리카노', cafe)).toMatchObject({ productType: 'food', foodImageAllowed: true });
  expect(classifyMenuProductType('프리미엄', korean)).toMatchObject({
    productType: 'software',
    saasTier: 'premium',
    isPackageTier: true,
    foodImageAllowed: false,
  });
  expect(classifyMenuProductType('치킨', clinic)).toMatchObject({ productType: 'medical', foodImageAllowed: false });
});

test('asks for the picture that a merchant would have', () => {
  expect(getTemplatePlaceholder(cafe)).toMatchObject({ templateKey: 'cafe', bgColor: '#0284C7' });
  expect(getTemplatePlaceholder(korean).templateKey).toBe('food');
  expect(getTemplatePlaceholder(clinic).hint).toBe('서비스 안내 이미지를 등록해 주세요');
  expect(resolveIndustryMenuCategory('스케일링', clinic)).toMatchObject({ category: 'medical', bgColor: '#0891B2' });
  expect(resolveIndustryMenuCategory('김치찌개', korean)).toBeNull();
  const unsure = { ...classifyMenuProductType('', clinic), confidence: 0.5 };
  expect(shouldUsePlaceholderOnly(clinic, unsure)).toBe(false);
  expect(shouldUsePlaceholderOnly(clinic, { ...unsure, confidence: 0.49 })).toBe(true);
});

test.each([
  ['바닐라라떼', cafe, ['vanilla latte', 'vanilla latte coffee', '바닐라라떼', '바닐라라떼 Korean food']],
  ['', undefined, ['software dashboard UI', 'mobile app dashboard interface']],
  ['프로필 촬영', clinic, ['프로필 촬영 medical service', 'medical clinic service', 'healthcare consultation']],
  ['베이직', cafe, ['mobile app dashboard UI', 'software app interface minimal', '베이직 software dashboard UI']],
])('searches pictures of "%s"', (menuName, merchantContext, first) => {
  const queries = buildImageSearchQueries({ menuName, merchantContext });
  expect(queries.slice(0, first.length)).toEqual(first);
  expect(queries.length).toBeLessThanOrEqual(6);
});

test('has pictures made of dishes, apps and points alone', () => {
  expect(buildDalleImagePrompt({ menuName: '비빔밥', merchantContext: korean })).toMatch(
    /^비빔밥 \(한식\) 음식 사진, /,
  );
  expect(buildDalleImagePrompt({ menuName: '아메리카노', merchantContext: cafe })).toMatch(/^아메리카노 음식 사진, /);
  expect(buildDalleImagePrompt({ menuName: '스탠다드', merchantContext: korean })).toMatch(
    /^스탠다드 analytics report /,
  );
  expect(buildDalleImagePrompt({ menuName: '스케일링', merchantContext: clinic })).toBeNull();
});
