import { amountsIn } from '@/core/values/amountsIn';
import { textOf } from '@/core/values/read';
import { replaceNames } from '@/core/values/replaceNames';
import { tellsClosedDay } from '@/event/closedDay';
import { givesAway, promisesDiscount } from '@/eventForm/copy/offerInTexts';
import { ensureBenefitFive } from '@/eventForm/formFields';
import type { Offer } from '@/eventForm/offer/offer';
import { isNewProduct, nameOf, priceFields, priceOf, regularOf } from '@/eventForm/offer/offerOf';
import { isLeastIn } from '@/eventForm/offer/readOffer';
import { isSoldOnKiosk } from '@/eventForm/offer/writeOffer';
import { inLastingDays, withLastingDays } from '@/eventForm/period/saidDays';
import { titleForCard, titleOfOffer } from '@/eventForm/title/offerTitle';
import { knownKioskMenu } from '@/menu/loadOwnedKioskMenu';
import type { GeneratedEvent } from './mapAIResultToEventStore';

export interface SettledEvent extends GeneratedEvent {
  offer: Offer;
}

/** Whether it can go to the market, at the latest once its advertiser has chosen a dish of the kiosk. */
export const isForMarket = (offer: Offer): boolean => {
  const { about, off, who } = offer;
  if ('dish' in about) return isSoldOnKiosk(about.dish);
  // Without a kiosk, "첫 방문 손님만 20% 할인" says all that there is to say.
  const isPriced = off !== undefined || (who === 'some' && knownKioskMenu() !== null);
  return isNewProduct(offer) || ('item' in about && about.item === '' && isPriced);
};

/** Whether a text names no other figure than the offer does, and the regular price only beside what is paid. */
function isTrueOf(offer: Offer, text: string): boolean {
  const { off, words } = offer;
  if (words && text.includes(words)) return true;
  // What some customers get is told with its condition alone.
  const [regular, paid = regular] = amountsIn(priceOf(offer)).map(({ figure }) => figure);
  const taken = off && ('percent' in off ? off.percent : 'won' in off ? off.won : undefined);
  const said = amountsIn(text);
  const isPaid = said.some(({ figure }) => figure === paid || figure === taken);
  const isLeast = paid !== undefined && isLeastIn(priceOf(offer), paid);
  return said.every(({ role, figure, index, length }) => {
    if (figure === paid || figure === taken) return !isLeast || isLeastIn(text, figure);
    if (figure === regular) return isPaid || role === 'former';
    return role === 'beside' && !/원|만|천/.test(text.slice(index, index + length));
  });
}

const SENTENCES = /(?<=[.!?]\s+)(?=\S)/;

/**
 * The event as it will go out: as the server has written it, about what its advertiser offers and at the price that they
 * have said in the `prompt`. Sentences that tell another one are left out.
 */
export function settleOffer(written: GeneratedEvent, offer: Offer, prompt: string): SettledEvent {
  const { about, off, words } = offer;
  if ('news' in about) {
    const title = withLastingDays(titleOfOffer(offer));
    const { copywrite, introduce, benefit } = written;
    const texts = {
      copywrite: inLastingDays(copywrite),
      introduce: inLastingDays(introduce),
      benefit: benefit.map(inLastingDays),
    };
    const noPrice = { productName: '', originPrice: '', salePrice: '', salePercent: '' };
    // Nobody is invited to a closed shop.
    const noGuests = tellsClosedDay(title) && { target: '', method: '' };
    return { ...written, ...texts, ...noPrice, ...noGuests, title, name: title, isExceptProduct: true, offer };
  }
  const productName = nameOf(offer);
  const regular = regularOf(offer);
  // An offer for the whole menu says nothing of the one dish that the server has thought of.
  const other = productName || words.includes(written.productName) ? '' : written.productName;
  // Its whole name may hold the one that the server has found: "아이폰 배터리 교체".
  const isPart = productName.includes(written.productName);
  // Of "칼국수 시키면 공기밥 무료" it may have taken what is given for what is sold: that stays what it is.
  const called = !isPart && words.includes(written.productName) ? [productName] : [written.productName, productName];
  const names: [string, string][] = called.map((name) => [name, productName]);
  const named = (text: string) => inLastingDays(productName ? replaceNames(text, names) : text);
  const isReduced = Boolean(off) || promisesDiscount(prompt);
  const isPromotion = off && ('promotion' in off || ('paid' in off && off.paid === 0));
  // Without its condition, a gift is promised to everybody.
  const isGiven = (text: string) => isPromotion || (words !== '' && text.includes(words)) || !givesAway(text);
  const isTrue = (text: string) =>
    isTrueOf(offer, text) &&
    isGiven(text) &&
    (isReduced || !promisesDiscount(text)) &&
    !(other && text.includes(other));
  const tell = (text: string) => named(text).split(SENTENCES).filter(isTrue).join('').trim();
  const title = named(written.title);
  const copywrite = tell(written.copywrite);
  return {
    ...written,
    title: titleForCard((isTrue(title) && title) || titleOfOffer(offer), offer),
    copywrite: copywrite.includes(words) ? copywrite : words,
    introduce: tell(written.introduce),
    benefit: ensureBenefitFive([words, ...written.benefit.map(tell)].filter(Boolean)),
    isExceptProduct: written.isExceptProduct && productName === '',
    productName,
    originPrice: textOf(regular),
    ...priceFields(off, regular),
    offer,
  };
}
