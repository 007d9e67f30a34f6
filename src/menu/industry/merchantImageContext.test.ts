/*
 * Checks the way from loose evidence about a merchant to a verdict on single menu items and to the
 * picture that stands in for a missing one. Three merchants are built once and shared, which works
 * because no test changes them. The cafe is guessed from its menu, while the clinic and the Korean
 * kitchen are confirmed by their owners, and several expectations hinge on that difference.
 */
import { classifyMenuProductType } from './menuProduct';
import { buildMerchantImageContext, type MerchantImageInput } from './merchantImageContext';
import { getTemplatePlaceholder, resolveIndustryMenuCategory } from './templatePlaceholder';

const cafe = buildMerchantImageContext({ menuItems: [{ name: '아메리카노' }] });
const clinic = buildMerchantImageContext({ confirmedIndustryKey: 'medical' });
/**
 * Being confirmed makes this a kitchen that sells nothing but food, so names like '프리미엄' stay food
 * here.
 */
const korean = buildMerchantImageContext({ confirmedIndustryKey: 'korean_food', category: '한식' });

// A built context is expected to trim names, drop empty ones and cap a guess at 0.92, below the
// 0.95 of a confirmed trade. The last row has a menu and would count as food, but filing events
// under 'life' makes it non_food.
test.each<[string, MerchantImageInput | undefined, object]>([
  ['nothing', undefined, { industryKey: null, productDomain: 'unknown', productType: 'etc', confidence: 0.35 }],
  [
    'one coffee',
    { menuItems: [{ name: ' 아메리카노 ' }, { name: '' }] },
    { productDomain: 'food', vertical: 'cafe', productType: 'food', confidence: 0.92, menuNames: ['아메리카노'] },
  ],
  [
    'a menu that tells nothing',
    { storeName: '할매집', menuItems: [{ name: '얼큰이' }] },
    { industryKey: null, productDomain: 'food', productType: 'food' },
  ],
  [
    'words that stand on any sign',
    { storeName: '할머니족발', introText: '커피 쿠폰과 포인트 적립, 가족 패키지', menuItems: [{ name: '중' }] },
    { industryKey: 'korean_food', productDomain: 'food' },
  ],
  [
    'a confirmed kitchen',
    { confirmedIndustryKey: 'japanese_food', storeName: '구독 플랫폼' },
    { productDomain: 'food', vertical: 'japanese', industryKey: 'japanese_food', confidence: 0.95 },
  ],
  [
    'a confirmed industry that is none',
    { confirmedIndustryKey: 'constructor', menuItems: [{ name: '라멘' }] },
    { productDomain: 'food', vertical: 'japanese' },
  ],
  [
    'where its events are filed',
    { eventCategory: 'life', storeName: '하늘정원', menuItems: [{ name: '하늘 다발' }] },
    { industryKey: null, productDomain: 'non_food' },
  ],
])('sums up a merchant from %s', (_, input, expected) => {
  // Only the fields named in a row are compared, though a listed array such as menuNames must
  // match in full.
  expect(buildMerchantImageContext(input)).toMatchObject(expected);
});

// '아메리카노' stays food at the clinic, because only a confirmed kitchen overrules what a name says.
// '정자식당' is merely a store name, so the class sold there remains education.
test.each([
  ['아메리카노', cafe, 'food'],
  ['프리미엄', korean, 'food'],
  ['가족 패키지', korean, 'food'],
  ['전기구이', korean, 'food'],
  ['유리병 우유', korean, 'food'],
  ['수국차', korean, 'food'],
  ['김치 담그기 클래스', { storeName: '정자식당' }, 'education'],
  ['스케일링', clinic, 'medical'],
  ['1회 관리', clinic, 'medical'],
  ['아메리카노', clinic, 'food'],
  ['베이직', undefined, 'software'],
])('"%s" is what its name says, or else what its merchant sells', (name, merchant, productType) =>
  expect(classifyMenuProductType(name, merchant ?? { menuItems: [{ name }] }).productType).toBe(productType),
);

test('asks for the picture that a merchant would have', () => {
  expect(getTemplatePlaceholder(cafe)).toMatchObject({ templateKey: 'cafe', bgColor: '#0284C7' });
  // The vertical 'korean' has no template assigned to it, so the food domain decides.
  expect(getTemplatePlaceholder(korean).templateKey).toBe('food');
  expect(getTemplatePlaceholder(clinic).hint).toBe('서비스 안내 이미지를 등록해 주세요');
  expect(resolveIndustryMenuCategory('스케일링', clinic)).toMatchObject({ category: 'medical', bgColor: '#0891B2' });
  expect(resolveIndustryMenuCategory('김치찌개', korean)).toBeNull();
});
