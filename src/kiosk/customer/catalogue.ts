import { wonText } from '@/core/values/money';
import { isRow, type Row, readNumber, readText, textOf } from '@/core/values/read';
import { buildMerchantImageContext, type MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { readMenuRow } from '@/menu/menuName';
import { normalizeOcrMenuPrice } from '@/menu/menuPrice';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import { type ShownDish, showDish } from '@/menu/pictures/shownDish';
import { type ProductTexts, readProductTexts } from './productTexts';
import { type CheckoutClaims, verifiedCheckoutClaims } from './virtualCheckout';

/** One product of a shop's board, as its customers see it. */
export interface KioskProduct extends ShownDish {
  id: string;
  description: string;
  /** Whole won; 0 when it isn't known. */
  price: number;
  isRepresentative: boolean;
  isRecommended: boolean;
  discountPercent: number;
  claims: CheckoutClaims;
  texts: ProductTexts;
}

function readProduct(row: Row, pictures: Row, merchant: MerchantImageContext): KioskProduct {
  const id = textOf(row.id);
  const name = textOf(row.name);
  const photo = readText(pictures, id) || readText(row, 'imageUri', 'imageUrl', 'image') || null;
  return {
    ...showDish(name, photo, merchant),
    id,
    description: readText(row, 'description'),
    price: normalizeOcrMenuPrice(row.unitPrice ?? row.price),
    isRepresentative: row.isRepresentative === true,
    isRecommended: row.recommended === true,
    discountPercent: readNumber(row, 'discountPercent') ?? 0,
    claims: verifiedCheckoutClaims(row),
    texts: readProductTexts(row, name),
  };
}

/** Reads the board that an event or a link brought along. */
export function readCatalogue(items: unknown, pictures: unknown, storeName = ''): KioskProduct[] {
  const rows = Array.isArray(items) ? items.slice(0, MAX_MENU_ITEMS).map(readMenuRow) : [];
  const merchant = buildMerchantImageContext({
    storeName,
    menuItems: rows.map(({ name }) => ({ name: textOf(name) })),
  });
  return rows.map((row) => readProduct(row, isRow(pictures) ? pictures : {}, merchant));
}

/** The product that stands for the shop: the advertised one, else the one that the shop marked. */
export const featuredOf = (catalogue: KioskProduct[], advertised: string): KioskProduct | undefined =>
  catalogue.find(({ name }) => name === advertised) ??
  catalogue.find(({ isRepresentative }) => isRepresentative) ??
  catalogue[0];

export const priceText = ({ price }: KioskProduct): string => (price > 0 ? wonText(price) : '가격 확인');
