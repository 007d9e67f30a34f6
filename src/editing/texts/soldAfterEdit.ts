import type { EventPageModel } from '@/event/eventRecord';
import { formOf } from '@/eventForm/formFields';
import { type SoldInNews, soldInNews, tellSold } from '@/eventForm/offer/soldInNews';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';

interface NewsTexts {
  title: string;
  name?: string;
}

/** What running news sell by words that were changed: no price stands behind them, and nobody could buy it. */
export async function soldAfterEdit(
  { isCommunity, communityType, candidacy }: EventPageModel,
  saved: NewsTexts,
  changed: NewsTexts,
): Promise<SoldInNews | null> {
  if (!isCommunity || candidacy || (saved.title === changed.title && saved.name === changed.name)) return null;
  // Its dishes tell what the shop sells from what neighbours do.
  await loadOwnedKioskMenu();
  return soldInNews(formOf({ ...changed, isExceptProduct: true, communityType }));
}

export const soldRefusal = (text: string): string =>
  tellSold(text, '상품은 보상마켓의 ‘새 이벤트 등록’에서 등록해 주세요.');
