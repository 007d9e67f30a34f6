import { webAddressOf } from '@/core/webAddress';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import type { Cart } from '../customer/cart';
import type { ShopPage } from './shopPage';

/** Won; null while a price isn't known: the rest would read as the whole. */
export function totalOf(items: readonly MiniHomeMenuItem[], quantities: Cart): number | null {
  let total = 0;
  for (const [place, { unitPrice }] of items.entries()) {
    const qty = quantities[place] ?? 0;
    if (qty > 0 && unitPrice === null) return null;
    total += (unitPrice ?? 0) * qty;
  }
  return total;
}

/** How the order reaches the shop: nothing is sent from here. */
export function contactOf(page: ShopPage): 'homepage' | 'phone' | 'chat' | 'none' {
  if (webAddressOf(page.homepageUrl)) return 'homepage';
  if (page.isInquirePhone && page.phone) return 'phone';
  if (page.isInquireChat) return 'chat';
  // A page that its merchant has made says nothing of inquiries, only the number.
  return page.phone ? 'phone' : 'none';
}
