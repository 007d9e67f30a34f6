/*
 * Checks what a list card says for a given form, through both conversions: form to preview data,
 * then preview data to list item. The cases cover the shortened title, package names, the
 * fallbacks of a community notice and the cover picture.
 */
import { formOf, type RegistrationForm } from '@/eventForm/formFields';
import { buildEventAddListPreviewItem } from './previewCard';
import { buildEventAddPreviewData } from './previewData';

/**
 * Each case names just the fields it is about, laid over an empty form. previewOf is bypassed, so
 * no route params play a part.
 */
const cardOf = (form: Partial<RegistrationForm>) =>
  buildEventAddListPreviewItem(buildEventAddPreviewData({ ...formOf(null), ...form }));

const LONG = '정자동에서 제일 맛있는 갓 구운 소금빵을 반값에 드려요';

// A short title stays as it is. The long one gives way to product and discount: 1500 instead of
// 3,000 is 50% off, and without a sale price there is no percentage to name.
test.each([
  ['소금빵 반값', { title: '소금빵 반값' }],
  ['소금빵 50% 할인', { title: LONG, productName: '소금빵', originPrice: '3,000', salePrice: '1500' }],
  ['소금빵 특별 할인', { title: LONG, productName: '소금빵', originPrice: '3,000', salePrice: '' }],
])('a card is headed "%s"', (title, form) => expect(cardOf(form).title).toBe(title));

test('only the name of a package makes one', () => {
  const named = (productName: string) => cardOf({ productName, originPrice: '5,000' }).productName;
  expect(['아메리카노', '스탠다드', 'starter 패키지', '인센티브 베이직'].map(named)).toEqual([
    '아메리카노',
    '인센티브 스탠다드 패키지',
    '인센티브 starter 패키지',
    '인센티브 베이직',
  ]);
});

test('a notice of the neighbourhood names its host where no shop stands behind it', () => {
  const notice = { eventKind: 'community', copywrite: '함께 청소해요', host: '정자1동 주민센터' } as const;
  expect(cardOf(notice)).toMatchObject({ isCommunity: true, title: '함께 청소해요', businessName: '정자1동 주민센터' });
});

test("the shop's logo stands for a missing picture", () => {
  const logo = 'https://quillora.kr/logo.jpg';
  expect(cardOf({ logo }).cover.address).toBe(logo);
  // A picture of the event goes before the logo, and a blob: address is passed on unchanged.
  expect(cardOf({ logo, images: [{ uri: 'blob:bread' }] }).cover.address).toBe('blob:bread');
});
