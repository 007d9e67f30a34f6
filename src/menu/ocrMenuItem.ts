import { firstPresent, type Row, readText } from '@/core/values/read';
import { withoutHeadings } from './boardText/headings';
import { withWholeNames } from './boardText/wholeNames';
import { normalizeMenuItemsForDisplay } from './menuName';
import { normalizeOcrMenuPrice } from './menuPrice';
import { rankAndLimitMenuItems } from './rankMenuItems';

/** One row of a menu as it was read from a photo. What else the server said of it travels along. */
export type OcrMenuItem = Row & {
  id: string;
  /** "메뉴명 확인 필요" where it can't be read; `rawOcrName` holds what stood there. */
  name: string;
  rawOcrName: string;
  /** As it was written. */
  price: string;
  /** Whole won; 0 when it isn't known. */
  unitPrice: number;
  unit: string;
  imageUri: string | null;
  requiresReview: boolean;
};

const NAMES = ['name', 'menuName', 'itemName', 'title', 'label', 'description'];
const PRICES = ['price', 'unitPrice', 'priceText', 'amount', 'amountText', 'cost', 'unit_price'];

/** The name of a row that a server has read, wherever it put it. `place` counts from 0. */
export const readRowName = (row: Row, place: number): string => readText(row, ...NAMES) || `메뉴 ${place + 1}`;

export const readRowPrice = (row: Row): unknown => firstPresent(row, ...PRICES);

/** The server's rows, the most plausible first. */
export function normalizeMenuItemsFromVision(rows: readonly Row[]): OcrMenuItem[] {
  const items = rows.map((row, place) => ({
    ...row,
    name: readRowName(row, place),
    price: readText({ price: readRowPrice(row) }, 'price') || '0',
    unitPrice: normalizeOcrMenuPrice(readRowPrice(row)),
    unit: readText(row, 'unit') || '개',
    imageUri: readText(row, 'imageUri', 'imageUrl') || null,
    ocrConfidence: row.ocrConfidence ?? row.confidence,
  }));
  const dishes = withoutHeadings(
    withWholeNames(items, ({ unitPrice }) => unitPrice || null),
    ({ name, unitPrice }) => ({ name, isPriced: unitPrice > 0 }),
  );
  return normalizeMenuItemsForDisplay(rankAndLimitMenuItems(dishes).items) as OcrMenuItem[];
}
