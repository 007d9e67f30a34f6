import { wonText } from '@/core/values/money';
import { firstPresent, isRow, type Row, readText, textOf } from '@/core/values/read';
import { readMenuPrice } from './menuPrice';

export type SaleCategory = '음식' | '상품' | '서비스' | '기타';

/** One dish, product or service that a photo offers for sale. Nothing of it counts until its owner has looked at it. */
export type SaleItem = {
  itemName: string;
  /** The same; menus call it so. */
  name: string;
  category: SaleCategory;
  /** Whole won; null where the owner has to write it, 0 where the photo says that it is free. */
  price: number | null;
  unitPrice: number | null;
  displayPrice: string;
  currency: string;
  unit: string;
  option: string;
  description: string;
  /** It stands apart from the dishes, without a price: hardly anything to buy. */
  isNote?: true;
  /** What stands on the photo, where its price, or what that is for, can't be told from it. */
  written: string;
  /** Of the photo that it stands on. */
  sourceImageId: string;
  confidence: unknown;
  priceInputRequired: boolean;
  available: boolean;
  requiresReview: true;
};

/** Full-width digits and signs take their plain form. */
export const cleanAssetText = (value: unknown): string => textOf(value).normalize('NFKC').replaceAll('\r', '').trim();

const WORDS: [SaleCategory, RegExp][] = [
  ['음식', /커피|라떼|아메리카노|음료|샌드위치|김밥|찌개|주스|식사/],
  ['서비스', /커트|헤어컷|수리|교육|수업|숙박|청소|시술|마사지|펌|세탁/],
  ['상품', /상품|셔츠|크림|노트북|충전기|화장품|세제|신발|로션|키보드/],
];

export const inferSaleCategory = (name: string): SaleCategory =>
  WORDS.find(([, words]) => words.test(name))?.[0] ?? '기타';

const isSaleCategory = (category: string): category is SaleCategory => /^(?:음식|상품|서비스|기타)$/.test(category);

const FORM_LABEL =
  /^(?:패키지\s*선택|가격\s*직접\s*입력(?:\s*\(원\))?|참여\s*조건|패키지명|최대\s*참여\s*횟수|신규|선택|확인)$/;

/** The labels of a form whose page was photographed. */
export const isInvalidAssetLabel = (text: unknown): boolean => FORM_LABEL.test(cleanAssetText(text));

export const displayPriceOf = (price: number | null): string => (price === null ? '' : wonText(price));

export function saleItem(raw?: unknown, sourceImageId = ''): SaleItem {
  const row: Row = isRow(raw) ? raw : {};
  const text = (...names: string[]) => cleanAssetText(firstPresent(row, ...names));
  const itemName = text('itemName', 'name', 'menuName');
  const category = text('category');
  // Readers answer 0 for a price that they couldn't read, and boards write "무료" rather than 0.
  const price = readMenuPrice(row.price ?? row.unitPrice) || (row.isFree === true ? 0 : null);
  return {
    itemName,
    name: itemName,
    category: isSaleCategory(category) ? category : inferSaleCategory(itemName),
    price,
    unitPrice: price,
    displayPrice: displayPriceOf(price),
    currency: readText(row, 'currency') || 'KRW',
    unit: text('unit'),
    option: text('option'),
    description: text('description'),
    written: text('written'),
    sourceImageId: sourceImageId || readText(row, 'sourceImageId'),
    confidence: row.confidence ?? null,
    priceInputRequired: price === null,
    available: row.available !== false && price !== null,
    requiresReview: true,
  };
}
