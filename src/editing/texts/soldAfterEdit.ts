import type { EventPageModel } from '@/event/eventRecord';
import { formOf } from '@/eventForm/formFields';
import { isSameNews, type SoldInNews, soldInNews, tellSold } from '@/eventForm/offer/soldInNews';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';

/** What running news sell by words that were changed: no price stands behind them, and nobody could buy it. */
export async function soldAfterEdit(
  { isCommunity, communityType, candidacy }: EventPageModel,
  saved: object,
  changed: object,
): Promise<SoldInNews | null> {
  const form = formOf({ ...changed, eventKind: 'community', isExceptProduct: true, communityType });
  if (!isCommunity || candidacy || isSameNews(formOf(saved), form)) return null;
  // Its dishes tell what the shop sells from what neighbours do.
  await loadOwnedKioskMenu();
  return soldInNews(form);
}

export const soldRefusal = (text: string): string =>
  tellSold(text, '상품은 보상마켓의 ‘새 이벤트 등록’에서 등록해 주세요.');
