import { AMOUNT, DISCOUNT, percentOf, RATE, wonOf, wonText } from '@/core/values/money';
import { textOf } from '@/core/values/read';
import { isNamedIn, replaceNames } from '@/core/values/replaceNames';
import { ensureBenefitFive } from '@/eventForm/formFields';
import { salePriceAt } from '@/eventForm/offer/discount';
import { isConditional, offerForAll, promiseIn } from '@/eventForm/offer/offerConditions';
import { isSoldOnKiosk } from '@/eventForm/offer/writeOffer';
import { fittingTitle } from '@/eventForm/title/compactTitle';
import type { KioskMenu } from '@/menu/miniHome';
import { offerIn } from '../said/offer';
import type { GeneratedEvent } from './mapAIResultToEventStore';

const AMOUNTS = new RegExp(AMOUNT, 'g');
const RATES = new RegExp(RATE, 'g');
/** "2만원 할인" is no price. */
const PRICES = new RegExp(`${AMOUNT}(?!\\s*할인(?!가))`, 'g');

/** Where the server names something else than the advertiser, it is the one item of their kiosk that they named. */
function findMenu(menus: readonly KioskMenu[], { productName }: GeneratedEvent, idea: string): KioskMenu | undefined {
  const menu = menus.find(({ name }) => name === productName);
  if (menu || isNamedIn(idea, productName)) return menu;
  const named = menus.filter(({ name }) => isNamedIn(idea, name));
  const [only, ...others] = named.filter(
    ({ name }) => !named.some((one) => one.name !== name && one.name.includes(name)),
  );
  return others.length === 0 ? only : undefined;
}

/** What the event sells, where the market can list it. All others go out as news of the shop. */
export const soldMenuOf = <Menu extends KioskMenu>(
  menus: readonly Menu[],
  { isExceptProduct, productName }: GeneratedEvent,
): Menu | undefined =>
  isExceptProduct ? undefined : menus.find((menu) => menu.name === productName && isSoldOnKiosk(menu));

const retell = (event: GeneratedEvent, tell: (text: string) => string): GeneratedEvent => ({
  ...event,
  title: tell(event.title),
  copywrite: tell(event.copywrite),
  introduce: tell(event.introduce),
  benefit: event.benefit.map(tell),
});

/** Only the price on the kiosk counts. The texts were written for one that the server has thought up, and follow. */
function atKioskPrice(event: GeneratedEvent, { name, unitPrice }: KioskMenu, idea: string): GeneratedEvent {
  const { originPrice, salePrice } = event;
  const price = wonOf(unitPrice);
  if (price === null) return event;
  const said = offerIn(idea, { shown: price, named: null, productName: name })?.rate;
  const salePercent = textOf(said ?? event.salePercent);
  const paid = salePriceAt(price, salePercent);
  const now = new Map([
    [wonOf(salePrice), Number(paid)],
    [wonOf(originPrice), price],
  ]);
  const follow = (text: string) =>
    text
      .replace(AMOUNTS, (amount) => {
        const won = now.get(wonOf(amount));
        return won === undefined ? amount : wonText(won);
      })
      .replace(RATES, (rate) =>
        percentOf(rate) === percentOf(event.salePercent) ? `${Math.round(Number(salePercent))}%` : rate,
      );
  return { ...retell(event, follow), originPrice: String(price), salePrice: paid, salePercent };
}

/** What the kiosk shows no price for, only its advertiser knows. */
function atNamedPrice(event: GeneratedEvent, idea: string): GeneratedEvent {
  const named = idea.match(PRICES)?.map(wonOf) ?? [];
  if (named.includes(wonOf(event.originPrice))) return event;
  const price = named.includes(wonOf(event.salePrice)) ? event.salePrice : '';
  return { ...event, originPrice: price, salePrice: price };
}

const NAMES_DISCOUNT = new RegExp(`${DISCOUNT}|${AMOUNT}[을를씩]?\\s*(?:할인(?!가)|깎|빼|세일)`);

/** A gift or a discount for some is no price for all: customers read it as its advertiser has put it. */
function withConditions(event: GeneratedEvent, idea: string): GeneratedEvent {
  const promise = promiseIn(idea, event.productName);
  const forAll = offerForAll(idea);
  if (!promise || NAMES_DISCOUNT.test(forAll)) return event;
  // "염색 8만원에서 6만원, 트리트먼트 서비스"
  const isReduced =
    Number(event.salePercent) > 0 && forAll.match(PRICES)?.some((price) => wonOf(price) === wonOf(event.salePrice));
  const isTrue = (text: string) => !NAMES_DISCOUNT.test(text) || isConditional(text);
  const told = retell(event, (text) =>
    text
      .split(/(?<=[.!?])\s+/)
      .filter(isTrue)
      .join(' '),
  );
  return {
    ...told,
    title: told.title || fittingTitle(promise),
    copywrite: told.copywrite || promise,
    benefit: ensureBenefitFive([promise, ...told.benefit.filter(Boolean)]),
    ...(!isReduced && { salePercent: '0', salePrice: event.originPrice }),
  };
}

/** The event as it will go out: about what its advertiser had in mind, at a price that they have said or approved. */
export function settleOffer(written: GeneratedEvent, idea: string, menus: readonly KioskMenu[]): GeneratedEvent {
  if (written.isExceptProduct) return written;
  const event = withConditions(written, idea);
  const menu = findMenu(menus, event, idea);
  if (!menu) return atNamedPrice(event, idea);
  const { productName } = event;
  const renamed = retell(event, (text) => replaceNames(text, [[productName, menu.name]]));
  const named = { ...renamed, productName: menu.name };
  return isSoldOnKiosk(menu) ? atKioskPrice(named, menu, idea) : atNamedPrice(named, idea);
}
