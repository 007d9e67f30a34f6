import { amountsIn } from '@/core/values/amountsIn';
import { textOf } from '@/core/values/read';
import { replaceNames } from '@/core/values/replaceNames';
import { tellsClosedDay } from '@/event/closedDay';
import { ensureBenefitFive } from '@/eventForm/formFields';
import type { Offer } from '@/eventForm/offer/offer';
import { isNewProduct, nameOf, priceFields, priceOf, regularOf } from '@/eventForm/offer/offerOf';
import { isSoldOnKiosk } from '@/eventForm/offer/writeOffer';
import { withLastingDays } from '@/eventForm/period/saidDays';
import { titleForCard, titleOfOffer } from '@/eventForm/title/offerTitle';
import type { KioskMenu } from '@/menu/miniHome';
import type { GeneratedEvent } from './mapAIResultToEventStore';

export interface SettledEvent extends GeneratedEvent {
  offer: Offer;
}

/** Whether it can go to the market, at the latest once its advertiser has chosen a dish of the kiosk. */
export const isForMarket = (offer: Offer): boolean => {
  const { about, off } = offer;
  if ('dish' in about) return isSoldOnKiosk(about.dish);
  return isNewProduct(offer) || ('item' in about && about.item === '' && off !== undefined);
};

/** Where its advertiser names nothing, the event is about what the server has chosen for it. */
function withProduct(
  offer: Offer,
  { productName, isExceptProduct }: GeneratedEvent,
  menus: readonly KioskMenu[],
): Offer {
  if (!('item' in offer.about) || offer.about.item || offer.off !== undefined || isExceptProduct) return offer;
  const dish = menus.find((menu) => menu.name === productName && isSoldOnKiosk(menu));
  return { ...offer, about: dish ? { dish } : { ...offer.about, item: productName } };
}

/** Whether a text names no other figure than the offer does. "100% 우리밀" is no discount. */
function isTrueOf(offer: Offer, text: string): boolean {
  if (offer.words && text.includes(offer.words)) return true;
  // What some customers get is told with its condition alone.
  const told = amountsIn(priceOf(offer)).map(({ figure }) => figure);
  const rate = offer.off && 'percent' in offer.off ? [offer.off.percent] : [];
  return amountsIn(text).every(
    ({ role, figure, index, length }) =>
      [...told, ...rate].includes(figure) || (role === 'beside' && !/원|만|천/.test(text.slice(index, index + length))),
  );
}

/**
 * The event as it will go out: as the server has written it, about what its advertiser offers and at the price that they
 * have said. Sentences that tell another one are left out.
 */
export function settleOffer(written: GeneratedEvent, said: Offer, menus: readonly KioskMenu[]): SettledEvent {
  const offer = withProduct(said, written, menus);
  const { about, off, words } = offer;
  if ('news' in about) {
    const title = withLastingDays(titleOfOffer(offer));
    const noPrice = { productName: '', originPrice: '', salePrice: '', salePercent: '' };
    // Nobody is invited to a closed shop.
    const noGuests = tellsClosedDay(title) && { target: '', method: '' };
    return { ...written, ...noPrice, ...noGuests, title, name: title, isExceptProduct: true, offer };
  }
  const productName = nameOf(offer);
  const regular = regularOf(offer);
  // An offer for the whole menu says nothing of the one dish that the server has thought of.
  const other = productName ? '' : written.productName;
  const tell = (text: string) =>
    (other ? text : replaceNames(text, [[written.productName, productName]]))
      .split(/(?<=[.!?])\s+/)
      .filter((sentence) => isTrueOf(offer, sentence) && !(other && sentence.includes(other)))
      .join(' ');
  const copywrite = tell(written.copywrite);
  return {
    ...written,
    title: titleForCard(withLastingDays(tell(written.title)) || titleOfOffer(offer), offer),
    copywrite: copywrite.includes(words) ? copywrite : [words, copywrite].filter(Boolean).join('. '),
    introduce: tell(written.introduce),
    benefit: ensureBenefitFive([words, ...written.benefit.map(tell)].filter(Boolean)),
    isExceptProduct: written.isExceptProduct && productName === '',
    productName,
    originPrice: textOf(regular),
    ...priceFields(off, regular),
    offer,
  };
}
