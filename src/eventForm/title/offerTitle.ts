import { lettersIn } from '@/core/text/letters';
import { amountsIn, type SaidAmount } from '@/core/values/amountsIn';
import { wonText } from '@/core/values/money';
import { dishesIn, withoutPortion } from '@/menu/dishesIn';
import { markAutofill } from '../flowContext';
import { readForm, writeForm } from '../formFields';
import { shownRate } from '../offer/discountRate';
import { giftIn } from '../offer/giftIn';
import type { Offer } from '../offer/offer';
import { behindPrice, isNewProduct, nameOf, offerOf, regularOf } from '../offer/offerOf';
import { PROMOTIONS } from '../offer/promotion';
import { LONGEST_TITLE, productInTitle, titleWith } from './compactTitle';

/** Whom or when it is for stands in the words that it was said in. */
const ON_CONDITION = '조건 있음';

const fits = (title: string): boolean => lettersIn(title) <= LONGEST_TITLE;

/** The only figure that words name beside what was paid before; null where there are several. */
function figureIn(words: string): SaidAmount | null {
  const [said = null, ...others] = amountsIn(words).filter(({ role }) => role !== 'beside' && role !== 'former');
  return others.length > 0 ? null : said;
}

/** What some customers save. A price without its words may be that of three, or of something else: "한 줄은 그대로". */
function savingIn(words: string): string {
  const { role, figure, index, length } = figureIn(words) ?? { role: 'open' };
  if (role === 'takenOff' || role === 'loweredBy') return `${wonText(figure)} 할인`;
  return role === 'rate' ? words.slice(index, index + length) : '';
}

/** What the price says. Until somebody has said what is taken off, that is no discount. */
function offerIn(offer: Offer): string {
  const { off } = offer;
  const regular = regularOf(offer);
  if (off === null || (off === undefined && isNewProduct(offer)))
    return regular ? wonText(regular) + behindPrice(offer, regular) : '';
  if (off === undefined) return '이벤트';
  if ('promotion' in off) return PROMOTIONS[off.promotion]?.label ?? '';
  if ('percent' in off) return off.percent ? `${shownRate(off.percent)}% 할인` : offerIn({ ...offer, off: null });
  return 'won' in off ? `${wonText(off.won)} 할인` : wonText(off.paid) + behindPrice(offer, off.paid);
}

/**
 * What an event is called after its offer. Whom it is for is always pointed at, since a title without it would promise the
 * same to everybody. News stay whole: Korean says at the end what it means.
 */
export function titleOfOffer(offer: Offer): string {
  const { about, who } = offer;
  const words = offer.words.replaceAll('\n', ' ');
  if ('news' in about) return about.news.trim();
  const name = productInTitle(nameOf(offer));
  const called = (price: string, condition = '') => {
    const behind = [price && ` ${price}`, condition && ` · ${condition}`].join('');
    return titleWith(name, behind);
  };
  const figure = savingIn(words);
  if (words === '') return called(offerIn(offer));
  // Beside a gift nobody has promised a discount.
  const price = offer.off ? offerIn(offer) : '';
  const told = dishesIn(words, [{ name }]).length > 0 ? words : `${name} ${words}`;
  if ((figureIn(words) || (price === '' && told === words)) && fits(told)) return told;
  if (who === 'some') {
    const hasRoomFor = (product: string) => fits(`${product} ${figure} · ${ON_CONDITION}`);
    if (figure.endsWith('할인')) return called(hasRoomFor(name) ? figure : '할인', ON_CONDITION);
    // "멸치볶음 세트" is another one than "잡채 멸치볶음 세트".
    return called(hasRoomFor(withoutPortion(name)) ? figure : '', ON_CONDITION);
  }
  // Everybody pays the price, whatever else there is to say: no part of the name makes room for it.
  const hasRoom = fits(`${withoutPortion(name)} ${price} · ${words}`);
  if (hasRoom) return called(price, words);
  if (price || giftIn(words) === '') return called(offerIn(offer));
  // "컴퓨터 점검 무료요. 수리하면 따로 받아요" gives nothing else.
  const isFree = /^[은는이가]?\s*(?:무료|공짜)/.test(words.split(name)[1] ?? '');
  return isFree ? called('무료', ON_CONDITION) : called('', '선물 증정');
}

/** Calls the event after its offer. Until somebody edits it, that title is the service's own. */
export function writeOwnTitle(offer: Offer): void {
  const title = titleOfOffer(offer);
  writeForm({ title });
  markAutofill('title', { text: title, isBrought: true });
}

/** The title, or the one that its offer gives where a card has no room for it. Without a product its owner shortens it. */
export function titleForCard(title: string, offer: Offer = offerOf(readForm())): string {
  const written = title.trim();
  return fits(written) || nameOf(offer) === '' ? written : titleOfOffer(offer);
}
