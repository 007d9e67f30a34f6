import { wonText } from '@/core/values/money';
import { isRow, type Row, readNumber, readText, textOf } from '@/core/values/read';
import { readMenuRow } from '@/menu/menuName';
import { normalizeOcrMenuPrice } from '@/menu/menuPrice';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import { type ProductTexts, readProductTexts } from './productTexts';
import { type CheckoutClaims, verifiedCheckoutClaims } from './virtualCheckout';

/** One product of a shop's board, as its customers see it. */
export interface KioskProduct {
  id: string;
  name: string;
  description: string;
  /** Whole won; 0 when it isn't known. */
  price: number;
  picture: string | null;
  isRepresentative: boolean;
  isRecommended: boolean;
  discountPercent: number;
  claims: CheckoutClaims;
  texts: ProductTexts;
}

function readProduct(item: unknown, place: number, pictures: Row): KioskProduct {
  const row = readMenuRow(item, place);
  const id = textOf(row.id);
  const name = textOf(row.name);
  return {
    id,
    name,
    description: readText(row, 'description'),
    price: normalizeOcrMenuPrice(row.unitPrice ?? row.price),
    picture: readText(pictures, id) || readText(row, 'imageUri', 'imageUrl', 'image') || null,
    isRepresentative: row.isRepresentative === true,
    isRecommended: row.recommended === true,
    discountPercent: readNumber(row, 'discountPercent') ?? 0,
    claims: verifiedCheckoutClaims(row),
    texts: readProductTexts(row, name),
  };
}

/** Reads the board that an event or a link brought along. */
export function readCatalogue(items: unknown, pictures: unknown): KioskProduct[] {
  const known = isRow(pictures) ? pictures : {};
  return Array.isArray(items)
    ? items.slice(0, MAX_MENU_ITEMS).map((item, place) => readProduct(item, place, known))
    : [];
}

/** The product that stands for the shop: the advertised one, else the one that the shop marked. */
export const featuredOf = (catalogue: KioskProduct[], advertised: string): KioskProduct | undefined =>
  catalogue.find(({ name }) => name === advertised) ??
  catalogue.find(({ isRepresentative }) => isRepresentative) ??
  catalogue[0];

export const priceText = ({ price }: KioskProduct): string => (price > 0 ? wonText(price) : '가격 확인');
