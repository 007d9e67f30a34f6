import { AMOUNT, wonOf, wonText } from '@/core/values/money';
import type { KioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import { salePriceAt } from '@/eventForm/offer/discount';
import type { GeneratedEvent } from './mapAIResultToEventStore';

const AMOUNTS = new RegExp(AMOUNT, 'g');

/**
 * The event as it will go out where it is about a menu item of the kiosk: only the price there counts. The texts were
 * written for a price that the server has thought up, and follow.
 */
export function atKioskPrice(event: GeneratedEvent, menu: KioskMenu | undefined): GeneratedEvent {
  const { isExceptProduct, originPrice, salePrice, salePercent } = event;
  const price = wonOf(menu?.unitPrice);
  if (isExceptProduct || !price || price === wonOf(originPrice)) return event;
  const paid = salePriceAt(price, salePercent);
  const now = new Map([
    [wonOf(originPrice), price],
    [wonOf(salePrice), Number(paid)],
  ]);
  const retell = (text: string) =>
    text.replace(AMOUNTS, (amount) => {
      const won = now.get(wonOf(amount));
      return won === undefined ? amount : wonText(won);
    });
  return {
    ...event,
    title: retell(event.title),
    copywrite: retell(event.copywrite),
    introduce: retell(event.introduce),
    benefit: event.benefit.map(retell),
    originPrice: String(price),
    salePrice: paid,
  };
}
