import { wonOf } from '@/core/values/money';
import { readForm } from '../formFields';
import { termsOf } from '../offer/offerOf';
import { isAboutAnyDish } from '../offer/offerSubject';
import { buildCompactEventTitle, fittingTitle, titleWith } from './compactTitle';
import { titleForCard } from './offerTitle';

export const buildApprovedMenuEventTitle = (productName: string): string => buildCompactEventTitle({ productName });

const OFFERS = ['특별 할인', '할인 행사', '오늘의 혜택'];
/** For a menu at its regular price. Who comes for it is still paid points. */
const OFFERS_AT_FULL_PRICE = ['오늘의 혜택', '오늘의 추천', '이벤트'];

const titlesWith = (offers: readonly string[], productName: string): string[] =>
  offers.map((offer) => titleWith(productName, ` ${offer}`, 10));

const titlesFor = (productName: string): string[] => [
  ...titlesWith([...OFFERS, ...OFFERS_AT_FULL_PRICE], productName),
  buildApprovedMenuEventTitle(productName),
];

/** Whether the service could have made it from the menu's name. */
export const isProposedTitle = (title: string, productName: string): boolean =>
  productName.trim() !== '' && titlesFor(productName).includes(title.trim());

/** Each time another title for the same menu, and the first again after the last. */
export function buildNextApprovedEventTitle(productName: string, title: string, isFullPrice: boolean): string {
  const titles = titlesWith(isFullPrice ? OFFERS_AT_FULL_PRICE : OFFERS, productName);
  return titles[(titles.indexOf(title.trim()) + 1) % titles.length] ?? '';
}

/** The title once the event is about another menu: one that was made from the former menu is made anew. */
export function titleForOtherMenu(title: string, former: string, productName: string): string {
  const place = former.trim() ? titlesFor(former).indexOf(title.trim()) : -1;
  return titlesFor(productName)[place] ?? title;
}

/** What shops are called that haven't said their name. */
const NAMELESS = ['(주)퀼로라', '내 판매판'];

/** Whether a title says no more than whose event it is. */
export const namesOnlyShop = (title: string, businessName: string): boolean =>
  [businessName, ...NAMELESS].some((name) => name && fittingTitle(`${name} 이벤트`) === title.trim());

/** The title for an approved menu: the advertiser's own, unless it only names the shop or is too long for a card. */
export function titleForMenu(title: string, productName: string, businessName: string): string {
  const written = title.trim();
  const form = readForm();
  if (written === '' || namesOnlyShop(written, businessName)) {
    // A gift for some is no discount.
    return isAboutAnyDish(form)
      ? buildNextApprovedEventTitle(productName, '', true)
      : buildApprovedMenuEventTitle(productName);
  }
  const about = { item: productName, regular: wonOf(form.originPrice) };
  return titleForCard(written, { about, ...termsOf(form), by: 'proposed' });
}
