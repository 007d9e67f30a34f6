import type { EventPageModel } from './eventRecord';

/** What the event sells, as its board calls it: nobody can buy one item of a "1+1" alone. A gift keeps its name. */
export function offeredName({ productName, promotionLabel, sale }: EventPageModel): string {
  if (!productName || !sale || productName.includes(promotionLabel)) return productName;
  return `${productName} ${promotionLabel}`;
}

/** Without this word, 0 would stand for a price that isn't known. */
export const givenAway = ({ sale }: EventPageModel) => sale === 0 && { priceSource: 'advertiser_confirmed' };

/**
 * What the event promised for its product holds on its board and on the shop's page as well, where that is still sold for
 * the old price.
 */
export function promisedMenu(event: EventPageModel) {
  const { menuItems, productName, promotionLabel, origin, sale, discount } = event;
  if (!origin || sale === null || (sale >= origin && !promotionLabel)) return menuItems;
  const offer = { name: offeredName(event), unitPrice: sale, discountPercent: discount, ...givenAway(event) };
  return menuItems.map((item) =>
    item.name === productName && item.unitPrice === origin ? { ...item, ...offer } : item,
  );
}
