import { withPriceApart } from '@/core/values/money';
import { normalizeText } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import { dishesIn } from '@/menu/dishesIn';
import type { Offer } from '../offer/offer';
import { nameOf, soldIn } from '../offer/offerOf';
import { IS_LEFT_OUT } from '../offer/readOffer';
import { type Menus, readWords, type SaidOffer, saysNothing } from '../offer/saidOffer';
import { withLastingDays } from '../period/saidDays';
import { tellsNews } from '../prefill/announcement';
import { mayBeForSome } from './mayBeForSome';

/** The dishes that a title speaks of, but for what it leaves out. */
const namedIn = (words: string, menus: Menus) =>
  dishesIn(words, menus).filter(({ index, length }) => !IS_LEFT_OUT.test(words.slice(index + length)));

/**
 * What words say that speak of the event and of nothing else, as its title does. `former` is what it offers without them.
 * Whoever hears them writes its period, too.
 */
export function hearTitle(title: string, former: Offer, menus: Menus): SaidOffer {
  const words = withLastingDays(normalizeText(title));
  const [named, ...others] = namedIn(words, menus);
  const [dish, ...sizes] = named?.dishes ?? [];
  const isOther = dish && !named?.isPart && others.length + sizes.length === 0 && dish.name !== nameOf(former);
  // Who names another dish has chosen it by that.
  const beside: Offer = isOther ? { about: { dish }, who: 'all', words: '', by: 'said' } : former;
  return readWords({ words, former: beside, picked: null, setsDays: !tellsNews(title) }, menus);
}

/**
 * The same of words that nobody has agreed to yet. Where they name no price the event goes on selling as it did, unless they
 * tell news, name other dishes, or may limit who pays that.
 */
export function readTitle(title: string, beside: Offer, menus: Menus): SaidOffer {
  const said = hearTitle(title, beside, menus);
  if (!saysNothing(said)) return said;
  const apart = withPriceApart(title);
  if (apart !== title) {
    const priced = hearTitle(apart, beside, menus);
    const { reading, offer } = priced;
    return offer ? { ...priced, reading: { ...reading, offer }, open: 'price', offer: null } : priced;
  }
  const isNews = tellsNews(title);
  const { reading, words } = said;
  // Without a price, "정자동빵집 이벤트" sells nothing that isn't on the kiosk.
  const offer = said.offer && 'dish' in said.offer.about ? said.offer : said.former;
  const sold = soldIn(offer);
  if (!sold?.name) return isNews ? { ...said, offer: null, open: 'about' } : { ...said, offer, open: '' };
  const { off } = said.former;
  const former: Offer = { ...said.former, about: offer.about };
  const asked = { ...said, former, offer: null };
  const others = namedIn(words, menus)
    .filter(({ isPart, dishes }) => !isPart && !dishes.some(({ name }) => name === sold.name))
    .flatMap(({ dishes }) => dishes);
  const fitting = uniqueBy([sold, ...reading.fitting, ...others], ({ name }) => name);
  if (fitting.length > 1 || isNews) return { ...asked, reading: { ...reading, fitting }, open: 'about' };
  if (!mayBeForSome(title, sold, off)) return { ...said, offer, open: '' };
  const forAll: Offer = { ...offer, ...(off !== undefined && { off }), words };
  const rest: Offer = { ...former, ...(off && { off: null }) };
  return { ...asked, former: rest, reading: { ...reading, offer: forAll }, open: 'price' };
}
