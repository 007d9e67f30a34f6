import { RECEIPT_REQUEST_PREFIX } from '@/core/storage/keys';
import { saveJson } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { type Cart, changeCartQty } from '../customer/cart';
import type { ShopPage } from './shopPage';

/** Null when the shop hasn't got so many. */
export function updateQuantity(
  quantities: Cart,
  place: number,
  step: 1 | -1,
  { qtyAvailable }: Pick<MiniHomeMenuItem, 'qtyAvailable'>,
): Cart | null {
  const next = changeCartQty(quantities, place, step);
  return step > 0 && qtyAvailable && (next[place] ?? 0) > qtyAvailable ? null : next;
}

/** Won; null while a price isn't known: the rest would read as the whole. */
export function totalOf(items: readonly MiniHomeMenuItem[], quantities: Cart): number | null {
  const counted = items.map(({ unitPrice }, place) => ({ unitPrice, qty: quantities[place] ?? 0 }));
  if (counted.some(({ unitPrice, qty }) => qty > 0 && unitPrice === 0)) return null;
  return counted.reduce((sum, { unitPrice, qty }) => sum + unitPrice * qty, 0);
}

/** How the order reaches the shop: nothing is sent from here. */
export function contactOf(page: ShopPage): 'homepage' | 'phone' | 'chat' | 'none' {
  if (page.homepageUrl) return 'homepage';
  if (page.isInquirePhone && page.phone) return 'phone';
  if (page.isInquireChat) return 'chat';
  // A page that its merchant has made says nothing of inquiries, only the number.
  return page.phone ? 'phone' : 'none';
}

export interface MiniHomeReceiptRequest {
  id: string;
  miniHomeId: string | null;
  /** Won; null where only the shop can tell. */
  totalPrice: number | null;
  businessRegNo: string;
  memoImageUri: string | null;
  /** Milliseconds. */
  createdAt: number;
}

/** Keeps what a customer gave for a receipt; without anything there is nothing to keep. Never fails. */
export async function saveReceiptRequest(
  miniHomeId: string,
  totalPrice: number | null,
  { businessRegNo, memoImageUri }: Pick<MiniHomeReceiptRequest, 'businessRegNo' | 'memoImageUri'>,
): Promise<void> {
  const number = businessRegNo.trim();
  if (!number && !memoImageUri) return;
  const createdAt = Date.now();
  const request: MiniHomeReceiptRequest = {
    ...{ id: `receipt-${createdAt}`, miniHomeId: miniHomeId || null, totalPrice, businessRegNo: number },
    ...{ memoImageUri, createdAt },
  };
  await saveJson(`${RECEIPT_REQUEST_PREFIX}${request.id}`, request).catch((error) =>
    console.log('[MiniHomepage] Save receipt error:', messageOf(error)),
  );
}
